import { Alert } from 'react-native';

const { showAlert } = jest.requireActual<typeof import('./alert')>('./alert');

it('opens one alert after another, and never waits for one that was lost', () => {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation();
  const clock = jest.spyOn(Date, 'now').mockReturnValue(0);
  const titles = () => alert.mock.calls.map(([title]) => title);
  const onPress = jest.fn();
  showAlert('First', '', [{ text: 'Go back', onPress }]);
  showAlert('Second', '', [{ text: 'Cancel', style: 'cancel', onPress }]);
  // A double tap.
  showAlert('Second', '', [{ text: 'Cancel', style: 'cancel', onPress }]);
  showAlert('Third');
  expect(titles()).toEqual(['First']);
  // A tap beside it closes nothing, unless that was asked for.
  expect(alert.mock.lastCall?.[3]?.cancelable).toBe(false);

  alert.mock.lastCall?.[2]?.[0]?.onPress?.();
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(titles()).toEqual(['First', 'Second']);
  alert.mock.lastCall?.[3]?.onDismiss?.();
  expect(onPress).toHaveBeenCalledTimes(2);
  expect(titles()).toEqual(['First', 'Second', 'Third']);

  clock.mockReturnValue(61_000);
  showAlert('Fourth');
  expect(titles()).toEqual(['First', 'Second', 'Third', 'Fourth']);
});
