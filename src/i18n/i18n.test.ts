import { renderHook, waitFor } from '@testing-library/react-native';
import { act } from 'react';
import { store } from '@/platform/store';
import { i18n, loadStoredLanguage } from './i18n';
import { useAppTranslation } from './useAppTranslation';

jest.mock('./main/en', () => ({
  home: { hello: 'Hello {{name}}', onlyEnglish: 'English', place: 'At {{ lat }}, {{lng}}' },
  days: { plain: '{{count}} day', plain_other: '{{count}} days', pair_one: 'one', pair_other: '{{count}} many' },
}));
jest.mock('./main/mm', () => ({
  home: { hello: 'မင်္ဂလာပါ {{name}}', place: 'နေရာ {{lat}}, {{lng}}' },
  days: { plain: '{{count}} ရက်' },
}));
jest.mock('./main/zh', () => ({
  home: { hello: '你好 {{name}}' },
  days: { plain: '{{count}} 天', plain_other: '{{count}} 天' },
}));

type Translation = [...Parameters<typeof i18n.t>];

it.each<[language: string, translation: Translation, text: string]>([
  ['mm', ['home.hello', { name: '<Su & "Min">' }], 'မင်္ဂလာပါ <Su & "Min">'],
  ['mm', ['home.hello', { name: 'Su', lng: 'en' }], 'Hello Su'],
  ['mm', ['home.hello', { name: 'Su', lng: 'fr' }], 'Hello Su'],
  ['mm', ['home.onlyEnglish', 'A default'], 'English'],
  ['en', ['home.hello'], 'Hello {{name}}'],
  ['en', ['home.hello', { name: null }], 'Hello '],
  ['en', ['home.hello', { name: '{{count}} $t(home.onlyEnglish)', count: 3 }], 'Hello {{count}} $t(home.onlyEnglish)'],
  ['mm', ['home.place', { lat: '16.8', lng: '96.1' }], 'နေရာ 16.8, 96.1'],
  ['mm', ['home.place', { lat: 16.8, lng: 96.1 as unknown as string }], 'နေရာ 16.8, 96.1'],
  ['zh', ['home.unknown'], 'home.unknown'],
  ['zh', ['Status: open'], 'Status: open'],
  ['zh', ['home'], 'home'],
  ['zh', ['home.unknown', 'Lessons: {{value}}', { value: 4 }], 'Lessons: 4'],
  ['zh', ['home.unknown', { defaultValue: 'Lessons: {{value}}', value: 0 }], 'Lessons: 0'],
  ['en', ['days.plain', { count: 1 }], '1 day'],
  ['en', ['days.plain', { count: 3 }], '3 days'],
  ['mm', ['days.plain', { count: 3 }], '3 ရက်'],
  ['zh', ['days.plain', { count: 1 }], '1 天'],
  ['en', ['days.pair', { count: 1 }], 'one'],
  ['zh', ['days.pair', { count: 0 }], '0 many'],
])('in %s, %j gives "%s"', async (language, translation, text) => {
  await i18n.changeLanguage(language);
  expect(i18n.t(...translation)).toBe(text);
});

it.each([
  ['my', 'mm'],
  ['zh', 'zh'],
  ['MM', 'en'],
  ['', 'en'],
])('starts in the stored language "%s" as %s, and screens follow', async (stored, language) => {
  await i18n.changeLanguage(language === 'en' ? 'zh' : 'en');
  const { result } = renderHook(useAppTranslation);
  const before = result.current.t;
  await store.setItem('app_language', stored);
  await act(loadStoredLanguage);
  expect(result.current.language).toBe(language);
  expect(result.current.t).not.toBe(before);
  await waitFor(async () => expect(await store.getItem('app_language')).toBe(language));
});
