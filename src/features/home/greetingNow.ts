import { rightNow } from '@/dates/schoolClock';

/** Names the text that greets people at this time of their day, as the texts of all roles call it. */
export function greetingNow() {
  const hour = rightNow().getHours();
  if (hour < 12) return 'goodMorning';
  return hour < 17 ? 'goodAfternoon' : 'goodEvening';
}
