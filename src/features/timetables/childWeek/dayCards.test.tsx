import { screen } from '@testing-library/react-native';
import { setToday } from '@tests/clock';
import { press, renderScreen } from '@tests/screen';
import { BreakCard } from './BreakCard';
import { readEntry } from './childTimetable';
import { TimetableCard } from './TimetableCard';
import { TodaySummaryCard } from './TodaySummaryCard';

afterEach(() => jest.useRealTimers());

it('says what is different about a lesson, and opens none that is cancelled', async () => {
  const onPress = jest.fn();
  const lesson = { subject: 'Art', teacher: 'Daw Hla', time: '08:00 - 08:45', room: 'Room 7', onPress };
  await renderScreen(() => (
    <>
      <TimetableCard {...lesson} isNow status="substitute" />
      <TimetableCard {...lesson} subject="Music" isNext status="swapped" swappedWith="Sport" />
      <TimetableCard {...lesson} subject="Math" status="cancelled" />
      <BreakCard item={{ type: 'lunch', label: 'Lunch', time: '12:00 - 12:45' }} />
    </>
  ));
  const texts = ['Now', 'Daw Hla (Substitute)', 'Next', '⇄ Swapped with Sport', 'CANCELLED', '🍱 Lunch • 45 min'];
  for (const text of texts) expect(screen.getByText(text)).toBeVisible();
  press('Music class with Daw Hla');
  press('Math class with Daw Hla');
  expect(onPress).toHaveBeenCalledTimes(1);
});

const day = [
  { type: 'break', start_time: '07:00', end_time: '12:00' },
  { start_time: '08:00', end_time: '08:45', subjects: [{ subject: 'Art' }] },
  { start_time: '08:45', end_time: '09:30', subjects: [{ subject: 'Math' }] },
].map(readEntry);

it.each([
  ['07:30', true, ['Next', 'Art', '08:00 - 08:45']],
  ['08:45', true, ['Now', 'Art', '08:00 - 08:45']],
  ['09:31', true, []],
  ['08:46', false, []],
])('at %s of the day that is today (%s) sums it up as %j', async (time, isToday, texts) => {
  setToday(new Date(`2027-03-10T${time}`));
  await renderScreen(() => <TodaySummaryCard classes={day} isToday={isToday} />);
  expect(screen.queryAllByText(/./).map((node) => node.props.children)).toEqual(texts);
});
