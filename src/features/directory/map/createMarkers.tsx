import type { GeoPoint } from '@/platform/locationTypes';
import type { MapMarker } from '@/platform/mapTypes';
import { listNameOf } from '../schoolTexts';
import { Callout, PIN_HEIGHT, Pin, POSITION_SIZE, PositionDot } from './MapPins';
import type { PlacedSchool } from './nearbySchools';
import { pointOf, type SchoolMapPin } from './schoolMapPins';

type MarkerOptions = {
  pins: SchoolMapPin[];
  selected: PlacedSchool | undefined;
  visitor: GeoPoint | undefined;
  isDark: boolean;
  onPinPress: (pin: SchoolMapPin) => void;
  onCalloutPress: (pin: SchoolMapPin) => void;
};

/** From below: the visitor, the schools, and what there is to know about the selected one. */
export function createMarkers(options: MarkerOptions): MapMarker[] {
  const { pins, selected, visitor, isDark, onPinPress, onCalloutPress } = options;
  const markers = pins.map((pin): MapMarker => {
    const isSelected = pin.id === selected?.pin.id;
    return {
      id: `${pin.id}${isSelected ? ' selected' : ''}`,
      point: pointOf(pin),
      drawing: <Pin isSelected={isSelected} />,
      label: listNameOf(pin),
      onPress: () => onPinPress(pin),
    };
  });
  if (visitor) markers.unshift({ id: 'visitor', point: visitor, drawing: <PositionDot />, lift: -POSITION_SIZE / 2 });
  if (selected) {
    markers.push({
      id: `callout ${selected.pin.id} ${isDark ? 'dark' : 'light'}`,
      point: pointOf(selected.pin),
      drawing: <Callout {...selected} />,
      lift: PIN_HEIGHT,
      onPress: () => onCalloutPress(selected.pin),
    });
  }
  return markers;
}
