import Calendar from 'lucide-react-native/icons/calendar';
import CalendarCheck from 'lucide-react-native/icons/calendar-check';
import FileText from 'lucide-react-native/icons/file-text';
import MapPin from 'lucide-react-native/icons/map-pin';
import Megaphone from 'lucide-react-native/icons/megaphone';
import Paperclip from 'lucide-react-native/icons/paperclip';
import UserRound from 'lucide-react-native/icons/user-round';
import { getAttachmentDisplayName } from '@/components/attachments/attachmentUrls';
import { schoolDay } from '@/dates/moments';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { inkOf, useTheme } from '@/theme';
import type { AnnouncementItem } from '../announcementTypes';
import { isPollActive } from '../pollRules';
import { AnswerSection } from './AnswerSection';
import { POLL_CHOICES } from './answerChoices';
import { PhotoSection } from './PhotoSection';
import { SheetFrame, SheetMark } from './SheetFrame';
import { SheetFact, SheetSection } from './SheetSection';
import type { Sheets } from './useSheets';

/** All there is to read in an announcement, with the question whether the reader comes. */
export function AnnouncementDetailSheet({ item, sheets }: { item: AnnouncementItem; sheets: Sheets }) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const color = inkOf(item.color, colors);
  const files = item.attachments.map(({ name, url, size }) =>
    [getAttachmentDisplayName(url, name), size && `(${size})`].filter(Boolean).join(' '),
  );
  const texts = [
    { Icon: FileText, titleKey: 'announcement.details', text: item.content || item.description },
    { Icon: UserRound, titleKey: 'announcement.createdBy', text: item.createdBy },
    { Icon: Paperclip, titleKey: 'announcement.attachments', text: files.join('\n') },
    { Icon: MapPin, titleKey: 'announcement.location', text: item.location },
  ];
  const date = schoolDay(item.date);
  const answerPoll = isPollActive(item) ? sheets.answerPoll : undefined;
  const lastVote = item.pollStatus ? undefined : POLL_CHOICES.find(({ answer }) => answer === item.userPollResponse);

  return (
    <SheetFrame
      mark={<SheetMark Icon={Megaphone} color={color} />}
      title={item.title}
      color={color}
      isLoading={!!sheets.opened.isLoading}
      onClose={sheets.close}
    >
      {texts.map(({ Icon, titleKey, text }) =>
        text ? (
          <SheetSection key={titleKey} Icon={Icon} title={t(titleKey)} color={color}>
            {text}
          </SheetSection>
        ) : null,
      )}
      {date ? <SheetFact Icon={Calendar} label={t('announcement.date')} value={date} color={color} /> : null}
      {answerPoll && lastVote ? (
        <SheetFact
          Icon={CalendarCheck}
          label={t('announcement.lastVoting')}
          value={t(lastVote.labelKey)}
          color={inkOf(lastVote.color, colors)}
        />
      ) : null}
      {answerPoll ? (
        <AnswerSection
          choices={POLL_CHOICES}
          given={item.userPollResponse}
          isChangeable={item.pollStatus}
          color={color}
          place={sheets.answerPlace}
          onAnswer={answerPoll}
        />
      ) : null}
      <PhotoSection images={item.images} color={color} saveLabel="Download Selected" sheets={sheets} />
    </SheetFrame>
  );
}
