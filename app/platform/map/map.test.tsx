import { act, render, screen } from '@testing-library/react-native';
import { NativeModules, StyleSheet, UIManager } from 'react-native';
import { MapMarker, MapView } from '.';

jest.mock('../buildSettings', () => ({ buildSetting: () => 'any' }));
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

/** The markers as the phone's renderer puts them on the map: by height, those alone that are positioned. */
function mounted() {
  const markers = (screen.root?.children ?? []).flatMap((marker) =>
    typeof marker === 'string' ? [] : [marker.props],
  );
  const height = ({ style, zIndex }: (typeof markers)[0]) =>
    StyleSheet.flatten(style).position === 'static' ? 0 : zIndex;
  markers.sort((a, b) => height(a) - height(b));
  return markers.map(({ identifier }) => identifier).join('');
}

test('markers that stay are left where they are, and new ones follow: phones lose any other', async () => {
  const { rerender } = await render(map('abcd'));
  await act(() => screen.root?.props.onMapReady());
  expect(mounted()).toBe('abcd');
  for (const [ids, pressed, order] of [
    ['abcd', 'b', 'abcd'],
    ['abcd', 'a', 'abcd'],
    // The results of another search, among them two that were there.
    ['edfb', 'f', 'bdef'],
    ['abdef', '', 'bdefa'],
    ['xy', '', 'xy'],
  ]) {
    await rerender(map(ids, pressed));
    expect(mounted()).toBe(order);
  }
});
