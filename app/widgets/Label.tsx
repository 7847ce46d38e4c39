import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { type LabelStyle, textElement } from '../design/animation/animatable';
import { Component } from '../design/base/Component';
import { type ButtonColorProps, backgroundToTextStyleProps } from '../design/theme/colorProps';
import { Font, Palette, Size, type TypeFace } from '../design/tokens';

export type LabelProps = ButtonColorProps & {
  /** Puts a box of this colour around the text. */
  background?: string;
  backgroundStyle?: StyleProp<ViewStyle>;
  /** Overrides the colour flags. */
  color?: string;
  align?: TextStyle['textAlign'];
  center?: boolean;
  bold?: TypeFace;
  animated?: boolean;
  style?: LabelStyle;
  children?: ReactNode;
};

/** A short small text, alone or on a coloured box; white unless a colour is given. */
export class Label extends Component<LabelProps> {
  static componentName = 'Label';

  override render() {
    const { background, backgroundStyle } = this.props;
    if (!background) {
      return this.renderText();
    }
    return (
      <View style={[styles.box, { backgroundColor: background }, backgroundStyle]} testID={this.testID()}>
        {this.renderText()}
      </View>
    );
  }

  private renderText() {
    const { props } = this;
    const Text = textElement(props.animated);
    return (
      <Text
        allowFontScaling={false}
        style={[
          styles.container,
          props.center && styles.center,
          backgroundToTextStyleProps(props),
          props.color ? { color: props.color } : null,
          props.align ? { textAlign: props.align } : null,
          props.style,
          props.background ? styles.textInBox : null,
          Font.GetPlatformFontFamilyAndWeight(props.bold),
        ]}
      >
        {props.children}
      </Text>
    );
  }
}

export const styles = StyleSheet.create({
  container: {
    minHeight: Font.Body.lineHeight(200),
    fontSize: Font.Body.size(200),
    lineHeight: Font.Body.lineHeight(200),
    color: Palette.Utility.White.color(),
  },
  center: { textAlign: 'center' },
  box: { width: 60, paddingHorizontal: Size.Padding.Tiny },
  textInBox: { lineHeight: 20 },
});
