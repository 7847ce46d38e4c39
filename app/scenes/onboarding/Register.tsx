/*
 * Shows one card for each way of joining and passes the chosen membership type on to
 * RegisterMethods. The type travels in the route params from there on, and nothing is stored here.
 * The plans are requested as soon as the page appears, well before the account is created.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { actions } from '../../actions/actions';
import { Body } from '../../design/Body';
import { Icon } from '../../design/Icon';
import { Title } from '../../design/Title';
import { Font, Palette, Size } from '../../design/tokens';
import { uiConstants } from '../../design/uiConstants';
import { useAppDispatch } from '../../hooks/useAppDispatch';
import { useLoadOnce } from '../../hooks/useLoad';
import { useRoute } from '../../hooks/useRoute';
import { useScene } from '../../hooks/useScene';
import { MembershipType } from '../../model/enums';
import { plansQuery } from '../../model/plansQuery';
import { texts } from '../../texts/texts';
import { Page } from './Page';

const { navigate } = actions.app.navigation;
const { planSelection } = texts.scene.register;
/**
 * The order of the cards on the page. Each type is also the key of its texts in planSelection, so
 * a type added here needs a title and a description there.
 */
const CHOICES = [MembershipType.OWNER, MembershipType.SITTER, MembershipType.COMBINED];

/** Lets a new member choose whether to join as an owner, a sitter or both. */
export function Register() {
  const testID = useScene('Register');
  const dispatch = useAppDispatch();
  // The key identifies this very route. RegisterMethods receives it as callerScene and uses it
  // instead of its own key when the member switches to signing in.
  const { key } = useRoute();
  // The account is created with one of these plans. The page doesn't show them, so they aren't reloaded after an absence.
  useLoadOnce(actions.api.plans.load({ filters: plansQuery(undefined) }));

  // This navigates without a reset, so the member can come back and choose differently. The choice
  // exists only in the params.
  const choose = (membershipType: MembershipType) =>
    dispatch(navigate({ scene: 'RegisterMethods', params: { membershipType, callerScene: key } }));

  // The membership type serves as the React key and as part of the test ID, so it must be unique
  // within CHOICES.
  return (
    <Page onScreenCentre testID={testID()}>
      <Title darkGrey>{planSelection.title}</Title>
      <View style={styles.cards}>
        {CHOICES.map((membershipType) => (
          <TouchableOpacity
            key={membershipType}
            accessibilityRole="button"
            activeOpacity={uiConstants.OPACITY}
            onPress={() => choose(membershipType)}
            style={styles.card}
            testID={testID(membershipType, 'TouchableOpacity')}
          >
            <View style={styles.words}>
              <Title darkGrey style={styles.choice}>
                {planSelection[membershipType].title}
              </Title>
              <Body small darkGrey>
                {planSelection[membershipType].description}
              </Body>
            </View>
            <Icon name="chevronRight" color={Palette.Utility.Grey.color(900)} />
          </TouchableOpacity>
        ))}
      </View>
    </Page>
  );
}

/**
 * The specific values win over the general ones: the left border is 6 wide in the primary colour
 * while the other three sides keep the hairline, and paddingRight replaces padding on that side
 * alone. The flex of the words gives them the width that the icon leaves, so that long
 * descriptions wrap and don't push the icon out of the card.
 */
const styles = StyleSheet.create({
  cards: { gap: Size.Padding.Base, marginTop: Size.Padding.Big },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Size.Padding[0.5],
    padding: Size.Padding.Small,
    paddingRight: Size.Padding.Tiny,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Palette.Utility.Grey.color(900),
    borderLeftWidth: 6,
    borderLeftColor: Palette.Primary.color(),
  },
  words: { flex: 1, gap: Size.Padding[0.5] },
  // Smaller than the question above, so that it fits on one line on all but the smallest phones.
  choice: { fontSize: Font.Body.size(), lineHeight: Font.Body.lineHeight(300) },
});
