import { getUserInitials } from './userNames';

it.each([
  ['lilly', 'LI'],
  ['m', 'M'],
  ['Daw Khin Myo', 'DK'],
  ['  aung   zaw ', 'AZ'],
  ['ကိုကို', 'ကိ'],
  ['   ', 'U'],
  [undefined, 'U'],
])('takes the initials of "%s": %s', (name, initials) => {
  expect(getUserInitials(name)).toBe(initials);
});
