import UserRound from 'lucide-react-native/icons/user-round';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { LoadedList } from '@/components/LoadedList';
import type { KeyedLoad } from '@/core/http/useKeyedLoad';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { inkOf, moderateScale, Spacing, styleFactory, useTheme } from '@/theme';
import type { ClassTeacher } from '../classTypes';
import { PaleDisc } from '../shared/PaleDisc';
import { toAvatar } from '../shared/toAvatar';

/** Who teaches what in the class. */
export function TeachersTab({ load }: { load: KeyedLoad<ClassTeacher[]> }) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const renderTeacher = ({ item }: { item: ClassTeacher }) => (
    <Card style={styles.card}>
      <PaleDisc
        size={moderateScale(40)}
        color={item.icon_color ?? colors.info}
        backgroundColor={item.icon_bg || '#E3F2FD'}
        text={toAvatar(item.avatar, item.name).avatar}
      />
      <View style={styles.texts}>
        {item.subject ? <AppText look="heading">{item.subject}</AppText> : null}
        <View style={styles.name}>
          <UserRound size={moderateScale(14)} color={colors.textSecondary} />
          <AppText look="body" style={styles.nameText}>
            {item.name}
          </AppText>
        </View>
      </View>
      <AppText look="heading" style={{ color: inkOf(colors.primary, colors) }}>
        {item.periods_per_week}
      </AppText>
    </Card>
  );
  return (
    <LoadedList
      load={load}
      data={load.data ?? []}
      // A teacher of two subjects has two rows.
      keyExtractor={(_, index) => String(index)}
      renderItem={renderTeacher}
      emptyText={t('classDetail.noTeachers')}
      emptyIcon={<UserRound size={moderateScale(40)} color={colors.textTertiary} />}
    />
  );
}

const createStyles = styleFactory(() => ({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  texts: { flex: 1, gap: 2 },
  name: { flexDirection: 'row', alignItems: 'center', gap: Spacing.xs },
  nameText: { flex: 1 },
}));
