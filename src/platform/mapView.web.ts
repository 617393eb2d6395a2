import type { LoadMapView } from './mapTypes';

export const loadMapView: LoadMapView = async () => (await import('./LeafletMap.web')).LeafletMap;
