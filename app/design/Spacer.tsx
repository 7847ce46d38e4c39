import type { ReactNode } from 'react';
import { type DimensionValue, StyleSheet } from 'react-native';
import { type BoxStyle, boxElement } from './animation/animatable';
import { Component } from './base/Component';
import { type BackgroundColorProps, backgroundStyleProps } from './theme/colorProps';

export type SpacerProps = BackgroundColorProps & {
  /** Wins over the colour flags. */
  background?: string;
  /** Padding. `left` overrides `horizontal`, which overrides `padding`; the other sides likewise. */
  padding?: number;
  vertical?: number;
  horizontal?: number;
  top?: number;
  right?: number;
  bottom?: number;
  left?: number;
  height?: DimensionValue;
  width?: DimensionValue;
  minHeight?: DimensionValue;
  flex?: boolean;
  stretch?: boolean;
  /** Positions the box absolutely. */
  floater?: boolean;
  /** Centres the children horizontally. */
  center?: boolean;
  /** Centres the children vertically. */
  middle?: boolean;
  style?: BoxStyle;
  animated?: boolean;
  children?: ReactNode;
};

/** Adds space around its children. Without children it is a gap as large as its padding. */
export class Spacer extends Component<SpacerProps> {
  static componentName = 'Spacer';

  override render() {
    const { props } = this;
    const Box = boxElement(props.animated);
    return (
      <Box
        testID={this.testID()}
        style={[
          backgroundStyleProps(props),
          props.background ? { backgroundColor: props.background } : null,
          sizes(props),
          props.flex && styles.flex,
          props.stretch && styles.stretch,
          props.floater && styles.floater,
          props.center && styles.center,
          props.middle && styles.middle,
          !props.children && styles.gap,
          props.style,
        ]}
      >
        {props.children}
      </Box>
    );
  }
}

function sizes(props: SpacerProps) {
  const given = {
    padding: props.padding,
    paddingVertical: props.vertical,
    paddingHorizontal: props.horizontal,
    paddingTop: props.top,
    paddingRight: props.right,
    paddingBottom: props.bottom,
    paddingLeft: props.left,
    height: props.height,
    minHeight: props.minHeight,
    width: props.width,
  };
  return Object.fromEntries(
    Object.entries(given).filter(([, value]) => value !== undefined && value !== null),
  );
}

export const styles = StyleSheet.create({
  /** Lets touches through, because the touch area of a small neighbour may reach into the gap. */
  gap: { pointerEvents: 'none' },
  flex: { flex: 1 },
  stretch: { alignSelf: 'stretch' },
  floater: { position: 'absolute' },
  center: { alignItems: 'center' },
  middle: { justifyContent: 'center' },
});
