import { type ReactNode, type Ref, useEffect, useImperativeHandle } from 'react';
import { View, type ViewProps } from 'react-native';

const EVERYWHERE = {
  northEast: { latitude: 85, longitude: 180 },
  southWest: { latitude: -85, longitude: -180 },
};

type Props = ViewProps & { ref?: Ref<object>; onMapReady?(): void };

/** Replaces the native map, so that the app's markers are rendered. */
export function MapView({ ref, onMapReady, ...view }: Props) {
  useImperativeHandle(ref, () => ({
    animateCamera() {},
    fitToCoordinates() {},
    getMapBoundaries: async () => EVERYWHERE,
  }));
  // biome-ignore lint/correctness/useExhaustiveDependencies: a map gets ready once
  useEffect(() => void onMapReady?.(), []);
  return <View {...view} />;
}

export const Marker = ({ children }: { children?: ReactNode }) => <View>{children}</View>;
