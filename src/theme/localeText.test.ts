import { localizeTextStyleProp, withLocaleTextStyle } from './localeText';

it.each([
  ['ordinary text', { fontSize: 14 }, { lineHeight: 25 }],
  ['small text', { fontSize: 12 }, { lineHeight: 22, paddingVertical: 2 }],
  ['small text with room of its own', { fontSize: 10, paddingVertical: 6 }, { lineHeight: 18, paddingVertical: 6 }],
  ['text just above small, its half rounded up', { fontSize: 12.5 }, { lineHeight: 23 }],
  ['a line that would be too low', { fontSize: 10, lineHeight: 10 }, { lineHeight: 18, paddingVertical: 2 }],
])('gives Myanmar lines their height: %s', (_case, style, expected) => {
  expect(withLocaleTextStyle(style, true)).toEqual({ ...style, ...expected, includeFontPadding: false });
  expect(withLocaleTextStyle(style, false)).toBe(style);
});

it('hands a style through when there is nothing to change', () => {
  const fitting = [{ fontSize: 10 }, { fontSize: 16, lineHeight: 29 }];
  const sizeless = { color: 'red' };
  expect(localizeTextStyleProp(fitting, true)).toBe(fitting);
  expect(localizeTextStyleProp(sizeless, true)).toBe(sizeless);
});
