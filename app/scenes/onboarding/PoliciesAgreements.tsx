import { ScrollView, StyleSheet, View } from 'react-native';
import { connect } from 'react-redux';
import { actions } from '../../actions/actions';
import { ActionListItem } from '../../design/ActionListItem';
import { Body } from '../../design/Body';
import { Border } from '../../design/Border';
import { Button } from '../../design/Button';
import { AbstractScene } from '../../design/base/AbstractScene';
import { Link } from '../../design/Link';
import { Title } from '../../design/Title';
import { Palette, Size } from '../../design/tokens';
import { getMembershipType } from '../../model/membership';
import type { SceneProps } from '../../model/navigation/params';
import type { AccountSettings, MembershipPlan } from '../../model/records/account';
import { webPages } from '../../model/webPages';
import { backButton } from '../../platform/backButton';
import { phoneCall } from '../../platform/links/open';
import { selectors } from '../../selectors/selectors';
import type { RootState } from '../../store/types';
import { texts } from '../../texts/texts';

type Props = SceneProps<'PoliciesAgreements'> & {
  accountSettings: AccountSettings;
  accountMembership: MembershipPlan;
  phoneShort: string;
  agreeToPolicies: typeof actions.app.account.agreeToPolicies;
  deleteSession: typeof actions.app.logout;
  modalNavigate: typeof actions.app.navigation.modalNavigate;
};

const { both, termsAndConditions, privacyPolicy } = texts.scene.policiesAgreements;

function whatIsAsked({ accountSettings, accountMembership }: Props) {
  const isTermsAccepted = Boolean(accountSettings.hasAcceptedTnc);
  const isPrivacyAccepted = Boolean(accountSettings.hasAcceptedPrivacyPolicy);
  return {
    // The terms are those of a paid membership.
    terms: !isTermsAccepted && getMembershipType(accountMembership).isActive,
    privacy: !isPrivacyAccepted,
    words:
      isTermsAccepted === isPrivacyAccepted ? both : isTermsAccepted ? privacyPolicy : termsAndConditions,
  };
}

/** Nobody gets past this page but by accepting what has changed or by logging out. */
class PoliciesAgreementsScene extends AbstractScene<Props> {
  static componentName = 'PoliciesAgreements';

  private stopListening?: () => void;

  override componentDidMount() {
    super.componentDidMount();
    this.stopListening = backButton.listen(() => {
      this.logOut();
      return true;
    });
  }

  /** Once accepted or logged out, the page leaves as it is: its rows don't vanish under the member's eyes. */
  override shouldComponentUpdate(next: Props) {
    const now = whatIsAsked(this.props);
    const then = whatIsAsked(next);
    return (then.terms && !now.terms) || (then.privacy && !now.privacy);
  }

  override componentWillUnmount() {
    this.stopListening?.();
  }

  private accept = () => this.props.agreeToPolicies();

  private logOut = () => this.props.deleteSession();

  private call = () => phoneCall(this.props.phoneShort);

  private readTerms = () =>
    this.props.modalNavigate({
      scene: 'WebView',
      params: { pageDetails: webPages.TERMS_AND_CONDITIONS, title: texts.title.termsAndConditions },
    });

  private readPrivacyPolicy = () =>
    this.props.modalNavigate({
      scene: 'WebView',
      params: { pageDetails: webPages.PRIVACY_POLICY, title: texts.title.privacyPolicy },
    });

  override render() {
    const { terms, privacy, words } = whatIsAsked(this.props);
    const { button } = texts;
    return (
      <ScrollView showsVerticalScrollIndicator={false} style={styles.page} testID={this.testID()}>
        <View style={styles.words}>
          <Title darkGrey>{words.title}</Title>
          <Body darkGrey>{words.description}</Body>
        </View>
        <Border lightestGrey style={styles.border} />
        {terms && (
          <ActionListItem
            label={button.termsAndConditions}
            iconType="chevron-right"
            onPress={this.readTerms}
            testID={this.testID('TermsAndConditions')}
          />
        )}
        {privacy && (
          <ActionListItem
            label={button.privacyPolicy}
            iconType="chevron-right"
            onPress={this.readPrivacyPolicy}
            testID={this.testID('PrivacyPolicy')}
          />
        )}
        <View style={styles.answers}>
          <Button primaryColor text={button.accept} onPress={this.accept} testID={this.testID('Accept')} />
          <Link center grey onPress={this.logOut} testID={this.testID('Logout')}>
            {button.logout}
          </Link>
          <Link center onPress={this.call} testID={this.testID('Call')}>
            <Body primaryColor>{words.footer}</Body>
          </Link>
        </View>
      </ScrollView>
    );
  }
}

const mapStateToProps = (state: RootState) => ({
  accountSettings: selectors.getAccountSettings(state),
  accountMembership: selectors.getAccountCurrentMembershipPlan(state),
  phoneShort: selectors.app.getRegionalPhoneNumbers(state).phoneShort,
});

export const PoliciesAgreements = connect(mapStateToProps, {
  agreeToPolicies: actions.app.account.agreeToPolicies,
  deleteSession: actions.app.logout,
  modalNavigate: actions.app.navigation.modalNavigate,
})(PoliciesAgreementsScene);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Palette.Utility.White.color() },
  words: {
    gap: Size.Padding.Small,
    paddingTop: Size.TopNavigation.TotalHeight + Size.Padding.Big,
    paddingHorizontal: Size.Padding.Base,
  },
  border: { marginTop: Size.Padding.Base, marginHorizontal: Size.Padding.Base },
  answers: {
    gap: Size.Padding.Base,
    paddingTop: Size.Padding.Big,
    paddingHorizontal: Size.Padding.Base,
    paddingBottom: 85,
  },
});
