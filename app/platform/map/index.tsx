import {
  Children,
  type PropsWithChildren,
  type ReactElement,
  useEffect,
  useImperativeHandle,
  useRef,
} from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import type NativeMap from 'react-native-maps';
import { buildSetting } from '../buildSettings';
import type { MapCamera, MapMarkerProps, MapPoint, MapViewProps } from './types';

/** Loaded when the first map is rendered. */
const loadMaps = () => require('react-native-maps') as typeof import('react-native-maps');

const toCamera = ({ center, zoom }: MapCamera) => ({ center, zoom, altitude: zoom, pitch: 0, heading: 0 });

export function MapView(props: MapViewProps) {
  const map = useRef<NativeMap>(null);

  useImperativeHandle(
    props.ref,
    () => ({
      moveTo: (camera, duration) => map.current?.animateCamera(camera, { duration }),
      fit: (points, padding) => {
        const edgePadding = { top: padding, right: padding, bottom: padding, left: padding };
        map.current?.fitToCoordinates(points as MapPoint[], { edgePadding, animated: false });
      },
      async getBounds() {
        const corners = await map.current?.getMapBoundaries().catch(() => null);
        return corners
          ? {
              north: corners.northEast.latitude,
              east: corners.northEast.longitude,
              south: corners.southWest.latitude,
              west: corners.southWest.longitude,
            }
          : null;
      },
    }),
    [],
  );

  // Without the platform's API key, the SDK would crash the app.
  if (!buildSetting(Platform.OS === 'ios' ? 'IOS_GOOGLE_MAPS_KEY' : 'GOOGLE_MAPS_KEY')) {
    return <View onLayout={props.onLayout} style={[styles.ground, props.style]} />;
  }
  const { default: MapElement, PROVIDER_GOOGLE } = loadMaps();
  return (
    <MapElement
      ref={map}
      provider={PROVIDER_GOOGLE}
      initialCamera={toCamera(props.initialCamera)}
      minZoomLevel={props.minZoomLevel}
      maxZoomLevel={props.maxZoomLevel}
      rotateEnabled={props.rotateEnabled}
      scrollEnabled={props.scrollEnabled}
      showsUserLocation={props.showsUserLocation}
      onLayout={props.onLayout}
      onMapReady={props.onReady}
      onPanDrag={props.onDrag}
      onRegionChangeComplete={props.onMoved}
      style={props.style}
    >
      <Markers>{props.children}</Markers>
    </MapElement>
  );
}

/**
 * `react-native-maps` breaks if a marker is moved or inserted among the others: an iPhone shows it without a size, and
 * Android loses another one. So existing markers keep their order, and new ones are appended.
 */
function Markers({ children }: PropsWithChildren) {
  const shown = useRef<ReactElement[]>([]);
  const previousIndexes = new Map(shown.current.map(({ key }, index) => [key, index]));
  const previousIndexOf = ({ key }: ReactElement) => previousIndexes.get(key) ?? previousIndexes.size;
  const markers = (Children.toArray(children) as ReactElement[]).sort(
    (a, b) => previousIndexOf(a) - previousIndexOf(b),
  );
  useEffect(() => {
    shown.current = markers;
  });
  return markers;
}

export function MapMarker({ id, title, point, zIndex, onPress, ...props }: MapMarkerProps) {
  const { Marker } = loadMaps();
  const shared = {
    identifier: id,
    title,
    accessibilityLabel: props.label,
    coordinate: point,
    zIndex,
    onPress,
    style: styles.marker,
  };
  return props.children ? (
    <Marker {...shared} tracksViewChanges={props.tracksChanges}>
      {props.children}
    </Marker>
  ) : (
    <Marker {...shared} image={props.picture as number | undefined} tracksViewChanges={false} />
  );
}

const styles = StyleSheet.create({
  ground: { backgroundColor: '#EAEAEC' },
  // React Native sorts positioned views by `zIndex`, which would move markers. With `static`, only the map uses their
  // `zIndex`.
  marker: { position: 'static', alignSelf: 'flex-start' },
});
