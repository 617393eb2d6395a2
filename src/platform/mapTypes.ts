import type { ComponentType, ReactElement, ReactNode } from 'react';
import type { GeoPoint } from './locationTypes';

/** A piece of the world in degrees. */
export type MapArea = { south: number; west: number; north: number; east: number };

export type MapMarker = {
  /** Phones draw a marker only once: one that is to look different needs another id. */
  id: string;
  point: GeoPoint;
  drawing: ReactElement;
  /** How far the middle of the drawing's lower edge stands above the point. */
  lift?: number;
  /** What a screen reader calls it. */
  label?: string;
  onPress?: () => void;
};

export type MapViewProps = {
  /** What is to be seen: the map starts there and moves whenever it is given another area. */
  area: MapArea;
  /** The later ones lie above the others. */
  markers: MapMarker[];
  /** A press on the map itself, beside its markers. */
  onPress: () => void;
  /** Told what is to be seen, each time that the map has come to rest. */
  onMoved: (seen: MapArea) => void;
  /** Lies over the lower edge. */
  footer: ReactNode;
};

/** Reads the code of the map; gives nothing where the app was built without one, or the phone cannot draw it. */
export type LoadMapView = () => Promise<ComponentType<MapViewProps> | undefined>;

export const MOVE_MS = 350;
