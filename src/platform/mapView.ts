import { requireOptionalNativeModule } from 'expo';
import { TurboModuleRegistry } from 'react-native';
import { getGoogleMapsApiKey } from '@/core/session/config';
import type { LoadMapView } from './mapTypes';

/** Absent outside our own Android build. */
const graphics = requireOptionalNativeModule<{ hasOpenGl3(): boolean }>('Graphics');

/** To be asked first: reading the code of a map library that was not built in ends the app. */
const isBuiltIn = (nativeModule: string) => TurboModuleRegistry.get(nativeModule) !== null;

/** Without a key Google's view ends the app. */
export const hasGoogleMapsApiKey = () => getGoogleMapsApiKey() !== undefined;
export const isGoogleMapsNativeAvailable = () => isBuiltIn('RNMapsAirModule');

export const loadMapView: LoadMapView = async () => {
  if (hasGoogleMapsApiKey() && isGoogleMapsNativeAvailable()) {
    return (await import('./GoogleMap')).GoogleMap;
  }
  const canDrawTiles = isBuiltIn('MLRNMapViewModule') && graphics?.hasOpenGl3() !== false;
  return canDrawTiles ? (await import('./TileMap')).TileMap : undefined;
};
