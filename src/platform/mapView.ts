import { Platform, TurboModuleRegistry } from 'react-native';
import { getGoogleMapsApiKey } from '@/core/session/config';
import type { LoadMapView } from './mapTypes';

/** To be asked first: reading the code of a map library that was not built in ends the app. */
const isBuiltIn = (nativeModule: string) => TurboModuleRegistry.get(nativeModule) !== null;

export const loadMapView: LoadMapView = async () => {
  // Without a key Google's view ends the app.
  if (Platform.OS === 'android' && getGoogleMapsApiKey() && isBuiltIn('RNMapsAirModule')) {
    return (await import('./GoogleMap')).GoogleMap;
  }
  return isBuiltIn('MLRNMapViewModule') ? (await import('./TileMap')).TileMap : undefined;
};
