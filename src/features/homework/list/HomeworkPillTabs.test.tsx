import { fireEvent, render, screen } from '@testing-library/react-native';
import { ThemeProvider } from '@/theme';
import { HomeworkPillTabs } from './HomeworkPillTabs';

const COUNTS = { upcomingCount: 2, ongoingCount: 0, completedCount: 7, resultsCount: 1 };

it('says how much homework each tab holds only where that is wanted', async () => {
  const onTabPress = jest.fn();
  const tabs = <HomeworkPillTabs activeTab="ongoing" onTabPress={onTabPress} {...COUNTS} />;
  render(tabs, { wrapper: ThemeProvider });
  fireEvent.press(await screen.findByRole('tab', { name: 'Results' }));
  expect(onTabPress).toHaveBeenCalledWith('results');
  screen.rerender(<HomeworkPillTabs activeTab="ongoing" onTabPress={onTabPress} {...COUNTS} showCounts />);
  const names = screen.getAllByRole('tab').map(({ props }) => props['aria-label'] ?? props.accessibilityLabel);
  expect(names).toEqual(['Upcoming 2', 'Ongoing 0', 'Completed 7', 'Results 1']);
});
