import Check from 'lucide-react-native/icons/check';
import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { AppText } from './AppText';
import { Avatar } from './Avatar';
import { Card } from './Card';
import type { StudentOption } from './studentOption';

type StudentCardProps = Omit<ComponentProps<typeof Card>, 'children' | 'style'> & {
  student: StudentOption;
  /** Below the name. */
  detail: string;
  /** Several can be chosen: those that are not have an empty box. */
  isOneOfSeveral?: boolean;
};

/** A guardian's child in a list from which to choose. */
export function StudentCard({ student, detail, isOneOfSeveral = false, ...card }: StudentCardProps) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { name, profileImage, isSelected } = student;
  return (
    <Card {...card} style={[styles.card, isSelected && styles.selected]}>
      <Avatar name={name || 'U'} imageUrl={profileImage} size={moderateScale(44)} />
      <View style={styles.texts}>
        <AppText look="label">{name}</AppText>
        <AppText look="detail">{detail}</AppText>
      </View>
      {isSelected || isOneOfSeveral ? (
        <View style={[styles.mark, isOneOfSeveral && styles.box, isSelected && styles.filledMark]}>
          {isSelected ? <Check size={moderateScale(14)} color={colors.white} /> : null}
        </View>
      ) : null}
    </Card>
  );
}

const createStyles = styleFactory((colors) => ({
  card: { flexDirection: 'row', alignItems: 'center', gap: Spacing.md, paddingVertical: 12 },
  selected: { borderColor: colors.primary, backgroundColor: `${colors.primary}15` },
  texts: { flex: 1, gap: 2 },
  mark: {
    width: moderateScale(24),
    height: moderateScale(24),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
  },
  box: { borderWidth: 2, borderColor: colors.textMuted, borderRadius: 6 },
  filledMark: { borderColor: colors.primaryDark, backgroundColor: colors.primaryDark },
}));
