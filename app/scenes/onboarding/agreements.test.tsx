import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { createStore } from 'redux';
import { actions, settings } from '../../actions/actions';
import { AppConfig } from '../../config/AppConfig';
import { today, toISODate } from '../../model/dates';
import type { MembershipType } from '../../model/enums';
import type { AccountSettings, MembershipPlan } from '../../model/records/account';
import { backButton } from '../../platform/backButton';
import { createRootReducer } from '../../store/root';
import { success } from '../../testing/stateAfter';
import { CodeOfConduct } from './CodeOfConduct';
import { MarketingAgreement } from './MarketingAgreement';
import { PoliciesAgreements } from './PoliciesAgreements';

const inDays = (days: number) => toISODate(today().getTime() + days * 86_400_000 + 7_200_000);

async function show(
  scene: ReactElement,
  membershipPlan: MembershipPlan,
  accountSettings: AccountSettings = {},
) {
  const store = createStore(createRootReducer({ navigation: () => ({}) }, true));
  const learn = (known: AccountSettings) =>
    store.dispatch(success(settings.account.load, { settings: known, membershipPlan }));
  learn(accountSettings);
  const dispatch = jest.spyOn(store, 'dispatch');
  await render(<Provider store={store}>{scene}</Provider>);
  return { dispatch, learn };
}

const BOTH = 'Our terms & policies have been updated a little';
const terms = 'Terms and conditions';
const privacy = 'Privacy Policy';
const onlyTerms = { hasAcceptedTnc: true, hasAcceptedPrivacyPolicy: false };
const onlyPrivacy = { hasAcceptedTnc: false, hasAcceptedPrivacyPolicy: true };

test.each([
  ['is active', inDays(9), {}, BOTH, [terms, privacy]],
  ['is active', inDays(9), onlyPrivacy, 'Updated Terms & Conditions', [terms]],
  ['ends today', inDays(0), onlyPrivacy, 'Updated Terms & Conditions', [terms]],
  ['has ended', inDays(-1), onlyTerms, 'Updated Privacy Policy', [privacy]],
  ['never began', undefined, {}, BOTH, [privacy]],
])('a member whose membership %s (%s) and who accepted %j is asked for %s', async (...row) => {
  const [, expiryDate, accepted, title, rows] = row;
  await show(<PoliciesAgreements params={{}} />, { expiryDate }, accepted);
  expect(screen.getByRole('header')).toHaveTextContent(title);
  expect([terms, privacy].filter((label) => screen.queryByText(label))).toEqual(rows);
});

test('what was accepted stays in view under the page that comes next', async () => {
  const { learn } = await show(<PoliciesAgreements params={{}} />, { expiryDate: inDays(9) });
  await act(() => void learn({ hasAcceptedTnc: true, hasAcceptedPrivacyPolicy: true }));
  expect(screen.getByText(terms)).toBeOnTheScreen();
});

test.each([
  ['the policies', <PoliciesAgreements key="page" params={{}} />, [[actions.app.logout()]]],
  ['the question about e-mails', <MarketingAgreement key="page" params={{}} />, []],
  ['the code of conduct', <CodeOfConduct key="page" params={{}} />, []],
])('the back button leads nobody around %s', async (_, page, dispatched) => {
  const stopListening = jest.fn();
  const listen = jest.spyOn(backButton, 'listen').mockReturnValue(stopListening);
  const { dispatch } = await show(page, { membershipType: 'combined' });

  await act(() => expect(listen.mock.lastCall?.[0]()).toBe(true));
  expect(dispatch.mock.calls).toEqual(dispatched);
  await screen.unmount();
  expect(stopListening).toHaveBeenCalled();
  listen.mockRestore();
});

test.each<[MembershipType | undefined, RegExp]>([
  ['housesitter', /latest sits/],
  ['combined', /latest sits/],
  ['homeowner', /how it works/],
  [undefined, /how it works/],
])('a member of the type %s is offered e-mails about %s', async (membershipType, offer) => {
  await show(<MarketingAgreement params={{ membershipType }} />, {});
  expect(screen.getByText(offer)).toBeOnTheScreen();
});

const PLEDGE = /^I’ll treat every member of our community/;
const OWNERS = 'For pet parents – when finding a sitter';
const SITTERS = 'For sitters – when house and pet sitting';

test.each<[MembershipType, (string | RegExp)[]]>([
  ['homeowner', [OWNERS, PLEDGE]],
  ['housesitter', [SITTERS, PLEDGE]],
  ['combined', [OWNERS, PLEDGE, SITTERS]],
])('the code for a %s begins with respect for everybody', async (membershipType, expected) => {
  await show(<CodeOfConduct params={{}} />, { membershipType });
  const found = screen.getAllByText(new RegExp(`^${OWNERS}|^${SITTERS}|${PLEDGE.source}`));
  expect(found).toHaveLength(expected.length);
  expected.forEach((text, index) => void expect(found[index]).toHaveTextContent(text));
});

test('the code can be agreed to only while its end is in view', async () => {
  const { dispatch } = await show(<CodeOfConduct params={{}} />, { membershipType: 'combined' });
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

  // On a tall screen nothing scrolls.
  await scrollTo(0);
  await fireEvent(text, 'layout', { nativeEvent: { layout: { height: height + 1000 } } });
  expect(agree()).toBeEnabled();
  await fireEvent.press(agree());
  expect(dispatch).toHaveBeenCalledWith(
    actions.api.account.updateSettings({
      data: { hasAcceptedCodeOfConduct: true },
      goToAppRoot: true,
      forceReload: true,
    }),
  );
});
