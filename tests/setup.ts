import { format } from 'node:util';
import AsyncStorage from '@react-native-async-storage/async-storage';
import { createSchool, type School } from '@school/createSchool';
import { cleanupAsync, configure } from '@testing-library/react-native';
import axios from 'axios';
import * as SecureStore from 'expo-secure-store';
import 'react-native-gesture-handler/jestSetup';
import { LOOKS_AFTER_MS } from '@/core/http/deliver';
import { markSessionEnded } from '@/core/session/rememberSession';
import { storeMemory } from '@/platform/storeMemory';

jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('expo-secure-store', () => {
  const values = new Map<string, string>();
  return {
    getItemAsync: async (name: string) => values.get(name) ?? null,
    setItemAsync: async (name: string, value: string) => void values.set(name, value),
    deleteItemAsync: async (name: string) => void values.delete(name),
    clear: () => values.clear(),
  };
});
// No system says where a test is.
jest.mock('@react-native-community/geolocation', () => ({
  setRNConfiguration: () => undefined,
  watchPosition: (_onPosition: unknown, onError: () => void) => onError(),
  getCurrentPosition: (_onPosition: unknown, onError: () => void) => onError(),
  clearWatch: () => undefined,
}));
jest.mock('@/platform/buildSettings', () => ({
  readBuildSettings: () => ({
    API_BASE_URL: 'http://control.sample.school/api/v1',
    GEOCODER_URL: 'http://control.sample.school/search',
  }),
}));

// Tests read from `tests/alerts` what was said, and press the buttons there.
jest.mock('@/platform/alert', () => ({ showAlert: jest.fn() }));

// No phone tells a test how much of the screen its system bars take.
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

// What a test has picked is there.
jest.mock('@/platform/fileSize', () => ({ fileSize: jest.fn(async () => 48_000) }));

// No push service reaches a test: it delivers messages itself, as a script does in the browser.
jest.mock('@/platform/push', () => jest.requireActual('@/platform/push.web'));

declare global {
  /** A fresh school for each test; the app reaches it by `fetch` in the same process. */
  var school: School;
}

// A machine that does other work besides takes longer than the second that is usual.
configure({ asyncUtilTimeout: 30_000 });

// The sample school has done at once what it was asked for.
LOOKS_AFTER_MS.splice(1, 2, 100, 250);

// The adapter is chosen when a client is made, so it is named before any of them exists.
axios.defaults.adapter = 'fetch';

beforeEach(async () => {
  globalThis.school = createSchool();
  globalThis.fetch = (async (input: Request | string | URL, init?: RequestInit) => {
    const request = new Request(input, init);
    const isControlPlane = new URL(request.url).hostname === 'control.sample.school';
    return globalThis.school.fronts[isControlPlane ? 'controlPlane' : 'api'].fetch(request);
  }) as typeof fetch;
  await AsyncStorage.clear();
  (SecureStore as unknown as { clear(): void }).clear();
  storeMemory.clear();
});

// What is still drawn or to be saved when a test ends would go on by itself, and complain about that.
afterEach(() => {
  markSessionEnded();
  return cleanupAsync();
});

// Whatever complains on the console has found a fault, and fails the test. One that expects it mocks it:
// `jest.spyOn(console, 'error').mockImplementation()`.
let complaints: Error[] = [];
beforeEach(() => {
  complaints = [];
  for (const level of ['error', 'warn'] as const) {
    console[level] = (...message) => void complaints.push(new Error(format(...message)));
  }
});
afterEach(() => {
  if (complaints[0]) throw complaints[0];
});
