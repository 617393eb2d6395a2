import AsyncStorage from '@react-native-async-storage/async-storage';
import {
  addFavoriteSchool,
  getFavoriteSchools,
  isFavoriteSchool,
  removeFavoriteSchool,
  toggleFavoriteSchool,
} from './favoriteSchools';

const schoolOf = (id: number, short_name: string) => ({ id, name: '', short_name, type: '' });
const namesOfFavorites = async () => (await getFavoriteSchools()).map(({ short_name }) => short_name);

it('loses none of two quick changes, and changes nothing when the phone is full', async () => {
  const [lotus, padauk] = [schoolOf(1, 'Lotus'), schoolOf(2, 'Padauk')];
  expect(await Promise.all([lotus, padauk].map(toggleFavoriteSchool))).toEqual([true, true]);
  expect(await namesOfFavorites()).toEqual(['Padauk', 'Lotus']);

  jest.mocked(AsyncStorage.multiSet).mockRejectedValueOnce(new Error('The disk is full'));
  expect(await toggleFavoriteSchool(lotus)).toBeUndefined();
  expect(await namesOfFavorites()).toEqual(['Padauk', 'Lotus']);

  expect(await toggleFavoriteSchool({ ...lotus, id: '1' })).toBe(false);
  expect(await namesOfFavorites()).toEqual(['Padauk']);
});

it('adds a school once, and removes it', async () => {
  const lotus = schoolOf(1, 'Lotus');
  const favorites = await addFavoriteSchool(lotus);
  expect(await addFavoriteSchool({ ...lotus, short_name: 'Lotus again' })).toEqual(favorites);
  expect(await isFavoriteSchool('1')).toBe(true);
  expect(await removeFavoriteSchool(1)).toEqual([]);
  expect(await isFavoriteSchool(1)).toBe(false);
});
