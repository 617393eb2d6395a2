import X from 'lucide-react-native/icons/x';
import type { ReactElement, ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useSheetClearance } from '@/components/BottomSheet';
import { type ListLoad, LoadedList } from '@/components/LoadedList';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontSize, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';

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
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const paddingBottom = useSheetClearance();
  return (
    <>
      <View style={styles.header}>
        <View style={styles.titleRow}>
          <AppText role="heading" look="heading" style={styles.title}>
            {title}
          </AppText>
          <Pressable
            role="button"
            aria-label={t('common.close')}
            hitSlop={6}
            onPress={onClose}
            style={({ pressed }) => [styles.close, pressed && styles.pressed]}
          >
            <X size={moderateScale(18)} color={colors.textSecondary} />
          </Pressable>
        </View>
        {details.map((line) => (
          <AppText key={line} look="body">
            {line}
          </AppText>
        ))}
        <View style={styles.pills}>{pills}</View>
      </View>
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
  header: {
    gap: 6,
    paddingTop: Spacing.sm,
    paddingBottom: 12,
    paddingHorizontal: Spacing.md,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
  },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1, fontSize: moderateScale(FontSize.lg) },
  close: {
    width: moderateScale(36),
    height: moderateScale(36),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
    backgroundColor: colors.backgroundTertiary,
  },
  pressed: { opacity: 0.6 },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.sm },
  footer: { paddingTop: 12, paddingHorizontal: Spacing.md, borderTopWidth: 1, borderTopColor: colors.border },
}));
