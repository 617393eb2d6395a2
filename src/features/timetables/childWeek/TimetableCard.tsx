import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import {
  FontFamily,
  FontSize,
  inkOf,
  moderateScale,
  Radius,
  Spacing,
  styleFactory,
  underWhite,
  useTheme,
} from '@/theme';
import { joinFilled } from '../shared/texts';

type TimetableCardProps = {
  subject: string;
  teacher: string;
  time: string;
  room: string;
  isNow?: boolean;
  isNext?: boolean;
  status?: 'normal' | 'cancelled' | 'substitute' | 'swapped';
  /** With what a swapped lesson has changed places. */
  swappedWith?: string;
  onPress: () => void;
};

/** A lesson of the child's day, and what is different about it. No page shows it yet. */
export function TimetableCard(props: TimetableCardProps) {
  const { subject, teacher, time, room, isNow, isNext, status = 'normal', swappedWith, onPress } = props;
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const isCancelled = status === 'cancelled';
  const struck = isCancelled && styles.struck;
  const markColor = isNow ? colors.success : isNext ? colors.primary : undefined;
  const substitute = status === 'substitute' ? `(${t('timetable.substitute')})` : '';
  return (
    <Card
      aria-label={`${subject} class with ${teacher}`}
      disabled={isCancelled}
      onPress={onPress}
      style={[
        styles.card,
        markColor && { borderColor: markColor, backgroundColor: `${markColor}${colors.isDark ? '20' : '08'}` },
        isCancelled && styles.cancelled,
      ]}
    >
      {isCancelled ? <AppText style={styles.cancelledLabel}>{t('timetable.cancelled')}</AppText> : null}
      <View style={[styles.columns, isCancelled && styles.faded]}>
        <View style={styles.subject}>
          <AppText look="heading" style={struck}>
            {subject}
          </AppText>
          <AppText look="detail" style={struck}>
            {joinFilled([teacher, substitute], ' ')}
          </AppText>
          {status === 'swapped' && swappedWith ? (
            <AppText look="detail" style={{ color: inkOf(colors.warning, colors) }}>
              {`⇄ ${t('timetable.swappedWith')} ${swappedWith}`}
            </AppText>
          ) : null}
        </View>
        <View style={styles.place}>
          {markColor ? (
            <AppText style={[styles.badge, { backgroundColor: underWhite(markColor) }]}>
              {t(isNow ? 'timetable.now' : 'timetable.next')}
            </AppText>
          ) : null}
          <AppText look="label" style={struck}>
            {time}
          </AppText>
          <AppText look="detail" style={struck}>
            {room}
          </AppText>
        </View>
      </View>
    </Card>
  );
}

const createStyles = styleFactory((colors) => ({
  card: { gap: Spacing.xs },
  columns: { flexDirection: 'row', alignItems: 'center', gap: Spacing.md },
  subject: { flex: 1, gap: 2 },
  place: { maxWidth: '50%', alignItems: 'flex-end', gap: 2 },
  badge: {
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: Radius.sm,
    overflow: 'hidden',
    color: colors.white,
    fontFamily: FontFamily.bold,
    fontSize: moderateScale(FontSize.xs),
  },
  cancelled: { backgroundColor: colors.surfaceElevated },
  // Not the whole card: the reason must stay easy to read.
  faded: { opacity: 0.6 },
  struck: { color: colors.textPrimary, textDecorationLine: 'line-through' },
  cancelledLabel: {
    color: inkOf(colors.error, colors),
    fontFamily: FontFamily.bold,
    fontSize: moderateScale(FontSize.base),
    textAlign: 'center',
  },
}));
