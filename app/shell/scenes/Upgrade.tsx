import { Image, StyleSheet, View } from 'react-native';
import { actions } from '../../actions/actions';
import { AppConfig } from '../../config/AppConfig';
import { Body } from '../../design/Body';
import { Button } from '../../design/Button';
import { IconButton } from '../../design/IconButton';
import { Row } from '../../design/Row';
import { Title } from '../../design/Title';
import { DefaultDropShadowStyle, Palette, Size } from '../../design/tokens';
import { uiConstants } from '../../design/uiConstants';
import { useAppDispatch } from '../../hooks/useAppDispatch';
import { useScene } from '../../hooks/useScene';
import type { Flow } from '../../model/navigation/flows';
import type { SceneProps } from '../../model/navigation/params';
import { buildSetting } from '../../platform/buildSettings';
import { links } from '../../platform/links';
import { texts } from '../../texts/texts';

const storePage = () => buildSetting(AppConfig.isIOS ? 'APP_STORE_URL' : 'GOOGLE_PLAY_URL');

async function onOkPress() {
  try {
    await links.openURL(storePage());
  } catch (error) {
    console.log('The store did not open:', error);
  }
}

/**
 * Asks members without a plan to update the app, before their flow opens. They may skip it. The scene never opens today,
 * because nothing in the app sets `AppConfig.upgradeNeeded`. Nothing uses `fullScreen` either.
 */
export function Upgrade({ params: { fullScreen = false } }: SceneProps<'Upgrade'>) {
  const testID = useScene('Upgrade');
  const dispatch = useAppDispatch();
  const isCard = !fullScreen && !AppConfig.isIPhone5;
  const { title, titlePopup, body, bodyPopup } = texts.upgrade;
  return (
    <View style={[styles.page, isCard && styles.ground]} testID={testID()}>
      {fullScreen && (
        <IconButton
          square
          small
          secondary
          noBorder
          grey
          icon="close"
          style={styles.close}
          onPress={() => dispatch(actions.app.navigation.back())}
        />
      )}
      <View style={[styles.content, isCard ? styles.card : styles.whole]}>
        <Image source={picture} style={isCard ? styles.smallPicture : styles.largePicture} />
        <Title center darkGrey>
          {fullScreen ? titlePopup : title}
        </Title>
        <Body center darkGrey>
          {fullScreen ? bodyPopup : body}
        </Body>
        {fullScreen ? <UpdateButton /> : <Choice />}
      </View>
    </View>
  );
}

const UpdateButton = () => (
  <Button
    accentColor
    width={Size.ButtonWidth.Small}
    horizontal={Size.Padding.Tiny}
    centered
    spaceBetweenChildren={false}
    icon="chevron-right"
    text={texts.upgrade.buttonOkPopup}
    onPress={onOkPress}
  />
);

function Choice() {
  const dispatch = useAppDispatch();
  const { buttonCancel, buttonOk } = texts.upgrade;

  function onCancelPress() {
    dispatch(actions.app.startFlow({ flow: AppConfig.nextFlow as Flow | undefined }));
    AppConfig.nextFlow = undefined;
  }
  return (
    <Row style={styles.choice}>
      <Button secondary darkGrey horizontal={Size.Padding.Tiny} text={buttonCancel} onPress={onCancelPress} />
      <Button darkPrimaryColor horizontal={Size.Padding.Tiny} text={buttonOk} onPress={onOkPress} />
    </Row>
  );
}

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
