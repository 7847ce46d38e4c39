import { lazy, Suspense, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';
import type { MapHandle, MapMarkerProps, MapViewProps } from './types';

/** The map kit and its outlines of the world arrive with the first map. */
const loadBrowserMap = () => import('./browserMap/BrowserMap');
const BrowserMap = lazy(async () => ({ default: (await loadBrowserMap()).BrowserMap }));
const BrowserMarker = lazy(async () => ({ default: (await loadBrowserMap()).BrowserMarker }));

export function MapView({ ref, ...props }: MapViewProps) {
  const map = useRef<MapHandle>(null);
  const [camera, setCamera] = useState(props.initialCamera);

  useImperativeHandle(
    ref,
    () => ({
      moveTo(change, duration) {
        if (map.current) map.current.moveTo(change, duration);
        // The kit is still on its way: the map will begin there.
        else setCamera((current) => ({ ...current, ...change }));
      },
      fit: (points, padding) => map.current?.fit(points, padding),
      getBounds: async () => map.current?.getBounds() ?? null,
    }),
    [],
  );

  return (
    <Suspense fallback={<View style={props.style} />}>
      <BrowserMap {...props} ref={map} initialCamera={camera} />
    </Suspense>
  );
}

/** Waits by itself: a map that waited for it would be hidden, and deaf to its handle meanwhile. */
export const MapMarker = (props: MapMarkerProps) => (
  <Suspense>
    <BrowserMarker {...props} />
  </Suspense>
);
