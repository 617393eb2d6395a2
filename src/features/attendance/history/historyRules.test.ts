import { readHistoryRecord } from '../attendanceTypes';
import { cardTitle, detailTitle } from './historyRules';

const lesson = { date: '2026-03-10', subject: 'Maths', subject_teacher: { name: 'Daw Hla' }, grade: 'Grade 5' };
const NONE = { subject: 'N/A', subject_teacher: { name: 'N/A' } };

it.each`
  record                                                                                                | card                             | drawer
  ${lesson}                                                                                             | ${'Maths . Daw Hla (Grade 5 A)'} | ${'Maths . Daw Hla (Grade 5)'}
  ${{ ...lesson, subject_teacher: NONE.subject_teacher, subject_name: 'Mathematics', class_name: 'A' }} | ${'Maths (Grade 5 A)'}           | ${'Mathematics (Grade 5 A)'}
  ${{ ...lesson, ...NONE, grade_name: 'N/A', class_name: 'N/A' }}                                       | ${'Grade 5 (Grade 5 A)'}         | ${'(Grade 5)'}
`('names a lesson: $card', ({ record: sent, card, drawer }) => {
  const record = readHistoryRecord(sent);
  expect([cardTitle(record, 'Grade 5 A'), detailTitle(record)]).toEqual([card, drawer]);
});

it("tells a teacher's own lessons apart by their classes", () => {
  expect(cardTitle(readHistoryRecord({ ...lesson, class_name: 'A' }))).toBe('Maths . Grade 5 A');
});
