import Check from 'lucide-react-native/icons/check';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Avatar } from '@/components/Avatar';
import { Card } from '@/components/Card';
import type { StudentOption } from '@/components/studentOption';
import type { RecordId } from '@/core/session/types';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';

type SwitchStudentProps = { students: StudentOption[]; onStudentPress: (id: RecordId) => void };

/** The guardian's children, of whom one is the child that the whole app speaks of. */
export function SwitchStudent({ students, onStudentPress }: SwitchStudentProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  return (
    <View style={styles.list}>
      <AppText role="heading" look="heading">
        {t('settings.switchStudent')}
      </AppText>
      {students.map(({ id, name, grade, rollNo, profileImage, isSelected }) => (
        <Card
          key={id}
          aria-label={`Select ${name}`}
          aria-selected={isSelected}
          style={[styles.card, isSelected && styles.selected]}
          onPress={() => onStudentPress(id)}
        >
          <Avatar name={name || 'U'} imageUrl={profileImage} size={moderateScale(44)} />
          <View style={styles.texts}>
            <AppText look="label">{name}</AppText>
            <AppText look="detail">{[grade, rollNo].filter(Boolean).join(' • ')}</AppText>
          </View>
          {isSelected ? (
            <View style={styles.badge}>
              <Check size={moderateScale(14)} color={colors.white} />
            </View>
          ) : null}
        </Card>
      ))}
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  list: { gap: Spacing.sm },
  card: { flexDirection: 'row', alignItems: 'center', gap: Spacing.md, paddingVertical: 12 },
  selected: { borderColor: colors.primary, backgroundColor: `${colors.primary}15` },
  texts: { flex: 1, gap: 2 },
  badge: {
    width: moderateScale(24),
    height: moderateScale(24),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
    backgroundColor: colors.primaryDark,
  },
}));
