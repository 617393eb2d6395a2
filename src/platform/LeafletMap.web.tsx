import { DivIcon, type LatLngBoundsExpression, Map as LeafletView, Marker, TileLayer } from 'leaflet';
import { useEffect, useRef, useState } from 'react';
import { createPortal } from 'react-dom';
import { Pressable } from 'react-native';
import { getMapSettings } from '@/core/session/config';
import { useTheme } from '@/theme';
import { MapFooter } from './MapFooter';
import { type MapArea, type MapMarker, type MapViewProps, MOVE_MS } from './mapTypes';

/** What the library needs of its own style sheet, which would otherwise load before the app's first page. */
const STYLES = `
.leaflet-container { position: absolute; inset: 0; overflow: hidden; outline: none; touch-action: none; }
.leaflet-pane, .leaflet-tile, .leaflet-tile-container, .leaflet-layer, .leaflet-marker-icon { position: absolute; left: 0; top: 0; }
.leaflet-tile-pane { z-index: 200; }
.leaflet-marker-pane { z-index: 600; }
.leaflet-tile { visibility: hidden; max-width: none; user-select: none; pointer-events: none; }
.leaflet-tile-loaded { visibility: inherit; }
.leaflet-zoom-animated { transform-origin: 0 0; }
.leaflet-zoom-anim .leaflet-zoom-animated { transition: transform 0.25s cubic-bezier(0, 0, 0.25, 1); }
.leaflet-zoom-anim .leaflet-tile, .leaflet-pan-anim .leaflet-tile { transition: none; }
.leaflet-grab { cursor: grab; }
.leaflet-dragging .leaflet-grab { cursor: grabbing; }
.night .leaflet-tile-pane { filter: invert(1) hue-rotate(180deg) brightness(0.9) contrast(0.85); }
`;

const boundsOf = ({ south, west, north, east }: MapArea): LatLngBoundsExpression => [
  [south, west],
  [north, east],
];

const seenIn = (map: LeafletView): MapArea => {
  const bounds = map.getBounds();
  return { south: bounds.getSouth(), west: bounds.getWest(), north: bounds.getNorth(), east: bounds.getEast() };
};

/** Not while another tab is open. */
const isVisible = (map: LeafletView) => map.getContainer().clientWidth > 0;

/** A map without a size cannot tell how near an area is, so it moves once it is seen again. */
function moveTo(map: LeafletView, area: MapArea, shownArea: { current: MapArea }) {
  if (area === shownArea.current || !isVisible(map)) return;
  shownArea.current = area;
  map.flyToBounds(boundsOf(area), { duration: MOVE_MS / 1000 });
}

type LeafletMarkerProps = { map: LeafletView; marker: MapMarker; zIndex: number; wasDragged: () => boolean };

function LeafletMarker({ map, marker, zIndex, wasDragged }: LeafletMarkerProps) {
  const { point, drawing, lift = 0, label, onPress } = marker;
  const { lat, lng } = point;
  const [place] = useState(() => document.createElement('div'));
  const [pin] = useState(() => {
    const icon = new DivIcon({ html: place, className: '', iconSize: [0, 0] });
    return new Marker([lat, lng], { icon, interactive: false, keyboard: false });
  });
  useEffect(() => {
    pin.addTo(map);
    return () => void pin.remove();
  }, [map, pin]);
  useEffect(() => void pin.setLatLng([lat, lng]).setZIndexOffset(zIndex * 10_000), [pin, lat, lng, zIndex]);
  return createPortal(
    <div style={{ position: 'absolute', bottom: lift, width: 'max-content', transform: 'translateX(-50%)' }}>
      {onPress ? (
        <Pressable role="button" aria-label={label} onPress={() => wasDragged() || onPress()}>
          {drawing}
        </Pressable>
      ) : (
        drawing
      )}
    </div>,
    place,
  );
}

export function LeafletMap({ area, markers, onPress, onMoved, footer }: MapViewProps) {
  const { isDark, colors } = useTheme();
  const place = useRef<HTMLDivElement>(null);
  const [map, setMap] = useState<LeafletView>();
  const shownArea = useRef(area);
  const draggedAt = useRef(0);
  /** A mouse that drags the map by one of its markers clicks on that marker in the end. */
  const wasDragged = () => Date.now() - draggedAt.current < 100;
  const latest = useRef({ area, onPress, onMoved });
  latest.current = { area, onPress, onMoved };

  useEffect(() => {
    if (!place.current) return;
    const view = new LeafletView(place.current, { attributionControl: false, zoomControl: false });
    view.fitBounds(boundsOf(shownArea.current), { animate: false });
    new TileLayer(getMapSettings().tileUrl, { maxZoom: 19, updateWhenZooming: false }).addTo(view);
    view.on('click', () => latest.current.onPress());
    view.on('moveend', () => isVisible(view) && latest.current.onMoved(seenIn(view)));
    view.on('dragend', () => {
      draggedAt.current = Date.now();
    });
    const observer = new ResizeObserver(() => {
      if (!isVisible(view)) return;
      view.invalidateSize();
      moveTo(view, latest.current.area, shownArea);
    });
    observer.observe(place.current);
    setMap(view);
    return () => {
      observer.disconnect();
      view.remove();
    };
  }, []);

  useEffect(() => {
    if (map) moveTo(map, area, shownArea);
  }, [map, area]);

  return (
    <>
      <style>{STYLES}</style>
      <div
        className={isDark ? 'night' : ''}
        style={{ position: 'absolute', inset: 0, isolation: 'isolate', background: colors.backgroundTertiary }}
      >
        <div ref={place} />
      </div>
      {map &&
        markers.map((marker, index) => (
          <LeafletMarker key={marker.id} map={map} marker={marker} zIndex={index} wasDragged={wasDragged} />
        ))}
      <MapFooter isCredited>{footer}</MapFooter>
    </>
  );
}
