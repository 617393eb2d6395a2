import { type ComponentType, useEffect, useState } from 'react';
import { useKeyedLoad } from '@/core/http/useKeyedLoad';
import type { MapViewProps } from '@/platform/mapTypes';
import { loadMapView } from '@/platform/mapView';
import { fetchSchoolsByRegion } from '../directoryClient';
import { usePublicMapLocation } from './usePublicMapLocation';
import { useSchoolMapPins } from './useSchoolMapPins';

/** Nothing until the map's code has been read; then the map, if there is one. */
function useMapView() {
  const [found, setFound] = useState<{ MapView?: ComponentType<MapViewProps> }>();
  useEffect(() => {
    loadMapView().then(
      (MapView) => setFound({ MapView }),
      () => setFound({}),
    );
  }, []);
  return found;
}

export function useMapScreen() {
  const map = useMapView();
  const { location, isLocating, refreshLocation } = usePublicMapLocation();
  const { name, code } = location.region;
  // Lists that have come are remembered for a while: only what is missing is asked for again.
  const load = useKeyedLoad(code, () => fetchSchoolsByRegion(code), { refreshesOnReturn: true });
  const { schools = [], isComplete = false } = load.data ?? {};
  const pins = useSchoolMapPins(schools, name);

  const findStatus = () => {
    if (!load.data) return load.status === 'loading' ? 'loading' : 'failed';
    if (isComplete || pins.status !== 'ready') return pins.status;
    return load.status === 'ready' ? 'failed' : 'placing';
  };
  /** Asks for what is missing. */
  const retry = () => {
    if (load.status === 'ready') void (load.data ? load.refresh() : load.reload());
    if (pins.status === 'failed') void pins.retry();
  };

  return {
    map,
    location,
    isLocating,
    load,
    schools,
    pins,
    /** How far the schools of the region have come onto the map. */
    status: findStatus(),
    retry,
    locateAgain() {
      retry();
      void refreshLocation();
    },
  };
}

export type MapScreenState = ReturnType<typeof useMapScreen>;
