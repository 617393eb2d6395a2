import { AppText } from '@/components/AppText';
import { useToday } from '@/dates/useToday';
import { useTheme } from '@/theme';
import { readFeeDay } from '../invoices';

type DueDateProps = { label: string; date: string };

/** Until when something is to be paid; red once that day has passed. */
export function DueDate({ label, date }: DueDateProps) {
  const { colors } = useTheme();
  const today = useToday();
  const isOverdue = (readFeeDay(date) ?? today) < today;
  return <AppText look="label" style={isOverdue && { color: colors.error }}>{`${label}: ${date}`}</AppText>;
}
