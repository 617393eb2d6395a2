import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { memo } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { StatusPill } from '@/components/StatusPill';
import { formatTime } from '@/dates/writtenDates';
import { moderateScale, Spacing, styleFactory, useTheme } from '@/theme';
import type { CalendarEventItem } from '../announcementTypes';
import { DateBadge } from './DateBadge';

type EventCardProps = { event: CalendarEventItem; onPress: (event: CalendarEventItem) => void };

/** An event of the chosen day. */
export const EventCard = memo(function EventCard({ event, onPress }: EventCardProps) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const { title, description, category, categoryColor, startTime, endTime } = event;
  const times = startTime ? [startTime, endTime].filter(Boolean).map(formatTime).join(' - ') : '';

  return (
    <Card aria-label={title} onPress={() => onPress(event)} style={styles.card}>
      <DateBadge event={event} />
      <View style={styles.texts}>
        <View style={styles.head}>
          <AppText look="heading" style={styles.title}>
            {title}
          </AppText>
          {category ? <StatusPill label={category} color={categoryColor} style={styles.category} /> : null}
        </View>
        {times ? <AppText look="label">{times}</AppText> : null}
        {description ? (
          <AppText look="body" numberOfLines={2}>
            {description}
          </AppText>
        ) : null}
      </View>
      <ChevronRight size={moderateScale(18)} color={colors.textTertiary} />
    </Card>
  );
});

const createStyles = styleFactory(() => ({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 4 },
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: Spacing.sm },
  title: { flexGrow: 1, flexShrink: 1 },
  category: { flexShrink: 1 },
}));
