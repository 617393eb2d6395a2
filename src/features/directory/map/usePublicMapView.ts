import { useLayoutEffect, useRef, useState } from 'react';
import type { RecordId } from '@/core/session/types';
import type { MapArea } from '@/platform/mapTypes';
import { areaAround, areaOf, CLOSE_SPAN, type Size, WIDE_SPAN } from './mapAreas';
import type { MapLocation } from './mapRegions';
import { pointOf, type SchoolMapPin } from './schoolMapPins';

/** A press on a pin can reach the map as well, which would take the selection away at once. */
const SAME_PRESS_MS = 250;

/** Of a map that has no size yet. */
const USUAL_WIDTH = 360;

/** How much of the map's height the panel may take. */
export const PANEL_PART = 0.42;
const INSETS = { top: 100, right: 48, bottom: 180, left: 48 };

/** What the map shows, which school is selected, and whether the panel is open. */
export function usePublicMapView(
  { region, coords, isPermitted, hasBegunNear }: MapLocation,
  pins: SchoolMapPin[],
  areReady: boolean,
) {
  // Another region is a new beginning, and so is the visitor's position when the map opens.
  const scene = `${region.code} ${hasBegunNear ? 'near' : ''}`;
  const beginning = { scene, selectedId: undefined as RecordId | undefined, isPanelOpen: false, isPresented: false };
  const [held, setHeld] = useState(beginning);
  const view = held.scene === scene ? held : beginning;
  const change = (news: Partial<typeof view>) => setHeld({ ...view, ...news });

  const { lat, lng } = coords ?? region.center;
  const span = coords && isPermitted ? CLOSE_SPAN : WIDE_SPAN;
  const [area, setArea] = useState(() => areaAround({ lat, lng }, span));
  useLayoutEffect(() => setArea(areaAround({ lat, lng }, span)), [lat, lng, span]);

  /** Until the map has come to rest, it is on its way to the area that it was given. */
  const [moved, setMoved] = useState({ from: area, seen: area });

  const [size, setSize] = useState<Size>();
  const mustPresent = areReady && pins.length > 0 && !!size && !view.isPresented;
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each scene, with what is there by then.
  useLayoutEffect(() => {
    if (!mustPresent) return;
    // Somebody who looks at a school already is left alone.
    const isFree = view.selectedId === undefined;
    change({ isPresented: true, isPanelOpen: view.isPanelOpen || isFree });
    const bottom = Math.max(INSETS.bottom, size.height * PANEL_PART + 16);
    const points = [...pins.map(pointOf), ...(coords ? [coords] : [])];
    if (isFree) setArea(areaOf(points, size, { ...INSETS, bottom }));
  }, [scene, mustPresent]);

  const pinPressedAt = useRef(0);
  return {
    area,
    seen: moved.from === area ? moved.seen : area,
    setSeen: (seen: MapArea) => setMoved({ from: area, seen }),
    width: size?.width || USUAL_WIDTH,
    height: size?.height ?? 0,
    /** Behind another tab the map has no size: the last one holds. */
    setSize: (next: Size) => next.height > 0 && setSize(next),
    isPanelOpen: view.isPanelOpen,
    selectedId: view.selectedId,
    togglePanel: () => change({ isPanelOpen: !view.isPanelOpen, selectedId: undefined }),
    selectPin(pin: SchoolMapPin) {
      pinPressedAt.current = Date.now();
      change({ selectedId: pin.id, isPanelOpen: false });
      // The pin comes to stand a little below the middle: its callout needs the room above it.
      const { lat, lng } = pointOf(pin);
      setArea(areaAround({ lat: lat + CLOSE_SPAN / 6, lng }, CLOSE_SPAN));
    },
    clearSelection() {
      if (Date.now() - pinPressedAt.current >= SAME_PRESS_MS) change({ selectedId: undefined });
    },
    returnToCenter: () => setArea(areaAround({ lat, lng }, span)),
  };
}
