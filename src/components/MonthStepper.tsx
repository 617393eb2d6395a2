import CalendarDays from 'lucide-react-native/icons/calendar-days';
import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { type Month, stepMonth } from '@/dates/calendar';
import { monthTitle } from '@/dates/writtenDates';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, FontWeight, moderateScale, Radius, styleFactory, useTheme } from '@/theme';
import { AppText } from './AppText';
import { Touchable } from './Touchable';

type Props = {
  month: Month;
  onMonthChange: (month: Month) => void;
  /** In place of the month's full name and year. */
  title?: string;
  /** Behind the title. */
  titleIcon?: ReactNode;
  /** Makes the title a button. */
  titleAction?: { label: string; onPress: () => void };
  /** Makes a bar of its own: the colour of the arrows, and of the calendar in front of the title. */
  iconColor?: string;
};

/** The name of a month between the arrows that lead to the one before and the one after. */
export function MonthStepper({ month, onMonthChange, title, titleIcon, titleAction, iconColor }: Props) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);

  const renderArrow = (steps: 1 | -1, label: string) => {
    const Arrow = steps > 0 ? ChevronRight : ChevronLeft;
    return (
      <Touchable
        aria-label={label}
        onPress={() => onMonthChange(stepMonth(month, steps))}
        hitSlop={moderateScale(6)}
        style={styles.arrow}
      >
        <Arrow size={moderateScale(20)} color={iconColor ?? colors.textPrimary} />
      </Touchable>
    );
  };

  const titleContent = (
    <>
      {iconColor ? <CalendarDays size={moderateScale(18)} color={iconColor} /> : null}
      <AppText style={styles.titleText} role="heading">
        {title ?? monthTitle(month, t)}
      </AppText>
      {titleIcon}
    </>
  );

  return (
    <View style={[styles.row, !!iconColor && styles.bar]}>
      {renderArrow(-1, t('announcement.previousMonth'))}
      {titleAction ? (
        <Touchable
          aria-label={titleAction.label}
          onPress={titleAction.onPress}
          hitSlop={moderateScale(10)}
          style={styles.title}
        >
          {titleContent}
        </Touchable>
      ) : (
        <View style={styles.title}>{titleContent}</View>
      )}
      {renderArrow(1, t('announcement.nextMonth'))}
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  row: { flexDirection: 'row', alignItems: 'center' },
  bar: { padding: 6, borderRadius: Radius.full, backgroundColor: colors.backgroundSecondary },
  arrow: {
    width: moderateScale(36),
    height: moderateScale(36),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
    backgroundColor: colors.backgroundTertiary,
  },
  title: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: moderateScale(4) },
  titleText: {
    flexShrink: 1,
    textAlign: 'center',
    color: colors.textPrimary,
    fontFamily: FontFamily.semiBold,
    fontWeight: FontWeight.semiBold,
    fontSize: moderateScale(16),
  },
}));
