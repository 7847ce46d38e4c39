/*
 * Tests the pages on which a member must answer before going on: the policies, the question about
 * e-mails and the code of conduct. Each test loads an account into the store, shows the page and
 * then checks the screen or the dispatched actions. The links to the documents are also tested on
 * the account settings.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { actions, settings } from '../../actions/actions';
import { AppConfig } from '../../config/AppConfig';
import { today, toISODate } from '../../model/dates';
import type { MembershipType } from '../../model/enums';
import type { AccountSettings, MembershipPlan } from '../../model/records/account';
import { webPages } from '../../model/webPages';
import { backButton } from '../../platform/backButton';
import { showScene } from '../../testing/showScene';
import { outcome, success } from '../../testing/stateAfter';
import type { AgreementPage } from '../../workflows/session/agreements';

/**
 * A date relative to today, so that the tests don't expire. For nine days this adds 777,600,000 ms
 * and another two hours. If today() is a midnight, those two hours keep the result on the intended
 * date even when a clock change makes one of the days 25 hours long.
 */
const inDays = (days: number) => toISODate(today().getTime() + days * 86_400_000 + 7_200_000);

/**
 * The outcome of a successful account load. Without settings nothing counts as accepted.
 */
const account = (membershipPlan: MembershipPlan, accountSettings: AccountSettings = {}) =>
  success(settings.account.load, { settings: accountSettings, membershipPlan });

/**
 * The membership type is given twice, in the page's params and within the loaded plan, so that the
 * two agree.
 */
const show = (scene: AgreementPage, plan: MembershipPlan, accountSettings?: AccountSettings) =>
  showScene(scene, { membershipType: plan.membershipType }, { after: [account(plan, accountSettings)] });

// The loading animation of a busy button never ends.
jest.useFakeTimers();

const BOTH = 'Our terms & policies have been updated a little';
const terms = 'Terms and conditions';
const privacy = 'Privacy Policy';
/**
 * The names say what has been accepted, so the page must ask for the opposite: onlyTerms leaves
 * the privacy policy pending.
 */
const onlyTerms = { hasAcceptedTnc: true, hasAcceptedPrivacyPolicy: false };
const onlyPrivacy = { hasAcceptedTnc: false, hasAcceptedPrivacyPolicy: true };

// The dates mark the edges of an active membership: one that ends today still needs the terms, one
// that ended yesterday doesn't. In the last row the title speaks of both agreements although only
// the privacy policy is listed.
test.each([
  ['is active', inDays(9), {}, BOTH, [terms, privacy]],
  ['is active', inDays(9), onlyPrivacy, 'Updated Terms & Conditions', [terms]],
  ['ends today', inDays(0), onlyPrivacy, 'Updated Terms & Conditions', [terms]],
  ['has ended', inDays(-1), onlyTerms, 'Updated Privacy Policy', [privacy]],
  ['never began', undefined, {}, BOTH, [privacy]],
])('a member whose membership %s (%s) and who accepted %j is asked for %s', async (...row) => {
  const [, expiryDate, accepted, title, rows] = row;
  await show('PoliciesAgreements', { expiryDate }, accepted);
  expect(screen.getByRole('header')).toHaveTextContent(title);
  // Filtering a fixed list checks presence and absence at once: a row too many fails just like a
  // missing one.
  expect([terms, privacy].filter((label) => screen.queryByText(label))).toEqual(rows);
});

// The labels differ between the two pages in case and wording, so each row names its own.
test.each([
  ['PoliciesAgreements', terms, webPages.TERMS_AND_CONDITIONS],
  ['PoliciesAgreements', privacy, webPages.PRIVACY_POLICY],
  ['AccountSettings', 'Terms & conditions', webPages.TERMS_AND_CONDITIONS],
  ['AccountSettings', 'Privacy policy', webPages.PRIVACY_POLICY],
] as const)('on %s, "%s" opens its own document', async (scene, label, pageDetails) => {
  const app = await showScene(scene, {}, { after: [account({ expiryDate: inDays(9) })] });
  await fireEvent.press(screen.getByText(label));
  expect(app.params()).toMatchObject({ pageDetails });
});

// The page opens with both agreements pending. The second load then accepts both, as the server's
// reply would, and the row must outlive it.
test('accepted agreements stay visible until the page has closed', async () => {
  const app = await show('PoliciesAgreements', { expiryDate: inDays(9) });
  await app.dispatch(
    account({ expiryDate: inDays(9) }, { hasAcceptedTnc: true, hasAcceptedPrivacyPolicy: true }),
  );
  expect(screen.getByText(terms)).toBeOnTheScreen();
});

// The number is how many logouts one press of the back button causes. Only the policies page logs
// out; the other two just ignore the press.
test.each<[string, AgreementPage, number]>([
  ['the policies', 'PoliciesAgreements', 1],
  ['the question about e-mails', 'MarketingAgreement', 0],
  ['the code of conduct', 'CodeOfConduct', 0],
])('the back button cannot skip %s', async (_, page, logouts) => {
  const stopListening = jest.fn();
  // The mock captures the handler that the page registers, so the test can call it without a real
  // button, and returns a stop function that can be watched.
  const listen = jest.spyOn(backButton, 'listen').mockReturnValue(stopListening);
  const app = await show(page, { membershipType: 'combined' });

  // The latest handler is the one in force. It must return true, which reports the press as
  // handled and so prevents the default way back.
  await act(() => expect(listen.mock.lastCall?.[0]()).toBe(true));
  expect(app.dispatched(actions.app.logout)).toHaveLength(logouts);
  expect(app.scene()).toBe(page);
  // A page that is gone must not go on catching the back button, so unmounting has to call the
  // stop function.
  await screen.unmount();
  expect(stopListening).toHaveBeenCalled();
  listen.mockRestore();
});

// A member of unknown type gets the same offer as an owner, and a combined member the same as a
// sitter.
test.each<[MembershipType | undefined, RegExp]>([
  ['housesitter', /latest sits/],
  ['combined', /latest sits/],
  ['homeowner', /how it works/],
  [undefined, /how it works/],
])('a member of the type %s is offered e-mails about %s', async (membershipType, offer) => {
  await show('MarketingAgreement', { membershipType });
  expect(screen.getByText(offer)).toBeOnTheScreen();
});

const PLEDGE = /^I’ll treat every member of our community/;
const OWNERS = 'For pet parents – when finding a sitter';
const SITTERS = 'For sitters – when house and pet sitting';

// For a combined member the pledge appears once, after the owners' heading and before the
// sitters'.
test.each<[MembershipType, (string | RegExp)[]]>([
  ['homeowner', [OWNERS, PLEDGE]],
  ['housesitter', [SITTERS, PLEDGE]],
  ['combined', [OWNERS, PLEDGE, SITTERS]],
])('the code for a %s begins with the general pledge', async (membershipType, expected) => {
  await show('CodeOfConduct', { membershipType });
  // One pattern finds headings and pledge together, in the order of the page. The length check
  // then rules out a repeated pledge or the heading of the other group.
  const found = screen.getAllByText(new RegExp(`^${OWNERS}|^${SITTERS}|${PLEDGE.source}`));
  expect(found).toHaveLength(expected.length);
  expected.forEach((text, index) => void expect(found[index]).toHaveTextContent(text));
});

// The text is made 1000 taller than the window, so 1000 is the distance to its end. At 951 there
// are 49 left and the button is enabled; at 950 there are 50 left and it is disabled again. The
// end must therefore be less than 50 away.
test('the code can be agreed to only while its end is in view', async () => {
  const app = await show('CodeOfConduct', { membershipType: 'combined' });
  const { height } = AppConfig.window;
  const text = screen.getByTestId(/scroll-view\.text$/);
  const scrollTo = (y: number) => fireEvent.scroll(text, { nativeEvent: { contentOffset: { x: 0, y } } });
  const agree = () => screen.getByRole('button');

  expect(agree()).toBeDisabled();
  await fireEvent(text, 'contentSizeChange', 300, height + 1000);
  expect(agree()).toBeDisabled();
  await scrollTo(951);
  expect(agree()).toBeEnabled();
  await scrollTo(950);
  expect(agree()).toBeDisabled();

  // A tall screen shows the whole text without scrolling.
  await scrollTo(0);
  // Now the visible part is as tall as the text, so nothing is left to scroll even at offset 0.
  await fireEvent(text, 'layout', { nativeEvent: { layout: { height: height + 1000 } } });
  expect(agree()).toBeEnabled();
  await fireEvent.press(agree());
  // A press while the request is in flight sends nothing.
  await app.dispatch(outcome(settings.account.updateSettings, 'REQUESTED'));
  await fireEvent.press(agree());
  // The array must match in length too, so a second action from the later press would fail the
  // test.
  expect(app.dispatched(actions.api.account.updateSettings)).toMatchObject([
    actions.api.account.updateSettings({
      data: { hasAcceptedCodeOfConduct: true },
      goToAppRoot: true,
    }),
  ]);
});

// Unlike the test above, no outcome is dispatched between the presses. The first press alone must
// be enough to block the second.
test('a double press accepts the policies once', async () => {
  const app = await show('PoliciesAgreements', {});
  await fireEvent.press(screen.getByText('Accept'));
  await fireEvent.press(screen.getByText('Accept'));
  expect(app.dispatched(actions.app.account.agreeToPolicies)).toHaveLength(1);
});
