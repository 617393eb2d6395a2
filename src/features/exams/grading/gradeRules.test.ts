import { summarizeGrades } from '@/components/marking/summarizeGrades';
import { readGradeEntryStudent } from '../examTypes';
import { gradeOf, leftToSend, readMaxMarks, toGradeRow, typeGrade } from './gradeRules';

const sent = { id: 1, name: 'Thiri', current_score: '89.60', current_remark: 'Good', graded_by: 'Admin' };
const student = readGradeEntryStudent(sent);
const typedOver = { current_score: 89.6, graded_by: 'admin', graded_at: '' };
const typed = { typedOver, marks: '007', remark: '' };

it.each([
  ['a rounded score', {}, undefined, ['90', 89.6, 'A', 'Good', 'admin']],
  ['what was typed over it', {}, typed, ['007', 7, 'F', '', 'teacher']],
  ['a new remark', {}, { typedOver, remark: 'Neat' }, ['90', 89.6, 'A', 'Neat', 'teacher']],
  ['a field that was cleared', {}, { typedOver, marks: '' }, ['', undefined, '-', 'Good', 'teacher']],
  ['a mark that the school has corrected since', { current_score: 70 }, typed, ['70', 70, 'B+', 'Good', 'admin']],
  ['the same mark, given anew by the office', { graded_at: '2026-03-05' }, typed, ['90', 89.6, 'A', 'Good', 'admin']],
  [
    'what was typed over a mark that was only sent anew',
    { graded_by: 'teacher' },
    typed,
    ['007', 7, 'F', '', 'teacher'],
  ],
  ['a closed row', { can_grade: '0' }, typed, ['90', 89.6, 'A', 'Good', 'admin']],
  ['the score 0', { current_score: 0 }, undefined, ['0', 0, 'F', 'Good', 'admin']],
  ['no score', { current_score: ' ' }, undefined, ['', undefined, '-', '', undefined]],
  ['an unreadable score', { current_score: 'absent' }, undefined, ['', undefined, '-', '', undefined]],
])('shows %s', (_name, news, entry, expected) => {
  const { marks, score, grade, remark, gradedBy } = toGradeRow(readGradeEntryStudent({ ...sent, ...news }), entry, 100);
  expect([marks, score, grade, remark, gradedBy]).toEqual(expected);
});

it('forgets what was typed over an older score as soon as something new is typed', () => {
  const older = { 1: { typedOver: { current_score: 50 }, marks: '60', remark: 'Late' } };
  expect(typeGrade(older, student, { marks: '90' })).toEqual({ 1: { typedOver, marks: '90' } });
  expect(typeGrade({ 1: typed }, student, { remark: 'New' })).toEqual({ 1: { ...typed, remark: 'New' } });
});

it.each([
  ['marks that never arrived', { typedOver: {}, sent: [89.6], marks: '95' }, true],
  ['marks that arrived', { typedOver: { current_score: 70 }, sent: [89.6], marks: '89.6' }, false],
  ['marks that the school has corrected', { typedOver: { current_score: 70 }, marks: '80' }, false],
  ['a remark that never arrived', { typedOver, remark: 'Neat' }, true],
  ['a remark that arrived', { typedOver, remark: 'Good' }, false],
])('keeps what is left to send: %s', (_name, entry, isLeft) => {
  expect(leftToSend({ 1: entry }, [student])).toEqual(isLeft ? { 1: entry } : {});
});

it('grades and averages by the full marks', () => {
  expect([45, 44.9, 20, 19].map((score) => gradeOf(score, 50))).toEqual(['A+', 'A', 'C', 'F']);
  const rows = [45, 30, undefined].map((score) => toGradeRow({ ...student, current_score: score }, undefined, 50));
  expect(summarizeGrades(rows, 50)).toEqual({ total: 3, graded: 2, notSent: 0, average: 75 });
  expect(['50.00', 12.5, null, 0, 'all', undefined].map(readMaxMarks)).toEqual([50, 12.5, 100, 100, 100, 100]);
});
