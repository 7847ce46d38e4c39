import { View } from 'react-native';
import { Component } from './base/Component';
import { boxStyles, crossAxisStyles, type DirectionProps, mainAxisStyles } from './base/directions';

/** Lays its children out side by side. */
export class Row extends Component<DirectionProps> {
  static componentName = 'Row';

  override render() {
    const { props } = this;
    return (
      <View
        testID={this.testID()}
        style={[
          props.style,
          props.right && mainAxisStyles.end,
          props.left && mainAxisStyles.start,
          props.center && mainAxisStyles.center,
          props.space && mainAxisStyles.space,
          props.spaceAround && mainAxisStyles.spaceAround,
          props.top && crossAxisStyles.start,
          props.bottom && crossAxisStyles.end,
          props.middle && crossAxisStyles.center,
          props.flex && boxStyles.flex,
          props.wrap && boxStyles.wrap,
          boxStyles.row,
        ]}
      >
        {props.children}
      </View>
    );
  }
}
