import BookOpen from 'lucide-react-native/icons/book-open';
import { dayKey } from '@/dates/calendar';
import { parseMoment } from '@/dates/moments';
import { schoolNow } from '@/dates/schoolClock';
import { formatDateShort } from '@/dates/writtenDates';
import { HighlightsCard } from './HighlightsCard';
import type { HomeworkNews } from './scheduleTypes';

export type UpcomingHomeworkItem = Pick<HomeworkNews, 'id' | 'title' | 'subject'> & {
  /** "Jan 5". */
  dueDate: string;
  /** How long there is still time, in Myanmar. */
  dueIn: string;
  isUrgent: boolean;
};

const OVERDUE = 'သတ်မှတ်ရက်ကျော်';
const NEXT_DAYS = ['ယနေ့', 'မနက်ဖြန်'];
const DAY_MS = 86_400_000;

/** What is still to be done. */
export function transformHomeworkData(homework: HomeworkNews[], now = schoolNow()): UpcomingHomeworkItem[] {
  const today = new Date(now.getFullYear(), now.getMonth(), now.getDate()).getTime();
  return homework
    .filter(({ status }) => status === 'pending')
    .map(({ id, title, subject, due_date }) => {
      const due = parseMoment(due_date);
      if (!due) return { id, title, subject, dueDate: due_date, dueIn: due_date, isUrgent: false };
      const days = Math.round((new Date(due).setHours(0, 0, 0, 0) - today) / DAY_MS);
      const dueIn = days < 0 ? OVERDUE : (NEXT_DAYS[days] ?? `${days} ရက်`);
      return { id, title, subject, dueDate: formatDateShort(dayKey(due)), dueIn, isUrgent: days <= 2 };
    });
}

const URGENT = { color: '#F97316', emoji: '⚠️' };
const SUBJECTS: Record<string, typeof URGENT> = {
  Mathematics: { color: '#2563EB', emoji: '🔢' },
  English: { color: '#DB2777', emoji: '📖' },
  Science: { color: '#059669', emoji: '🔬' },
  History: { color: '#D97706', emoji: '🏛️' },
  Myanmar: { color: '#4F46E5', emoji: '📚' },
};
const OTHER_SUBJECT = { color: '#6B7280', emoji: '📝' };

type UpcomingHomeworkCardProps = {
  homework: UpcomingHomeworkItem[];
  onViewAll?: () => void;
  onHomeworkPress?: (homework: UpcomingHomeworkItem) => void;
};

/** What the child has to hand in next. Its texts are in Myanmar in every language. No home shows it yet. */
export function UpcomingHomeworkCard({ homework, onViewAll, onHomeworkPress }: UpcomingHomeworkCardProps) {
  const urgentCount = homework.filter(({ isUrgent }) => isUrgent).length;
  return (
    <HighlightsCard
      Icon={BookOpen}
      color="#F59E0B"
      title="အိမ်စာများ"
      count={urgentCount > 0 ? { label: `${urgentCount} အရေးကြီး`, color: '#EF4444' } : undefined}
      highlights={homework.map((item) => ({
        ...(item.isUrgent ? URGENT : (SUBJECTS[item.subject] ?? OTHER_SUBJECT)),
        id: item.id,
        title: item.title,
        text: item.subject,
        date: item.dueDate,
        tag: item.isUrgent ? 'URGENT' : item.subject,
        footer: `သတ်မှတ်ချိန် ${item.dueIn}`,
        note: item.dueIn,
        onPress: () => onHomeworkPress?.(item),
      }))}
      viewAllLabel="အားလုံး"
      onViewAll={onViewAll}
    />
  );
}
