/*
 * Draws a short text in one fixed font size that ignores the system's font scaling. `textElement`
 * picks the element to render from `animated`, and the colour flags pass through
 * `backgroundToTextStyleProps` into the style list.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { type LabelStyle, textElement } from '../design/animation/animatable';
import { Component } from '../design/base/Component';
import { type ButtonColorProps, backgroundToTextStyleProps } from '../design/theme/colorProps';
import { Font, Palette } from '../design/tokens';

export type MetaProps = ButtonColorProps & {
  /** Overrides the colour flags. */
  color?: string;
  center?: boolean;
  animated?: boolean;
  style?: LabelStyle;
  children?: ReactNode;
};

/** The smallest text, such as the time over a message; white unless a colour is given. */
export class Meta extends Component<MetaProps> {
  static componentName = 'Meta';

  override render() {
    const { props } = this;
    const Label = textElement(props.animated);
    // Later styles win: the white of `container`, then the colour flags, then `color`, then
    // `style`. With `color` set to red and a blue `style`, the text is blue. An empty `color`
    // counts as none.
    return (
      <Label
        allowFontScaling={false}
        style={[
          styles.container,
          props.center && styles.center,
          backgroundToTextStyleProps(props),
          props.color ? { color: props.color } : null,
          props.style,
        ]}
        testID={this.testID()}
      >
        {props.children}
      </Label>
    );
  }
}

export const styles = StyleSheet.create({
  container: {
    fontSize: Font.Body.size(200),
    lineHeight: 26,
    color: Palette.Utility.White.color(),
    ...Font.GetPlatformFontFamilyAndWeight(),
  },
  center: { textAlign: 'center' },
});
