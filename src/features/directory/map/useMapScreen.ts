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
  const retry = () => (load.data ? pins.retry() : void load.reload());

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
      if (status === 'failed') retry();
      void refreshLocation();
    },
  };
}

export type MapScreenState = ReturnType<typeof useMapScreen>;
