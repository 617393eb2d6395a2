import { isPollActive, NO_POLL, normalizePollResponse, readPoll } from './pollRules';

it.each([
  ['Yes', 'going'],
  ['Not Attending', 'not_going'],
  ['not-going', 'not_going'],
  [' unsure ', 'maybe'],
  ['constructor', null],
  [1, null],
])('reads the answer %j as %j', (answer, response) => {
  expect(normalizePollResponse(answer)).toBe(response);
});

it.each([
  [null, true],
  ['soon', true],
  ['2999-01-01T00:00:00Z', true],
  ['2020-01-01T00:00:00Z', false],
])('tells whether a poll that closes at %j is open: %j', (pollExpiresAt, isOpen) => {
  expect(isPollActive({ ...NO_POLL, isPoll: true, pollExpiresAt })).toBe(isOpen);
});

it('lets a reply go before what was known, as far as it says anything', () => {
  const known = readPoll({ is_poll: true, poll_status: '1', poll_response: 'going' });
  expect(known).toEqual({ isPoll: true, pollExpiresAt: null, pollStatus: true, userPollResponse: 'going' });
  expect(readPoll({ poll_status: null }, known)).toEqual(known);
  expect(readPoll({ poll_status: false, user_poll_response: 'no' }, known)).toMatchObject({
    pollStatus: false,
    userPollResponse: 'not_going',
  });
  expect(readPoll({ is_poll: 'true', poll_status: 'yes' })).toEqual(NO_POLL);
});
