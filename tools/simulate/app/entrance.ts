import { actions, actionsSettings } from '../../../app/actions/actions';
import type { MembershipType } from '../../../app/model/enums';
import { AGREEMENT_PAGES } from '../../../app/model/navigation/flows';
import { getActiveFlowRoot } from '../../../app/model/navigation/navigationState';
import type { Person } from '../types';
import { isRunning, pressIfEnabled, state, store, topScene } from './store';

const { api, app } = actions;

/** Whether the app shows the pages for signed-out users, while no sign-in or registration is in flight. */
export const asksToSignIn = () =>
  getActiveFlowRoot(state().navigation).flowSceneName === 'SignUpRoot' &&
  !AGREEMENT_PAGES.some((page) => page === topScene()?.routeName) &&
  !isRunning(actionsSettings.app.authenticate, actionsSettings.app.createAccount);

export function signIn({ email: username, password }: Person) {
  store.dispatch(app.authenticate({ data: { username, password } }));
}

export function register({ name, email, password, side }: Person) {
  const membershipType: MembershipType = side === 'owner' ? 'homeowner' : 'housesitter';
  store.dispatch(app.navigation.navigate({ scene: 'RegisterDetails', params: { membershipType } }));
  const data = { name, email, password, policyAgreement: true, membershipType };
  pressIfEnabled(app.createAccount({ data }), (marketplace) => marketplace.memberByEmail(email));
}

/** Sends any request, because only its reply shows that the session has been ended from another phone. */
export const checkSession = () => {
  store.dispatch(api.account.load({ forceReload: true, shadowUpdate: true, suppressError: true }));
};

const ANSWERS: Record<string, () => Parameters<typeof pressIfEnabled>[0]> = {
  PoliciesAgreements: () => app.account.agreeToPolicies(),
  MarketingAgreement: () =>
    app.account.updateMarketingAgreement({ data: { hasAcceptedMarketingComms: false } }),
  CodeOfConduct: () =>
    api.account.updateSettings({ data: { hasAcceptedCodeOfConduct: true }, goToAppRoot: true }),
};

/** Answers the page that asks for the member's consent, if one is on screen. */
export function agree() {
  const answer = ANSWERS[topScene()?.routeName ?? '']?.();
  return answer && pressIfEnabled(answer) ? `answers the page ${topScene()?.routeName}` : undefined;
}
