import { memo, useCallback, useRef } from 'react';
import { Pressable, View } from 'react-native';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, Radius, styleFactory, useTheme } from '@/theme';
import type { MarkKind } from './markKind';

type MarkCirclesProps<Name extends string> = {
  marks: readonly MarkKind<Name>[];
  selected: string | null;
  /** Whose marks these are: screen readers say it with each circle. */
  personName: string;
  /** Without it the circles only show the mark. */
  onMark?: (mark: Name) => void;
  isDisabled?: boolean;
};

/** A circle for each mark. The one that the person has is filled. */
export function MarkCircles<Name extends string>(props: MarkCirclesProps<Name>) {
  const { marks, selected, personName, onMark, isDisabled = false } = props;
  const styles = createStyles(useTheme().colors);
  // Rows make a new `onMark` each time they are drawn. The circles keep theirs, and of a class of two hundred that is
  // marked at once only those are drawn again that change.
  const latest = useRef(onMark);
  latest.current = onMark;
  const press = useCallback((mark: string) => latest.current?.(mark as Name), []);

  return (
    <View style={styles.row}>
      {marks.map((mark) => (
        <MarkCircle
          key={mark.name}
          mark={mark}
          personName={personName}
          isSelected={mark.name === selected}
          isDisabled={isDisabled}
          onPress={onMark && press}
        />
      ))}
    </View>
  );
}

type MarkCircleProps = {
  mark: MarkKind;
  personName: string;
  isSelected: boolean;
  isDisabled: boolean;
  onPress?: (mark: string) => void;
};

const MarkCircle = memo(function MarkCircle(props: MarkCircleProps) {
  const { mark, personName, isSelected, isDisabled, onPress } = props;
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const color = colors[mark.color];
  return (
    <Pressable
      role="button"
      aria-label={`${personName}: ${t(mark.labelKey)}`}
      aria-selected={isSelected}
      // What a browser reads out of a button.
      aria-pressed={isSelected}
      disabled={isDisabled || !onPress}
      onPress={() => onPress?.(mark.name)}
      style={({ pressed }) => [
        styles.circle,
        !onPress && styles.shown,
        { borderColor: color },
        isSelected && { backgroundColor: color },
        !onPress && !isSelected && styles.faded,
        (isDisabled || pressed) && styles.dimmed,
      ]}
    >
      <mark.Icon size={moderateScale(onPress ? 22 : 18)} color={isSelected ? colors.white : color} />
    </Pressable>
  );
});

const createStyles = styleFactory((colors) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  circle: {
    width: moderateScale(44),
    height: moderateScale(44),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: Radius.full,
    backgroundColor: colors.neutral100,
  },
  /** A mark that can only be looked at. */
  shown: { width: moderateScale(32), height: moderateScale(32) },
  faded: { opacity: 0.4 },
  dimmed: { opacity: 0.6 },
}));
