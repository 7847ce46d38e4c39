import L from 'leaflet';
import {
  createContext,
  useContext,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { createPortal } from 'react-dom';
import { Image, type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { location } from '../../location';
import type { GeoBounds, MapHandle, MapMarkerProps, MapPoint, MapViewProps } from '../types';
import { GroundLayer, LAND } from './GroundLayer';
import { addMapStyles } from './mapStyles';

addMapStyles();

const MapContext = createContext<L.Map | null>(null);

const toLatLng = ({ latitude, longitude }: MapPoint): L.LatLngTuple => [latitude, longitude];

function createMap(element: HTMLElement, props: MapViewProps): L.Map {
  const { scrollEnabled = false } = props;
  // A map that stays in place still zooms about its middle, but leaves the wheel to the page around it.
  const zooms = scrollEnabled || 'center';
  return L.map(element, {
    center: toLatLng(props.initialCamera.center),
    zoom: props.initialCamera.zoom,
    minZoom: props.minZoomLevel,
    maxZoom: props.maxZoomLevel,
    dragging: scrollEnabled,
    keyboard: scrollEnabled,
    scrollWheelZoom: scrollEnabled,
    touchZoom: zooms,
    doubleClickZoom: zooms,
    attributionControl: false,
    zoomControl: false,
    worldCopyJump: true,
  }).addLayer(new GroundLayer());
}

async function showPosition(map: L.Map) {
  const position = await location.getPosition().catch(() => null);
  if (position)
    L.circleMarker(toLatLng(position), {
      radius: 7,
      weight: 3,
      color: '#FFFFFF',
      fillColor: '#2CB0DC',
      fillOpacity: 1,
    }).addTo(map);
}

/** Leaflet counts on past the date line; a region across it has its west above its east. */
function boundsOf(map: L.Map): GeoBounds {
  const bounds = map.getBounds();
  const [west, east] =
    bounds.getEast() - bounds.getWest() >= 360
      ? [-180, 180]
      : [bounds.getSouthWest().wrap().lng, bounds.getNorthEast().wrap().lng];
  return { north: bounds.getNorth(), east, south: bounds.getSouth(), west };
}

const createHandle = (map: L.Map): MapHandle => ({
  moveTo: ({ center, zoom }, duration) =>
    map.flyTo(center ? toLatLng(center) : map.getCenter(), zoom, {
      duration: duration / 1000,
      // A flight is worked out from the map's size.
      animate: map.getSize().x > 0,
    }),
  fit: (points, padding) =>
    map.fitBounds(L.latLngBounds(points.map(toLatLng)), { padding: [padding, padding], animate: false }),
  getBounds: async () => boundsOf(map),
});

/** A turned wheel is what two fingers are on a phone, unless the zoom is at its limit and nothing will move. */
const willZoom = (map: L.Map, { deltaY }: WheelEvent) =>
  deltaY !== 0 && map.getZoom() !== (deltaY < 0 ? map.getMaxZoom() : map.getMinZoom());

export function BrowserMap(props: MapViewProps) {
  const box = useRef<View>(null);
  const initialProps = useRef(props);
  const latestProps = useRef(props);
  latestProps.current = props;
  const [map, setMap] = useState<L.Map | null>(null);
  const handle = useRef<MapHandle>(null);

  // At once: the owner may move the camera in the very update that brings the map.
  useLayoutEffect(() => {
    const created = createMap(box.current as unknown as HTMLElement, initialProps.current);
    const onDrag = () => latestProps.current.onDrag?.();
    created.on('drag', onDrag);
    created.getContainer().addEventListener('wheel', (turn) => {
      if (initialProps.current.scrollEnabled && willZoom(created, turn)) onDrag();
    });
    created.on('moveend', () => latestProps.current.onMoved?.());
    if (initialProps.current.showsUserLocation) showPosition(created);
    handle.current = createHandle(created);
    setMap(created);
    latestProps.current.onReady?.();
    return () => void created.remove();
  }, []);

  useImperativeHandle(props.ref, () => handle.current as MapHandle, []);

  useEffect(() => {
    if (map) latestProps.current.onLayout?.();
  }, [map]);

  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    const { width, height } = nativeEvent.layout;
    // The map of a covered scene has no size, and must be found as it was left.
    if (!map || width === 0 || map.getSize().equals([Math.round(width), Math.round(height)])) return;
    map.invalidateSize();
    props.onLayout?.();
  };

  // Leaflet fills the inner element with children of its own.
  return (
    <View onLayout={onLayout} style={[styles.frame, props.style]}>
      <View ref={box} role="group" aria-label={props.label} style={styles.map} />
      {map && <MapContext value={map}>{props.children}</MapContext>}
    </View>
  );
}

const RAISED = 1000;

export function BrowserMarker(props: MapMarkerProps) {
  const { id, title, label, point, zIndex, onPress, picture, children } = props;
  const map = useContext(MapContext);
  const press = useRef(onPress);
  press.current = onPress;
  const [{ element, marker }] = useState(() => {
    const element = document.createElement('div');
    element.style.cssText = 'position: absolute; transform: translate(-50%, -100%); width: max-content;';
    const icon = L.divIcon({ html: element, className: '', iconSize: [0, 0] });
    return { element, marker: L.marker(toLatLng(point), { icon, title, alt: title || id }) };
  });

  useEffect(() => {
    if (!map) return;
    marker.addTo(map).on('click', () => press.current());
    if (label) marker.getElement()?.setAttribute('aria-label', label);
    return () => void marker.off('click').remove();
  }, [map, marker, label]);

  useEffect(() => void marker.setLatLng(toLatLng(point)), [marker, point]);
  useEffect(() => void marker.setZIndexOffset(zIndex * RAISED), [marker, zIndex]);

  return createPortal(
    children ?? <Image source={picture} style={picture as { width: number; height: number }} />,
    element,
  );
}

const styles = StyleSheet.create({
  // Leaflet's own layers are stacked high.
  frame: { zIndex: 0, overflow: 'hidden' },
  // Until its ground is drawn: most of what people look for lies on land.
  map: { ...StyleSheet.absoluteFill, backgroundColor: LAND },
});
