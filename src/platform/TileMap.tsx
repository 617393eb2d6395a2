import {
  Camera,
  type LngLatBounds,
  Map as MapLibreMap,
  type MapRef,
  Marker,
  type PixelPoint,
  type StyleSpecification,
} from '@maplibre/maplibre-react-native';
import { useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getMapSettings } from '@/core/session/config';
import { type ThemeColors, useTheme } from '@/theme';
import { type DrawnMap, findMarkerAt } from './findMarkerAt';
import { MapFooter } from './MapFooter';
import { type MapMarker, type MapViewProps, MOVE_MS } from './mapTypes';

/** The tiles are made for daylight: at night black and white change places, and colours are turned back to their own. */
const NIGHT = { 'raster-brightness-min': 0.85, 'raster-brightness-max': 0.08, 'raster-hue-rotate': 180 };

const styleOf = ({ isDark, backgroundTertiary }: ThemeColors): StyleSpecification => ({
  version: 8,
  sources: { tiles: { type: 'raster', tiles: [getMapSettings().tileUrl], tileSize: 256, maxzoom: 19 } },
  layers: [
    { id: 'ground', type: 'background', paint: { 'background-color': backgroundTertiary } },
    { id: 'tiles', type: 'raster', source: 'tiles', paint: isDark ? NIGHT : {} },
  ],
});

/** For phones without Google's map. */
export function TileMap({ area, markers, onPress, onMoved, footer }: MapViewProps) {
  const { colors } = useTheme();
  const style = useMemo(() => styleOf(colors), [colors]);
  const bounds = useMemo<LngLatBounds>(() => [area.west, area.south, area.east, area.north], [area]);
  const [start] = useState({ bounds });
  const map = useRef<MapRef>(null);
  const sizes = useRef<DrawnMap['sizes']>({});

  /** Android names the lowest of several markers under a finger. People mean the highest. */
  const press = async (marker: MapMarker, point: PixelPoint) => {
    const drawnMap = map.current && { markers, sizes: sizes.current, project: map.current.project };
    const highest = drawnMap && (await findMarkerAt(point, drawnMap).catch(() => undefined));
    (highest ?? marker).onPress?.();
  };

  return (
    <View style={StyleSheet.absoluteFill}>
      <MapLibreMap
        ref={map}
        mapStyle={style}
        attribution={false}
        logo={false}
        compass={false}
        touchRotate={false}
        touchPitch={false}
        onPress={onPress}
        onRegionDidChange={({ nativeEvent }) => {
          const [west, south, east, north] = nativeEvent.bounds;
          onMoved({ south, west, north, east });
        }}
      >
        <Camera initialViewState={start} bounds={bounds} duration={MOVE_MS} easing="ease" />
        {markers.map((marker, index) => (
          <Marker
            key={marker.id}
            lngLat={[marker.point.lng, marker.point.lat]}
            anchor="bottom"
            offset={[0, -(marker.lift ?? 0)]}
            style={{ zIndex: index }}
            onPress={(event) => {
              event.stopPropagation();
              void press(marker, event.nativeEvent.point);
            }}
          >
            <View
              accessible
              aria-label={marker.label}
              onLayout={({ nativeEvent }) => {
                sizes.current[marker.id] = nativeEvent.layout;
              }}
            >
              {marker.drawing}
            </View>
          </Marker>
        ))}
      </MapLibreMap>
      <MapFooter isCredited>{footer}</MapFooter>
    </View>
  );
}
