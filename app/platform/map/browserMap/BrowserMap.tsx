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
  // A map that can't be moved still zooms around its centre, but not by mouse wheel, which scrolls the page.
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

/**
 * Beyond the date line, Leaflet's longitudes go on past 180°. They are wrapped here, so a region across that line has a
 * west greater than its east.
 */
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
      // The animation is computed from the map's size, which is 0 while the map is hidden.
      animate: map.getSize().x > 0,
    }),
  fit: (points, padding) =>
    map.fitBounds(L.latLngBounds(points.map(toLatLng)), { padding: [padding, padding], animate: false }),
  getBounds: async () => boundsOf(map),
});

/** Whether turning the mouse wheel zooms the map. Nothing moves if the zoom is already at its limit. */
const willZoom = (map: L.Map, { deltaY }: WheelEvent) =>
  deltaY !== 0 && map.getZoom() !== (deltaY < 0 ? map.getMaxZoom() : map.getMinZoom());

export function BrowserMap(props: MapViewProps) {
  const box = useRef<View>(null);
  const initialProps = useRef(props);
  const latestProps = useRef(props);
  latestProps.current = props;
  const [map, setMap] = useState<L.Map | null>(null);
  const handle = useRef<MapHandle>(null);

  // A layout effect, because the parent may move the camera in the same render in which the map appears.
  useLayoutEffect(() => {
    const created = createMap(box.current as unknown as HTMLElement, initialProps.current);
    const onDrag = () => latestProps.current.onDrag?.();
    created.on('drag', onDrag);
    created.getContainer().addEventListener('wheel', (event) => {
      if (initialProps.current.scrollEnabled && willZoom(created, event)) onDrag();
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
    // The map of a covered scene has no size. It isn't resized, so that it looks the same when the scene shows again.
    if (!map || width === 0 || map.getSize().equals([Math.round(width), Math.round(height)])) return;
    map.invalidateSize();
    props.onLayout?.();
  };

  // Leaflet adds its own elements to the inner view.
  return (
    <View onLayout={onLayout} style={[styles.frame, props.style]}>
      <View ref={box} role="group" aria-label={props.label} style={styles.map} />
      {map && <MapContext value={map}>{props.children}</MapContext>}
    </View>
  );
}

/** Leaflet adds a marker's vertical position to its z-index. So one step must be larger than the map is high. */
const Z_INDEX_STEP = 1000;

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
  useEffect(() => void marker.setZIndexOffset(zIndex * Z_INDEX_STEP), [marker, zIndex]);

  return createPortal(
    children ?? <Image source={picture} style={picture as { width: number; height: number }} />,
    element,
  );
}

const styles = StyleSheet.create({
  // Makes a stacking context. Otherwise Leaflet's layers, which have a high `zIndex`, would cover the rest of the app.
  frame: { zIndex: 0, overflow: 'hidden' },
  // Shows until the tiles are drawn. Most places that members search for lie on land.
  map: { ...StyleSheet.absoluteFill, backgroundColor: LAND },
});
