import { StyleSheet } from 'react-native';
import { type BoxStyle, boxElement } from './animation/animatable';
import { Component } from './base/Component';
import { styles as spacerStyles } from './Spacer';
import { type BackgroundColorProps, colorToBorderStyleProps } from './theme/colorProps';

export type BorderProps = BackgroundColorProps & {
  /** Width of the sides that are set; a hairline by default. */
  size?: number;
  vertical?: boolean;
  horizontal?: boolean;
  top?: boolean;
  right?: boolean;
  bottom?: boolean;
  left?: boolean;
  opacity?: number | null;
  /** Wins over the colour flags. */
  color?: string;
  flex?: boolean;
  stretch?: boolean;
  style?: BoxStyle;
  animated?: boolean;
};

/**
 * A separator line: the border of an empty box. The sides that are set come in addition to the hairline at the bottom.
 */
export class Border extends Component<BorderProps> {
  static componentName = 'Border';

  override render() {
    const { props } = this;
    const size = props.size ?? StyleSheet.hairlineWidth;
    const Box = boxElement(props.animated);
    return (
      <Box
        testID={this.testID()}
        style={[
          styles.container,
          props.vertical && { borderTopWidth: size, borderBottomWidth: size },
          props.horizontal && { borderLeftWidth: size, borderRightWidth: size },
          props.top && { borderTopWidth: size },
          props.right && { borderRightWidth: size },
          props.bottom && { borderBottomWidth: size },
          props.left && { borderLeftWidth: size },
          props.flex && styles.flex,
          props.stretch && styles.stretch,
          typeof props.opacity === 'number' && { opacity: props.opacity },
          colorToBorderStyleProps(props),
          props.color ? { borderColor: props.color } : null,
          props.style,
        ]}
      />
    );
  }
}

export const styles = StyleSheet.create({
  container: { borderBottomWidth: StyleSheet.hairlineWidth },
  flex: spacerStyles.flex,
  stretch: spacerStyles.stretch,
});
