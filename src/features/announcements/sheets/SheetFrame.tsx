import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { useSheetClearance } from '@/components/BottomSheet';
import type { IconDrawing } from '@/components/IconDrawing';
import { LoadingView } from '@/components/LoadingView';
import { SheetHeader } from '@/components/SheetHeader';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';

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
  const paddingBottom = Math.max(useSheetClearance(), Spacing.lg);
  return (
    <>
      <SheetHeader mark={mark} title={title} onClose={onClose}>
        {pill}
      </SheetHeader>
      {isLoading ? (
        <LoadingView color={color} text={t('announcement.loadingDetails')} />
      ) : (
        <ScrollView contentContainerStyle={{ gap: 12, padding: Spacing.md, paddingBottom }}>{children}</ScrollView>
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

const createStyles = styleFactory(() => ({
  mark: {
    width: moderateScale(48),
    height: moderateScale(48),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.md,
  },
}));
