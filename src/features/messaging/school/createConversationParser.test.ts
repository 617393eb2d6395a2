import { rows } from '@/core/reading/readers';
import { readMessage } from '../chatTypes';
import { createConversationParser } from './createConversationParser';

const message = (id: number | string, text = 'Ok', more = {}) => ({ id, content: { original_text: text }, ...more });
const files = { attachments: [{ id: 1 }, { id: 2 }] };
const three = [message(1, '},{"id":9,'), message('2'), message(3)];

it.each([
  ['no messages', []],
  ['one', [message(1)]],
  ['several', three],
  ['messages with files', [message(1, '', files), message(2, '', files), message(3)]],
  ['a filtered list', { 4: message(1), 6: message(2), 7: message(3) }],
])('reads %s as they are', (_what, messages) => {
  const parse = createConversationParser();
  for (const more of [{}, { unread_count: 2 }]) {
    const data = { members: [{ id: 1 }, { id: 2 }], messages, ...more };
    expect(parse(JSON.stringify({ success: true, data }))).toEqual({
      success: true,
      data: { ...data, messages: rows(readMessage)(messages) },
    });
  }
});

it('reads only those again that are new or have changed', () => {
  const parse = createConversationParser();
  const read = (messages: object[]) => {
    const reply = parse(JSON.stringify({ success: true, data: { messages } }));
    return (reply as { data: { messages: unknown[] } }).data.messages;
  };
  const [, second, third] = read([message(0), ...three, message(4)]);
  const again = read([message(0), message(1, 'Changed'), ...three.slice(1), message(4), message(5)]);
  expect(again.map((one) => one === second || one === third)).toEqual([false, false, true, false, false, false]);
});
