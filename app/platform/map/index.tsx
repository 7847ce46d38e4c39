import { useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type NativeMap from 'react-native-maps';
import { buildSetting } from '../buildSettings';
import type { MapCamera, MapMarkerProps, MapPoint, MapViewProps } from './types';

/** Loads with the first map. */
const kit = () => require('react-native-maps') as typeof import('react-native-maps');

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

  // Without its key the kit would end the app.
  if (!buildSetting('GOOGLE_MAPS_KEY')) {
    return <View onLayout={props.onLayout} style={[styles.ground, props.style]} />;
  }
  const { default: MapElement, PROVIDER_GOOGLE } = kit();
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
      {props.children}
    </MapElement>
  );
}

export function MapMarker({ id, title, point, zIndex, onPress, ...props }: MapMarkerProps) {
  const { Marker } = kit();
  const shared = {
    identifier: id,
    title,
    accessibilityLabel: props.label,
    coordinate: point,
    zIndex,
    onPress,
  };
  return props.children ? (
    <Marker {...shared} tracksViewChanges={props.tracksChanges}>
      {props.children}
    </Marker>
  ) : (
    <Marker {...shared} image={props.picture as number | undefined} tracksViewChanges={false} />
  );
}

const styles = StyleSheet.create({ ground: { backgroundColor: '#EAEAEC' } });
