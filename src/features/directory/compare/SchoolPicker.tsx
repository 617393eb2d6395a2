import SearchX from 'lucide-react-native/icons/search-x';
import { useState } from 'react';
import { View } from 'react-native';
import { useSheetClearance } from '@/components/BottomSheet';
import { LoadedList } from '@/components/LoadedList';
import type { KeyedLoad } from '@/core/http/useKeyedLoad';
import { isSameId } from '@/core/session/ids';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, Spacing, styleFactory, TeacherColors, useTheme } from '@/theme';
import type { ListedSchool } from '../directoryTypes';
import { SchoolSearch } from '../SchoolSearch';
import { useScrollToFound } from '../useScrollToFound';
import { findSchools, type SchoolFilter, withoutLostType } from './findingSchools';
import { RecentSchoolRow } from './RecentSchoolRow';
import { SchoolFilters } from './SchoolFilters';
import { SchoolOption } from './SchoolOption';
import type { RecentCompareSchool } from './useRecentSchools';

const MOST_RECENT_SHOWN = 6;

/** All schools of the directory; some of its lists may not have come. */
export type Directory = { schools: ListedSchool[]; isComplete: boolean };

export type SchoolPickerProps = {
  load: KeyedLoad<Directory>;
  recentSchools: RecentCompareSchool[];
  chosen?: ListedSchool;
  /** Stands on the other side already. */
  other?: ListedSchool;
  onChosen: (school: ListedSchool) => void;
};

/** Finds a school among all: by a few letters, by filters, or among those compared last. */
export function SchoolPicker({ load, recentSchools, chosen, other, onChosen }: SchoolPickerProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const paddingBottom = useSheetClearance();
  const [query, setQuery] = useState('');
  const [filter, setFilter] = useState<SchoolFilter>({});
  const { list, onHeadLayout } = useScrollToFound<ListedSchool>(query);

  const { schools = [], isComplete = false } = load.data ?? {};
  const found = findSchools(schools, query, filter).filter(({ id }) => !isSameId(id, other?.id));
  const recent = recentSchools.flatMap(({ id }) => found.find((school) => isSameId(school.id, id)) ?? []);
  // The school may be on a list that did not come.
  const isUnsure = found.length === 0 && !isComplete;

  return (
    <>
      <SchoolSearch query={query} onQueryChange={setQuery} />
      <LoadedList
        ref={list}
        load={isUnsure ? { ...load, data: undefined, hasFailed: true } : load}
        data={found}
        renderItem={({ item }) => (
          <SchoolOption school={item} isChosen={isSameId(item.id, chosen?.id)} onChosen={onChosen} />
        )}
        ListHeaderComponent={
          <View onLayout={onHeadLayout} style={styles.head}>
            <SchoolFilters
              schools={schools}
              filter={filter}
              onFilterChange={(next) => setFilter(withoutLostType(schools, next))}
            />
            {recent.length > 0 ? (
              <RecentSchoolRow schools={recent.slice(0, MOST_RECENT_SHOWN)} chosen={chosen} onChosen={onChosen} />
            ) : null}
          </View>
        }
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
  list: { paddingTop: 0, paddingHorizontal: Spacing.sm },
  head: { gap: Spacing.md, paddingTop: Spacing.sm, marginHorizontal: -Spacing.sm },
}));
