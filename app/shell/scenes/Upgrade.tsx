import { Image, StyleSheet, View } from 'react-native';
import { connect } from 'react-redux';
import { actions } from '../../actions/actions';
import { AppConfig } from '../../config/AppConfig';
import { Body } from '../../design/Body';
import { Button } from '../../design/Button';
import { AbstractScene } from '../../design/base/AbstractScene';
import { IconButton } from '../../design/IconButton';
import { Row } from '../../design/Row';
import { Title } from '../../design/Title';
import { DefaultDropShadowStyle, Palette, Size } from '../../design/tokens';
import { uiConstants } from '../../design/uiConstants';
import type { Flow } from '../../model/navigation/flows';
import type { SceneProps } from '../../model/navigation/params';
import { buildSetting } from '../../platform/buildSettings';
import { links } from '../../platform/links';
import { texts } from '../../texts/texts';

type UpgradeProps = SceneProps<'Upgrade'> & {
  back: typeof actions.app.navigation.back;
  startFlow: typeof actions.app.startFlow;
};

const storePage = () => buildSetting(AppConfig.isIOS ? 'APP_STORE_URL' : 'GOOGLE_PLAY_URL');

/** Asks for the update: on the way into the app, where it can wait, or over the plans, which need it. */
class UpgradeScene extends AbstractScene<UpgradeProps> {
  static componentName = 'Upgrade';

  onOkPress = async () => {
    try {
      await links.openURL(storePage());
    } catch (error) {
      console.log('The store did not open:', error);
    }
  };

  onCancelPress = () => {
    this.props.startFlow({ flow: AppConfig.nextFlow as Flow | undefined });
    AppConfig.nextFlow = undefined;
  };

  onNavigateBackPress = () => {
    this.props.back();
  };

  override render() {
    const isOverPlans = this.props.params.fullScreen === true;
    const isCard = !isOverPlans && !AppConfig.isIPhone5;
    const { title, titlePopup, body, bodyPopup } = texts.upgrade;
    return (
      <View style={[styles.page, isCard && styles.ground]} testID={this.testID()}>
        {isOverPlans && (
          <IconButton
            square
            small
            secondary
            noBorder
            grey
            icon="close"
            style={styles.close}
            onPress={this.onNavigateBackPress}
          />
        )}
        <View style={[styles.content, isCard ? styles.card : styles.whole]}>
          <Image source={picture} style={isCard ? styles.smallPicture : styles.largePicture} />
          <Title center darkGrey>
            {isOverPlans ? titlePopup : title}
          </Title>
          <Body center darkGrey>
            {isOverPlans ? bodyPopup : body}
          </Body>
          {isOverPlans ? this.renderUpdateButton() : this.renderChoice()}
        </View>
      </View>
    );
  }

  private renderUpdateButton() {
    return (
      <Button
        accentColor
        width={Size.ButtonWidth.Small}
        horizontal={Size.Padding.Tiny}
        centered
        spaceBetweenChildren={false}
        icon="chevron-right"
        text={texts.upgrade.buttonOkPopup}
        onPress={this.onOkPress}
      />
    );
  }

  private renderChoice() {
    const { buttonCancel, buttonOk } = texts.upgrade;
    return (
      <Row style={styles.choice}>
        <Button
          secondary
          darkGrey
          horizontal={Size.Padding.Tiny}
          text={buttonCancel}
          onPress={this.onCancelPress}
        />
        <Button darkPrimaryColor horizontal={Size.Padding.Tiny} text={buttonOk} onPress={this.onOkPress} />
      </Row>
    );
  }
}

const { back } = actions.app.navigation;
export const Upgrade = connect(null, { back, startFlow: actions.app.startFlow })(UpgradeScene);

const picture = require('../../assets/generated/img/upgrade.png');

const styles = StyleSheet.create({
  page: {
    flex: 1,
    paddingTop: Size.SafeArea.Top,
    paddingBottom: Size.SafeArea.Bottom,
    backgroundColor: Palette.Utility.White.color(),
  },
  ground: { justifyContent: 'center', backgroundColor: Palette.Primary.color() },
  close: { marginLeft: Size.Padding.Tiny },
  content: { alignItems: 'center', gap: Size.Padding.Small },
  whole: { flex: 1, justifyContent: 'center', padding: Size.Padding.Base },
  card: {
    margin: Size.Padding.Base,
    paddingVertical: Size.Padding.Base,
    paddingHorizontal: Size.Padding.Small,
    borderRadius: uiConstants.BORDER_RADIUS,
    backgroundColor: Palette.Utility.White.color(),
    ...DefaultDropShadowStyle,
  },
  smallPicture: { width: 64, height: 64 },
  largePicture: { width: 88, height: 88 },
  choice: { alignSelf: 'stretch', gap: Size.Padding.Tiny },
});
