import { inOrder, mapStaffRuleToDetail } from './ruleDetails';
import { readRule } from './rulesTypes';

it.each`
  what                                     | rule                                                             | title  | description
  ${'the wording before title and text'}   | ${{ title: 'A', description: 'B', text: 'T', consequence: 'C' }} | ${''}  | ${'T\n\nC'}
  ${'a title that the text repeats once'}  | ${{ title: ' A', description: 'A ', consequence: 'C' }}          | ${''}  | ${'A\n\nC'}
  ${'the text with what follows a breach'} | ${{ title: 'A', description: 'B', consequence: 'C' }}            | ${'A'} | ${'B\n\nC'}
  ${'a title alone as the text, too'}      | ${{ title: 'A' }}                                                | ${'A'} | ${'A'}
  ${'nothing but what follows a breach'}   | ${{ consequence: 'C' }}                                          | ${''}  | ${'C'}
`('reads $what', ({ rule, title, description }) => {
  expect(mapStaffRuleToDetail(readRule(rule))).toMatchObject({ title, description });
});

it('puts rules without a place first and leaves equal ones as they came', () => {
  const rules = [{ title: 'c', order: 2 }, { title: 'a' }, { title: 'b', order: 1 }, { title: 'd', order: 2 }];
  expect(inOrder(rules.map(readRule)).map(({ title }) => title)).toEqual(['a', 'b', 'c', 'd']);
});
