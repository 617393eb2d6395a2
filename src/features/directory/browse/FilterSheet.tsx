import { ActivityIndicator, ScrollView, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { BottomSheet, useSheetClearance } from '@/components/BottomSheet';
import { Button } from '@/components/Button';
import { PillTabs } from '@/components/PillTabs';
import { SheetHeader } from '@/components/SheetHeader';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Spacing, styleFactory, TeacherColors, underWhite, useTheme } from '@/theme';
import { FilterChips } from '../FilterChips';
import { SCHOOL_CATEGORY_FILTERS } from '../schoolFilters';
import type { SchoolFilter } from './useSchoolListScreen';

const ACCENT = underWhite(TeacherColors.headerBackground);

type FilterSheetProps = {
  /** What is chosen in the sheet; closed without it. */
  draft?: SchoolFilter;
  /** The types of school in the chosen category; none while they load. */
  types?: string[];
  onDraftChange: (draft: SchoolFilter) => void;
  onApply: () => void;
  onClose: () => void;
};

/** Narrows the list of schools once "Apply" is pressed. */
export function FilterSheet({ draft, types, onDraftChange, onApply, onClose }: FilterSheetProps) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const paddingBottom = useSheetClearance();
  return (
    <BottomSheet visible={!!draft} onClose={onClose} header={<SheetHeader title={t('public.filters.title')} />}>
      {draft ? (
        <>
          <ScrollView style={styles.body} contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
            <AppText look="label" style={styles.padded}>
              {t('public.filters.category')}
            </AppText>
            <PillTabs
              tabs={SCHOOL_CATEGORY_FILTERS.map(({ code, labelKey }) => ({ id: code, label: t(labelKey) }))}
              activeTab={draft.category}
              activeColor={ACCENT}
              onTabPress={(category) => onDraftChange({ category })}
            />
            <View style={[styles.padded, styles.types]}>
              {types ? (
                <FilterChips
                  title={t('public.filters.schoolType')}
                  allLabel={t('public.filters.allTypes')}
                  choices={types.map((type) => ({ value: type, label: type }))}
                  chosen={draft.type}
                  onChosen={(type) => onDraftChange({ ...draft, type })}
                />
              ) : (
                <>
                  <AppText look="label">{t('public.filters.schoolType')}</AppText>
                  <ActivityIndicator color={ACCENT} aria-label={t('common.loading')} style={styles.spinner} />
                </>
              )}
            </View>
          </ScrollView>
          <View style={[styles.foot, { paddingBottom }]}>
            <Button label={t('public.filters.apply')} color={ACCENT} onPress={onApply} />
          </View>
        </>
      ) : null}
    </BottomSheet>
  );
}

const createStyles = styleFactory((colors) => ({
  body: { flexGrow: 0, flexShrink: 1 },
  content: { paddingVertical: Spacing.md },
  padded: { paddingHorizontal: Spacing.md },
  types: { gap: 12, marginTop: Spacing.md },
  spinner: { alignSelf: 'flex-start', height: 38 },
  foot: { paddingTop: 12, paddingHorizontal: Spacing.md, borderTopWidth: 1, borderTopColor: colors.border },
}));
