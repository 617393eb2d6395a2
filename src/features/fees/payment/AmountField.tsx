import { useState } from 'react';
import { Pressable, TextInput, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { FontFamily, FontSize, inkOf, moderateScale, Radius, styleFactory, useTheme } from '@/theme';
import { ACCENT } from '../accent';
import { limitAmount, readTypedAmount } from './partialAmounts';

const STEP = 500;

type AmountFieldProps = {
  label: string;
  amount: number;
  due: number;
  onChange: (amount: number) => void;
  onFocus: () => void;
  onBlur: () => void;
};

/** An amount between two buttons. What counts is always within what is due, also while something else is typed. */
export function AmountField({ label, amount, due, onChange, onFocus, onBlur }: AmountFieldProps) {
  const styles = createStyles(useTheme().colors);
  const [typed, setTyped] = useState<string>();
  const [isFocused, setIsFocused] = useState(false);

  const type = (text: string) => {
    const typedAmount = readTypedAmount(text);
    if (typedAmount === undefined) return;
    setTyped(text);
    onChange(limitAmount(typedAmount, due));
  };
  const renderStep = (sign: string, step: number) => {
    const next = limitAmount(amount + step, due);
    const isAtEnd = next === amount;
    return (
      <Pressable
        role="button"
        disabled={isAtEnd}
        onPress={() => {
          setTyped(undefined);
          onChange(next);
        }}
        style={({ pressed }) => [styles.step, (isAtEnd || pressed) && styles.dimmed]}
      >
        <AppText style={styles.sign}>{sign}</AppText>
      </Pressable>
    );
  };
  return (
    <View style={styles.row}>
      {renderStep('−', -STEP)}
      <TextInput
        aria-label={label}
        value={typed ?? amount.toLocaleString()}
        onChangeText={type}
        onFocus={() => {
          setIsFocused(true);
          onFocus();
        }}
        onBlur={() => {
          setIsFocused(false);
          setTyped(undefined);
          onBlur();
        }}
        keyboardType="number-pad"
        selectTextOnFocus
        maxLength={10}
        style={[styles.field, isFocused && styles.focused]}
      />
      {renderStep('+', STEP)}
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  step: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.md,
    backgroundColor: `${ACCENT}${colors.isDark ? '33' : '1F'}`,
  },
  dimmed: { opacity: 0.4 },
  sign: { color: inkOf(ACCENT, colors), fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.xl) },
  field: {
    flex: 1,
    minWidth: 0,
    height: 48,
    paddingHorizontal: 8,
    textAlign: 'center',
    color: colors.textPrimary,
    fontFamily: FontFamily.bold,
    fontSize: moderateScale(FontSize.lg),
    borderWidth: 1,
    borderColor: colors.borderDark,
    borderRadius: Radius.md,
    backgroundColor: colors.inputBackground,
    // The border shows the focus.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  focused: { borderColor: ACCENT },
}));
