import { act, screen } from '@testing-library/react-native';
import { press, renderScreen } from '@tests/screen';
import { Button } from './Button';
import { Dialog } from './Dialog';

it('makes way for the screen to which a notification leads, and comes back with its own', async () => {
  let goBack = () => {};
  await renderScreen(({ navigation }) => {
    goBack = navigation.goBack;
    return (
      <Dialog visible title="Sure?" onClose={() => {}}>
        <Button label="Exams" onPress={() => navigation.navigate('Exams')} />
      </Dialog>
    );
  });
  press('Exams');
  expect(screen.queryByText('Sure?')).toBeNull();
  await act(async () => goBack());
  expect(screen.getByText('Sure?')).toBeVisible();
});
