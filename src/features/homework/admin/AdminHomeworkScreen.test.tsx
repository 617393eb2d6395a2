import { fireEvent, screen } from '@testing-library/react-native';
import { renderScreen } from '@tests/screen';
import { AdminHomeworkScreen } from './AdminHomeworkScreen';

it('shows all homework, and lets nobody change it', async () => {
  await renderScreen(AdminHomeworkScreen, undefined, { as: 'admin' });
  fireEvent.press(await screen.findByText('Multiplying fractions'));
  const note = 'Admin portal is view-only. Grading and result actions are disabled.';
  for (const text of ['08:00 - 16:00', note]) expect(screen.getByText(text)).toBeVisible();
  for (const text of ['Delete', '← Swipe to delete', 'Your subject included'])
    expect(screen.queryByText(text)).toBeNull();
  expect(school.requests.filter(({ path }) => path.includes('homework'))).toHaveLength(1);
});

it('says that loading failed', async () => {
  school.reply('GET /admin/homework', 404, {});
  await renderScreen(AdminHomeworkScreen, undefined, { as: 'admin' });
  expect(await screen.findByText('Failed to load homework')).toBeVisible();
  expect(screen.queryByText('Retry')).toBeNull();
});
