import { validateChatImage } from './chatImages';

const LIMIT = 5 * 1024 * 1024;

it.each([
  ['image/JPEG', LIMIT, { isValid: true }],
  ['image/png', 0, { isValid: true }],
  ['image/png', LIMIT + 1, { isValid: false, errorCode: 'size_exceeded', formattedSize: '5 MB' }],
  ['image/heic', LIMIT + 1, { isValid: false, errorCode: 'type_not_allowed' }],
  ['', 1, { isValid: false, errorCode: 'type_not_allowed' }],
])('judges a picture of type "%s" and %d bytes', (type, size, validation) => {
  expect(validateChatImage({ type, size })).toEqual(validation);
});
