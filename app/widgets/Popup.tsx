import type { ReactNode } from 'react';
import { ScrollView, StatusBar, StyleSheet, View } from 'react-native';
import { AppConfig } from '../config/AppConfig';
import { Body } from '../design/Body';
import { Button, type ButtonProps } from '../design/Button';
import { PureComponent } from '../design/base/Component';
import { disabledStyles } from '../design/disabledStyles';
import { IconButton } from '../design/IconButton';
import { Loader } from '../design/Loader';
import { Row } from '../design/Row';
import { Spacer } from '../design/Spacer';
import { Title } from '../design/Title';
import { hitSlopFor } from '../design/Touchable';
import { colorPropToColor, textStylePropToColor } from '../design/theme/colorProps';
import { transparentize } from '../design/theme/colors';
import { Font, Palette, Size } from '../design/tokens';
import { uiConstants } from '../design/uiConstants';
import { noop } from '../design/utilities';
import { texts } from '../texts/texts';
import { Dialog } from './Dialog';

export type PopupProps = {
  visible?: boolean;
  title?: string;
  description?: string;
  /** Rendered under the description. */
  children?: ReactNode;
  textAlign?: 'left' | 'center';
  showButtons?: boolean;
  hideLeftButton?: boolean;
  leftButtonText?: string;
  rightButtonText?: string;
  /** Override the look of the buttons, but not what they do. */
  leftButtonProps?: Partial<ButtonProps>;
  rightButtonProps?: Partial<ButtonProps>;
  /** Also runs for Android's back button, even while the left button is hidden. */
  onLeftPress?: () => void;
  onRightPress?: () => void;
  androidButtonWidth?: number;
  showCloseButton?: boolean;
  onClosePress?: () => void;
  /** Covers the content with a loader, and disables the buttons. */
  isLoading?: boolean;
  /** Rendered on the backdrop, above and below the box. */
  renderBefore?: () => ReactNode;
  renderAfter?: () => ReactNode;
};

const { isAndroid } = AppConfig;
const CANCEL = isAndroid ? texts.button.cancelAndroid : texts.button.cancel;

/** A dialog with a question and two buttons. The parent shows and hides it. */
export class Popup extends PureComponent<PopupProps> {
  static componentName = 'Popup';

  private onLeftPress = () => this.props.onLeftPress?.();

  override render() {
    const { visible = false, title, renderBefore, renderAfter } = this.props;
    return (
      <Dialog
        transparent
        label={title}
        onRequestClose={this.onLeftPress}
        testID={this.testID()}
        visible={visible}
      >
        <View style={styles.container}>
          <StatusBar animated backgroundColor="rgba(0,0,0,0.7)" barStyle="light-content" />
          {renderBefore?.()}
          <Spacer style={styles.popup} testID={this.testID('Popup', 'Spacer')}>
            {this.props.showCloseButton && this.renderCloseButton()}
            {this.renderContent()}
          </Spacer>
          {renderAfter?.()}
        </View>
      </Dialog>
    );
  }

  private renderCloseButton() {
    return (
      <>
        <View style={styles.closeButtonWrapper}>
          <IconButton
            secondary
            darkGrey
            noBorder
            noBackground
            size={Size.ButtonHeight.Base}
            icon="close"
            iconSize={Size.Icon.Smaller}
            onPress={() => this.props.onClosePress?.()}
          />
        </View>
        <Spacer top={Size.Padding.Small} />
      </>
    );
  }

  private renderContent() {
    const { title, description, children, textAlign, showButtons = true, isLoading } = this.props;
    const center = textAlign === 'center';
    return (
      <Spacer style={styles.content}>
        <ScrollView alwaysBounceVertical={false} keyboardShouldPersistTaps="handled" style={styles.text}>
          <Title darkGrey center={center} style={styles.title}>
            {title}
          </Title>
          <Spacer top={Size.Padding.Small} />
          <Body darkGrey center={center}>
            {description}
          </Body>
          {children}
        </ScrollView>
        {!children && <Spacer top={isAndroid ? Size.Padding.Small : Size.Padding.Base} />}
        {showButtons && this.renderButtons()}
        {isLoading && <Loader absoluteFill />}
      </Spacer>
    );
  }

  private renderButtons() {
    const { props } = this;
    return (
      <Row right={isAndroid}>
        {!props.hideLeftButton && (
          <>
            {this.renderButton(props.leftButtonText ?? CANCEL, this.onLeftPress, props.leftButtonProps)}
            <Spacer left={isAndroid ? Size.Padding.Tiny : Size.Padding.Small} />
          </>
        )}
        {this.renderButton(
          props.rightButtonText ?? texts.button.OK,
          () => props.onRightPress?.(),
          props.rightButtonProps,
        )}
      </Row>
    );
  }

  private renderButton(text: string, onPress: () => void, buttonProps: Partial<ButtonProps> = {}) {
    const { androidButtonWidth = 72, isLoading } = this.props;
    return (
      <Button
        {...defaultLook(buttonProps)}
        {...(!isAndroid && sideBySide)}
        {...buttonProps}
        // The loader covers the buttons, but keyboards and screen readers still reach them.
        onPress={isLoading ? noop : onPress}
        disabledStyle={disabledStyles.faint}
        text={isAndroid ? text.toUpperCase() : text}
        {...(isAndroid && {
          noBorder: true,
          width: androidButtonWidth,
          height: Font.Body.lineHeight(),
          hitSlop: hitSlopFor({ height: Font.Body.lineHeight() }),
          lines: 1,
          style: styles.androidButton,
          buttonTextStyle: styles.androidButtonText,
        })}
      />
    );
  }
}

/** On a narrow phone two buttons leave little room for their captions. */
const sideBySide: Partial<ButtonProps> = {
  horizontal: Size.Padding.Tiny,
  buttonTextStyle: { textAlign: 'center' },
};

/**
 * The default is an outlined button, grey on iOS and with a caption in the primary colour on Android. Colours given by
 * the caller replace these. A filled button has a white caption.
 */
function defaultLook(own: Partial<ButtonProps>): Partial<ButtonProps> {
  const { secondary = true } = own;
  const captionColor = isAndroid ? 'primaryTextColor' : 'darkGreyText';
  return {
    secondary,
    grey: !colorPropToColor(own),
    [captionColor]: secondary && !textStylePropToColor(own),
  };
}

const { Black, White } = Palette.Utility;

export const styles = StyleSheet.create({
  container: {
    flex: 1,
    justifyContent: 'center',
    padding: Size.Padding.Base,
    // A narrow phone needs the room for two captions.
    paddingHorizontal: isAndroid && !AppConfig.isNarrow ? 2 * Size.Padding.Base : Size.Padding.Base,
    backgroundColor: transparentize(Black.color(), uiConstants.OPACITY_SMALL),
  },
  popup: {
    flexShrink: 1,
    justifyContent: 'center',
    padding: Size.Padding.Base,
    paddingBottom: isAndroid ? Size.Padding.Small : Size.Padding.Base,
    borderRadius: uiConstants.BORDER_RADIUS_SMALL,
    backgroundColor: White.color(),
  },
  /** Above the content, which would otherwise take presses on the icon's lower edge. */
  closeButtonWrapper: { position: 'absolute', zIndex: 1, top: 0, right: 0 },
  /** On a small screen long texts scroll, and the buttons stay in reach. */
  content: { flexShrink: 1 },
  text: { flexGrow: 0, flexShrink: 1 },
  title: { lineHeight: isAndroid ? Font.Body.lineHeight() : Font.Title.lineHeight() },
  androidButton: { paddingHorizontal: 0 },
  androidButtonText: { lineHeight: Font.Body.lineHeight() },
});
