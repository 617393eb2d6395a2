import { screen } from '@testing-library/react-native';
import { press, renderScreen } from '@tests/screen';
import { CurrentClassCard } from './CurrentClassCard';
import { readClass } from './scheduleTypes';

it('opens a lesson that is over, and none that is going on', async () => {
  const art = readClass({ subject: 'Art' });
  const onPress = jest.fn();
  await renderScreen(() => (
    <>
      <CurrentClassCard currentClass={art} isActive onPress={onPress} />
      <CurrentClassCard currentClass={art} isActive={false} onPress={onPress} />
    </>
  ));
  expect(screen.getByText('LIVE')).toBeVisible();
  press(/FINISHED/);
  expect(screen.getAllByRole('button')).toHaveLength(1);
  expect(onPress).toHaveBeenCalledTimes(1);
});
