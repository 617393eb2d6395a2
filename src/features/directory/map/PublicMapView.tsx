import ChevronRight from 'lucide-react-native/icons/chevron-right';
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/Card';
import { isSameId } from '@/core/session/ids';
import type { MapViewProps } from '@/platform/mapTypes';
import { Spacing, useTheme } from '@/theme';
import type { SchoolSummary } from '../directoryTypes';
import { createMarkers } from './createMarkers';
import { PinTexts } from './MapPins';
import { MapNotice, MapVeil } from './MapStatus';
import { thinOut } from './mapAreas';
import { NearbyPanel } from './NearbyPanel';
import { NearbyToggle } from './NearbyToggle';
import { listNearby } from './nearbySchools';
import { overMap } from './overMap';
import { RecenterButton } from './RecenterButton';
import { pointOf, type SchoolMapPin } from './schoolMapPins';
import type { MapScreenState } from './useMapScreen';
import { PANEL_PART, usePublicMapView } from './usePublicMapView';

type PublicMapViewProps = {
  MapView: ComponentType<MapViewProps>;
  state: MapScreenState;
  onSchoolPress: (school: SchoolSummary) => void;
};

/** The map with everything that lies over it. */
export function PublicMapView({ MapView, state, onSchoolPress }: PublicMapViewProps) {
  const { colors } = useTheme();
  const { location, status } = state;
  const { coords, isPermitted } = location;
  const { pins } = state.pins;
  const view = usePublicMapView(location, pins, status !== 'placing');
  const { all, listed, areNear } = listNearby(pins, coords);
  const selected = all.find(({ pin }) => isSameId(pin.id, view.selectedId));
  const selectPin = (pin: SchoolMapPin) => {
    view.selectPin(pin);
    void state.pins.check(pin);
  };

  const drawn = thinOut(pins, pointOf, view.seen, view.width);
  const markers = createMarkers({
    pins: selected && !drawn.includes(selected.pin) ? [...drawn, selected.pin] : drawn,
    selected,
    visitor: isPermitted ? coords : undefined,
    isDark: colors.isDark,
    onPinPress: selectPin,
    onCalloutPress: onSchoolPress,
  });

  const footer = (
    <>
      {view.isPanelOpen ? (
        <NearbyPanel
          schools={listed}
          areNear={areNear}
          hasPosition={!!coords}
          isReady={status === 'ready'}
          maxHeight={view.height * PANEL_PART}
          onPinPress={selectPin}
        />
      ) : null}
      {selected && !view.isPanelOpen ? (
        <Card style={[styles.card, overMap(colors)]} onPress={() => onSchoolPress(selected.pin)}>
          <PinTexts {...selected} />
          <View>
            <ChevronRight size={22} color={colors.textTertiary} />
          </View>
        </Card>
      ) : null}
    </>
  );

  return (
    <View style={styles.space} onLayout={({ nativeEvent }) => view.setSize(nativeEvent.layout)}>
      <MapView
        area={view.area}
        markers={markers}
        onPress={view.clearSelection}
        onMoved={view.setSeen}
        footer={footer}
      />
      <MapVeil state={state} />
      <View style={styles.top}>
        <View style={styles.buttons}>
          <NearbyToggle
            isOpen={view.isPanelOpen}
            isAboutNearby={!!coords && (areNear || pins.length === 0)}
            pinCount={pins.length}
            hasPosition={!!coords}
            onPress={view.togglePanel}
          />
          <RecenterButton
            isLocating={state.isLocating}
            onPress={() => {
              view.returnToCenter();
              state.locateAgain();
            }}
          />
        </View>
        {view.isPanelOpen && status === 'ready' ? null : <MapNotice state={state} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  space: { flex: 1, overflow: 'hidden' },
  top: { position: 'absolute', top: 12, left: 12, right: 12, gap: 12, pointerEvents: 'box-none' },
  buttons: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: Spacing.sm,
    margin: 12,
    marginTop: 4,
  },
});
