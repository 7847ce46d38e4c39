import { createRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { PureComponent, type TestIDProps } from '../../design/base/Component';
import { Size } from '../../design/tokens';
import { MapView } from '../../platform/map';
import type { GeoBounds, MapHandle, MapPoint } from '../../platform/map/types';
import { texts } from '../../texts/texts';
import { ClusterMarker, type MapItem, PinMarker } from './markers';

export type MapProps<Item extends MapItem> = {
  items: readonly Item[];
  /** Without it, the map starts with all items in view. */
  centerCoordinate?: MapPoint | null;
  zoomLevel?: number;
  minZoomLevel?: number;
  maxZoomLevel?: number;
  scrollEnabled?: boolean;
  rotateEnabled?: boolean;
  showsUserLocation?: boolean;
  style?: StyleProp<ViewStyle>;
  onMarkerSelect?: (item: Item) => void;
  /** Called after the member has moved the map. `initialLoad` is true until the map has loaded. */
  onChange?: (visibleBounds: GeoBounds, initialLoad: boolean) => void;
};

export const MIN_ZOOM_LEVEL = 1;
export const MAX_ZOOM_LEVEL = 13;
const ZOOM_LEVEL = 3;
/** In ms. */
const CAMERA_MOVE = 350;

const latLongCoordinatesAreEqual = (a?: MapPoint | null, b?: MapPoint | null) =>
  a?.latitude === b?.latitude && a?.longitude === b?.longitude;

/** A map with a marker for each item. */
export class PlacesMap<Item extends MapItem> extends PureComponent<MapProps<Item>, { initialLoad: boolean }> {
  static componentName = 'Map';

  override state = { initialLoad: true };

  private readonly view = createRef<MapHandle>();
  private readonly start = this.props.centerCoordinate;
  private userHasInteracted = false;

  override componentDidUpdate(previous: MapProps<Item> & TestIDProps) {
    const { centerCoordinate, zoomLevel = ZOOM_LEVEL } = this.props;
    const { centerCoordinate: lastCenter, zoomLevel: lastZoom = ZOOM_LEVEL } = previous;
    const center = centerCoordinate ?? lastCenter;
    const zoom = zoomLevel || lastZoom;
    if (!latLongCoordinatesAreEqual(center, lastCenter) || zoom !== lastZoom) {
      this.view.current?.moveTo({ ...(center && { center }), zoom }, CAMERA_MOVE);
    }
  }

  private onLayout = () => {
    const { items } = this.props;
    if (!this.start && items.length > 0) {
      this.view.current?.fit(
        items.map(({ location }) => location),
        Size.Padding.Small,
      );
    }
  };

  private handleMapReady = () => this.setState({ initialLoad: false });

  private handlePanDrag = () => {
    this.userHasInteracted = true;
  };

  /** Reports moves by the member only, not those by `moveTo` and `fit`. */
  private onRegionDidChange = async () => {
    if (!this.userHasInteracted) {
      return;
    }
    const visibleBounds = await this.view.current?.getBounds();
    if (visibleBounds) {
      this.userHasInteracted = false;
      this.props.onChange?.(visibleBounds, this.state.initialLoad);
    }
  };

  private onMarkerSelect = (item: MapItem) => this.props.onMarkerSelect?.(item as Item);

  override render() {
    const { props } = this;
    const { initialLoad } = this.state;
    return (
      <MapView
        ref={this.view}
        initialCamera={{
          center: this.start ?? { latitude: 0, longitude: 0 },
          zoom: this.start ? (props.zoomLevel ?? ZOOM_LEVEL) : MIN_ZOOM_LEVEL,
        }}
        label={texts.button.mapView}
        maxZoomLevel={props.maxZoomLevel ?? MAX_ZOOM_LEVEL}
        minZoomLevel={props.minZoomLevel ?? MIN_ZOOM_LEVEL}
        onDrag={this.handlePanDrag}
        onLayout={this.onLayout}
        onMoved={this.onRegionDidChange}
        onReady={this.handleMapReady}
        rotateEnabled={props.rotateEnabled ?? false}
        scrollEnabled={props.scrollEnabled ?? false}
        showsUserLocation={props.showsUserLocation ?? false}
        style={props.style}
      >
        {props.items.map((item) =>
          item.view ? (
            <ClusterMarker
              key={item.id}
              marker={item}
              onMarkerSelect={this.onMarkerSelect}
              tracksViewChanges={initialLoad}
            />
          ) : (
            <PinMarker key={item.id} marker={item} onMarkerSelect={this.onMarkerSelect} />
          ),
        )}
      </MapView>
    );
  }
}
