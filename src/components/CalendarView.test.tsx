import { fireEvent, render, screen } from '@testing-library/react-native';
import { ThemeProvider } from '@/theme';
import { CalendarView } from './CalendarView';

const dots = [
  { date: 5, color: '#EF4444' },
  { date: 5, color: '#00AA00' },
  { date: 12, color: '#0EA5E9' },
  { date: 31, color: '#0EA5E9' },
];

it('marks days that have something, but for the chosen one', async () => {
  const onDateSelect = jest.fn();
  const calendar = (selectedDate: number) => (
    <ThemeProvider>
      <CalendarView
        selectedDate={selectedDate}
        onDateSelect={onDateSelect}
        eventIndicators={dots}
        initialMonth={4}
        initialYear={2026}
      />
    </ThemeProvider>
  );
  render(calendar(12));
  fireEvent.press(await screen.findByRole('button', { name: '12 April 2026', selected: true }));
  expect(onDateSelect).toHaveBeenCalledWith(12);
  expect(screen.getAllByTestId(/^dot-/)).toHaveLength(1);
  expect(screen.getByTestId('dot-5')).toHaveStyle({ backgroundColor: '#EF4444' });

  screen.rerender(calendar(0));
  expect(screen.getByTestId('dot-12')).toBeVisible();
});

it('steps over the turn of the year and says so', async () => {
  const onMonthChange = jest.fn();
  render(
    <ThemeProvider>
      <CalendarView selectedDate={0} onMonthChange={onMonthChange} initialMonth={1} initialYear={2025} />
    </ThemeProvider>,
  );
  fireEvent.press(await screen.findByRole('button', { name: 'Previous Month' }));
  expect(screen.getByText('December 2024')).toBeVisible();
  fireEvent.press(screen.getByRole('button', { name: 'Next Month' }));
  expect(onMonthChange.mock.calls).toEqual([
    [12, 2024],
    [1, 2025],
  ]);
});
