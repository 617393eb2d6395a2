import type { MapMarker } from './mapTypes';

type ScreenPoint = [x: number, y: number];

export type DrawnMap = {
  markers: MapMarker[];
  /** How large each marker's drawing is, by the marker's id. */
  sizes: Record<string, { width: number; height: number } | undefined>;
  /** Where a place lies on the screen. */
  project: (place: [lng: number, lat: number]) => Promise<ScreenPoint>;
};

/** The highest of the markers that are drawn over a point of the screen. */
export async function findMarkerAt([x, y]: ScreenPoint, { markers, sizes, project }: DrawnMap) {
  const places = await Promise.all(markers.map(({ point }) => project([point.lng, point.lat])));
  const isThere = ({ id, lift = 0 }: MapMarker, index: number) => {
    const { width, height } = sizes[id] ?? { width: 0, height: 0 };
    const [middle, ground] = places[index] ?? [0, 0];
    const bottom = ground - lift;
    return Math.abs(x - middle) <= width / 2 && y <= bottom && y >= bottom - height;
  };
  return markers.filter(isThere).at(-1);
}
