import { exactPollDelayMs, pollDelayMs } from './timedLoads';

it.each`
  seconds      | usual  | school    | guardian
  ${undefined} | ${300} | ${300}    | ${300}
  ${0}         | ${180} | ${180}    | ${180}
  ${-5}        | ${180} | ${180}    | ${180}
  ${5}         | ${300} | ${15}     | ${5}
  ${60}        | ${300} | ${60}     | ${60}
  ${100_000}   | ${300} | ${86_400} | ${100_000}
  ${9_999_999} | ${300} | ${86_400} | ${2_147_483.647}
`('waits $school s, or $guardian s without bounds, when a server says $seconds', (row) => {
  const { seconds, usual, school, guardian } = row;
  expect([pollDelayMs(seconds, usual), exactPollDelayMs(seconds, usual)]).toEqual([school * 1000, guardian * 1000]);
});
