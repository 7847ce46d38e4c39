import { act, render } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import type { MapHandle, MapMarkerProps, MapViewProps } from '../../platform/map/types';
import { PlacesMap } from '.';
import type { MapProps } from './Map';
import type { MapItem } from './markers';

/** The mocked map of the platform, with the props of its last render. */
const mockMap = {
  handle: { moveTo: jest.fn(), fit: jest.fn(), getBounds: jest.fn() },
  view: {} as MapViewProps,
  markers: [] as MapMarkerProps[],
};

jest.mock('../../platform/map', () => ({
  MapView: (props: MapViewProps): ReactNode => {
    mockMap.view = props;
    mockMap.markers = [];
    (props.ref as { current: MapHandle }).current = mockMap.handle;
    return props.children;
  },
  MapMarker: (props: MapMarkerProps) => {
    mockMap.markers.push(props);
    return null;
  },
}));

const rome = { latitude: 41.9, longitude: 12.5 };
const oslo = { latitude: 59.9, longitude: 10.7 };
const items = [
  { id: 'rome', location: rome },
  { id: 'oslo', location: oslo, selected: true },
];
const bounds = { north: 2, east: 2, south: 1, west: 1 };

async function renderMap(props: Partial<MapProps<MapItem>>) {
  jest.clearAllMocks();
  mockMap.handle.getBounds.mockResolvedValue(bounds);
  const { rerender } = await render(<PlacesMap items={items} {...props} />);
  return (next: Partial<MapProps<MapItem>>) => rerender(<PlacesMap items={items} {...next} />);
}

test('without a centre the map begins with all items in view, when there are any', async () => {
  await renderMap({});
  expect(mockMap.view.initialCamera).toEqual({ center: { latitude: 0, longitude: 0 }, zoom: 1 });
  mockMap.view.onLayout?.();
  expect(mockMap.handle.fit).toHaveBeenCalledWith([rome, oslo], 16);
  await renderMap({ items: [] });
  mockMap.view.onLayout?.();
  await renderMap({ centerCoordinate: rome });
  expect(mockMap.view.initialCamera).toEqual({ center: rome, zoom: 3 });
  mockMap.view.onLayout?.();
  expect(mockMap.handle.fit).not.toHaveBeenCalled();
});

test('the camera moves only when centre or zoom have really changed', async () => {
  const rerenderMap = await renderMap({ centerCoordinate: rome });
  await rerenderMap({ centerCoordinate: { ...rome }, zoomLevel: 3 });
  expect(mockMap.handle.moveTo).not.toHaveBeenCalled();
  await rerenderMap({ centerCoordinate: rome, zoomLevel: 5 });
  expect(mockMap.handle.moveTo).toHaveBeenLastCalledWith({ center: rome, zoom: 5 }, 350);
  await rerenderMap({ centerCoordinate: oslo, zoomLevel: 0 });
  expect(mockMap.handle.moveTo).toHaveBeenLastCalledWith({ center: oslo, zoom: 5 }, 350);
});

test('only moves by the member are reported, each once, and whether the map was still loading', async () => {
  const onChange = jest.fn();
  await renderMap({ onChange });
  await act(async () => mockMap.view.onMoved?.());
  expect(onChange).not.toHaveBeenCalled();
  mockMap.view.onDrag?.();
  await act(async () => mockMap.view.onMoved?.());
  expect(onChange).toHaveBeenLastCalledWith(bounds, true);
  await act(async () => mockMap.view.onMoved?.());
  expect(onChange).toHaveBeenCalledTimes(1);
  await act(async () => mockMap.view.onReady?.());
  mockMap.view.onDrag?.();
  await act(async () => mockMap.view.onMoved?.());
  expect(onChange).toHaveBeenLastCalledWith(bounds, false);
});

test('the selected item is on top, and a press on a marker reports its item', async () => {
  const onMarkerSelect = jest.fn();
  await renderMap({ onMarkerSelect });
  expect(mockMap.markers.map(({ zIndex }) => zIndex)).toEqual([0, 10]);
  mockMap.markers[1].onPress();
  expect(onMarkerSelect).toHaveBeenCalledWith(items[1]);
});
