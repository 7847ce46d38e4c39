import { View } from 'react-native';
import { Component } from './base/Component';
import { boxStyles, crossAxisStyles, type DirectionProps, mainAxisStyles } from './base/directions';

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
          props.right && crossAxisStyles.end,
          props.left && crossAxisStyles.start,
          props.center && crossAxisStyles.center,
          props.space && mainAxisStyles.space,
          props.spaceAround && mainAxisStyles.spaceAround,
          props.top && mainAxisStyles.start,
          props.bottom && mainAxisStyles.end,
          props.middle && mainAxisStyles.center,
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
