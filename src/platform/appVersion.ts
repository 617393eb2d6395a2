import { nativeApplicationVersion } from 'expo-application';
import Constants from 'expo-constants';

/** The version that is installed; a browser has none installed and shows the one that was built. */
export const getInstalledAppVersion = () => (nativeApplicationVersion ?? Constants.expoConfig?.version ?? '').trim();
