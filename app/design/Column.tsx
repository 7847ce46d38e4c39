import { View } from 'react-native';
import { Component } from './base/Component';
import { acrossStyles, alongStyles, boxStyles, type DirectionProps } from './base/directions';

/** Lays its children out one below the other. */
export class Column extends Component<DirectionProps> {
  static componentName = 'Column';

  override render() {
    const { props } = this;
    return (
      <View
        testID={this.testID()}
        style={[
          props.style,
          props.right && acrossStyles.end,
          props.left && acrossStyles.start,
          props.center && acrossStyles.center,
          props.space && alongStyles.space,
          props.spaceAround && alongStyles.spaceAround,
          props.top && alongStyles.start,
          props.bottom && alongStyles.end,
          props.middle && alongStyles.center,
          props.flex && boxStyles.flex,
          props.wrap && boxStyles.wrap,
          boxStyles.column,
        ]}
      >
        {props.children}
      </View>
    );
  }
}
