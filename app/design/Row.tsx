import { View } from 'react-native';
import { Component } from './base/Component';
import { acrossStyles, alongStyles, boxStyles, type DirectionProps } from './base/directions';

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
          props.right && alongStyles.end,
          props.left && alongStyles.start,
          props.center && alongStyles.center,
          props.space && alongStyles.space,
          props.spaceAround && alongStyles.spaceAround,
          props.top && acrossStyles.start,
          props.bottom && acrossStyles.end,
          props.middle && acrossStyles.center,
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
