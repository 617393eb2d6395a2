import { store } from '@/platform/store';
import { STORAGE_KEYS } from '../session/config';
import { getPersistedSchoolBranding } from './schoolBranding';

it.each([
  ['{"name":" Lotus ","logo":" a.png ","updatedAt":"2026"}', { name: 'Lotus', logo: 'a.png', updatedAt: '2026' }],
  ['{"name":"Lotus","logo":null}', { name: 'Lotus', logo: '', updatedAt: '' }],
  ['{"name":" ","logo":"a.png"}', null],
  ['{"name":7}', null],
  ['{', null],
])('reads the stored school %s as %j', async (stored, branding) => {
  await store.setItem(STORAGE_KEYS.SCHOOL_BRANDING, stored);
  expect(await getPersistedSchoolBranding()).toEqual(branding);
});
