import { act, renderHook, waitFor } from '@testing-library/react-native';
import { watchAppState } from '@tests/appState';
import { pause, setToday } from '@tests/clock';
import { signInAs } from '@tests/signInAs';
import { store } from '@/platform/store';
import { STORAGE_KEYS } from '../session/config';
import { StudentProvider, useStudentContext } from './StudentContext';
import { logout } from './session';

const STUDENTS = 'GET /guardian/students';
const readStored = async () => JSON.parse((await store.getItem(STORAGE_KEYS.SELECTED_STUDENT)) ?? 'null');

async function openApp() {
  const { result } = renderHook(useStudentContext, { wrapper: StudentProvider });
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  return result;
}

const su = { id: 1, name: 'Su', is_primary: 0 };
const min = { id: 2, name: 'Min', is_primary: 1 };
const gone = { id: 9, name: 'Gone' };
it.each([
  { childIs: 'the primary one', listed: [su, min], stored: '', selected: min },
  { childIs: 'the first', listed: [su, { ...min, is_primary: 0 }], stored: '', selected: su },
  { childIs: 'the stored one', listed: [su, min], stored: JSON.stringify(su), selected: su },
  {
    childIs: 'the primary one, the stored one being gone',
    listed: [su, min],
    stored: JSON.stringify(gone),
    selected: min,
  },
  { childIs: 'none, the stored one being gone', listed: [], stored: JSON.stringify(gone), selected: null },
  {
    childIs: 'the primary one of an odd list',
    listed: { 1: su, 4: { ...min, is_primary: '1' } },
    stored: '',
    selected: min,
  },
  { childIs: 'the primary one after a damage', listed: [su, min], stored: '{broken', selected: min },
  { childIs: 'none', listed: [], stored: '', selected: null },
])('selects a child: $childIs', async ({ listed, stored, selected }) => {
  await signInAs('guardian');
  await store.setItem(STORAGE_KEYS.SELECTED_STUDENT, stored);
  school.answer(STUDENTS, listed);
  const context = await openApp();
  expect(context.current).toMatchObject({ selectedStudent: selected });
  expect(context.current.students.map(({ id }) => id)).toEqual(Object.values(listed).map(({ id }) => id));
  if (selected) expect(await readStored()).toEqual(selected);
});

it('keeps the child that was chosen when the app starts again', async () => {
  await signInAs('guardian');
  const context = await openApp();
  const [first, second] = context.current.students;
  expect(context.current.selectedStudent).toEqual(first);
  await act(() => context.current.setSelectedStudent(second as typeof su));
  expect(context.current.selectedStudent).toEqual(second);
  expect((await openApp()).current.selectedStudent).toEqual(second);

  // Settings load a list of their own, and may know of a new one.
  const third = { ...su, id: 3, name: 'New' };
  await act(() => context.current.setSelectedStudent(third as never));
  expect(context.current.selectedStudent).toEqual(third);
});

it('chooses no child for the next guardian when the list comes after the sign-out', async () => {
  await signInAs('guardian');
  const answer = school.hold(STUDENTS);
  const { result } = renderHook(useStudentContext, { wrapper: StudentProvider });
  await waitFor(() => expect(school.requestsTo(STUDENTS)).toHaveLength(1));
  await act(logout);
  answer();
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  expect([result.current.selectedStudent, await readStored()]).toEqual([null, null]);
});

it('asks for no children when the user is not a guardian', async () => {
  await signInAs('teacher');
  expect((await openApp()).current).toMatchObject({ selectedStudent: null, students: [] });
  expect(school.requestsTo(STUDENTS)).toHaveLength(0);
});

it('knows after the summer which class a child is in, and who has left the school', async () => {
  const enter = watchAppState();
  setToday(new Date(2027, 4, 28, 8));
  await signInAs('guardian');
  school.answer(STUDENTS, [su, { ...min, grade: 'Grade 5' }]);
  const context = await openApp();
  school.answer(STUDENTS, [{ ...su, grade: 'Grade 6' }]);
  jest.setSystemTime(new Date(2027, 5, 1, 8));
  await enter('active');
  await waitFor(() => expect(context.current.selectedStudent).toMatchObject({ id: su.id, grade: 'Grade 6' }));
  jest.useRealTimers();
});

it('shows the child chosen here, whatever another window has chosen and however slow the list is', async () => {
  const enter = watchAppState();
  setToday(new Date(2027, 4, 28, 8));
  await signInAs('guardian');
  school.answer(STUDENTS, [su, min]);
  const context = await openApp();
  await store.setItem(STORAGE_KEYS.SELECTED_STUDENT, JSON.stringify(su));
  jest.setSystemTime(new Date(2027, 4, 28, 9));
  school.answer(STUDENTS, [su, { ...min, grade: 'Grade 6' }]);
  await enter('active');
  await waitFor(() => expect(context.current.students[1]).toMatchObject({ grade: 'Grade 6' }));
  expect(context.current.selectedStudent?.id).toBe(min.id);
  jest.useRealTimers();

  const answer = school.hold(STUDENTS);
  await act(async () => {
    const loading = context.current.refreshSelectedStudent();
    await waitFor(() => expect(school.requestsTo(STUDENTS)).toHaveLength(3));
    await context.current.setSelectedStudent(su as never);
    answer();
    await loading;
  });
  expect(context.current.selectedStudent?.id).toBe(su.id);
});

it('keeps nobody waiting for the children longer than for one answer, and takes them later too', async () => {
  await signInAs('guardian');
  const answer = school.hold(STUDENTS);
  const { setTimeout } = globalThis;
  const clock = jest.spyOn(globalThis, 'setTimeout');
  clock.mockImplementation((work, delay) => setTimeout(work, delay === 30_000 ? 10 : delay));
  const { result } = renderHook(useStudentContext, { wrapper: StudentProvider });
  await pause();
  clock.mockRestore();
  expect(result.current).toMatchObject({ isLoading: false, hasNoStudents: false });
  answer();
  await waitFor(() => expect(result.current.selectedStudent).not.toBeNull());
});

it('asks for the children again when the user comes back to an app that could not load them', async () => {
  const enter = watchAppState();
  await signInAs('guardian');
  school.reply(STUDENTS, 422, {});
  const context = await openApp();
  expect(context.current.hasNoStudents).toBe(false);
  school.restore(STUDENTS);
  await enter('active');
  await waitFor(() => expect(context.current.selectedStudent).not.toBeNull());
});
