import type { ReactNode } from 'react';
import type { ImageSourcePropType } from 'react-native';
import { PureComponent } from '../../design/base/Component';
import { MapMarker } from '../../platform/map';
import type { MapPoint } from '../../platform/map/types';

export type MapItem = {
  id: string;
  location: MapPoint;
  title?: string;
  /** The name of a pin for screen readers. */
  label?: string;
  /** Shown on top of the other markers. */
  selected?: boolean;
  /** Rendered as the marker. Without it, the marker is a pin with the picture `source`. */
  view?: ReactNode;
  source?: ImageSourcePropType;
};

type MarkerProps = { marker: MapItem; onMarkerSelect: (item: MapItem) => void };

const markerProps = ({ id, location, title, label, selected }: MapItem) => ({
  id,
  point: location,
  title,
  label,
  zIndex: selected ? 10 : 0,
});

/** A marker with its own element, such as the number of sits in that area. */
export class ClusterMarker extends PureComponent<MarkerProps & { tracksViewChanges: boolean }> {
  static componentName = 'ClusterMarker';

  private onPress = () => this.props.onMarkerSelect(this.props.marker);

  override render() {
    const { marker, tracksViewChanges } = this.props;
    return (
      <MapMarker {...markerProps(marker)} onPress={this.onPress} tracksChanges={tracksViewChanges}>
        {marker.view}
      </MapMarker>
    );
  }
}

export class PinMarker extends PureComponent<MarkerProps> {
  static componentName = 'PinMarker';

  private onPress = () => this.props.onMarkerSelect(this.props.marker);

  override render() {
    const { marker } = this.props;
    return <MapMarker {...markerProps(marker)} onPress={this.onPress} picture={marker.source} />;
  }
}
