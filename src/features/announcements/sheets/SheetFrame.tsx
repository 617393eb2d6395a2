import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useSheetClearance } from '@/components/BottomSheet';
import { CloseButton } from '@/components/CloseButton';
import type { IconDrawing } from '@/components/IconDrawing';
import { LoadingView } from '@/components/LoadingView';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontSize, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';

type SheetFrameProps = {
  /** Stands before the title. */
  mark?: ReactNode;
  title: string;
  /** Stands below the title. */
  pill?: ReactNode;
  color?: string;
  isLoading: boolean;
  onClose: () => void;
  /** The sections; they wait until the details are there. */
  children: ReactNode;
};

/** What the sheets of announcements and events have in common. */
export function SheetFrame({ mark, title, pill, color, isLoading, onClose, children }: SheetFrameProps) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  const paddingBottom = Math.max(useSheetClearance(), Spacing.lg);
  return (
    <>
      <View style={styles.head}>
        {mark}
        <View style={styles.titleSpace}>
          <AppText role="heading" look="heading" style={styles.title} numberOfLines={4}>
            {title}
          </AppText>
          {pill}
        </View>
        <CloseButton onPress={onClose} />
      </View>
      {isLoading ? (
        <LoadingView color={color} text={t('announcement.loadingDetails')} />
      ) : (
        <ScrollView contentContainerStyle={[styles.body, { paddingBottom }]}>{children}</ScrollView>
      )}
    </>
  );
}

/** The drawing before the title of a sheet. */
export function SheetMark({ Icon, color }: { Icon: IconDrawing; color: string }) {
  const styles = createStyles(useTheme().colors);
  return (
    <View style={[styles.mark, { backgroundColor: `${color}1F` }]}>
      <Icon size={moderateScale(24)} color={color} />
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: Spacing.md,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
  },
  titleSpace: { flex: 1, gap: 6 },
  title: { fontSize: moderateScale(FontSize.lg) },
  mark: {
    width: moderateScale(48),
    height: moderateScale(48),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.md,
  },
  body: { gap: 12, padding: Spacing.md },
}));
