import { findDelivery } from './messageRules';

const own = (id: number, text: string) => ({ id, content: { original_text: text }, is_own_message: true });

// The newest first. 7 and 6 were there before the message was sent; 5 has come up because another one was deleted.
it.each`
  messages                                             | found
  ${[own(8, 'Thank you'), own(7, 'Hi'), own(6, 'Ok')]} | ${8}
  ${[own(7, 'Hi'), own(6, 'Ok'), own(5, 'Thank you')]} | ${undefined}
  ${[own(9, 'Thank you'), own(7, 'Hi'), own(6, 'Ok')]} | ${undefined}
`('takes $found for what was sent', ({ messages, found }) => {
  const delivery = findDelivery(messages, { content: 'Thank you' }, new Set(['7', '6']), new Set(['9']));
  expect(delivery?.id).toBe(found);
});
