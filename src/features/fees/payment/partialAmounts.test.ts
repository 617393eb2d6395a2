import { limitAmount, readTypedAmount } from './partialAmounts';

it.each([
  [500, 20_000, 1000],
  [2500, 20_000, 2500],
  [25_000, 20_000, 20_000],
  [300, 800, 800],
  [1000, 0, 0],
])('makes %d of a fee of %d to %d', (typed, due, amount) => expect(limitAmount(typed, due)).toBe(amount));

it.each([
  ['en', '12,500', 12_500],
  ['en', '', 0],
  ['en', '12.5', undefined],
  ['en', '-5', undefined],
  ['de', '12.500', 12_500],
  ['my', '၁၂,၅၀၀', 12_500],
  ['my', '12500', 12_500],
])('reads in "%s" the amount "%s"', (locale, text, amount) => {
  const write = Number.prototype.toLocaleString;
  jest.spyOn(Number.prototype, 'toLocaleString').mockImplementation(function (this: number) {
    return write.call(this, locale);
  });
  expect(readTypedAmount(text)).toBe(amount);
  jest.restoreAllMocks();
});
