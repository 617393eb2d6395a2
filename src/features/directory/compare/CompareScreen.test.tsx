import AsyncStorage from '@react-native-async-storage/async-storage';
import { fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { press, renderScreen } from '@tests/screen';
import { STORAGE_KEYS } from '@/core/session/config';
import { store } from '@/platform/store';
import { CompareScreen } from './CompareScreen';

const LIST = 'GET /api/app/bypass/schools';
const LISTS = 8;
const detailOf = (id: number) => `${LIST}/${id}`;
const LOTUS = 111;
const BAHAN = 101;
const HLAING = 102;
const KAMAYUT = 103;

const choose = async (side: 'A' | 'B', name: string) => {
  press(new RegExp(`^School ${side}: `));
  fireEvent.changeText(screen.getByPlaceholderText('Search schools...'), name);
  // The last one: recent schools stand above the list.
  const options = await screen.findAllByRole('button', { name });
  fireEvent.press(options.at(-1) as (typeof options)[number]);
};

it('does not say that there is no school while lists are missing', async () => {
  school.drop('GET /api/app/bypass/home', 1);
  await renderScreen(CompareScreen);
  expect(await screen.findByText('Could not load the data.')).toBeVisible();

  school.reply(LIST, 500, {}, 1);
  press('Retry');
  expect(await screen.findByText('Compare two schools')).toBeVisible();
  school.reply(LIST, 500, {}, 1);
  press(/^School A/);
  fireEvent.changeText(screen.getByPlaceholderText('Search schools...'), 'Nowhere');
  fireEvent.press(await screen.findByRole('button', { name: 'Retry' }));
  expect(await screen.findByText('No schools found')).toBeVisible();
  expect(school.requestsTo(LIST)).toHaveLength(LISTS + 2);
});

it('compares two schools', async () => {
  school.reply(detailOf(HLAING), 200, {
    data: { id: HLAING, region: 'Yangon', fee: 0, phones: { 1: '01 22', 3: null } },
  });
  await renderScreen(CompareScreen);
  await choose('A', 'Lotus Yangon');
  expect(screen.queryByText('Compare two schools')).toBeNull();
  await choose('B', 'BEHS 2 Hlaing');
  // Both are in Yangon. Name, type, short name, e-mail and address of the second one are missing.
  expect(await screen.findAllByText('Yangon')).toHaveLength(2);
  expect(screen.getAllByText('—')).toHaveLength(5);
  expect(screen.getByText('0')).toBeVisible();
  expect(screen.getAllByRole('link').map((link) => link.props['aria-label'] ?? link.props.accessibilityLabel)).toEqual([
    'office111@sample.school',
    '09 411100100',
    '09 411100200',
    '01 22',
  ]);

  // What stands on one side cannot be chosen for the other.
  press(/^School B: /);
  fireEvent.changeText(screen.getByPlaceholderText('Search schools...'), 'Lotus');
  expect(screen.queryByText('Lotus Mandalay')).toBeVisible();
  expect(screen.getAllByText('Lotus Yangon')).toHaveLength(2);
});

it('shows only the schools that were chosen last, whichever answer comes last', async () => {
  await renderScreen(CompareScreen);
  await choose('A', 'Lotus Yangon');
  const answerLate = school.hold(detailOf(BAHAN));
  await choose('B', 'BEHS 1 Bahan');
  school.reply(detailOf(KAMAYUT), 500, {}, 1);
  await choose('B', 'BEHS 3 Kamayut');
  expect(await screen.findByText('Failed to load school details. Please try again.')).toBeVisible();
  press('Retry');
  expect(await screen.findByText(/No. 3, Kamayut/)).toBeVisible();
  answerLate();
  await waitFor(() => expect(screen.queryByText(/No. 1, Bahan/)).toBeNull());
});

it('offers the schools that were chosen last, also on a full phone', async () => {
  const KEY = STORAGE_KEYS.PUBLIC_RECENT_COMPARE_SCHOOLS;
  const last = [LOTUS, 'gone', 112, 113, 114, 115, 103, 104].map((id) => ({ id: String(id) }));
  await store.setItem(KEY, JSON.stringify(last));
  await renderScreen(CompareScreen);
  await choose('A', 'BEHS 1 Bahan');
  const kept = JSON.parse((await store.getItem(KEY)) ?? '');
  expect(kept[0]).toEqual({
    id: BAHAN,
    short_name: 'BEHS 1 Bahan',
    type: 'High School',
    region: 'Yangon',
    category: 'GOV',
    usedAt: expect.any(Number),
  });
  expect(kept.slice(1)).toMatchObject(last.slice(0, 7));

  jest.mocked(AsyncStorage.multiSet).mockRejectedValueOnce(new Error('The phone is full'));
  await choose('B', 'Lotus Yangon');
  await screen.findByText('School Information');
  press(/^School A: /);
  const recent = within(screen.getByLabelText('Recent'));
  expect(recent.getAllByRole('button')).toHaveLength(6);
});
