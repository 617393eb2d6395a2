import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { alerts } from '@tests/alerts';
import { press, renderScreen } from '@tests/screen';
import { Linking } from 'react-native';
import { fetchSchools } from '../directoryClient';
import { PublicNavigator } from '../PublicNavigator';
import { toggleFavoriteSchool } from './favoriteSchools';
import { SchoolDetailScreen } from './SchoolDetailScreen';

it('loads again after a failure, and copes with gaps in the record', async () => {
  const route = 'GET /api/app/bypass/schools/7';
  school.reply(route, 500, {});
  await renderScreen(SchoolDetailScreen, { school: { id: 7, short_name: 'Lotus' } });
  await screen.findByText('Failed to load school details');
  expect(screen.getAllByText('Lotus')[0]).toBeVisible();

  school.reply(route, 200, { data: { id: 7, name: 'Lotus School', fee: 0, email: '', phones: [null, '09 411'] } });
  press('Retry');
  // The fee.
  expect(await screen.findByText('0')).toBeVisible();
  // Type, region, short name, e-mail and address.
  expect(screen.getAllByText('—')).toHaveLength(5);
  const openUrl = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  press('09 411');
  await waitFor(() => expect(openUrl).toHaveBeenCalledWith('tel:09411'));
});

it('keeps a school as a favourite until its heart is tapped again', async () => {
  const [lotus] = await fetchSchools('IS', 'Yangon');
  const detail = { screen: 'SchoolDetail', initial: false, params: { school: lotus } };
  await renderScreen(PublicNavigator, { screen: 'HomeTab', params: detail });
  const heart = await screen.findByRole('button', { name: 'Add to favorites' });
  // A double tap counts once.
  fireEvent.press(heart);
  fireEvent.press(heart);
  const name = 'Lotus International School, Yangon';
  await waitFor(() => expect(alerts()).toEqual([['Added to Favorites', `${name} has been added to your favorites.`]]));

  press('Go back');
  fireEvent.press(await screen.findByRole('tab', { name: 'Favorite' }));
  fireEvent.press(await screen.findByRole('button', { name: /Lotus Yangon/ }));
  fireEvent.press(await screen.findByRole('button', { name: 'Remove from favorites' }));
  await screen.findByRole('button', { name: 'Add to favorites' });
  press('Go back');
  expect(await screen.findByText('No favorites yet')).toBeVisible();
  expect(alerts()[1]).toEqual(['Removed from Favorites', `${name} has been removed from your favorites.`]);
});

it('takes off the list a favourite whose school has left the directory', async () => {
  await toggleFavoriteSchool({ id: 7000, name: '', short_name: 'Old Banyan', type: '' });
  await renderScreen(PublicNavigator, { screen: 'FavoriteTab' });
  fireEvent.press(await screen.findByRole('button', { name: 'Old Banyan' }));
  fireEvent.press(await screen.findByRole('button', { name: 'Remove from favorites' }));
  press('Go back');
  expect(await screen.findByText('No favorites yet')).toBeVisible();
});
