import Calendar from 'lucide-react-native/icons/calendar';
import Clock from 'lucide-react-native/icons/clock';
import FileText from 'lucide-react-native/icons/file-text';
import MapPin from 'lucide-react-native/icons/map-pin';
import { StyleSheet, View } from 'react-native';
import { StatusPill } from '@/components/StatusPill';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { inkOf, useTheme } from '@/theme';
import type { CalendarEventItem } from '../announcementTypes';
import { DateBadge } from '../views/DateBadge';
import { AnswerSection } from './AnswerSection';
import { EVENT_CHOICES } from './answerChoices';
import { PhotoSection } from './PhotoSection';
import { SheetFrame } from './SheetFrame';
import { SheetFact, SheetSection } from './SheetSection';
import type { Sheets } from './useSheets';

/** When and where an event is, with the question whether the reader comes. */
export function EventDetailSheet({ event, sheets }: { event: CalendarEventItem; sheets: Sheets }) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const color = inkOf(event.categoryColor, colors);
  const { description, venue, fullDate, category, images } = event;
  const times = [event.startTime, event.endTime].filter(Boolean).join(' - ');

  return (
    <SheetFrame
      mark={<DateBadge event={event} />}
      title={event.title}
      pill={category ? <StatusPill label={category} color={event.categoryColor} style={styles.category} /> : null}
      color={color}
      isLoading={!!sheets.opened.isLoading}
      onClose={sheets.close}
    >
      {description ? (
        <SheetSection Icon={FileText} title={t('announcement.details')} color={color}>
          {description}
        </SheetSection>
      ) : null}
      {venue ? (
        <SheetSection Icon={MapPin} title={t('announcement.location')} color={color}>
          {venue}
        </SheetSection>
      ) : null}
      <View style={styles.facts}>
        <SheetFact Icon={Calendar} label={t('announcement.date')} value={fullDate || '—'} color={color} />
        <SheetFact Icon={Clock} label={t('announcement.time')} value={times || '—'} color={color} />
      </View>
      {event.hasAttendance && sheets.answerEvent ? (
        <AnswerSection
          choices={EVENT_CHOICES}
          given={event.userResponse}
          color={color}
          place={sheets.answerPlace}
          onAnswer={sheets.answerEvent}
        />
      ) : null}
      <PhotoSection images={images} color={color} saveLabel={t('announcement.saveToGallery')} sheets={sheets} />
    </SheetFrame>
  );
}

const styles = StyleSheet.create({
  category: { alignSelf: 'flex-start' },
  facts: { flexDirection: 'row', gap: 12 },
});
