import CircleX from 'lucide-react-native/icons/circle-x';
import Search from 'lucide-react-native/icons/search';
import { Pressable } from 'react-native';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, useTheme } from '@/theme';
import { TextField } from './TextField';

type SearchFieldProps = {
  query: string;
  onQueryChange: (query: string) => void;
  placeholder: string;
  /** Offers to empty the field while it holds something. */
  isClearable?: boolean;
};

export function SearchField({ query, onQueryChange, placeholder, isClearable = false }: SearchFieldProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  return (
    <TextField
      value={query}
      onChangeText={onQueryChange}
      placeholder={placeholder}
      autoCorrect={false}
      autoCapitalize="none"
      returnKeyType="search"
      start={<Search size={moderateScale(18)} color={colors.textTertiary} />}
      end={
        isClearable && query ? (
          <Pressable
            role="button"
            aria-label={t('announcement.clearFilter')}
            hitSlop={moderateScale(13)}
            onPress={() => onQueryChange('')}
          >
            <CircleX size={moderateScale(18)} color={colors.textSecondary} />
          </Pressable>
        ) : null
      }
    />
  );
}
