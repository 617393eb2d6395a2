import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { alerts } from '@tests/alerts';
import { setToday } from '@tests/clock';
import { press, pullToRefresh, renderScreen } from '@tests/screen';
import { Linking } from 'react-native';
import { publicStacks } from '../routes';
import { SchoolListScreen } from './SchoolListScreen';

const LIST = 'GET /api/app/bypass/schools';
const BANNERS = 'GET /api/app/bypass/banners';

const openList = (city?: string) => renderScreen(SchoolListScreen, { city }, { routes: publicStacks.HomeTab });
const requestsFor = (category: string) => school.requestsTo(LIST).filter(({ query }) => query.category === category);

afterEach(() => jest.useRealTimers());

it('changes the list only when a filter is applied, and goes on searching in it', async () => {
  await openList('Yangon');
  fireEvent.changeText(await screen.findByPlaceholderText('Search schools...'), 'int');
  expect(screen.getByText('No schools found')).toBeVisible();

  press('Open school filters');
  fireEvent.press(screen.getByRole('tab', { name: 'IS' }));
  expect(await screen.findByRole('radio', { name: 'International' })).toBeVisible();
  press('Close');
  press('Open school filters');
  expect(screen.getByRole('tab', { name: 'GOV' })).toBeSelected();
  expect(screen.getByRole('radio', { name: 'High School' })).toBeVisible();
  expect(screen.getByText('GOV Schools')).toBeVisible();

  fireEvent.press(screen.getByRole('tab', { name: 'IS' }));
  press('Apply');
  expect(await screen.findByText('Lotus Yangon')).toBeVisible();
  expect(screen.getByText('IS Schools')).toBeVisible();
  expect(screen.queryByText('Golden Bell Yangon')).toBeNull();
  expect(requestsFor('IS')).toHaveLength(1);

  press('Open school filters');
  fireEvent.press(await screen.findByRole('radio', { name: 'Private' }));
  press('Apply');
  expect(await screen.findByText('No schools found')).toBeVisible();
  fireEvent.changeText(screen.getByPlaceholderText('Search schools...'), '');
  press(/Golden Bell Yangon/);
  expect(await screen.findByText(/Route SchoolDetail .*"short_name":"Golden Bell Yangon"/)).toBeVisible();
});

it('tells a failure from a region without schools, and keeps what stood', async () => {
  school.reply(LIST, 503, {}, 1);
  await openList('Mandalay');
  expect(await screen.findByText('Could not load the data.')).toBeVisible();
  expect(screen.queryByText('No schools found')).toBeNull();
  press('Retry');
  expect(await screen.findByText('BEHS 1 Chanayethazan')).toBeVisible();

  setToday(new Date(Date.now() + 6 * 60_000));
  school.reply(LIST, 503, {});
  await pullToRefresh();
  expect(requestsFor('GOV')).toHaveLength(3);
  expect(screen.getByText('BEHS 1 Chanayethazan')).toBeVisible();
});

it('has a way back, but no schools, where no region is named', async () => {
  await openList();
  expect(await screen.findByText('No schools found')).toBeVisible();
  expect(screen.getByRole('button', { name: 'Go back' })).toBeVisible();
  expect(school.requestsTo(LIST)).toEqual([]);
});

it('opens the page that a banner leads to, and nothing but a web address', async () => {
  const openUrl = jest.spyOn(Linking, 'openURL').mockRejectedValue(new Error('No browser'));
  const links = ['www.lotus.example', 'market://details', null];
  school.reply(BANNERS, 200, { data: links.map((link, id) => ({ id, image: '/one.jpg', link })) });
  await openList('Shan');
  fireEvent.press(await screen.findByRole('link', { includeHiddenElements: true }));
  expect(openUrl.mock.calls).toEqual([['https://www.lotus.example']]);
  await waitFor(() => expect(alerts()).toEqual([['Unable to open link', 'www.lotus.example']]));
});

it('shows one banner after the other, and a single one without a count', async () => {
  jest.useFakeTimers();
  await openList('Shan');
  expect(await screen.findByText('1 / 2')).toBeVisible();
  act(() => jest.advanceTimersByTime(4000));
  expect(screen.getByText('2 / 2')).toBeVisible();
  act(() => jest.advanceTimersByTime(4000));
  expect(screen.getByText('1 / 2')).toBeVisible();

  school.reply(BANNERS, 200, { data: [{ id: 1, image: '/one.jpg' }, null, { id: 2, image: null }] });
  await openList('Shan');
  expect(await screen.findByText('No schools found')).toBeVisible();
  expect(screen.queryByText(/ \/ /)).toBeNull();
});
