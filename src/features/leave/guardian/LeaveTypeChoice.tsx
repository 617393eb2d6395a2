import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Touchable } from '@/components/Touchable';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { inkOf, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { GUARDIAN_LEAVE_TYPES, type GuardianLeaveType } from './guardianLeave';

const TYPES = Object.keys(GUARDIAN_LEAVE_TYPES) as GuardianLeaveType[];

type LeaveTypeChoiceProps = { type: GuardianLeaveType; onChoose: (type: GuardianLeaveType) => void };

export function LeaveTypeChoice({ type: chosen, onChoose }: LeaveTypeChoiceProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  return (
    <View role="radiogroup" style={styles.types}>
      {TYPES.map((type) => (
        <Touchable
          key={type}
          role="radio"
          aria-checked={type === chosen}
          onPress={() => onChoose(type)}
          style={[styles.type, type === chosen && styles.chosen]}
        >
          <AppText look="label" style={type === chosen && styles.chosenText}>
            {t(GUARDIAN_LEAVE_TYPES[type].labelKey)}
          </AppText>
        </Touchable>
      ))}
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  types: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.sm },
  type: {
    minHeight: moderateScale(44),
    justifyContent: 'center',
    paddingHorizontal: Spacing.md,
    borderRadius: Radius.full,
    borderWidth: 1,
    borderColor: colors.border,
  },
  chosen: { borderColor: colors.primary, backgroundColor: `${colors.primary}15` },
  chosenText: { color: inkOf(colors.primary, colors) },
}));
