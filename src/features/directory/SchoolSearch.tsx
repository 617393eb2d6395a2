import { View } from 'react-native';
import { SearchField } from '@/components/SearchField';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Spacing, styleFactory, useTheme } from '@/theme';
import { FilterButton, type FilterButtonProps } from './FilterButton';

type SchoolSearchProps = {
  query: string;
  onQueryChange: (query: string) => void;
  filterButton?: FilterButtonProps;
};

/** Stands above a list of schools. */
export function SchoolSearch({ query, onQueryChange, filterButton }: SchoolSearchProps) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  return (
    <View style={styles.row}>
      <View style={styles.field}>
        <SearchField query={query} onQueryChange={onQueryChange} placeholder={t('public.search.placeholder')} />
      </View>
      {filterButton ? <FilterButton {...filterButton} /> : null}
    </View>
  );
}

const createStyles = styleFactory(() => ({
  row: { flexDirection: 'row', gap: Spacing.sm, padding: Spacing.md, paddingBottom: Spacing.sm },
  field: { flex: 1 },
}));
