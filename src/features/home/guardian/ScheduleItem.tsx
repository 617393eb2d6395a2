import ChevronRight from 'lucide-react-native/icons/chevron-right';
import Coffee from 'lucide-react-native/icons/coffee';
import { Pressable, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { formatTo12Hour } from '@/dates/writtenDates';
import { FontFamily, FontSize, moderateScale, Radius, styleFactory, useTheme } from '@/theme';
import type { ScheduleRow } from './childDay';
import { LivePill } from './LivePill';

/** A lesson of today. Those that are not going on lead to the child's class. */
export function ScheduleItem({ row, onPress }: { row: ScheduleRow; onPress: () => void }) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { period, time, subject, teacher, isBreak, isLive } = row;
  const content = (
    <>
      <View style={[styles.badge, isLive && styles.liveBadge]}>
        {isBreak ? (
          <Coffee size={moderateScale(16)} color={colors.textSecondary} />
        ) : (
          <AppText style={[styles.period, isLive && styles.livePeriod]}>{period}</AppText>
        )}
      </View>
      <AppText look="detail" style={[styles.time, isLive && styles.liveTime]}>
        {formatTo12Hour(time)}
      </AppText>
      <View style={styles.texts}>
        <AppText look={isBreak ? 'body' : 'label'} style={isLive && styles.liveSubject}>
          {subject}
        </AppText>
        {isBreak ? null : <AppText look="detail">{teacher}</AppText>}
      </View>
      {isLive ? <LivePill /> : null}
      {isLive || isBreak ? null : <ChevronRight size={moderateScale(18)} color={colors.textTertiary} />}
    </>
  );
  if (isLive || isBreak) {
    return <View style={[styles.row, isLive ? styles.liveRow : styles.breakRow]}>{content}</View>;
  }
  return (
    <Pressable role="button" onPress={onPress} style={({ pressed }) => [styles.row, pressed && styles.pressed]}>
      {content}
    </Pressable>
  );
}

const createStyles = styleFactory((colors) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 56,
    paddingHorizontal: 10,
    paddingVertical: 8,
    borderWidth: 1.5,
    borderColor: 'transparent',
    borderRadius: Radius.md,
  },
  liveRow: { borderColor: colors.primary, backgroundColor: `${colors.primary}14` },
  breakRow: { minHeight: 44, backgroundColor: colors.backgroundSecondary },
  pressed: { backgroundColor: colors.backgroundTertiary },
  badge: {
    width: moderateScale(32),
    height: moderateScale(32),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.sm,
    backgroundColor: colors.backgroundTertiary,
  },
  liveBadge: { backgroundColor: colors.primary },
  period: { color: colors.textSecondary, fontFamily: FontFamily.bold, fontSize: moderateScale(FontSize.sm) },
  livePeriod: { color: colors.white },
  time: { width: moderateScale(62) },
  liveTime: { color: colors.textPrimary, fontFamily: FontFamily.bold },
  texts: { flex: 1 },
  liveSubject: { fontFamily: FontFamily.bold },
}));
