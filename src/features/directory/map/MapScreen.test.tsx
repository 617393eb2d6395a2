import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { press, renderScreen } from '@tests/screen';
import { Pressable, View } from 'react-native';
import { showAlert } from '@/platform/alert';
import { findPosition } from '@/platform/location';
import type { GeoPoint } from '@/platform/locationTypes';
import type { MapViewProps } from '@/platform/mapTypes';
import { loadMapView } from '@/platform/mapView';
import { store } from '@/platform/store';
import { publicStacks } from '../routes';
import { MapScreen } from './MapScreen';

jest.mock('@/platform/location', () => ({ findPosition: jest.fn() }));
jest.mock('@/platform/mapView', () => ({ loadMapView: jest.fn() }));

const LIST = 'GET /api/app/bypass/schools';
const SCHOOLS = [
  { id: 101, short_name: 'BEHS 1 Bahan' },
  { id: 102, short_name: 'BEHS 2 Hlaing' },
];
const IN_BAHAN = { lat: 16.81, lng: 96.15 };
const IN_MANDALAY = { lat: 21.9, lng: 96.1 };

/** Draws the markers as buttons, and a button that stands for the ground between them. */
const FakeMap = ({ markers, onPress, footer }: MapViewProps) => (
  <View>
    <Pressable role="button" aria-label="Ground" onPress={onPress} />
    {markers.map(({ id, label, onPress }) => (
      <Pressable key={id} role="button" aria-label={`Marker ${label}`} onPress={onPress} />
    ))}
    {footer}
  </View>
);

const open = async () => {
  await renderScreen(MapScreen, undefined, { routes: publicStacks.MapTab });
  const [space] = screen.UNSAFE_root.findAll(({ props }) => !!props.onLayout && !!props.style?.overflow);
  if (space) fireEvent(space, 'layout', { nativeEvent: { layout: { width: 390, height: 600 } } });
};

beforeEach(async () => {
  jest.mocked(findPosition).mockResolvedValue(IN_BAHAN);
  jest.mocked(loadMapView).mockResolvedValue(FakeMap);
  school.reply(LIST, 200, { data: SCHOOLS });
  const addresses = {
    101: 'No. 12, School Road, Bahan Township, Yangon',
    102: 'No. 24, School Road, Hlaing Township, Yangon',
  };
  for (const [id, address] of Object.entries(addresses)) {
    const entry = { address, latitude: 16.82, longitude: id === '101' ? 96.15 : 96.3 };
    await store.setItem(`@public_school_geocode:v2:${id}`, JSON.stringify(entry));
  }
});

it('opens the panel with what is near, and a school by its pin and its card', async () => {
  await open();
  expect(await screen.findByText('Schools within 5 km')).toBeVisible();
  expect(screen.getByText('1.1 km')).toBeVisible();
  expect(screen.queryByText('BEHS 2 Hlaing')).toBeNull();

  press('Marker BEHS 2 Hlaing');
  press('Ground');
  expect(screen.queryByText('Schools within 5 km')).toBeNull();
  press(/^BEHS 2 Hlaing/);
  expect(await screen.findByText(/^Route SchoolDetail .*"id":102/)).toBeVisible();
});

it('tells a failed load from a region without schools, and loads again', async () => {
  jest.mocked(findPosition).mockResolvedValue(IN_MANDALAY);
  school.reply(LIST, 503, {});
  await open();
  expect(await screen.findByText('Could not load the data.')).toBeVisible();
  school.restore(LIST);
  school.reply(LIST, 200, { data: [] });
  press('Retry');
  expect(await screen.findByText('No school locations available on the map yet.')).toBeVisible();
});

it('asks again for a list that did not come when the visitor looks for the position again', async () => {
  jest.mocked(findPosition).mockResolvedValue({ lat: 19.8, lng: 96.2 });
  school.reply(LIST, 503, {}, 1);
  await open();
  await screen.findByText(/^Placing schools on map… .\/3$/);
  const categories = () => school.requestsTo(LIST).map(({ query }) => query.category);
  expect(categories()).toEqual(['IS', 'GOV']);
  press('Find my location');
  await waitFor(() => expect(categories()).toEqual(['IS', 'GOV', 'IS']));
});

it('lets only the newest search for the position change the region', async () => {
  let answerFirst = (_position: GeoPoint) => {};
  jest.mocked(findPosition).mockReturnValueOnce(new Promise((resolve) => (answerFirst = resolve)));
  await open();
  press('Find my location');
  await screen.findByText('Schools within 5 km');
  await act(async () => answerFirst(IN_MANDALAY));
  expect(screen.getByText('Schools within 5 km')).toBeVisible();
});

it('finds the position after two quick taps, though it asks only once', async () => {
  jest.mocked(findPosition).mockResolvedValueOnce('permission_denied');
  await open();
  await screen.findByText('Location permission denied');
  jest.mocked(findPosition).mockImplementation(async (explain) => ((await explain()) ? IN_BAHAN : 'permission_denied'));
  press('Find my location');
  const [, , buttons] = jest.mocked(showAlert).mock.lastCall ?? [];
  press('Find my location');
  await act(async () => buttons?.at(-1)?.onPress?.());
  expect(await screen.findByText('Schools within 5 km')).toBeVisible();
});

it('lists all schools where there is no map', async () => {
  jest.mocked(loadMapView).mockResolvedValue(undefined);
  jest.mocked(findPosition).mockResolvedValue('permission_denied');
  await open();
  expect(await screen.findByText('Location permission denied')).toBeVisible();
  expect(await screen.findByText('2 schools')).toBeVisible();
  press(/^BEHS 1 Bahan/);
  expect(await screen.findByText(/^Route SchoolDetail .*"id":101/)).toBeVisible();
});
