import { memo } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { styleFactory, useTheme } from '@/theme';
import type { ClassSubject } from './classInfo';
import { SubjectIcon } from './SubjectIcon';

/** A subject with its teacher. */
export const SubjectCard = memo(function SubjectCard({ subject }: { subject: ClassSubject }) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const { name, teacher, isCore } = subject;
  return (
    <Card style={styles.card} accessible aria-label={`${name}, ${t('classInfo.teacher')}: ${teacher}`}>
      <SubjectIcon isCore={isCore} />
      <View style={styles.texts}>
        <AppText look="label">{name}</AppText>
        <AppText look="detail">{teacher}</AppText>
      </View>
    </Card>
  );
});

const createStyles = styleFactory(() => ({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  texts: { flex: 1, gap: 2 },
}));
