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
  /** Keeps what isn't given; `duration` in ms. */
  moveTo(camera: Partial<MapCamera>, duration: number): void;
  /** Shows all points at once, with `padding` on each edge. */
  fit(points: readonly MapPoint[], padding: number): void;
  /** Null once the map is gone. */
  getBounds(): Promise<GeoBounds | null>;
};

export type MapViewProps = {
  ref?: Ref<MapHandle>;
  /** What a browser's screen readers call the map; phones name theirs by themselves. */
  label?: string;
  initialCamera: MapCamera;
  minZoomLevel: number;
  maxZoomLevel: number;
  scrollEnabled?: boolean;
  rotateEnabled?: boolean;
  showsUserLocation?: boolean;
  /** Called once, when the map can be used. */
  onReady?: () => void;
  /** The member moves the map by hand. */
  onDrag?: () => void;
  /** The visible region has changed and stands still, whoever moved it. */
  onMoved?: () => void;
  /** The map has its size. */
  onLayout?: () => void;
  style?: StyleProp<ViewStyle>;
  /** Its markers. */
  children?: ReactNode;
};

/** Stands with the middle of its lower edge at the point. */
export type MapMarkerProps = {
  id: string;
  title?: string;
  /** What screen readers call a picture. */
  label?: string;
  point: MapPoint;
  /** The higher one lies above the other. */
  zIndex: number;
  onPress: () => void;
  /** Drawn as it is, unless there are children. */
  picture?: ImageSourcePropType;
  children?: ReactNode;
  /** Redraws the children when they change; costly with many markers. */
  tracksChanges?: boolean;
};
