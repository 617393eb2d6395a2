import { createContext, type ReactNode, useCallback, useContext, useEffect, useMemo, useState } from 'react';
import { PLAIN_KEYS } from '@/core/session/config';
import { store } from '@/platform/store';
import { CommonColors, DarkColors, GuardianColors, LightColors } from './palettes';

type ThemeName = 'light' | 'dark';

type MergedColors = typeof CommonColors & typeof GuardianColors & typeof LightColors;
export type ThemeColors = { [Name in keyof MergedColors]: Name extends 'isDark' ? boolean : string };
/** For tables that are made before the theme is known. */
export type ColorName = Exclude<keyof ThemeColors, 'isDark'>;

const THEME_COLORS: Record<ThemeName, ThemeColors> = {
  light: { ...CommonColors, ...GuardianColors, ...LightColors },
  dark: { ...CommonColors, ...GuardianColors, ...DarkColors },
};

export type ThemeContextValue = {
  theme: ThemeName;
  colors: ThemeColors;
  isDark: boolean;
  toggleTheme: () => Promise<void>;
  setTheme: (theme: ThemeName) => Promise<void>;
};

const themeIn = (stored?: Record<string, string | null>): ThemeName | undefined =>
  stored && (stored[PLAIN_KEYS.THEME] === 'dark' ? 'dark' : 'light');

const ThemeContext = createContext<ThemeContextValue | null>(null);

/** Draws nothing until the stored theme is known, so no frame appears in the wrong colours. */
export function ThemeProvider({ children }: { children: ReactNode }) {
  const [theme, setThemeName] = useState(() => themeIn(store.peek([PLAIN_KEYS.THEME])));

  useEffect(() => {
    if (theme) return;
    const read = store.multiGet([PLAIN_KEYS.THEME]).catch(() => ({}));
    void read.then((stored) => setThemeName(themeIn(stored)));
  }, [theme]);

  const setTheme = useCallback(async (name: ThemeName) => {
    setThemeName(name);
    await store.setItem(PLAIN_KEYS.THEME, name).catch(() => undefined);
  }, []);

  const value = useMemo<ThemeContextValue | null>(
    () =>
      theme
        ? {
            theme,
            colors: THEME_COLORS[theme],
            isDark: theme === 'dark',
            setTheme,
            toggleTheme: () => setTheme(theme === 'light' ? 'dark' : 'light'),
          }
        : null,
    [theme, setTheme],
  );
  return value ? <ThemeContext.Provider value={value}>{children}</ThemeContext.Provider> : null;
}

export function useTheme(): ThemeContextValue {
  const value = useContext(ThemeContext);
  if (!value) throw new Error('useTheme must be used within a ThemeProvider');
  return value;
}
