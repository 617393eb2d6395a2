import { readAnnouncement } from './announcementTypes';
import { answerOf } from './answers';
import { isPollActive, NO_POLL, pollIn } from './pollRules';

it.each([
  ['Yes', 'going'],
  ['Not Attending', 'not_going'],
  ['not-going', 'not_going'],
  [' unsure ', 'maybe'],
  ['constructor', undefined],
  [1, undefined],
])('reads the answer %j as %j', (answer, response) => {
  expect(answerOf(answer)).toBe(response);
});

it.each([
  ['', true],
  ['soon', true],
  ['2999-01-01T00:00:00Z', true],
  ['2020-01-01T00:00:00Z', false],
])('tells whether a poll that closes at %j is open: %j', (pollExpiresAt, isOpen) => {
  expect(isPollActive({ ...NO_POLL, isPoll: true, pollExpiresAt })).toBe(isOpen);
});

it('lets a reply go before what was known, as far as it says anything', () => {
  const read = (sent: object, known = NO_POLL) => pollIn(readAnnouncement(sent), known);
  const known = read({ is_poll: 'true', poll_status: '1', poll_response: 'going' });
  expect(known).toEqual({ isPoll: true, pollExpiresAt: '', pollStatus: true, userPollResponse: 'going' });
  expect(read({ poll_status: null }, known)).toEqual(known);
  expect(read({ poll_status: 0, user_poll_response: 'no' }, known)).toMatchObject({
    pollStatus: false,
    userPollResponse: 'not_going',
  });
});
