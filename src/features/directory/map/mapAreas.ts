import type { GeoPoint } from '@/platform/locationTypes';
import type { MapArea } from '@/platform/mapTypes';

/** In degrees: a few streets. */
export const CLOSE_SPAN = 0.02;
/** In degrees: a town. */
export const WIDE_SPAN = 0.12;

export type Size = { width: number; height: number };
type Insets = { top: number; right: number; bottom: number; left: number };

export const areaAround = ({ lat, lng }: GeoPoint, span: number): MapArea => ({
  south: lat - span / 2,
  north: lat + span / 2,
  west: lng - span / 2,
  east: lng + span / 2,
});

/** In points: of pins that stand nearer to each other, one covers the others. */
const ROOM_OF_PIN = 24;

/** The points worth drawing: those in sight, with some around for who moves the map, and one where several would lie. */
export function thinOut<Item>(items: Item[], pointOf: (item: Item) => GeoPoint, seen: MapArea, width: number): Item[] {
  const { south, north, west, east } = seen;
  const [aside, beyond] = [(east - west) / 4, (north - south) / 4];
  // In steps: else a map that moves a little would choose other ones.
  const room = 2 ** Math.round(Math.log2(((east - west) / width) * ROOM_OF_PIN));
  const drawn = new Map<string, Item>();
  for (const item of items) {
    const { lat, lng } = pointOf(item);
    const isNear = lat > south - beyond && lat < north + beyond && lng > west - aside && lng < east + aside;
    const place = `${Math.floor(lat / room)} ${Math.floor(lng / room)}`;
    if (isNear && !drawn.has(place)) drawn.set(place, item);
  }
  return [...drawn.values()];
}

/** Widens a stretch of degrees by what is covered at both ends of the pixels on which it is drawn. */
function widen(from: number, to: number, pixels: number, before: number, after: number): [number, number] {
  // On a very small map the stretch still gets a part of it.
  const free = Math.max(pixels - before - after, pixels / 4);
  const degreesPerPixel = (to - from) / free;
  return [from - before * degreesPerPixel, to + after * degreesPerPixel];
}

/** The smallest area that shows all points beside what lies over the edges of the map, but never less than a few streets. */
export function areaOf(points: GeoPoint[], { width, height }: Size, insets: Insets): MapArea {
  const stretch = (values: number[]): [number, number] => {
    const [from, to] = [Math.min(...values), Math.max(...values)];
    const missing = Math.max(0, CLOSE_SPAN - (to - from)) / 2;
    return [from - missing, to + missing];
  };
  const [south, north] = widen(...stretch(points.map(({ lat }) => lat)), height, insets.bottom, insets.top);
  const [west, east] = widen(...stretch(points.map(({ lng }) => lng)), width, insets.left, insets.right);
  return { south, north, west, east };
}
