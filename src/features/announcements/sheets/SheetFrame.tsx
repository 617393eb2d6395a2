import X from 'lucide-react-native/icons/x';
import type { ReactNode } from 'react';
import { Pressable, ScrollView, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useSheetClearance } from '@/components/BottomSheet';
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
  const { colors } = useTheme();
  const styles = createStyles(colors);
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
  close: {
    alignSelf: 'flex-start',
    width: moderateScale(36),
    height: moderateScale(36),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
    backgroundColor: colors.backgroundTertiary,
  },
  pressed: { opacity: 0.6 },
  body: { gap: 12, padding: Spacing.md },
}));
