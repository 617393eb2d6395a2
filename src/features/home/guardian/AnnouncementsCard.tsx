import Megaphone from 'lucide-react-native/icons/megaphone';
import type { RecordId } from '@/core/session/types';
import { dayKey } from '@/dates/calendar';
import { parseMoment } from '@/dates/moments';
import { formatDateShort } from '@/dates/writtenDates';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { useTheme } from '@/theme';
import { HighlightsCard } from './HighlightsCard';

type AnnouncementNews = { id: RecordId; title: string; content: string; created_at: string; priority?: string };

export type HomeAnnouncementItem = Omit<AnnouncementNews, 'created_at'> & {
  /** "Jan 5". */
  date: string;
};

export const transformAnnouncementData = (announcements: AnnouncementNews[]): HomeAnnouncementItem[] =>
  announcements.map(({ id, title, content, created_at, priority }) => {
    const moment = parseMoment(created_at);
    return { id, title, content, priority, date: moment ? formatDateShort(dayKey(moment)) : created_at };
  });

const PRIORITIES: Record<string, { color: string; emoji: string; tag: string }> = {
  urgent: { color: '#DC2626', emoji: '🚨', tag: 'URGENT' },
  high: { color: '#9333EA', emoji: '🎉', tag: 'HIGH' },
};
const NO_PRIORITY = { color: '#2563EB', emoji: '📢', tag: 'INFO' };

type AnnouncementsCardProps = {
  announcements: HomeAnnouncementItem[];
  onViewAll?: () => void;
  onAnnouncementPress?: (announcement: HomeAnnouncementItem) => void;
};

/** The school's latest news. No home shows it yet. */
export function AnnouncementsCard({ announcements, onViewAll, onAnnouncementPress }: AnnouncementsCardProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  return (
    <HighlightsCard
      Icon={Megaphone}
      color={colors.purple}
      title={t('home.announcements')}
      count={{ label: String(announcements.length), color: colors.purple }}
      highlights={announcements.map((announcement) => ({
        ...(PRIORITIES[announcement.priority ?? ''] ?? NO_PRIORITY),
        id: announcement.id,
        title: announcement.title,
        text: announcement.content,
        date: announcement.date,
        footer: t('announcement.viewDetails'),
        note: announcement.date,
        onPress: () => onAnnouncementPress?.(announcement),
      }))}
      viewAllLabel={t('home.viewAll')}
      onViewAll={onViewAll}
    />
  );
}
