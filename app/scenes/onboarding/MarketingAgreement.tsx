/*
 * Shows a full-screen picture with a question and two buttons, and sends the answer as true or
 * false. The membership in the scene's params decides between the wording for sitters and the one
 * for owners. While an answer is being sent, both buttons are disabled. The component doesn't
 * navigate by itself after an answer.
 */
import { Image, StyleSheet, View } from 'react-native';
import { actions } from '../../actions/actions';
import { AppConfig } from '../../config/AppConfig';
import { Body } from '../../design/Body';
import { Button } from '../../design/Button';
import { disabledStyles } from '../../design/disabledStyles';
import { Title } from '../../design/Title';
import { Palette, Size } from '../../design/tokens';
import { noop } from '../../design/utilities';
import { useBackPress } from '../../hooks/useBackPress';
import { useSend } from '../../hooks/useSend';
import { getMembershipType } from '../../model/membership';
import type { SceneProps } from '../../model/navigation/params';
import { images } from '../../texts/assets';
import { texts } from '../../texts/texts';

const { title, descriptionSitter, descriptionOwner } =
  texts.scene.policiesAgreements.scenes.marketingAgreement;

/**
 * Picture and description are paired here, so that one choice below picks both and they can't get
 * mixed up.
 */
const forSitters = { picture: images.marketingEmailSitter, description: descriptionSitter };
const forOwners = { picture: images.marketingEmailOwner, description: descriptionOwner };

const { updateMarketingAgreement } = actions.app.account;

/** Asks once whether the member wants e-mails about offers. Either answer is accepted. */
export function MarketingAgreement({ params }: SceneProps<'MarketingAgreement'>) {
  const { onPress: send, isLoading } = useSend(updateMarketingAgreement);
  // Sitters are checked first, so a member who is both sitter and owner sees the version for
  // sitters.
  const { picture, description } = getMembershipType(params).isSitter ? forSitters : forOwners;

  // Disables the back button, because there is no page to return to.
  useBackPress(noop);

  // Returns a handler, so calling it while rendering sends nothing yet. Pressing the button made
  // with `answer(false)` sends `hasAcceptedMarketingComms: false`, so a refusal is sent as well,
  // not just skipped.
  const answer = (hasAcceptedMarketingComms: boolean) => () => {
    send({ data: { hasAcceptedMarketingComms } });
  };
  // Shared by both buttons, so that a second, contradicting answer can't be given while the first
  // is on its way.
  const whileBusy = { disabled: isLoading, isLoading, disabledStyle: disabledStyles.faint };

  return (
    <View style={styles.page} testID="scene.marketing_agreement">
      <Image source={picture} resizeMode="cover" style={styles.picture} />
      <Title darkGrey style={styles.title}>
        {title}
      </Title>
      <Body darkGrey style={styles.description}>
        {description}
      </Body>
      <View style={styles.answers}>
        <Button
          secondary
          noBorder
          noBackground
          darkGrey
          text={texts.button.noThanks}
          onPress={answer(false)}
          {...whileBusy}
        />
        <Button accentColor text={texts.button.yesPlease} onPress={answer(true)} {...whileBusy} />
      </View>
    </View>
  );
}

const { width, height } = AppConfig.window;

/**
 * The content is centred in the room above the page's bottom padding, which lifts it by half of
 * that padding. The picture is positioned absolutely and takes no part in this.
 */
const styles = StyleSheet.create({
  page: {
    flex: 1,
    justifyContent: 'center',
    paddingHorizontal: Size.Padding.Base,
    paddingBottom: Size.TopNavigation.TotalHeight,
    backgroundColor: Palette.Utility.White.color(),
  },
  picture: { position: 'absolute', top: 0, left: 0, width, height: height + Size.SafeArea.Top },
  // On most phones a wider title would leave its last word alone on a line.
  title: { maxWidth: 260 },
  description: { marginTop: Size.Padding.Small },
  answers: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Size.Padding.Small,
    marginTop: Size.Padding.Big,
  },
});
