import { type CSSProperties, useState } from 'react';
import { View } from 'react-native';
import { FontFamily, useTheme } from '@/theme';
import type { TimeInputProps } from './timeInputTypes';

/** The browser's own time field lies over what shows the time, and is seen itself while somebody types in it. */
export function TimeInput({ label, time, onTimeChange, children }: TimeInputProps) {
  const { colors } = useTheme();
  const [isFocused, setIsFocused] = useState(false);
  const style: CSSProperties = {
    position: 'absolute',
    inset: 0,
    width: '100%',
    boxSizing: 'border-box',
    padding: '0 14px',
    border: `1px solid ${colors.primary}`,
    borderRadius: 12,
    outline: 'none',
    backgroundColor: colors.inputBackground,
    color: colors.textPrimary,
    colorScheme: colors.isDark ? 'dark' : 'light',
    fontFamily: FontFamily.regular,
    fontSize: 16,
    opacity: isFocused ? 1 : 0,
  };
  return (
    <View>
      {children}
      <input
        type="time"
        aria-label={label}
        value={time}
        onChange={({ target }) => onTimeChange(target.value)}
        onClick={({ currentTarget }) => currentTarget.showPicker?.()}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        style={style}
      />
    </View>
  );
}
