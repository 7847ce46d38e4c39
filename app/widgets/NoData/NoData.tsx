/*
 * Fills the place of an empty list with a centred column: a picture, an optional title, a text and
 * an optional button. The outer block is as wide as the window, the inner one as a wide button.
 */
import { Image, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { AppConfig } from '../../config/AppConfig';
import { Body } from '../../design/Body';
import { Button } from '../../design/Button';
import { PureComponent } from '../../design/base/Component';
import { Spacer } from '../../design/Spacer';
import { Title } from '../../design/Title';
import { activeColorProps, type ColorProps } from '../../design/theme/colorProps';
import { Font, Size } from '../../design/tokens';
import { images } from '../../texts/assets';

/** The colour flags colour the button. */
export type NoDataProps = ColorProps & {
  /**
   * If empty, it is left out together with the space below it.
   */
  title?: string;
  /**
   * Unlike the title, its `Body` is rendered even without a text.
   */
  text?: string;
  /** Caption of a button under the text. */
  button?: string;
  /** Width of the button. */
  width?: number;
  /**
   * Called without the press event. It has no effect unless `button` is set, and a button without
   * it does nothing when pressed.
   */
  onPress?: () => void;
  /** Leaves room for a scene's header, so that the block stands in the middle of the screen. */
  withHeader?: boolean;
  /**
   * Applies to the outer block. With `withHeader`, the bottom margin set there wins over one given
   * here.
   */
  style?: StyleProp<ViewStyle>;
};

/** What a list shows that has nothing to show. */
export class NoData extends PureComponent<NoDataProps> {
  static componentName = 'NoData';

  override render() {
    // The default width applies only if `width` is undefined; a width of 0 is passed on.
    const { title, text, button, width = Size.ButtonWidth.Wide, onPress, withHeader, style } = this.props;
    return (
      <Spacer
        flex
        center
        style={[styles.centerContainer, style, withHeader && styles.withHeader]}
        testID={this.testID('NoData', 'Spacer')}
      >
        <Spacer flex center middle style={styles.container}>
          <Image source={images.emptyState} style={styles.image} />
          <Spacer top={Size.Padding.Big}>
            {title ? (
              <Spacer bottom={Size.Padding.Tiny}>
                <Title darkGrey>{title}</Title>
              </Spacer>
            ) : null}
            <Body grey center small lineHeight={Font.Body.lineHeight()}>
              {text}
            </Body>
          </Spacer>
          {button ? (
            <Spacer top={Size.Padding.Big}>
              <Button
                {...activeColorProps(this.props)}
                icon="chevron-right"
                text={button}
                width={width}
                onPress={() => onPress?.()}
              />
            </Spacer>
          ) : null}
        </Spacer>
      </Spacer>
    );
  }
}

/**
 * The margin of `withHeader` balances a header above the block. If the header takes 90 of a screen
 * of 800, the block runs from 90 to 710 and its middle is at 400, that of the screen.
 */
const styles = StyleSheet.create({
  container: { width: Size.ButtonWidth.Wide },
  centerContainer: { width: AppConfig.window.width },
  withHeader: { marginBottom: Size.TopNavigation.TotalHeight },
  image: { width: 128, height: 128 },
});
