import { lazy, Suspense, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';
import type { MapHandle, MapMarkerProps, MapViewProps } from './types';

/** The map library and the outlines of the countries are loaded when the first map is rendered. */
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
        // The map library is still loading, so the map will start with this camera.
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

/**
 * Has its own Suspense boundary. Otherwise a marker that is still loading would suspend the map, which would be hidden and
 * lose its ref.
 */
export const MapMarker = (props: MapMarkerProps) => (
  <Suspense>
    <BrowserMarker {...props} />
  </Suspense>
);
