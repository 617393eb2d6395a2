import { waitForRoom } from './waitForRoom';

it('lets forty questions a minute go out behind a page', async () => {
  jest.useFakeTimers({ now: new Date(2027, 0, 4, 8) });
  let sent = 0;
  const ask = async () => {
    await waitForRoom();
    sent += 1;
  };
  const asked = Promise.all(Array.from({ length: 90 }, ask));
  const sentAfter: number[] = [];
  for (const ms of [0, 59_000, 1000, 60_000]) {
    await jest.advanceTimersByTimeAsync(ms);
    sentAfter.push(sent);
  }
  expect(sentAfter).toEqual([40, 40, 80, 90]);
  await asked;
  jest.useRealTimers();
});
