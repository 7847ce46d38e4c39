import type { ReactNode, Ref } from 'react';
import type { ImageSourcePropType, StyleProp, ViewStyle } from 'react-native';

export type MapPoint = { latitude: number; longitude: number };

export interface GeoBounds {
  north: number;
  south: number;
  east: number;
  west: number;
}

/** At zoom 0 the world is 256 points wide; each level doubles that. */
export type MapCamera = { center: MapPoint; zoom: number };

export type MapHandle = {
  /** Fields that are missing in `camera` keep their value. `duration` is in ms. */
  moveTo(camera: Partial<MapCamera>, duration: number): void;
  /** Shows all points at once, with `padding` on each edge. */
  fit(points: readonly MapPoint[], padding: number): void;
  /** Null if the map isn't mounted. */
  getBounds(): Promise<GeoBounds | null>;
};

export type MapViewProps = {
  ref?: Ref<MapHandle>;
  /** The name of the map for screen readers in a browser. Phones name their maps themselves. */
  label?: string;
  initialCamera: MapCamera;
  minZoomLevel: number;
  maxZoomLevel: number;
  scrollEnabled?: boolean;
  rotateEnabled?: boolean;
  showsUserLocation?: boolean;
  /** Called once, when the map can be used. */
  onReady?: () => void;
  /** Called when the member moves the map by hand. */
  onDrag?: () => void;
  /** Called when the map has stopped moving, whether the member or the app moved it. */
  onMoved?: () => void;
  /** Called when the size of the map is known, and when it changes. */
  onLayout?: () => void;
  style?: StyleProp<ViewStyle>;
  /** The markers. */
  children?: ReactNode;
};

/** The middle of the marker's bottom edge is at `point`. */
export type MapMarkerProps = {
  id: string;
  title?: string;
  /** The name of the picture for screen readers. */
  label?: string;
  point: MapPoint;
  /** Markers with a higher value cover the others. */
  zIndex: number;
  onPress: () => void;
  /** Shown if there are no children. */
  picture?: ImageSourcePropType;
  children?: ReactNode;
  /** Renders the children again when they change. Slow with many markers. */
  tracksChanges?: boolean;
};
