import Search from 'lucide-react-native/icons/search';
import { moderateScale, useTheme } from '@/theme';
import { TextField } from './TextField';

type SearchFieldProps = { query: string; onQueryChange: (query: string) => void; placeholder: string };

export function SearchField({ query, onQueryChange, placeholder }: SearchFieldProps) {
  const { colors } = useTheme();
  return (
    <TextField
      value={query}
      onChangeText={onQueryChange}
      placeholder={placeholder}
      autoCorrect={false}
      returnKeyType="search"
      start={<Search size={moderateScale(18)} color={colors.textTertiary} />}
    />
  );
}
