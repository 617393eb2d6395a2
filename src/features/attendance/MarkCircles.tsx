import { Pressable, StyleSheet, View } from 'react-native';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, useTheme } from '@/theme';
import type { MarkKind, MarkName } from './marks';

type MarkCirclesProps<Name extends MarkName> = {
  marks: MarkKind<Name>[];
  selected: MarkName | null;
  /** Whose marks these are: screen readers say it with each circle. */
  personName: string;
  size?: number;
  gap?: number;
  /** Without it the circles only show the mark. */
  onMark?: (mark: Name) => void;
  isDisabled?: boolean;
};

/** One circle for each mark; that of the person's own mark is filled. */
export function MarkCircles<Name extends MarkName>(props: MarkCirclesProps<Name>) {
  const { marks, selected, personName, size = 44, gap = 8, onMark, isDisabled = false } = props;
  const { colors } = useTheme();
  const { t } = useAppTranslation();
  const diameter = moderateScale(size);
  const canMark = !!onMark && !isDisabled;

  return (
    <View style={[styles.row, { gap }]}>
      {marks.map(({ name, labelKey, color, Icon }) => {
        const isSelected = name === selected;
        return (
          <Pressable
            key={name}
            accessibilityRole="button"
            accessibilityLabel={`${personName}: ${t(labelKey)}`}
            accessibilityState={{ selected: isSelected, disabled: !canMark }}
            disabled={!canMark}
            hitSlop={Math.max(0, (44 - size) / 2)}
            onPress={() => onMark?.(name)}
            style={({ pressed }) => [
              styles.circle,
              { width: diameter, height: diameter, borderColor: color },
              { backgroundColor: isSelected ? color : colors.neutral100 },
              { opacity: pressed ? 0.7 : canMark || isSelected ? 1 : 0.6 },
            ]}
          >
            <Icon size={diameter / 2} color={isSelected ? colors.white : color} />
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
