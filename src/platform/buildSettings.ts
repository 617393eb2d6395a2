import Constants from 'expo-constants';

/** The settings that the build's environment gave (see app.config.ts). */
export const readBuildSettings = (): Record<string, unknown> => Constants.expoConfig?.extra ?? {};
