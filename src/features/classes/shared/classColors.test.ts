import { hexColorOf, paleColorOf } from './classColors';

it.each([
  ['#14B8A6', 'rgb(220, 244, 242)'],
  ['#000000', 'rgb(217, 217, 217)'],
  ['#050505', 'rgb(218, 218, 218)'],
  ['2563EBFF', 'rgb(222, 232, 252)'],
  ['#abc', undefined],
  ['tomato', undefined],
  [null, undefined],
])('makes the pale colour of %s', (color, pale) => {
  const hexColor = hexColorOf(color);
  expect(hexColor && paleColorOf(hexColor)).toBe(pale);
});
