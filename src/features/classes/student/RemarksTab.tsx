import UserRound from 'lucide-react-native/icons/user-round';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { LoadedList } from '@/components/LoadedList';
import { StatusPill } from '@/components/StatusPill';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, Spacing, styleFactory, useTheme } from '@/theme';
import { studentService } from './studentService';
import type { StudentRemark } from './studentTypes';
import { type StudentTabProps, useStudentTab } from './useStudentTab';

/** What teachers have written about the student. */
export function RemarksTab(props: StudentTabProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const load = useStudentTab(props, studentService.getStudentRemarks);

  const renderRemark = ({ item }: { item: StudentRemark }) => (
    <Card style={styles.card}>
      <View style={styles.top}>
        <StatusPill label={item.type} color={item.color ?? colors.neutral600} />
        {item.category ? <StatusPill label={item.category} color={colors.neutral600} /> : null}
        <AppText look="detail" style={styles.date}>
          {item.date}
        </AppText>
      </View>
      {item.title ? <AppText look="heading">{item.title}</AppText> : null}
      {item.teacher_name ? (
        <AppText look="detail">
          {item.teacher_name} • {item.subject}
        </AppText>
      ) : null}
      {item.description ? <AppText look="body">{item.description}</AppText> : null}
    </Card>
  );
  return (
    <LoadedList
      load={load}
      keyExtractor={(_, index) => String(index)}
      renderItem={renderRemark}
      emptyIcon={<UserRound size={moderateScale(40)} color={colors.textTertiary} />}
      emptyText={t('remarks.noRemarksYet')}
      emptyHint={t('remarks.noRemarksDescription')}
    />
  );
}

const createStyles = styleFactory(() => ({
  card: { gap: Spacing.sm },
  top: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: Spacing.sm },
  date: { flexGrow: 1, textAlign: 'right' },
}));
