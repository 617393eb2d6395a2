import { act, cleanupAsync, renderHook, waitFor } from '@testing-library/react-native';
import { alerts } from '@tests/alerts';
import { signInAs } from '@tests/signInAs';
import { AppState } from 'react-native';
import { fileSize } from '@/platform/fileSize';
import { otherWindows } from '@/platform/otherWindows';
import { storeMemory } from '@/platform/storeMemory';
import { switchContext } from '../account/contexts';
import { logout } from '../account/session';
import { draftStore } from './draftStore';
import { ownedStore } from './ownedStore';
import { markSessionEnded } from './rememberSession';
import { getSavedContexts } from './storedSession';
import { useDraft } from './useDraft';

jest.mock('@/platform/fileSize');
jest.mock('@/platform/otherWindows', () => ({ otherWindows: { onChange: jest.fn() } }));

// Both are listened to from the start on.
const [[, tellAppState] = []] = jest.mocked(AppState.addEventListener).mock.calls;
const [[tellChange] = []] = jest.mocked(otherWindows.onChange).mock.calls;

async function open(key = 'report') {
  await cleanupAsync();
  const { result } = renderHook(() => useDraft(key, { text: '' }));
  return {
    text: () => result.current[0].text,
    write: (text: string) => act(async () => result.current[1]((last) => ({ text: last.text + text }))),
    forget: () => act(async () => result.current[2]()),
  };
}

async function restartApp() {
  await cleanupAsync();
  // Waits for what the closing form has written.
  await ownedStore.remove('nothing');
  storeMemory.clear();
  markSessionEnded();
}

it('keeps what was entered for its record and account until it is forgotten', async () => {
  await signInAs('teacher');
  await (await open()).write('Broken chair');
  expect((await open('another')).text()).toBe('');
  expect((await open()).text()).toBe('Broken chair');

  await restartApp();
  await logout();
  await signInAs('staff');
  expect((await open()).text()).toBe('');
  await logout();
  await signInAs('teacher');
  const form = await open();
  // Before the phone has been read.
  await form.write(' and desk');
  await waitFor(() => expect(form.text()).toBe('Broken chair and desk'));

  await form.forget();
  await ownedStore.remove('nothing');
  // The phone may end the app right after the form was sent.
  expect(await draftStore.readAll()).toEqual({});
  await restartApp();
  expect((await open()).text()).toBe('');
});

it('saves what is typed without a pause', async () => {
  await signInAs('teacher');
  const form = await open();
  const begunAt = Date.now();
  while (Date.now() - begunAt < 600) await form.write('word ');
  await ownedStore.remove('nothing');
  expect(await draftStore.read('report')).toMatchObject({ draft: { text: expect.stringMatching(/^word /) } });
});

it('saves at once when the app goes to the background, where the phone may end it', async () => {
  await signInAs('teacher');
  const form = await open();
  await form.write('word');
  tellAppState?.('background');
  await ownedStore.remove('nothing');
  expect(await draftStore.read('report')).toMatchObject({ draft: { text: 'word' } });
});

it('takes over what another window stores, but not in the place of what is typed here meanwhile', async () => {
  await signInAs('teacher');
  const form = await open();
  const storeElsewhere = async (text?: string) => {
    await draftStore.write('report', text && { text });
    tellChange?.('@tavenor_draft/report', null, null);
  };
  await storeElsewhere('Broken chair');
  await waitFor(() => expect(form.text()).toBe('Broken chair'));
  await storeElsewhere('Broken desk');
  await form.write(' and lamp');
  await ownedStore.remove('nothing');
  expect(form.text()).toBe('Broken chair and lamp');

  // What was sent there must not go out from here as well.
  await form.write('!');
  await storeElsewhere();
  await waitFor(() => expect(form.text()).toBe(''));
});

it('keeps the memberships of one account apart', async () => {
  await signInAs('both');
  const memberships = await getSavedContexts();
  const found: string[] = [];
  for (const { membership_id, role } of [...memberships, ...memberships]) {
    await switchContext(membership_id, role);
    const form = await open();
    await waitFor(async () => expect(form.text()).toBe(found.length < 2 ? '' : role));
    await form.write(role);
    await cleanupAsync();
    found.push(role);
  }
});

it('forgets nothing of another membership when something of the last one has arrived late', async () => {
  await signInAs('both');
  const [first, second] = await getSavedContexts();
  await switchContext(first?.membership_id ?? '', first?.role ?? '');
  const late = await open();
  await late.write('Here');
  await switchContext(second?.membership_id ?? '', second?.role ?? '');
  const form = await open();
  await form.write('There');
  await late.forget();
  expect(form.text()).toBe('There');
});

it('brings back what was kept, but for the files that the phone has cleared, and says so', async () => {
  jest.mocked(fileSize).mockImplementation(async (uri) => (uri === 'file:///kept.jpg' ? 5 : 0));
  const fileAt = (uri: string) => ({ uri, name: 'photo.jpg' });
  const form = { reason: 'Fever', attachment: fileAt('file:///lost.jpg') };
  const photos = [fileAt('file:///lost.jpg'), fileAt('file:///kept.jpg')];
  await signInAs('guardian');
  const kept = { report: { text: 'Broken chair' }, form, photos };
  for (const [key, draft] of Object.entries(kept)) await draftStore.write(key, draft);
  markSessionEnded();
  const { result } = renderHook(() => [useDraft<unknown>('form', 0)[0], useDraft<unknown>('photos', 0)[0]]);
  await waitFor(() => expect(result.current).toEqual([{ reason: 'Fever' }, [photos[1]]]));
  expect(alerts()).toHaveLength(2);

  await (await open()).forget();
  await restartApp();
  expect(Object.keys(await draftStore.readAll()).sort()).toEqual(['form', 'photos']);
});
