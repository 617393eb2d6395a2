import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import MapView, { type MapMarker as MapMarkerView, Marker, PROVIDER_GOOGLE, type Region } from 'react-native-maps';
import { useTheme } from '@/theme';
import { MapFooter } from './MapFooter';
import { type MapArea, type MapMarker, type MapViewProps, MOVE_MS } from './mapTypes';

const regionOf = ({ south, west, north, east }: MapArea) => ({
  latitude: (south + north) / 2,
  longitude: (west + east) / 2,
  latitudeDelta: north - south,
  longitudeDelta: east - west,
});

const areaOf = ({ latitude, longitude, latitudeDelta, longitudeDelta }: Region): MapArea => ({
  south: latitude - latitudeDelta / 2,
  north: latitude + latitudeDelta / 2,
  west: longitude - longitudeDelta / 2,
  east: longitude + longitudeDelta / 2,
});

/** Google's map takes the place on the drawing that lies on the point, as parts of the drawing's height. */
function GoogleMarker({ marker, zIndex }: { marker: MapMarker; zIndex: number }) {
  const { point, drawing, lift = 0, label, onPress } = marker;
  const [height, setHeight] = useState(0);
  const view = useRef<MapMarkerView>(null);
  return (
    <Marker
      ref={view}
      coordinate={{ latitude: point.lat, longitude: point.lng }}
      anchor={{ x: 0.5, y: height ? 1 + lift / height : 1 }}
      tracksViewChanges={false}
      stopPropagation
      zIndex={zIndex}
      onPress={onPress}
    >
      <View
        accessible
        aria-label={label}
        onLayout={({ nativeEvent }) => {
          setHeight(nativeEvent.layout.height);
          // The picture that is taken of it by itself may come too early.
          view.current?.redraw();
        }}
      >
        {drawing}
      </View>
    </Marker>
  );
}

/** How many times the user has come to see the map. */
function useVisit() {
  const navigation = useNavigation();
  const [visit, setVisit] = useState(1);
  useEffect(() => navigation.addListener('focus', () => setVisit((last) => last + 1)), [navigation]);
  return visit;
}

/** For Android with a key. */
export function GoogleMap({ area, markers, onPress, onMoved, footer }: MapViewProps) {
  const { isDark } = useTheme();
  const visit = useVisit();
  const map = useRef<MapView>(null);
  const shownArea = useRef(area);
  useEffect(() => {
    if (shownArea.current !== area) map.current?.animateToRegion(regionOf(area), MOVE_MS);
    shownArea.current = area;
  }, [area]);
  return (
    <>
      <MapView
        // It takes its colours only when it is made. Whenever it was out of sight, it has lost markers and moves.
        key={`${visit} ${isDark}`}
        ref={map}
        provider={PROVIDER_GOOGLE}
        style={StyleSheet.absoluteFill}
        initialRegion={regionOf(area)}
        userInterfaceStyle={isDark ? 'dark' : 'light'}
        loadingEnabled
        moveOnMarkerPress={false}
        rotateEnabled={false}
        showsCompass={false}
        toolbarEnabled={false}
        onPress={onPress}
        onRegionChangeComplete={(region: Region) => onMoved(areaOf(region))}
      >
        {markers.map((marker, index) => (
          <GoogleMarker key={marker.id} marker={marker} zIndex={index} />
        ))}
      </MapView>
      <MapFooter>{footer}</MapFooter>
    </>
  );
}
