import { phonesOf } from './phonesOf';

it.each([
  [['09 411000111, 09 422000222'], ['09 411000111', '09 422000222']],
  [
    ['01 234567 / 01 234568', '01 234567'],
    ['01 234567', '01 234568'],
  ],
  // The second number differs in its last digit.
  [['01 234567/8'], ['01 234567/8']],
  [['199', ' ', null], ['199']],
  [{ 2: 9411000111 }, ['9411000111']],
  ['01 234567', ['01 234567']],
])('reads the numbers of %j', (phones, numbers) => {
  expect(phonesOf(phones)).toEqual(numbers);
});
