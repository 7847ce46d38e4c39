/*
 * Signs in members who still have agreements to give, and checks which pages they pass before the
 * app opens. `answers` links each page to the action of its button. The order of its keys matters:
 * the first test expects an active member to see the pages in exactly that order.
 */
import { actions } from '../../../actions/actions';
import { clientsForTests } from '../../../testing/client';

const clients = clientsForTests();

/** The action that the button of each page dispatches. */
const answers = {
  PoliciesAgreements: () => actions.app.account.agreeToPolicies(),
  MarketingAgreement: () =>
    actions.app.account.updateMarketingAgreement({ data: { hasAcceptedMarketingComms: false } }),
  CodeOfConduct: () =>
    actions.api.account.updateSettings({
      data: { hasAcceptedCodeOfConduct: true },
      goToAppRoot: true,
      forceReload: true,
    }),
};
type Page = keyof typeof answers;
/**
 * A scene without an answer counts as the end of the agreement pages.
 */
const isPage = (scene: string | undefined): scene is Page => scene !== undefined && scene in answers;

/** A member who has agreed to nothing, and whose membership ends in so many days. */
function undecidedMember(endsIn: number | null) {
  const { marketplace } = clients.control();
  const member = clients.control().member('agreements');
  // 0 gives today and -1 yesterday. Without a date, the membership has never begun.
  member.membership.expiryDate = endsIn === null ? undefined : marketplace.clock.day(endsIn);
  return member;
}

const policies = { hasAcceptedPrivacyPolicy: true, hasAcceptedTnc: true };
const consent = { hasAcceptedMarketingComms: false };

// A membership still counts on its last day, so 0 leads to the same pages as 9. One day later only
// the policies are asked, and `hasAcceptedTnc` stays false, because the terms are sent only for an
// active membership.
it.each([
  ['ends later', 9, 'AppOwnerCombinedRoot', Object.keys(answers), { ...policies, ...consent }],
  ['ends today', 0, 'AppOwnerCombinedRoot', Object.keys(answers), { ...policies, ...consent }],
  ['has ended', -1, 'AppOwnerCombinedRoot', ['PoliciesAgreements'], { hasAcceptedTnc: false }],
  ['never began', null, 'AppPartialRoot', ['PoliciesAgreements', 'MarketingAgreement'], consent],
])(
  'takes a member whose membership %s through their agreement pages into the app',
  async (_, endsIn, flow, pages, settings) => {
    const member = undecidedMember(endsIn);
    const client = await clients.start();
    await client.signIn(member.settings.email);

    const shownPages: Page[] = [];
    for (let scene = client.scene(); isPage(scene); scene = client.scene()) {
      shownPages.push(scene);
      client.store.dispatch(answers[scene]());
      await client.settled();
      // A page that came back after its answer would otherwise keep the loop running without end.
      if (client.scene() === scene) throw new Error(`${scene} asks again`);
    }
    expect(shownPages).toEqual(pages);
    expect(client.flow()).toBe(flow);
    expect(client.toasts()).toEqual([]);
    expect(member.settings).toMatchObject(settings);
  },
);

it('closes the code of conduct again if it was opened inside the flow of a member who has renewed', async () => {
  const member = undecidedMember(-1);
  Object.assign(member.settings, { ...policies, ...consent });
  const client = await clients.start();
  await client.signIn(member.settings.email);
  // At sign-in the membership had ended, so the code of conduct was not asked for. The renewal
  // makes it due while the member is already inside the app, once the forced load has brought the
  // new date.
  member.membership.expiryDate = clients.control().clock.day(9);
  await client.request(actions.api.account.load({ forceReload: true }));
  client.store.dispatch(actions.app.navigation.modalNavigate({ scene: 'AccountSettingsNotifications' }));
  await client.perform(answers.MarketingAgreement());
  expect(client.scene()).toBe('CodeOfConduct');
  await client.request(answers.CodeOfConduct());
  await client.settled();
  expect(client.scene()).toBe('AccountSettingsNotifications');
});

it.each([
  ['contains only the changed settings', 'PoliciesAgreements', consent, policies],
  ['has the old settings', 'MarketingAgreement', policies, { hasAcceptedMarketingComms: null }],
] as const)('does not ask again if the reply %s', async (_, page, accepted, body) => {
  const member = undecidedMember(9);
  // Leaves exactly one page to answer.
  Object.assign(member.settings, { ...accepted, hasAcceptedCodeOfConduct: true });
  const client = await clients.start();
  await client.signIn(member.settings.email);
  expect(client.scene()).toBe(page);
  // The server saves the change, but replies with this body in place of the complete settings. The
  // app must not ask again just because the body lacks an answer or still has an old one.
  const reply = { status: 200, body, carriesOut: true } as const;
  clients.control().fail({ path: '/api/v3/account/settings/', method: 'PUT', effect: 'refuse', ...reply });
  await client.perform(answers[page]());
  expect(client.flow()).toBe('AppOwnerCombinedRoot');
});

it('keeps the page open if the server rejects the change, and shows the reason', async () => {
  const { settings } = undecidedMember(9);
  const client = await clients.start();
  await client.signIn(settings.email);
  // The body lists reasons by field, and the toast joins them as "country: Unknown place."
  clients.control().fail({
    path: '/api/v3/account/settings/',
    effect: 'refuse',
    body: { country: ['Unknown place.'] },
  });
  await client.perform(answers.PoliciesAgreements());
  expect(client.scene()).toBe('PoliciesAgreements');
  expect(client.toasts()).toEqual(['There was an error with your request: country: Unknown place.']);
});
