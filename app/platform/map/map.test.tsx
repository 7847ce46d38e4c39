import { act, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { NativeModules, Platform, StyleSheet, UIManager } from 'react-native';
import { buildSetting } from '../buildSettings';
import { MapMarker, MapView } from '.';
import type { MapHandle } from './types';

jest.mock('../buildSettings', () => ({ buildSetting: jest.fn(() => 'any') }));
NativeModules.RNMapsAirModule = {};
jest.spyOn(UIManager, 'hasViewManagerConfig').mockReturnValue(true);

const point = { latitude: 51, longitude: 0 };
const noop = () => undefined;
const map = (ids: string, pressed?: string) => (
  <MapView initialCamera={{ center: point, zoom: 1 }} minZoomLevel={1} maxZoomLevel={9}>
    {[...ids].map((id) => (
      <MapMarker key={id} id={id} point={point} picture={1} zIndex={id === pressed ? 10 : 0} onPress={noop} />
    ))}
  </MapView>
);

/** The markers in the order in which the phone mounts them. React Native sorts positioned views by `zIndex`. */
function mounted() {
  const markers = (screen.root?.children ?? []).flatMap((marker) =>
    typeof marker === 'string' ? [] : [marker.props],
  );
  const height = ({ style, zIndex }: (typeof markers)[0]) =>
    StyleSheet.flatten(style).position === 'static' ? 0 : zIndex;
  markers.sort((a, b) => height(a) - height(b));
  return markers.map(({ identifier }) => identifier).join('');
}

test('existing markers keep their order and new ones are appended, because phones lose markers otherwise', async () => {
  const { rerender } = await render(map('abcd'));
  await act(() => screen.root?.props.onMapReady());
  expect(mounted()).toBe('abcd');
  for (const [ids, pressed, order] of [
    ['abcd', 'b', 'abcd'],
    ['abcd', 'a', 'abcd'],
    // The results of another search. Two of them were on the map before.
    ['edfb', 'f', 'bdef'],
    ['abdef', '', 'bdefa'],
    ['xy', '', 'xy'],
  ]) {
    await rerender(map(ids, pressed));
    expect(mounted()).toBe(order);
  }
});

test('the visible bounds come from the right corners of the native map', async () => {
  const { default: NativeMap } = require('react-native-maps') as typeof import('react-native-maps');
  const corner = (latitude: number, longitude: number) => ({ latitude, longitude });
  jest
    .spyOn(NativeMap.prototype, 'getMapBoundaries')
    .mockResolvedValue({ northEast: corner(52, 1), southWest: corner(50, -3) });
  const handle = createRef<MapHandle>();
  await render(
    <MapView ref={handle} initialCamera={{ center: point, zoom: 1 }} minZoomLevel={1} maxZoomLevel={9} />,
  );
  expect(await handle.current?.getBounds()).toEqual({ north: 52, east: 1, south: 50, west: -3 });
});

test.each([
  ['ios', 'GOOGLE_MAPS_KEY'],
  ['android', 'IOS_GOOGLE_MAPS_KEY'],
] as const)('on %s, the SDK is not used with only %s, because it would crash', async (os, otherKey) => {
  jest.replaceProperty(Platform, 'OS', os);
  jest.mocked(buildSetting).mockImplementation((key) => (key === otherKey ? 'any' : ''));
  await render(map('a'));
  expect(screen.root?.props).not.toHaveProperty('initialCamera');
});
