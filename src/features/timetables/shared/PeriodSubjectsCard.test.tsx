import { press, renderScreen } from '@tests/screen';
import { PeriodSubjectsCard } from './PeriodSubjectsCard';

it('is a button only where there are subjects to open', async () => {
  const onPress = jest.fn();
  const lesson = { title: 'Period 1', metaLine: 'Room 7', status: 'ongoing', onPress } as const;
  const subjects = [{ name: 'Art' }];
  await renderScreen(() => (
    <>
      <PeriodSubjectsCard {...lesson} subjects={subjects} />
      <PeriodSubjectsCard {...lesson} subjects={subjects} disabled />
      <PeriodSubjectsCard {...lesson} subjects={[]} />
    </>
  ));
  press('Period 1, Room 7');
  expect(onPress).toHaveBeenCalledTimes(1);
});
