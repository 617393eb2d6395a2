import { View } from 'react-native';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Spacing, styleFactory, useTheme } from '@/theme';
import type { ListedSchool } from '../directoryTypes';
import { FilterChips } from '../FilterChips';
import { SCHOOL_CATEGORY_FILTERS } from '../schoolFilters';
import { regionChoicesOf, type SchoolFilter, typesWithin } from './findingSchools';

type SchoolFiltersProps = {
  schools: ListedSchool[];
  filter: SchoolFilter;
  onFilterChange: (filter: SchoolFilter) => void;
};

/** What a long list of schools can be narrowed to. */
export function SchoolFilters({ schools, filter, onFilterChange }: SchoolFiltersProps) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const types = typesWithin(schools, filter);
  return (
    <View style={styles.column}>
      <FilterChips
        title={t('public.compare.picker.filterRegion')}
        allLabel={t('public.compare.picker.allRegions')}
        choices={regionChoicesOf(schools, t)}
        chosen={filter.region}
        onChosen={(region) => onFilterChange({ ...filter, region })}
      />
      <FilterChips
        title={t('public.compare.picker.filterCategory')}
        allLabel={t('public.compare.picker.allCategories')}
        choices={SCHOOL_CATEGORY_FILTERS.map(({ code, labelKey }) => ({ value: code, label: t(labelKey) }))}
        chosen={filter.category}
        onChosen={(category) => onFilterChange({ ...filter, category })}
      />
      {types.length > 0 ? (
        <FilterChips
          title={t('public.compare.picker.filterType')}
          allLabel={t('public.filters.allTypes')}
          choices={types.map((type) => ({ value: type, label: type }))}
          chosen={filter.type}
          onChosen={(type) => onFilterChange({ ...filter, type })}
        />
      ) : null}
    </View>
  );
}

const createStyles = styleFactory(() => ({ column: { gap: Spacing.md, paddingHorizontal: Spacing.md } }));
