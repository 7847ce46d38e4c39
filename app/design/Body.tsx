import type { ReactNode } from 'react';
import { StyleSheet, type TextProps } from 'react-native';
import { type LabelStyle, textElement } from './animation/animatable';
import { PureComponent } from './base/Component';
import { decodeText } from './base/decodeText';
import { type BackgroundColorProps, backgroundToTextStyleProps } from './theme/colorProps';
import { Font, Palette, type TypeFace } from './tokens';
import { uiConstants } from './uiConstants';

export type BodyProps = BackgroundColorProps & {
  /** Wins over the colour flags. */
  color?: string;
  small?: boolean;
  xSmall?: boolean;
  bold?: TypeFace;
  italic?: boolean;
  center?: boolean;
  right?: boolean;
  flex?: boolean;
  lineHeight?: number;
  /** The most lines shown; 0 shows all. */
  lines?: number;
  ellipsize?: TextProps['ellipsizeMode'];
  selectable?: boolean;
  onLayout?: TextProps['onLayout'];
  nativeID?: string;
  style?: LabelStyle;
  animated?: boolean;
  children?: ReactNode;
};

/** Running text and labels; white unless a colour is given. */
export class Body extends PureComponent<BodyProps> {
  static componentName = 'Body';

  override render() {
    const { props } = this;
    const { children } = props;
    const Label = textElement(props.animated);
    return (
      <Label
        allowFontScaling={false}
        nativeID={props.nativeID}
        testID={this.testID()}
        {...(props.lines ? { numberOfLines: props.lines } : null)}
        {...(props.ellipsize ? { ellipsizeMode: props.ellipsize } : null)}
        {...(props.selectable ? { selectable: true } : null)}
        {...(props.onLayout ? { onLayout: props.onLayout } : null)}
        style={[
          styles.container,
          props.small && styles.small,
          props.xSmall && styles.xSmall,
          props.center && styles.center,
          props.right && styles.right,
          props.transparent && styles.transparent,
          props.italic && styles.italic,
          backgroundToTextStyleProps(props),
          props.color ? { color: props.color } : null,
          props.flex && styles.flex,
          props.style,
          props.lineHeight ? { lineHeight: props.lineHeight } : null,
          Font.GetPlatformFontFamilyAndWeight(props.bold),
        ]}
      >
        {typeof children === 'string' ? decodeText(children) : children}
      </Label>
    );
  }
}

export const styles = StyleSheet.create({
  container: {
    fontSize: Font.Body.size(),
    lineHeight: Font.Body.size() * 1.4,
    color: Palette.Utility.White.color(),
  },
  small: { fontSize: Font.Body.size(300), lineHeight: Font.Body.lineHeight(300) },
  xSmall: { fontSize: Font.Body.size(200), lineHeight: Font.Body.lineHeight(300) },
  center: { textAlign: 'center' },
  right: { textAlign: 'right' },
  transparent: { backgroundColor: uiConstants.TRANSPARENT },
  italic: { fontStyle: 'italic' },
  flex: { flex: 1 },
});
