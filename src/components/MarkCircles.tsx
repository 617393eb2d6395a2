import { Pressable, StyleSheet, View } from 'react-native';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, useTheme } from '@/theme';
import type { MarkKind } from './markKind';

/** By the diameter of the circles. */
const SIZES = { 30: { icon: 16, gap: 6 }, 32: { icon: 18, gap: 6 }, 44: { icon: 22, gap: 8 } };
export type MarkSize = keyof typeof SIZES;

const TOUCH_SIZE = 44;

type MarkCirclesProps<Name extends string> = {
  marks: MarkKind<Name>[];
  selected: string | null;
  /** Whose marks these are: screen readers say it with each circle. */
  personName: string;
  size?: MarkSize;
  /** Without it the circles only show the mark. */
  onMark?: (mark: Name) => void;
  isDisabled?: boolean;
};

/** One circle for each mark; that of the person's own mark is filled. */
export function MarkCircles<Name extends string>(props: MarkCirclesProps<Name>) {
  const { marks, selected, personName, size = 44, onMark, isDisabled = false } = props;
  const { colors } = useTheme();
  const { t } = useAppTranslation();
  const diameter = moderateScale(size);
  const { icon, gap } = SIZES[size];

  return (
    <View style={[styles.row, { gap }]}>
      {marks.map(({ name, labelKey, color, Icon }) => {
        const isSelected = name === selected;
        const restOpacity = isDisabled ? 0.6 : onMark || isSelected ? 1 : 0.75;
        return (
          <Pressable
            key={name}
            role="button"
            aria-label={`${personName}: ${t(labelKey)}`}
            aria-selected={isSelected}
            disabled={isDisabled || !onMark}
            hitSlop={(TOUCH_SIZE - size) / 2}
            onPress={() => onMark?.(name)}
            style={({ pressed }) => [
              styles.circle,
              { width: diameter, height: diameter, borderColor: color },
              { backgroundColor: isSelected ? color : colors.neutral100, opacity: pressed ? 0.7 : restOpacity },
            ]}
          >
            <Icon size={moderateScale(icon)} color={isSelected ? colors.white : color} />
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  circle: { alignItems: 'center', justifyContent: 'center', borderWidth: 2, borderRadius: 999 },
});
