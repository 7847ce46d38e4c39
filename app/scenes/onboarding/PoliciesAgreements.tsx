/*
 * Works out which agreements a member still has to accept, shows a row for each and lets the
 * member accept, log out or call. The flags come from the account settings and the membership in
 * the store. They pass through a piece of local state that holds the rows steady while the store
 * changes underneath. The same result picks the title, description and footer, so the words and
 * the rows are frozen and replaced together.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { actions } from '../../actions/actions';
import { openWebPage } from '../../actions/everyday';
import { ActionListItem } from '../../design/ActionListItem';
import { Body } from '../../design/Body';
import { Border } from '../../design/Border';
import { Button } from '../../design/Button';
import { Link } from '../../design/Link';
import { Screen } from '../../design/Screen';
import { Title } from '../../design/Title';
import { Size } from '../../design/tokens';
import { useAppDispatch } from '../../hooks/useAppDispatch';
import { useAppSelector } from '../../hooks/useAppSelector';
import { useBackPress } from '../../hooks/useBackPress';
import { useMembership } from '../../hooks/useMembership';
import { useScene } from '../../hooks/useScene';
import { useSend } from '../../hooks/useSend';
import type { AccountSettings } from '../../model/records/account';
import { webPages } from '../../model/webPages';
import { phoneCall } from '../../platform/links/open';
import { selectors } from '../../selectors/selectors';
import { texts } from '../../texts/texts';

const { button, title } = texts;
const { both, termsAndConditions, privacyPolicy } = texts.scene.policiesAgreements;

/**
 * Compares the two stored answers and picks the words to match. A setting that is missing counts
 * as not accepted. The words look at the answers alone and not at isActive: with neither accepted
 * and no active membership, terms is false and privacy is true, yet the words are those for both.
 */
function getPendingAgreements(accountSettings: AccountSettings, isActive: boolean) {
  const isTermsAccepted = Boolean(accountSettings.hasAcceptedTnc);
  const isPrivacyAccepted = Boolean(accountSettings.hasAcceptedPrivacyPolicy);
  return {
    // The terms concern only members with an active membership.
    terms: !isTermsAccepted && isActive,
    privacy: !isPrivacyAccepted,
    words:
      isTermsAccepted === isPrivacyAccepted ? both : isTermsAccepted ? privacyPolicy : termsAndConditions,
  };
}

/**
 * The agreements that the page shows. They change only if another one is pending. Otherwise the rows would disappear before
 * the page closes, both after the member has accepted and after a logout.
 */
function usePendingAgreements() {
  // Both hooks run on every render, so this value follows the store at once, while the state below
  // starts from the first value and then lags on purpose.
  const now = getPendingAgreements(useAppSelector(selectors.getAccountSettings), useMembership().isActive);
  const [shown, setShown] = useState(now);
  // Setting state during the render makes React render again before it paints, so no frame shows
  // the old rows. The condition must turn false after the update, or the renders would never end;
  // it does, because shown then holds the same flags. Say shown has both true: acceptance turns
  // both flags in now to false, neither half of the condition holds, and the rows stay.
  if ((now.terms && !shown.terms) || (now.privacy && !shown.privacy)) setShown(now);
  return shown;
}

/** The member can leave this page only by accepting the changed agreements or by logging out. */
export function PoliciesAgreements() {
  const testID = useScene('PoliciesAgreements');
  const dispatch = useAppDispatch();
  const { terms, privacy, words } = usePendingAgreements();
  const { phoneShort } = useAppSelector(selectors.app.getRegionalPhoneNumbers);
  // The result is spread over the Accept button below and brings its press handler. A second press
  // doesn't send the action again.
  const accepting = useSend(actions.app.account.agreeToPolicies());

  const logOut = () => dispatch(actions.app.logout());
  const call = () => phoneCall(phoneShort);
  const readTerms = () =>
    dispatch(openWebPage(webPages.TERMS_AND_CONDITIONS, { title: title.termsAndConditions }));
  const readPrivacyPolicy = () =>
    dispatch(openWebPage(webPages.PRIVACY_POLICY, { title: title.privacyPolicy }));
  // Going back means logging out here, exactly as the link does, so the back button can't be used
  // to skip the agreements.
  useBackPress(logOut);

  // Accept doesn't wait for the documents to be opened, and the action is given no word of which
  // rows were on show.
  return (
    <Screen style={styles.screen} testID={testID()}>
      <ScrollView showsVerticalScrollIndicator={false}>
        <View style={styles.words}>
          <Title darkGrey>{words.title}</Title>
          <Body darkGrey>{words.description}</Body>
        </View>
        <Border lightestGrey style={styles.border} />
        {terms && (
          <ActionListItem
            label={button.termsAndConditions}
            iconType="chevron-right"
            onPress={readTerms}
            testID={testID('TermsAndConditions')}
          />
        )}
        {privacy && (
          <ActionListItem
            label={button.privacyPolicy}
            iconType="chevron-right"
            onPress={readPrivacyPolicy}
            testID={testID('PrivacyPolicy')}
          />
        )}
        <View style={styles.answers}>
          <Button primaryColor text={button.accept} testID={testID('Accept')} {...accepting} />
          <Link center grey onPress={logOut} testID={testID('Logout')}>
            {button.logout}
          </Link>
          <Link center onPress={call} testID={testID('Call')}>
            <Body primaryColor>{words.footer}</Body>
          </Link>
        </View>
      </ScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  // This padding belongs to the screen. Inside the scroll view it would scroll away, and the text would pass behind the
  // status bar.
  screen: { paddingTop: Size.SafeArea.Top },
  words: {
    gap: Size.Padding.Small,
    paddingTop: Size.TopNavigation.Height + Size.Padding.Big,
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
