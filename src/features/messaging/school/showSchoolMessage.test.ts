import { readMessage } from '../chatTypes';
import { showSchoolMessage, type Viewer } from './showSchoolMessage';

const show = (message: object, role: Viewer['role'] = 'teacher') =>
  showSchoolMessage(readMessage(message), { role, guardianName: 'Daw Hla', fileRoot: 'http://school/api/v1/' });

it.each`
  sender                                | admin        | staff        | teacher      | senderRole
  ${undefined}                          | ${'Daw Hla'} | ${'Daw Hla'} | ${'Daw Hla'} | ${'Guardian'}
  ${{ type: 'parent', name: ' ' }}      | ${'Daw Hla'} | ${'Daw Hla'} | ${'Daw Hla'} | ${'Guardian'}
  ${{ type: 'staff' }}                  | ${'Admin'}   | ${'Staff'}   | ${'Teacher'} | ${'Staff'}
  ${{ type: 'admin' }}                  | ${'Admin'}   | ${'Admin'}   | ${'Admin'}   | ${'Admin'}
  ${{ type: 'teacher', name: 'U Ko ' }} | ${'U Ko'}    | ${'U Ko'}    | ${'U Ko'}    | ${'Teacher'}
`('names $sender for whoever looks', ({ sender, senderRole, ...names }) => {
  for (const role of ['admin', 'staff', 'teacher'] as const) {
    const shown = show({ sender }, role);
    expect([shown.senderName, shown.senderRole]).toEqual([names[role], senderRole]);
  }
});

it.each`
  content                                                                      | type       | text         | original
  ${null}                                                                      | ${'text'}  | ${''}        | ${''}
  ${{ original_text: 'Hi' }}                                                   | ${'text'}  | ${'Hi'}      | ${''}
  ${{ original_text: 'Hi', is_translated: true, translated_text: 'မင်္ဂလာပါ' }}  | ${'text'}  | ${'မင်္ဂလာပါ'} | ${'Hi'}
  ${{ original_text: 'Hi', is_translated: true, translated_text: '' }}         | ${'text'}  | ${'Hi'}      | ${''}
  ${{ original_text: 'Hi', is_translated: false, translated_text: 'မင်္ဂလာပါ' }} | ${'text'}  | ${'Hi'}      | ${''}
  ${{ original_text: ' [Image] ' }}                                            | ${'image'} | ${''}        | ${''}
  ${{ original_text: '[Image]' }}                                              | ${'text'}  | ${'[Image]'} | ${''}
`('shows "$text" for $content', ({ content, type, text, original }) => {
  const shown = show({ content, message_type: type });
  expect([shown.text, shown.originalText]).toEqual([text, original]);
});

it.each`
  attachment                                           | url                                     | isImage
  ${{ url: '/storage/a', type: 'image' }}              | ${'http://school/api/v1/storage/a'}     | ${true}
  ${{ url: 'storage/a.PNG' }}                          | ${'http://school/api/v1/storage/a.PNG'} | ${true}
  ${{ url: 'https://cdn/a', mime_type: 'image/webp' }} | ${'https://cdn/a'}                      | ${true}
  ${{ url: 'https://cdn/a.pdf', type: 'file' }}        | ${'https://cdn/a.pdf'}                  | ${false}
  ${{}}                                                | ${''}                                   | ${false}
`('finds $attachment', ({ attachment, ...expected }) => {
  const { attachments } = show({ attachments: [attachment] });
  expect(attachments).toEqual([{ ...expected, name: 'File' }]);
});
