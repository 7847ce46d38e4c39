import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { connect } from 'react-redux';
import { actions } from '../../actions/actions';
import { Body } from '../../design/Body';
import { AbstractScene } from '../../design/base/AbstractScene';
import { Icon } from '../../design/Icon';
import { Title } from '../../design/Title';
import { Font, Palette, Size } from '../../design/tokens';
import { uiConstants } from '../../design/uiConstants';
import { MembershipType } from '../../model/enums';
import { plansQuery } from '../../model/plansQuery';
import { texts } from '../../texts/texts';
import type { SceneProps } from '../lazyScene';
import { Page } from './Page';

type Props = SceneProps & {
  loadPlans: typeof actions.api.plans.load;
  navigate: typeof actions.app.navigation.navigate;
};

const { planSelection } = texts.scene.register;
const CHOICES = [MembershipType.OWNER, MembershipType.SITTER, MembershipType.COMBINED];

/** A new member chooses what the account is for. */
class RegisterScene extends AbstractScene<Props> {
  static componentName = 'Register';

  override componentDidMount() {
    super.componentDidMount();
    // The account is created with one of them.
    this.props.loadPlans({ filters: plansQuery(undefined) });
  }

  private choose(membershipType: MembershipType) {
    const { navigate, navigation } = this.props;
    const params = { membershipType, callerScene: navigation.state.key };
    navigate({ scene: 'RegisterMethods', params });
  }

  override render() {
    return (
      <Page onScreenCentre navigation={this.props.navigation} testID={this.testID()}>
        <Title darkGrey>{planSelection.title}</Title>
        <View style={styles.cards}>
          {CHOICES.map((membershipType) => (
            <TouchableOpacity
              key={membershipType}
              accessibilityRole="button"
              activeOpacity={uiConstants.OPACITY}
              onPress={() => this.choose(membershipType)}
              style={styles.card}
              testID={this.testID(membershipType, 'TouchableOpacity')}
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
}

export const Register = connect(null, {
  loadPlans: actions.api.plans.load,
  navigate: actions.app.navigation.navigate,
})(RegisterScene);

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
  // Smaller than the question above, and so a single line on all but the smallest phones.
  choice: { fontSize: Font.Body.size(), lineHeight: Font.Body.lineHeight(300) },
});
