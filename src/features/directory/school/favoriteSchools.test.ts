import AsyncStorage from '@react-native-async-storage/async-storage';
import { getFavoriteSchools, toggleFavoriteSchool } from './favoriteSchools';

const namesOfFavorites = async () => (await getFavoriteSchools()).map(({ short_name }) => short_name);

it('loses none of two quick changes, and changes nothing when the phone is full', async () => {
  const changes = [
    { id: 1, short_name: 'Lotus' },
    { id: 2, short_name: 'Padauk' },
  ].map(toggleFavoriteSchool);
  expect(await Promise.all(changes)).toEqual([true, true]);
  expect(await namesOfFavorites()).toEqual(['Padauk', 'Lotus']);

  jest.mocked(AsyncStorage.multiSet).mockRejectedValueOnce(new Error('The disk is full'));
  expect(await toggleFavoriteSchool({ id: 1 })).toBeUndefined();
  expect(await namesOfFavorites()).toEqual(['Padauk', 'Lotus']);

  expect(await toggleFavoriteSchool({ id: '1' })).toBe(false);
  expect(await namesOfFavorites()).toEqual(['Padauk']);
});
