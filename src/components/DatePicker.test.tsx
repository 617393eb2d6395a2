import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { ThemeProvider } from '@/theme';
import { DatePicker } from './DatePicker';

const march = (day: number, hour = 0) => new Date(2026, 2, day, hour);
const onDateSelect = jest.fn();

// Today is Wednesday, 11 March 2026.
beforeEach(() => jest.useFakeTimers({ now: march(11, 15) }));
afterEach(() => jest.useRealTimers());

const picker = (props: Partial<ComponentProps<typeof DatePicker>> = {}) => (
  <ThemeProvider>
    <DatePicker visible selectedDate={march(11)} onDateSelect={onDateSelect} onClose={jest.fn()} {...props} />
  </ThemeProvider>
);
const show = async (props?: Partial<ComponentProps<typeof DatePicker>>) => {
  render(picker(props));
  await act(async () => {});
};
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

it.each([
  ['no bounds', {}, [11, 31]],
  ['a bound in the past', { minDate: march(4) }, [11, 31]],
  ['a bound late tomorrow', { minDate: march(12, 23) }, [12, 31]],
  ['today as the last day', { maxDate: march(11) }, [11, 11]],
])('with %s offers the days that may be chosen', async (_, bounds, [first, last]) => {
  await show(bounds);
  const days = screen.getAllByRole('button', { name: /March 2026/, disabled: false });
  expect([days[0], days.at(-1)].map((day) => day?.props.accessibilityLabel)).toEqual([
    `${first} March 2026`,
    `${last} March 2026`,
  ]);
});

it('refuses weekends when told to, and a day that passed while the picker was open', async () => {
  await show({ disableWeekends: true });
  press('14 March 2026');
  press('15 March 2026');
  jest.setSystemTime(march(12, 1));
  press('11 March 2026');
  expect(onDateSelect).not.toHaveBeenCalled();
  press('16 March 2026');
  expect(onDateSelect).toHaveBeenCalledWith(march(16));
});

it('opens again on the month that was looked at last', async () => {
  await show({ selectedDate: new Date(2026, 2, 31) });
  press('Next Month');
  screen.rerender(picker({ visible: false }));
  screen.rerender(picker({ selectedDate: march(20) }));
  press('30 April 2026');
  expect(onDateSelect).toHaveBeenCalledWith(new Date(2026, 3, 30));
});
