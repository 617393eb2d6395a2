import { act } from '@testing-library/react-native';
import { press, renderScreen } from '@tests/screen';
import { Text } from 'react-native';
import { TimeInput } from './TimeInput';

const mockDialog = { open: jest.fn(), dismiss: jest.fn() };
jest.mock('@react-native-community/datetimepicker', () => ({ DateTimePickerAndroid: mockDialog }));

const onTimeChange = jest.fn();
const Field = () => (
  <TimeInput label="Start" time="09:05" onTimeChange={onTimeChange}>
    <Text>9:05 AM</Text>
  </TimeInput>
);

it('opens the dialog at the time of the field, and takes the one that is chosen', async () => {
  await renderScreen(Field);
  press('Start');
  const { value, onValueChange } = mockDialog.open.mock.lastCall[0];
  expect(value.toTimeString()).toMatch(/^09:05/);
  onValueChange({}, new Date(2026, 2, 10, 21, 7));
  expect(onTimeChange).toHaveBeenCalledWith('21:07');
});

it('takes the dialog along when a notification leads to another screen', async () => {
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
