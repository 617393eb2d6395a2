import { act, renderHook, waitFor } from '@testing-library/react-native';
import { pause } from '@tests/clock';
import { signInAs } from '@tests/signInAs';
import { store } from '@/platform/store';
import { emitGlobalRefresh } from '../session/authEvents';
import { getCachedData, setCachedData } from '../session/responseCache';
import { switchContext } from './contexts';
import { getPersistedSchoolBranding } from './schoolBranding';
import { logout } from './session';
import { useProfile } from './useProfile';

const PROFILE = 'GET /auth/profile';

async function openHeader() {
  const { result, unmount } = renderHook(useProfile);
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  return { result, unmount };
}

afterEach(() => jest.restoreAllMocks());

it('shows what the device holds at once, and asks the school again only when that is old', async () => {
  await signInAs('teacher');
  const { result } = await openHeader();
  expect(result.current).toMatchObject({
    profile: { name: 'U Kyaw Zin Htet' },
    school: { name: 'Padauk Garden School' },
    error: null,
  });

  const now = Date.now;
  const countRequestsAfter = async (minutes: number) => {
    const before = school.requestsTo(PROFILE).length;
    jest.spyOn(Date, 'now').mockImplementation(() => now() + minutes * 60_000);
    const header = await openHeader();
    expect(header.result.current.profile?.name).toBe('U Kyaw Zin Htet');
    await pause();
    return school.requestsTo(PROFILE).length - before;
  };
  expect([await countRequestsAfter(3), await countRequestsAfter(7)]).toEqual([0, 1]);
});

it('asks once for all headers', async () => {
  await signInAs('teacher');
  const headers = [await openHeader(), await openHeader()];
  const before = school.requestsTo(PROFILE).length;
  school.answer(PROFILE, { user: { id: 1, name: 'U Kyaw' } });
  act(emitGlobalRefresh);
  for (const { result } of headers) await waitFor(() => expect(result.current.profile?.name).toBe('U Kyaw'));
  expect(school.requestsTo(PROFILE)).toHaveLength(before + 1);
});

it('does not bring the last user back when a reply comes after the sign-out', async () => {
  await signInAs('teacher');
  const answer = school.hold(PROFILE);
  const { result } = renderHook(useProfile);
  await waitFor(() => expect(school.requestsTo(PROFILE)).toHaveLength(1));
  await act(logout);
  answer();
  await pause();
  expect(result.current).toMatchObject({ profile: null, school: null, isLoading: false, error: null });
  expect(await store.getAllKeys()).toEqual([]);
});

it('does not bring the last school back when a reply comes after a switch to another membership', async () => {
  await signInAs('both');
  school.answer(PROFILE, { user: { id: 5 }, school: { name: 'The last school' } });
  const answer = school.hold(PROFILE);
  const { result } = renderHook(useProfile);
  await waitFor(() => expect(school.requestsTo(PROFILE)).toHaveLength(1));
  await act(() => switchContext('m-5-parent', 'parent'));
  answer();
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  expect((await getPersistedSchoolBranding())?.name).toBe('Padauk Garden School');
  expect(await getCachedData('school_info')).toBeNull();
});

it('drops a cached profile of somebody else', async () => {
  await signInAs('teacher');
  await setCachedData('staff_profile', { id: 42 });
  await setCachedData('profile', { id: 42, name: 'Somebody else' });
  school.reply(PROFILE, 422, { success: false, message: 'Closed' });
  const { result } = await openHeader();
  expect(result.current).toMatchObject({ profile: null, error: 'Closed' });
  expect(await getCachedData('staff_profile')).toBeNull();
});

it('keeps what it shows when a reload fails, or names no school', async () => {
  await signInAs('teacher');
  const { result } = await openHeader();
  school.reply(PROFILE, 422, { success: false, message: 'Closed' });
  await act(result.current.refetch);
  expect(result.current).toMatchObject({ profile: { name: 'U Kyaw Zin Htet' }, error: 'Closed' });

  school.answer(PROFILE, { user: { id: 1, name: 'U Kyaw' }, school: { name: ' ' } });
  await act(result.current.refetch);
  school.answer(PROFILE, { user: { id: 1, name: 'U Kyaw' } });
  await act(result.current.refetch);
  expect(result.current).toMatchObject({ profile: { name: 'U Kyaw' }, school: { name: 'Padauk Garden School' } });
  expect((await getPersistedSchoolBranding())?.name).toBe('Padauk Garden School');
});
