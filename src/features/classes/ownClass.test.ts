import { isOwnClass } from './ownClass';

const user = { id: 12, name: 'Daw Hla' };

it.each`
  schoolClass                                               | isOwn
  ${{ class_teacher_id: '12', class_teacher: 'Somebody' }}  | ${true}
  ${{ class_teacher_id: 13, class_teacher: 'Daw Hla' }}     | ${false}
  ${{ class_teacher_id: null, class_teacher: ' daw hla ' }} | ${true}
  ${{ class_teacher_id: null, class_teacher: 'Daw  Hla' }}  | ${false}
  ${{}}                                                     | ${false}
`('knows the own class by its teacher: $schoolClass', ({ schoolClass, isOwn }) => {
  expect(isOwnClass(schoolClass, user)).toBe(isOwn);
});

it('takes no class without a teacher for that of a user without a name', () => {
  expect(isOwnClass({ class_teacher: ' ' }, { name: '' })).toBe(false);
});
