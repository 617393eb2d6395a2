import { screen } from '@testing-library/react-native';
import { alerts } from '@tests/alerts';
import { press, renderScreen } from '@tests/screen';
import { Button } from '@/components/Button';
import { useGuardianHomeworkDetailScreen } from './useGuardianHomeworkDetailScreen';

function Page() {
  const { load, openSubmission } = useGuardianHomeworkDetailScreen(5);
  return load.data ? (
    <Button label={`Hand in ${load.data.title}`} onPress={openSubmission} />
  ) : (
    <Button label={load.status === 'ready' ? 'Retry' : 'Loading'} onPress={load.reload} />
  );
}

it("loads the chosen child's homework, and leads on from it", async () => {
  school.reply('GET /guardian/homework/5', 422, {}, 1);
  await renderScreen(Page, undefined, { as: 'guardian' });
  await screen.findByText('Retry');
  expect(alerts()).toEqual([['Error', 'Failed to load homework details']]);
  press('Retry');
  await screen.findByText('Hand in Areas of rectangles');
  press('Hand in Areas of rectangles');
  const route = /^Route SubmitHomework {"homeworkId":5,"studentId":1035,"homework":{"id":5,/;
  expect(await screen.findByText(route)).toBeVisible();
});
