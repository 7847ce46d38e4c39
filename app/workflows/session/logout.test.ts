/*
 * Runs the app against a simulated marketplace and checks what a logout deletes, what it keeps and
 * which scene it opens. The phone's storage outlives a client, so a second start in the same test
 * acts as a restart of the app. Several tests let a request stall, log out meanwhile and then
 * release the reply, which must not bring the former member back. The last group covers a staff
 * member who works as a customer, where a logout has to return to the staff member's own session.
 */
import { actions, actionsSettings, settings } from '../../actions/actions';
import { isSuccess } from '../../actions/requests/request';
import { cookies } from '../../platform/cookies';
import { crashReporter } from '../../platform/crashReporter';
import { googleSignIn } from '../../platform/googleSignIn';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { marketingCloud } from '../../platform/marketingCloud';
import { networkState } from '../../platform/networkState';
import { pushNotifications } from '../../platform/pushNotifications';
import { writeStoreNow } from '../../store/persistence/records';
import { clientsForTests } from '../../testing/client';
import { texts } from '../../texts/texts';

const { start, control, requests, identitiesOf } = clientsForTests();
const { api, app } = actions;

test('a logout deletes all but the phone’s own settings, even if a step fails', async () => {
  // Keeps the expected error out of the test output, and records that the failed step was
  // reported.
  const report = jest.spyOn(console, 'error').mockImplementation();
  const dismiss = jest.spyOn(pushNotifications, 'dismissAll');
  const unidentify = jest.spyOn(marketingCloud, 'unidentify');
  // The logout resets userAuthenticatedCount only after the Google step. The count of 0 expected
  // below therefore shows that the steps after the failure still ran.
  jest.spyOn(googleSignIn, 'signOut').mockRejectedValue(new Error('no Google today'));
  const client = await start();
  await client.signIn('owner@example.com');
  client.store.dispatch(app.settings.introViewed());
  // Write the owner's records now. If they were not in the storage yet, finding them gone after
  // the logout would prove nothing.
  await writeStoreNow();
  expect(await keyValueStorage.getAllKeys()).toContain('persist:kwk_api_owner');
  expect(cookies.clearAll).not.toHaveBeenCalled();

  await client.perform(app.logout());
  expect(cookies.clearAll).toHaveBeenCalled();
  expect(dismiss).toHaveBeenCalled();
  expect(unidentify.mock.calls).toEqual([['SOFF']]);
  // This logout has no sessionEnded, so even the record with the drafts goes, and only the phone's
  // settings stay.
  expect(await keyValueStorage.getAllKeys()).toEqual(['persist:kwk_settings']);
  expect([client.flow(), client.scene()]).toEqual(['SignUpRoot', 'Intro']);
  expect(client.state().settings).toMatchObject({ introShown: true, userAuthenticatedCount: 0 });
  // The failed step is reported to the console only. The member sees no toast, and the error count
  // stays 0.
  expect([client.toasts(), client.state().app.app.error.count]).toEqual([[], 0]);
  expect(report).toHaveBeenCalled();

  const next = await start();
  await next.open();
  expect(next.flow()).toBe('SignUpRoot');
});

/**
 * The marketplace's id is turned into a string, because the crash reporter is given ids as text.
 */
const idOf = (name: 'owner' | 'staff' | 'sitter') => ({ id: String(control().member(name).id) });

test('crash reports have the id of the member who is signed in', async () => {
  const named = jest.spyOn(crashReporter, 'setUser');
  const client = await start();
  await client.signIn('staff@example.com');
  await client.perform(app.loginAsCustomer({ data: { email: 'sitter@example.com' } }));
  await client.settled();
  await client.perform(app.logout());
  await client.perform(app.logout({ sessionEnded: true }));
  const [staff, sitter] = [idOf('staff'), idOf('sitter')];
  // The staff member signs in (staff), leaves for the customer (null, sitter), and logs out as the
  // customer (null, staff). The last logout has no staff session left to return to, so the list
  // ends with null.
  expect(named.mock.calls.flat()).toEqual([staff, null, sitter, null, staff, null]);
});

test('a member who signs in before the last logout has ended stays signed in', async () => {
  const named = jest.spyOn(crashReporter, 'setUser');
  let signOut = () => {};
  // Holds the first logout at its Google step, which comes after the deletion of the stored
  // records, until signOut is called.
  jest.spyOn(googleSignIn, 'signOut').mockReturnValueOnce(new Promise((resolve) => (signOut = resolve)));
  const client = await start();
  await client.signIn('sitter@example.com');
  const leaving = client.perform(app.logout());
  await client.signIn('owner@example.com');
  // Store the owner's records while the old logout is still waiting. If that logout deleted
  // records or detached the member in its remaining steps, the owner would lose their session.
  await writeStoreNow();
  signOut();
  await leaving;
  expect(named).toHaveBeenLastCalledWith(idOf('owner'));

  const next = await start();
  await next.open();
  expect(next.flow()).toBe('AppOwnerCombinedRoot');
});

test('a logout while the storage is full is stored as soon as there is room', async () => {
  const client = await start();
  await client.signIn('sitter@example.com');
  await writeStoreNow();
  // Every change to the storage fails from here on, both the deletion by the logout and the writes
  // by the store. Reading still works.
  const changes = (['setItem', 'removeItem', 'multiRemove'] as const).map((change) =>
    jest.spyOn(keyValueStorage, change).mockRejectedValue(new Error('database or disk is full')),
  );
  await client.perform(app.logout());
  // This write fails too. The store has to remember that it still owes the change, so that the
  // write after the mocks are restored can make up for it.
  await writeStoreNow();
  for (const change of changes) change.mockRestore();
  await writeStoreNow();

  // A restart reads only what was stored, so it would open the member's flow if the old session
  // were still there.
  const next = await start();
  await next.open();
  expect(next.flow()).toBe('SignUpRoot');
});

test('declining the agreements after a sign-in leads back to the first scene', async () => {
  const client = await start();
  await client.open();
  await client.signIn('agreements@example.com');
  // The agreements belong to the sign-up flow. The logout therefore has to go back within that
  // flow, because there is no other flow to leave.
  expect([client.flow(), client.scene()]).toEqual(['SignUpRoot', 'PoliciesAgreements']);
  await client.perform(app.logout());
  expect([client.flow(), client.scene()]).toEqual(['SignUpRoot', 'Intro']);
});

test('a member who logs out during a slow start stays signed out', async () => {
  // This client only leaves a stored session behind, which the next one finds at its start.
  await (await start()).signIn('owner@example.com');
  const client = await start();
  const end = control().fail({ path: '/api/v3/account/', effect: 'stall' });
  client.store.dispatch(app.init());
  // Log out only once the account request is on its way. An earlier logout would not test a late
  // reply.
  await client.until(() => client.dispatched({ type: settings.account.load.REQUESTED }).length > 0);
  await client.perform(app.logout());
  end();
  await client.settled();
  expect([client.flow(), client.toasts()]).toEqual(['SignUpRoot', []]);
  // The released reply contains the owner's account, which must not get into the store after the
  // logout.
  expect(client.state().api.account.details).toEqual({});
});

test('a member who logs out while their last agreement is in flight stays signed out', async () => {
  const client = await start();
  await client.signIn('agreements@example.com');
  const end = control().fail({ path: '/api/v3/account/settings/', effect: 'stall' });
  const data = { hasAcceptedCodeOfConduct: true };
  // Not awaited yet, because the reply is held back until after the logout. With goToAppRoot, a
  // successful reply could otherwise lead into the app.
  const saving = client.request(api.account.updateSettings({ data, goToAppRoot: true }));
  await client.perform(app.logout());
  end();
  // The request does end, so its caller isn't left waiting, but it doesn't count as a success
  // although the server's reply was released.
  expect(isSuccess(await saving)).toBe(false);
  await client.settled();
  expect(client.flow()).toBe('SignUpRoot');
});

// Two requests come before the payment page. Each row stalls one of them, so the logout falls once
// before the plan is confirmed and once between the plan and the membership.
test.each([
  [
    'the chosen plan',
    '/api/v3/account/membership-plan/incomplete/',
    settings.account.createIncompleteMembershipPlan,
  ],
  ['the membership after it', '/api/v3/account/membership-plan/', settings.account.loadMembership],
])('no payment opens after a logout while %s is in flight', async (_name, path, { REQUESTED }) => {
  const client = await start();
  await client.signIn('partial-owner@example.com');
  const end = control().fail({ path, effect: 'stall' });
  const { membershipPlanId } = client.state().api.account.membershipPlan;
  const data = { membershipPlanId, currencyCode: 'GBP', navigateToWebViewOnSuccess: true };
  client.store.dispatch(api.account.createIncompleteMembershipPlan({ data }));
  // Waiting for the REQUESTED action of the row makes sure that the stalled request is the one in
  // flight at the logout.
  await client.until(() => client.dispatched({ type: REQUESTED }).length > 0);
  await client.perform(app.logout());
  end();
  await client.settled();
  expect(client.scene()).toBe('Intro');
});

test('declining the agreements before the sign-in has ended shows no error', async () => {
  jest.spyOn(googleSignIn, 'signIn').mockResolvedValue(identitiesOf('agreements@example.com').google);
  const client = await start();
  await client.open();
  // The agreements page opens while this request is still open, so the sign-in has not ended when
  // the member declines.
  control().fail({ path: '/api/v3/notifications/', effect: 'stall' });
  const signingIn = client.perform(app.authenticateWithGoogle());
  await client.until(() => client.scene() === 'PoliciesAgreements');
  await client.perform(app.logout());
  // The stalled request is never released here. The sign-in has to end without that reply, and
  // without an error toast on the first scene.
  await signingIn;
  expect([client.scene(), client.toasts()]).toEqual(['Intro', []]);
});

describe('a staff member who works as a customer', () => {
  // Tells whose account is in the store: Stella is the staff member, Sam the sitter.
  const firstNameOf = (client: Awaited<ReturnType<typeof start>>) =>
    client.state().api.account.settings.firstName;

  async function workAs(email: string) {
    const client = await start();
    await client.signIn('staff@example.com');
    // Forget the requests of the staff member's own sign-in, so that the tests see only those sent
    // from the switch onwards.
    control().requests.clear();
    await client.perform(app.loginAsCustomer({ data: { email } }));
    // The login as a customer only dispatches the validation and doesn't wait for it, so the
    // customer's account may still be loading.
    await client.settled();
    return client;
  }

  test('sees what the customer sees, registers no device, and gets their own session back by logging out', async () => {
    const client = await workAs('sitter@example.com');
    expect([firstNameOf(client), client.flow()]).toEqual(['Sam', 'AppSitterRoot']);
    expect(requests()).not.toContain('PUT /api/v3/account/app/');

    await client.perform(app.logout());
    expect([firstNameOf(client), client.scene()]).toEqual(['Stella', 'AccountSettingsLoginAsCustomer']);
    // The staff token has moved back into the session. If it also stayed here, a later logout
    // would restore it once more.
    expect(client.state().settings.originUserAuthenticationToken).toBeNull();
  });

  test('sees no result of a change that was in flight for the customer', async () => {
    const client = await workAs('sitter@example.com');
    const end = control().fail({ path: '/api/v3/account/settings/', effect: 'stall' });
    // Both accounts use the same settings path, so a late reply for the customer could rename
    // Stella to Samuel in the store.
    client.store.dispatch(api.account.updateSettings({ data: { firstName: 'Samuel' } }));
    await client.perform(app.logout());
    end();
    await client.settled();
    expect([firstNameOf(client), client.toasts()]).toEqual(['Stella', []]);
  });

  test('sees an error if the server rejects the customer, and keeps their own session', async () => {
    const client = await workAs('nobody@example.com');
    const { title, messageGeneric } = texts.popup.loginError;
    expect(client.popups()).toEqual([{ title, message: messageGeneric }]);
    expect([firstNameOf(client), client.flow()]).toEqual(['Stella', 'AppOwnerCombinedRoot']);
    // The switch logs out only after the server has accepted the customer, so a rejection must not
    // dispatch any logout.
    expect(client.dispatched(app.logout)).toEqual([]);
  });

  test('has their own session again after a restart, even if the customer was signed out', async () => {
    await workAs('sitter@example.com');
    const client = await start();
    await client.open();
    // A restart ends the work as a customer, even though nobody logged out.
    expect([firstNameOf(client), client.flow()]).toEqual(['Stella', 'AppOwnerCombinedRoot']);

    await client.perform(app.loginAsCustomer({ data: { email: 'sitter@example.com' } }));
    control().fail({ path: '/api-token-refresh/', effect: 'refuse', status: 401 });
    await client.perform(app.validateSession({ suppressError: true }));
    // The rejected session leads to the sign-up flow. The next start must still find Stella's
    // session.
    expect(client.flow()).toBe('SignUpRoot');
    const again = await start();
    await again.open();
    expect(firstNameOf(again)).toBe('Stella');
  });

  test('has their own session again even if the restart is cut short', async () => {
    await workAs('sitter@example.com');
    const client = await start();
    control().fail({ path: '/api-token-refresh/', effect: 'stall' });
    client.store.dispatch(app.init());
    await client.until(() => client.dispatched({ type: settings.session.validate.REQUESTED }).length > 0);
    // The settings get another name here, because a constant called settings would hide the import
    // that is used just above.
    const { api, settings: ofPhone } = client.state();
    // The refresh has had no reply yet, but the token in the store is already Stella's. The switch
    // back must not depend on the server, or a start that is cut short would lose her session.
    expect(control().marketplace.sessions.memberOf(api.session.token)?.settings.firstName).toBe('Stella');
    expect(ofPhone.originUserAuthenticationToken).toBeNull();
  });

  test('does not leave their session to the member who signs in next', async () => {
    const client = await workAs('sitter@example.com');
    // Refuses one refresh only, so the customer's session ends while later sign-ins work as usual.
    control().fail({ path: '/api-token-refresh/', effect: 'refuse', status: 401, times: 1 });
    await client.perform(app.validateSession({ suppressError: true }));
    await client.signIn('owner@example.com');
    await client.perform(app.logout());
    // If the staff token had survived the owner's sign-in, the owner's logout would have opened
    // the staff member's session instead of ending with an empty token.
    expect([client.flow(), client.state().api.session.token]).toEqual(['SignUpRoot', '']);
  });

  test('is signed out at an offline start if their own session is no longer valid', async () => {
    await workAs('sitter@example.com');
    const client = await start();
    // The phone reports no network, so the start takes the offline path. The marketplace still
    // answers, here with a refusal.
    jest.spyOn(networkState, 'fetch').mockResolvedValue({ type: 'none' });
    control().fail({ path: '/api-token-refresh/', effect: 'refuse', status: 401 });
    await client.open();
    expect([client.flow(), client.toasts()]).toEqual(['SignUpRoot', [texts.toast.sessionEnded]]);
    // One rejected session must lead to one logout. A second one would also show the toast twice.
    expect(client.dispatched({ type: actionsSettings.app.logout.DONE })).toHaveLength(1);
  });
});
