import type { ReactNode } from 'react';
import type { ImageSourcePropType } from 'react-native';
import { PureComponent } from '../../design/base/Component';
import { MapMarker } from '../../platform/map';
import type { MapPoint } from '../../platform/map/types';

export type MapItem = {
  id: string;
  location: MapPoint;
  title?: string;
  /** What screen readers call a pin. */
  label?: string;
  /** Lies above the others. */
  selected?: boolean;
  /** Drawn as the marker; without it the item is a pin with `source` as its picture. */
  view?: ReactNode;
  source?: ImageSourcePropType;
};

type MarkerProps = { marker: MapItem; onMarkerSelect: (item: MapItem) => void };

const placeOf = ({ id, location, title, label, selected }: MapItem) => ({
  id,
  point: location,
  title,
  label,
  zIndex: selected ? 10 : 0,
});

/** An item that brings its own drawing, such as the number of sits around it. */
export class ClusterMarker extends PureComponent<MarkerProps & { tracksViewChanges: boolean }> {
  static componentName = 'ClusterMarker';

  private onPress = () => this.props.onMarkerSelect(this.props.marker);

  override render() {
    const { marker, tracksViewChanges } = this.props;
    return (
      <MapMarker {...placeOf(marker)} onPress={this.onPress} tracksChanges={tracksViewChanges}>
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
    return <MapMarker {...placeOf(marker)} onPress={this.onPress} picture={marker.source} />;
  }
}
