import { lazy, Suspense } from 'react';
import { View } from 'react-native';
import type { MapMarkerProps, MapViewProps } from './types';

/** The map kit and its outlines of the world arrive with the first map. */
const kit = () => import('./browserMap/BrowserMap');
const BrowserMap = lazy(async () => ({ default: (await kit()).BrowserMap }));
const BrowserMarker = lazy(async () => ({ default: (await kit()).BrowserMarker }));

export const MapView = (props: MapViewProps) => (
  <Suspense fallback={<View style={props.style} />}>
    <BrowserMap {...props} />
  </Suspense>
);

export const MapMarker = (props: MapMarkerProps) => <BrowserMarker {...props} />;
