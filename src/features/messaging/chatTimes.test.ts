import { setToday } from '@tests/clock';
import { messageAge, messageTime } from './chatTimes';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

afterEach(() => jest.useRealTimers());

it.each([
  [-5 * MINUTE, 'Just now', '3:10 PM'],
  [2 * MINUTE - 1, 'Just now', '3:03 PM'],
  [2 * MINUTE, '2m ago', '3:03 PM'],
  [HOUR - 1, '59m ago', '2:05 PM'],
  [HOUR, '1h ago', '2:05 PM'],
  [24 * HOUR - 1, '23h ago', '3:05 PM'],
  [24 * HOUR, 'Yesterday', 'Yesterday 3:05 PM'],
  [48 * HOUR - 1, 'Yesterday', 'Yesterday 3:05 PM'],
  [48 * HOUR, 'Mar 5', 'Mar 5, 3:05 PM'],
])('writes a message of %i ms ago', (age, inList, inConversation) => {
  setToday(new Date(2026, 2, 7, 15, 5));
  const sentAt = new Date(Date.now() - age).toISOString();
  expect([messageAge(sentAt), messageTime(sentAt)]).toEqual([inList, inConversation]);
});

it('writes nothing for a time that cannot be read', () => {
  expect([undefined, null, '', 'soon'].flatMap((sentAt) => [messageAge(sentAt), messageTime(sentAt)])).toEqual(
    Array(8).fill(''),
  );
});
