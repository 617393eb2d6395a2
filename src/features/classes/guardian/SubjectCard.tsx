import BookOpen from 'lucide-react-native/icons/book-open';
import Shapes from 'lucide-react-native/icons/shapes';
import { memo } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, Radius, styleFactory, useTheme } from '@/theme';
import type { ClassSubject } from './classInfo';

/** A subject with its teacher. Core subjects have another icon and colour than those that were chosen. */
export const SubjectCard = memo(function SubjectCard({ subject }: { subject: ClassSubject }) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const { name, teacher, isCore } = subject;
  const Icon = isCore ? BookOpen : Shapes;
  const color = isCore ? '#2196F3' : '#4CAF50';
  return (
    <Card style={styles.card} accessible aria-label={`${name}, ${t('classInfo.teacher')}: ${teacher}`}>
      <View style={[styles.icon, { backgroundColor: `${color}15` }]}>
        <Icon size={moderateScale(22)} color={color} />
      </View>
      <View style={styles.texts}>
        <AppText look="label">{name}</AppText>
        <AppText look="detail">{teacher}</AppText>
      </View>
    </Card>
  );
});

const createStyles = styleFactory(() => ({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  icon: {
    width: moderateScale(44),
    height: moderateScale(44),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.md,
  },
  texts: { flex: 1, gap: 2 },
}));
