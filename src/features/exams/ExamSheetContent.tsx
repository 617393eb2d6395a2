import type { ReactElement, ReactNode } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useSheetClearance } from '@/components/BottomSheet';
import { type ListLoad, LoadedList } from '@/components/LoadedList';
import { SheetHeader } from '@/components/SheetHeader';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { Spacing, styleFactory, useTheme } from '@/theme';

type ExamSheetContentProps<Subject> = {
  title: string;
  /** The lines under the title. */
  details: string[];
  pills: ReactNode;
  /** Names the list. */
  heading: string;
  load: ListLoad;
  subjects: Subject[];
  renderSubject: (row: { item: Subject }) => ReactElement;
  emptyText?: string;
  /** Stands below the list, in sight however far that is scrolled. */
  footer?: ReactNode;
  onClose: () => void;
};

/** One exam, subject by subject, in a sheet. */
export function ExamSheetContent<Subject>(props: ExamSheetContentProps<Subject>) {
  const { title, details, pills, heading, load, subjects, renderSubject, emptyText, footer, onClose } = props;
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const paddingBottom = useSheetClearance();
  return (
    <>
      <SheetHeader title={title} onClose={onClose}>
        {details.map((line) => (
          <AppText key={line} look="body">
            {line}
          </AppText>
        ))}
        <View style={styles.pills}>{pills}</View>
      </SheetHeader>
      <LoadedList
        load={load}
        data={subjects}
        renderItem={renderSubject}
        ListHeaderComponent={
          <AppText role="heading" look="heading">
            {heading}
          </AppText>
        }
        contentContainerStyle={!footer && { paddingBottom }}
        emptyText={emptyText}
        failedText={t('exams.loadFailed')}
      />
      {footer ? <View style={[styles.footer, { paddingBottom }]}>{footer}</View> : null}
    </>
  );
}

const createStyles = styleFactory((colors) => ({
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.sm },
  footer: { paddingTop: 12, paddingHorizontal: Spacing.md, borderTopWidth: 1, borderTopColor: colors.border },
}));
