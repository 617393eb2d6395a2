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
  const load = useKeyedLoad(code, () => fetchSchoolsByRegion(code));
  const schools = load.data ?? [];
  const pins = useSchoolMapPins(schools, name);

  const loadStatus = load.status === 'loading' ? 'loading' : 'failed';
  const status = load.data ? pins.status : loadStatus;
  /** Asks for what is missing: lists that have come are remembered for a while. */
  const retry = () => {
    if (load.status === 'ready') void (load.data ? load.refresh() : load.reload());
    if (pins.status !== 'placing' && pins.pins.length === 0) pins.retry();
  };

  return {
    map,
    location,
    isLocating,
    load,
    schools,
    pins,
    /** How far the schools of the region have come onto the map. */
    status,
    retry,
    locateAgain() {
      retry();
      void refreshLocation();
    },
  };
}

export type MapScreenState = ReturnType<typeof useMapScreen>;
