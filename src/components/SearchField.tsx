import Search from 'lucide-react-native/icons/search';
import { useState } from 'react';
import { TextInput, View } from 'react-native';
import { ATTENDANCE_GREEN } from '@/features/attendance/marks';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontSize, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';

type SearchFieldProps = { query: string; onQueryChange: (query: string) => void };

export function SearchField({ query, onQueryChange }: SearchFieldProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const [isFocused, setIsFocused] = useState(false);
  return (
    <View style={[styles.field, isFocused && styles.focused]}>
      <Search size={moderateScale(18)} color={colors.textTertiary} />
      <TextInput
        value={query}
        onChangeText={onQueryChange}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        placeholder={t('staff.attendance.searchByNameOrRoll')}
        placeholderTextColor={colors.inputPlaceholder}
        autoCorrect={false}
        returnKeyType="search"
        style={styles.input}
      />
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.sm,
    paddingHorizontal: moderateScale(14),
    borderRadius: Radius.md,
    borderWidth: 1,
    borderColor: colors.inputBorder,
    backgroundColor: colors.inputBackground,
  },
  focused: { borderColor: ATTENDANCE_GREEN },
  input: {
    flex: 1,
    minWidth: 0,
    // The row shows the focus.
    outlineStyle: 'solid',
    outlineWidth: 0,
    minHeight: moderateScale(46),
    color: colors.textPrimary,
    fontFamily: FontFamily.regular,
    fontSize: moderateScale(FontSize.base),
  },
}));
