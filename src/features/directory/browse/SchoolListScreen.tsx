import SearchX from 'lucide-react-native/icons/search-x';
import { useCallback } from 'react';
import { Keyboard, View } from 'react-native';
import { useSheetClearance } from '@/components/BottomSheet';
import { LoadedList } from '@/components/LoadedList';
import { LoadingView } from '@/components/LoadingView';
import { Screen } from '@/components/Screen';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { closingKeyboardOnDrag, useKeyboardHeight } from '@/platform/keyboard';
import type { ScreenProps } from '@/routing/defineRoutes';
import { moderateScale, Spacing, styleFactory, TeacherColors, useTheme } from '@/theme';
import type { SchoolSummary } from '../directoryTypes';
import { PublicHeader } from '../PublicHeader';
import type { HomeStackParams } from '../routes';
import { SchoolCard } from '../SchoolCard';
import { SchoolSearch } from '../SchoolSearch';
import { useScrollToFound } from '../useScrollToFound';
import { BannerCard } from './BannerCard';
import { FilterSheet } from './FilterSheet';
import { useSchoolListScreen } from './useSchoolListScreen';

const ACCENT = TeacherColors.headerBackground;

/** The schools of a region. */
export function SchoolListScreen({ route, navigation }: ScreenProps<HomeStackParams, 'SchoolList'>) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const keyboardHeight = useKeyboardHeight();
  const paddingBottom = useSheetClearance();
  const city = route.params?.city;
  const { load, schools, query, filter, ...screen } = useSchoolListScreen(city);
  const { list, onHeadLayout } = useScrollToFound<SchoolSummary>(query);
  const isFiltered = filter.category !== 'GOV' || filter.type !== undefined;

  const openSchool = useCallback(
    (school: SchoolSummary) => navigation.navigate('SchoolDetail', { school }),
    [navigation],
  );

  const openFilter = () => {
    Keyboard.dismiss();
    screen.changeDraft(filter);
  };

  return (
    <Screen style={{ paddingBottom: keyboardHeight }}>
      <PublicHeader
        title={city || t('drawer.educationDirectory')}
        subtitle={t('public.schoolList.categorySchools', { category: filter.category })}
      />
      {load.status === 'loading' ? (
        <LoadingView color={ACCENT} />
      ) : (
        <>
          <SchoolSearch
            query={query}
            onQueryChange={screen.setQuery}
            filterButton={{ isActive: isFiltered, onPress: openFilter }}
          />
          <LoadedList
            ref={list}
            load={load}
            data={schools}
            renderItem={({ item }) => <SchoolCard school={item} onChosen={openSchool} />}
            ListHeaderComponent={
              <View onLayout={onHeadLayout}>
                <BannerCard />
              </View>
            }
            ListHeaderComponentStyle={styles.banners}
            contentContainerStyle={{ paddingTop: Spacing.sm, paddingBottom }}
            keyboardShouldPersistTaps="handled"
            {...closingKeyboardOnDrag}
            emptyIcon={<SearchX size={moderateScale(40)} color={colors.textTertiary} />}
            emptyText={t('public.schoolList.noSchoolsFound')}
            color={ACCENT}
          />
        </>
      )}
      <FilterSheet
        draft={screen.draft}
        types={screen.draftTypes}
        onDraftChange={screen.changeDraft}
        onApply={screen.applyDraft}
        onClose={screen.closeSheet}
      />
    </Screen>
  );
}

const createStyles = styleFactory(() => ({
  banners: { marginBottom: 0 },
}));
