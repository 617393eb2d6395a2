import {
  Camera,
  type LngLatBounds,
  Map as MapLibreMap,
  Marker,
  type StyleSpecification,
} from '@maplibre/maplibre-react-native';
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getMapSettings } from '@/core/session/config';
import { type ThemeColors, useTheme } from '@/theme';
import { MapFooter } from './MapFooter';
import { type MapViewProps, MOVE_MS } from './mapTypes';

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
export function TileMap({ area, markers, onPress, footer }: MapViewProps) {
  const { colors } = useTheme();
  const style = useMemo(() => styleOf(colors), [colors]);
  const bounds = useMemo<LngLatBounds>(() => [area.west, area.south, area.east, area.north], [area]);
  const [start] = useState({ bounds });
  return (
    <View style={StyleSheet.absoluteFill}>
      <MapLibreMap
        mapStyle={style}
        attribution={false}
        logo={false}
        compass={false}
        touchRotate={false}
        touchPitch={false}
        onPress={onPress}
      >
        <Camera initialViewState={start} bounds={bounds} duration={MOVE_MS} easing="ease" />
        {markers.map(({ id, point, drawing, lift = 0, label, onPress }) => (
          <Marker
            key={id}
            lngLat={[point.lng, point.lat]}
            anchor="bottom"
            offset={[0, -lift]}
            onPress={(event) => {
              event.stopPropagation();
              onPress?.();
            }}
          >
            <View accessible aria-label={label}>
              {drawing}
            </View>
          </Marker>
        ))}
      </MapLibreMap>
      <MapFooter isCredited>{footer}</MapFooter>
    </View>
  );
}
