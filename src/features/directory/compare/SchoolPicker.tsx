import SearchX from 'lucide-react-native/icons/search-x';
import { useRef, useState } from 'react';
import { useSheetClearance } from '@/components/BottomSheet';
import { type ListHandle, LoadedList } from '@/components/LoadedList';
import type { KeyedLoad } from '@/core/http/useKeyedLoad';
import { isSameId } from '@/core/session/ids';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, Spacing, styleFactory, TeacherColors, useTheme } from '@/theme';
import type { PublicSchool } from '../directoryTypes';
import { SchoolSearch } from '../SchoolSearch';
import { findSchools, type SchoolFilter, withoutLostType } from './findingSchools';
import { RecentSchoolRow } from './RecentSchoolRow';
import type { RecentCompareSchool } from './recentSchools';
import { SchoolFilters } from './SchoolFilters';
import { SchoolOption } from './SchoolOption';

const MOST_RECENT_SHOWN = 6;

/** All schools of the directory; some of its lists may not have come. */
export type Directory = { schools: PublicSchool[]; isComplete: boolean };

export type SchoolPickerProps = {
  load: KeyedLoad<Directory>;
  recentSchools: RecentCompareSchool[];
  chosen?: PublicSchool;
  /** Stands on the other side already. */
  other?: PublicSchool;
  onChosen: (school: PublicSchool) => void;
};

/** Finds a school among all: by a few letters, by filters, or among those compared last. */
export function SchoolPicker({ load, recentSchools, chosen, other, onChosen }: SchoolPickerProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const paddingBottom = useSheetClearance();
  const list = useRef<ListHandle<PublicSchool>>(null);
  const [query, setQuery] = useState('');
  const [filter, setFilter] = useState<SchoolFilter>({});
  const [areFiltersShown, setAreFiltersShown] = useState(false);

  const { schools = [], isComplete = false } = load.data ?? {};
  const found = findSchools(schools, query, filter).filter(({ id }) => !isSameId(id, other?.id));
  const recent = recentSchools.flatMap(({ id }) => found.find((school) => isSameId(school.id, id)) ?? []);
  // The school may be on a list that did not come.
  const isUnsure = found.length === 0 && !isComplete;

  return (
    <>
      <SchoolSearch
        query={query}
        onQueryChange={setQuery}
        filterButton={{
          isActive: Object.values(filter).some((value) => value !== undefined),
          isExpanded: areFiltersShown,
          onPress: () => {
            setAreFiltersShown(!areFiltersShown);
            list.current?.scrollToOffset({ offset: 0, animated: false });
          },
        }}
      />
      <LoadedList
        ref={list}
        load={isUnsure ? { ...load, data: undefined, hasFailed: true } : load}
        data={found}
        renderItem={({ item }) => (
          <SchoolOption school={item} isChosen={isSameId(item.id, chosen?.id)} onChosen={onChosen} />
        )}
        ListHeaderComponent={
          areFiltersShown || recent.length > 0 ? (
            <>
              {areFiltersShown ? (
                <SchoolFilters
                  schools={schools}
                  filter={filter}
                  onFilterChange={(next) => setFilter(withoutLostType(schools, next))}
                />
              ) : null}
              {recent.length > 0 ? (
                <RecentSchoolRow schools={recent.slice(0, MOST_RECENT_SHOWN)} chosen={chosen} onChosen={onChosen} />
              ) : null}
            </>
          ) : null
        }
        ListHeaderComponentStyle={styles.head}
        ItemSeparatorComponent={null}
        contentContainerStyle={[styles.list, { paddingBottom }]}
        keyboardShouldPersistTaps="handled"
        emptyIcon={<SearchX size={moderateScale(40)} color={colors.textTertiary} />}
        emptyText={t('public.schoolList.noSchoolsFound')}
        color={TeacherColors.headerBackground}
      />
    </>
  );
}

const createStyles = styleFactory(() => ({
  list: { paddingTop: Spacing.sm, paddingHorizontal: Spacing.sm },
  head: { gap: Spacing.md, marginHorizontal: -Spacing.sm },
}));
