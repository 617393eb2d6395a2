import { render } from '@testing-library/react-native';
import { drag } from '@tests/drag';
import { press, renderScreen } from '@tests/screen';
import { Text } from 'react-native';
import { ThemeProvider } from '@/theme';
import { BottomSheet } from './BottomSheet';
import { Button } from './Button';

it.each([
  [100, 1000, 0],
  [101, 1000, 1],
  [30, 100, 0],
  [60, 100, 1],
  [-200, 100, 0],
])('pulled down by %i points in %i ms, it closes %i times', async (y, ms, times) => {
  const close = jest.fn();
  const { findByText } = render(
    <BottomSheet visible header={<Text>Homework</Text>} onClose={close}>
      {null}
    </BottomSheet>,
    { wrapper: ThemeProvider },
  );
  await findByText('Homework');
  drag({ y, ms });
  expect(close).toHaveBeenCalledTimes(times);
});

it('closes when the user is led to another screen', async () => {
  const close = jest.fn();
  await renderScreen(({ navigation }) => (
    <BottomSheet visible onClose={close}>
      <Button label="Exams" onPress={() => navigation.navigate('Exams')} />
    </BottomSheet>
  ));
  press('Exams');
  expect(close).toHaveBeenCalledTimes(1);
});
