import { readMessage } from '../chatTypes';
import { hasArrived } from './messageRules';

const own = (id: number, text: string | number) =>
  readMessage({ id, content: { original_text: text }, is_own_message: 1 });

// The newest first. 7 and 6 were there before the message was sent; 5 has come up because another one was deleted.
it.each`
  text              | messages                                                            | outcome
  ${'Thank you'}    | ${[own(8, 'Thank you'), own(7, 'Hi'), own(6, 'Ok')]}                | ${true}
  ${'Thank you'}    | ${[own(7, 'Hi'), own(6, 'Ok'), own(5, 'Thank you')]}                | ${false}
  ${'Ok'}           | ${[own(8, 'Thank you'), own(7, 'Hi'), own(6, 'Ok')]}                | ${false}
  ${"I can't & <3"} | ${[own(8, 'I can&#039;t &amp; &lt;3'), own(7, 'Hi'), own(6, 'Ok')]} | ${true}
  ${'Thank you'}    | ${[own(8, 'Thank'), own(7, 'Hi'), own(6, 'Ok')]}                    | ${true}
  ${'09123456789'}  | ${[own(8, 9_123_456_789), own(7, 'Hi'), own(6, 'Ok')]}              | ${true}
`('says $outcome when "$text" is looked for', ({ text, messages, outcome }) => {
  expect(hasArrived(messages, { text }, ['7', '6'])).toBe(outcome);
});
