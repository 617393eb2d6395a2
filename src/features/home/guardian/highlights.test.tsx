import { screen } from '@testing-library/react-native';
import { press, renderScreen } from '@tests/screen';
import { signInAs } from '@tests/signInAs';
import { AnnouncementsCard, transformAnnouncementData } from './AnnouncementsCard';
import { scheduleAPI } from './scheduleAPI';
import { transformHomeworkData, UpcomingHomeworkCard } from './UpcomingHomeworkCard';

it('shows six announcements and counts all', async () => {
  const news = Array.from({ length: 8 }, (_, id) => ({
    id,
    title: `News ${id}`,
    content: 'Soon',
    created_at: '2026-01-05T09:00:00',
    priority: id ? 'low' : 'urgent',
  }));
  const onPress = jest.fn();
  await renderScreen(() => (
    <AnnouncementsCard announcements={transformAnnouncementData(news)} onAnnouncementPress={onPress} />
  ));
  expect(screen.getByText('🚨 URGENT')).toBeVisible();
  expect(screen.getByText('8')).toBeVisible();
  expect(screen.getAllByText(/^News/)).toHaveLength(6);
  press(/News 5/);
  expect(onPress).toHaveBeenCalledWith(expect.objectContaining({ id: 5, date: 'Jan 5' }));
});

it('tells how long there is time for homework', async () => {
  const dueDates = ['2026-03-07', '2026-03-01', '2026-03-02', '2026-03-03', '2026-03-04'];
  const homework = dueDates.map((due_date, id) => ({
    id,
    title: due_date,
    subject: 'Science',
    due_date,
    status: 'pending',
  }));
  const done = { id: 9, title: 'Done', subject: 'Art', due_date: '2026-03-02', status: 'submitted' };
  await signInAs('guardian');
  school.answer('GET /guardian/students/1035/upcoming-homework', [...homework, done]);
  const items = transformHomeworkData(await scheduleAPI.getUpcomingHomework(1035), new Date(2026, 2, 2, 15));
  await renderScreen(() => <UpcomingHomeworkCard homework={items} />);
  for (const text of ['🔬 Science', 'Mar 7', 'သတ်မှတ်ချိန် 5 ရက်', '4 အရေးကြီး']) expect(screen.getByText(text)).toBeVisible();
  for (const text of ['သတ်မှတ်ရက်ကျော်', 'ယနေ့', 'မနက်ဖြန်', '2 ရက်']) expect(screen.getByText(text)).toBeVisible();
  expect(screen.queryByText('Done')).toBeNull();
});
