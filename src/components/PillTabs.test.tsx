import { fireEvent, render, screen } from '@testing-library/react-native';
import { ThemeProvider } from '@/theme';
import { PillTabs } from './PillTabs';

it('shows counts that are numbers, and reports every press while its owner decides what is active', async () => {
  const onTabPress = jest.fn();
  const tabs = [
    { id: 'open', label: 'Open', count: 0 },
    { id: 'done', label: 'Done', count: '4' as unknown as number },
  ];
  render(
    <ThemeProvider>
      <PillTabs tabs={tabs} activeTab="open" onTabPress={onTabPress} />
    </ThemeProvider>,
  );
  fireEvent.press(await screen.findByRole('tab', { name: /Open/, selected: true }));
  fireEvent.press(screen.getByRole('tab', { name: 'Done', selected: false }));
  expect(onTabPress.mock.calls).toEqual([['open'], ['done']]);
  expect(screen.getByRole('tab', { name: /Open/, selected: true })).toBeVisible();
  expect([screen.queryByText('0'), screen.queryByText('4')]).toEqual([expect.anything(), null]);
});
