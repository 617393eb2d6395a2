import { act, renderHook, waitFor } from '@testing-library/react-native';
import { store } from '@/platform/store';
import { ThemeProvider, useTheme } from './ThemeProvider';

afterEach(() => jest.restoreAllMocks());

it('keeps the theme that is chosen, and shows it even when the device cannot keep it', async () => {
  const { result } = renderHook(useTheme, { wrapper: ThemeProvider });
  await waitFor(() => expect(result.current).toBeTruthy());
  const toggle = async () => {
    await act(() => result.current.toggleTheme());
    return [result.current.colors.background, await store.getItem('app_theme')];
  };
  expect(await toggle()).toEqual(['#121212', 'dark']);
  jest.spyOn(store, 'setItem').mockRejectedValue(new Error('The device is full'));
  expect(await toggle()).toEqual(['#FFFFFF', 'dark']);
});
