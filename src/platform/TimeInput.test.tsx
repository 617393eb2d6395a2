import { act, screen } from '@testing-library/react-native';
import { press, renderScreen } from '@tests/screen';
import { Platform, Text } from 'react-native';
import { TimeInput } from './TimeInput';

type Wheels = { value: Date; onValueChange: (event: unknown, chosen: Date) => void };
let mockWheels: Wheels;
const mockDialog = { open: jest.fn(), dismiss: jest.fn() };
jest.mock('@react-native-community/datetimepicker', () => ({
  __esModule: true,
  default: (wheels: Wheels) => {
    mockWheels = wheels;
    return null;
  },
  DateTimePickerAndroid: {
    open: () => mockDialog.open(),
    dismiss: () => mockDialog.dismiss(),
  },
}));

const onTimeChange = jest.fn();
const Field = () => (
  <TimeInput label="Start" time="09:05" onTimeChange={onTimeChange}>
    <Text>9:05 AM</Text>
  </TimeInput>
);

it('takes what the wheels of iOS show only when that is confirmed', async () => {
  const system = jest.replaceProperty(Platform, 'OS', 'ios');
  await renderScreen(Field);
  const turnWheels = async () => {
    press('Start');
    expect(mockWheels.value.toTimeString()).toMatch(/^09:05/);
    for (const minute of [5, 7]) {
      await act(async () => mockWheels.onValueChange({}, new Date(2026, 2, 10, 21, minute)));
    }
  };
  await turnWheels();
  press('Close');
  expect(onTimeChange).not.toHaveBeenCalled();
  await turnWheels();
  press('OK');
  expect(onTimeChange.mock.calls).toEqual([['21:07']]);
  expect(screen.queryByText('OK')).toBeNull();
  system.restore();
});

it('takes the dialog of Android along when a notification leads to another screen', async () => {
  let navigation: { navigate: (name: string) => void } | undefined;
  await renderScreen((props: { navigation: typeof navigation }) => {
    navigation = props.navigation;
    return <Field />;
  });
  press('Start');
  expect(mockDialog.open).toHaveBeenCalled();
  expect(mockDialog.dismiss).not.toHaveBeenCalled();
  await act(async () => navigation?.navigate('Attendance'));
  expect(mockDialog.dismiss).toHaveBeenCalledTimes(1);
});
