import type { ReactNode } from 'react';
import { type LayoutChangeEvent, type LayoutRectangle, StyleSheet, type TextProps } from 'react-native';
import { type LabelStyle, textElement } from './animation/animatable';
import { PureComponent } from './base/Component';
import { decodeText } from './base/decodeText';
import { type BackgroundColorProps, backgroundToTextStyleProps } from './theme/colorProps';
import { Font, Palette } from './tokens';
import { uiConstants } from './uiConstants';

export type TitleProps = BackgroundColorProps & {
  /** Wins over the colour flags. */
  color?: string;
  standard?: boolean;
  large?: boolean;
  center?: boolean;
  flex?: boolean;
  /** The most lines shown; 0 shows all. */
  lines?: number;
  ellipsize?: TextProps['ellipsizeMode'];
  /** Receives the layout itself, not the event. */
  onLayout?: (layout: LayoutRectangle) => void;
  style?: LabelStyle;
  animated?: boolean;
  children?: ReactNode;
};

/** Headings; white unless a colour is given. */
export class Title extends PureComponent<TitleProps> {
  static componentName = 'Title';

  onLayout = ({ nativeEvent }: LayoutChangeEvent) => this.props.onLayout?.(nativeEvent.layout);

  override render() {
    const { props } = this;
    const { children } = props;
    const Label = textElement(props.animated);
    return (
      <Label
        accessibilityRole="header"
        allowFontScaling={false}
        testID={this.testID('Title', 'Text')}
        {...(props.lines ? { numberOfLines: props.lines } : null)}
        {...(props.ellipsize ? { ellipsizeMode: props.ellipsize } : null)}
        onLayout={this.onLayout}
        style={[
          styles.container,
          props.center && styles.center,
          props.standard && styles.standard,
          props.large && styles.large,
          props.transparent && styles.transparent,
          backgroundToTextStyleProps(props),
          props.color ? { color: props.color } : null,
          props.flex && styles.flex,
          props.style,
          Font.GetPlatformFontFamilyAndWeight(props.standard || props.large ? 'extraBold' : 'semiBold'),
        ]}
      >
        {typeof children === 'string' ? decodeText(children) : children}
      </Label>
    );
  }
}

export const styles = StyleSheet.create({
  container: {
    fontSize: Font.Title.size(),
    lineHeight: Font.Title.lineHeight(),
    color: Palette.Utility.White.color(),
  },
  center: { textAlign: 'center' },
  standard: { fontSize: Font.Title.size(600), lineHeight: Font.Title.lineHeight(600) },
  large: { fontSize: Font.Title.size(700), lineHeight: Font.Title.lineHeight(700) },
  transparent: { backgroundColor: uiConstants.TRANSPARENT },
  flex: { flex: 1 },
});
