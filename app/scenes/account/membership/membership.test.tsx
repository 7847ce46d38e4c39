/*
 * Runs the three membership scenes against a controllable test server and checks the screen, the
 * requests sent and the resulting app state. `clients` supplies the members, and its control
 * delays or fails replies by path and logs the requests. A test opens a scene, lets it settle,
 * sets up trouble if needed, acts as the member and then checks. Where a reply is stalled, the
 * function returned by `fail` must be called before the test awaits `app.settled()`.
 */
import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { PASSWORD } from '../../../../sandbox/worlds/builders';
import { actions, settings } from '../../../actions/actions';
import { today, toISODate } from '../../../model/dates';
import { PLAN_TIER_LIST } from '../../../model/plansQuery';
import { webPages } from '../../../model/webPages';
import { selectors } from '../../../selectors/selectors';
import { clientsForTests } from '../../../testing/client';
import { showScene } from '../../../testing/showScene';
import { success } from '../../../testing/stateAfter';
import { availableCurrencies } from '../../../texts/currencies';
import { texts } from '../../../texts/texts';

const clients = clientsForTests();

const PLANS = '/api/v3/plans/';
const MEMBERSHIP = '/api/v3/account/membership-plan/';
const CHOSEN = '/api/v3/account/membership-plan/incomplete/';

/**
 * The price of 7 serves as a marker: the tests of unusable replies look for `7.00` to prove that
 * such a price never reaches the screen.
 */
const YEAR = { id: 11, membershipType: 'housesitter', tier: 'basic', months: 12, price: 7, originalPrice: 7 };

type Shown = Awaited<ReturnType<typeof showScene>>;

/**
 * Compares the whole path, because `CHOSEN` begins with `MEMBERSHIP` and a prefix match would mix
 * up the two. Query parameters are found in `query`, not in the path.
 */
const sent = (method: string, path: string) =>
  clients
    .control()
    .requests.entries()
    .filter((entry) => entry.method === method && entry.path === path);
/** A button's accessible name ends with the glyph of its icon. */
const button = (label: string) => screen.getByRole('button', { name: new RegExp(`^${label}`) });

/**
 * Makes a sitter with a promo code and returns the email under which `showScene` opens the app.
 * The membership holds the code as an object, `{ code }`, but the incomplete plan holds it as a
 * plain string, so tests with this member notice when the wrong shape is sent.
 */
function partialSitterWith(promoCode: string) {
  const member = clients.control().make.sitter({ name: 'Gus Reed', expiresIn: null });
  Object.assign(member.membership, { promoCode: { code: promoCode } });
  member.incompletePlan = { membershipPlanId: member.membership.id, currencyCode: 'GBP', promoCode };
  return member.settings.email;
}

/**
 * Picks a currency as a member would, through the wheel and "Done". The currency at index 0 is at
 * position 1; a code that isn't in the list gives -1 and so lands on position 0, which is no
 * currency. It doesn't wait for the save or for new prices, so a test can act in between or settle
 * afterwards.
 */
async function pickCurrency(code: string) {
  // The first entry of the wheel is "Select currency".
  const position = 1 + availableCurrencies.findIndex(({ currencyCode }) => currencyCode === code);
  await userEvent.press(button('Select currency'));
  await fireEvent(await screen.findByTestId('select_input.currency.wheel'), 'select', position);
  await userEvent.press(screen.getByText('Done'));
}

describe('my membership', () => {
  // Provides the membership as the result of a successful `loadMembership`, so each case can set
  // the exact fields it needs.
  const show = (plan: object) =>
    showScene('AccountSettingsMemberships', {}, { after: [success(settings.account.loadMembership, plan)] });

  // The first case shows that a membership still counts as current on its last day. In the second
  // the date has passed although auto-renewal is on, and the button leads to managing the
  // membership instead of renewing it.
  test.each([
    [toISODate(today()), false, 'Current memberships', 'Renew my membership', webPages.EXPLORE_PLANS],
    ['2020-03-07', true, 'Expired on 07 Mar 2020', 'Manage my membership', webPages.SORT_MY_MEMBERSHIP],
  ])('paid until %s, renewing: %s', async (expiryDate, isAutorenewing, text, label, pageDetails) => {
    const app = await show({ membershipType: 'housesitter', tier: 'premium', expiryDate, isAutorenewing });
    const renewal = `Auto-renew: ${isAutorenewing ? 'active' : 'inactive'}`;
    for (const shown of [text, 'Premium sitter', renewal]) expect(screen.getByText(shown)).toBeOnTheScreen();
    await userEvent.press(button(label));
    expect(app.params()).toMatchObject({ pageDetails });
  });
});

describe('all plans', () => {
  // Returns once the first loads are over. A failure that should hit the opening of the page must
  // therefore be set up before this call, and one that should hit a later step after it.
  const show = async (member: string) => {
    const app = await showScene('AccountAllMembershipPlans', {}, { clients, member });
    await app.settled();
    return app;
  };

  test('a switch of plan sends the yearly basic plan with the promo code, and then opens the website', async () => {
    const app = await show(partialSitterWith('HALFPRICE'));
    // Matches come in the order of the tree, so the first one is the title of the topmost card.
    expect(screen.getAllByText(/^(Pet parent|Sitter|Combined) membership$/)[0]).toHaveTextContent(
      'Sitter membership',
    );
    expect(screen.getByText('from £65.00 / year')).toBeOnTheScreen();
    await userEvent.press(button('Switch to pet parent'));
    await app.settled();
    // `toMatchObject` also compares the length of an array, so this proves that the plan was sent
    // exactly once.
    expect(sent('POST', CHOSEN)).toMatchObject([
      { body: { membershipPlanId: 12, currencyCode: 'GBP', promoCode: 'HALFPRICE' } },
    ]);
    expect(app.scene()).toBe('WebView');
  });

  test('if another currency is picked before the first is saved, the second counts, even if it is the original one', async () => {
    const app = await show(partialSitterWith('PAWS25'));
    // Holds back one reply on each path, so the save of USD is still pending when GBP is picked.
    const releases = [CHOSEN, PLANS].map((path) =>
      clients.control().fail({ path, effect: 'stall', times: 1 }),
    );
    await pickCurrency('USD');
    await pickCurrency('GBP');
    for (const release of releases) release();
    await app.settled();
    // GBP is what the server had before either pick. Dropping the second save as "unchanged" would
    // leave the member with USD.
    expect(sent('PUT', CHOSEN).map(({ body }) => body)).toEqual([
      { currencyCode: 'USD' },
      { currencyCode: 'GBP' },
    ]);
    // Looks at the last load only, whatever was loaded before it. The stored plans and the chosen
    // plan must then agree on GBP, or the page would show prices in another currency than the one
    // to be paid.
    expect(sent('GET', PLANS).at(-1)?.query).toMatchObject({ currency_code: 'GBP', promo_code: 'PAWS25' });
    expect(selectors.getPlans(app.state())[0].currencyCode).toBe('GBP');
    expect(selectors.getAccountIncompleteMembershipPlan(app.state()).currencyCode).toBe('GBP');
  });

  test('the member cannot pay while the prices in a new currency are loading', async () => {
    const app = await show('partial-sitter@example.com');
    const release = clients.control().fail({ path: PLANS, effect: 'stall', times: 1 });
    await pickCurrency('USD');
    // Waits until the chosen plan is in USD while the stored prices are still in pounds. With the
    // load running, this is the state that `usePrices` reports as `isChangingCurrency`.
    await waitFor(() =>
      expect(selectors.getAccountIncompleteMembershipPlan(app.state()).currencyCode).toBe('USD'),
    );
    expect(button('Get sitter membership')).toBeBusy();
    release();
    await app.settled();
    expect(button('Get sitter membership')).not.toBeBusy();
  });

  test('if a currency cannot be saved, its prices are not shown either', async () => {
    const app = await show('partial-sitter@example.com');
    // Limited to `PUT`, so that only saving the currency fails and not other requests to the same
    // path.
    clients.control().fail({ path: CHOSEN, method: 'PUT', effect: 'refuse', status: 500 });
    await pickCurrency('USD');
    await app.settled();
    expect(button('Select currency')).toHaveAccessibilityValue({ text: /Pound/ });
    expect(screen.getAllByText(/^from £/)).toHaveLength(3);
  });

  test('a price is hidden once the promo code or the currency has changed', async () => {
    const app = await show('partial-sitter@example.com');
    const apply = (promoCode: string) =>
      act(() =>
        app.perform(actions.app.account.applyPromoCode({ data: { promoCode, currencyCode: 'GBP' } })),
      );
    await apply('TWOWEEKS');
    expect(screen.getAllByText('14 days free trial')).toHaveLength(3);
    // Set without `times`, so the load after the later change to USD meets this failure too.
    clients.control().fail({ path: PLANS, effect: 'fail' });
    await apply('HALFPRICE');
    expect(screen.queryByText(/trial/)).toBeNull();
    // This price has no "from": it belongs to the member's chosen plan, which a card falls back on
    // when it gets no `plan`.
    expect(screen.getByText('£55.00 / year')).toBeOnTheScreen();

    clients.control().dialect = { records: 'short' };
    await pickCurrency('USD');
    await app.settled();
    expect(screen.queryByText(/ \/ year/)).toBeNull();
    expect(button('Get sitter membership')).toBeEnabled();
  });

  test('the type that an expired owner has chosen comes first, even if the reply lacks the type of the plan', async () => {
    clients.control().dialect = { records: 'short' };
    const app = await show('expired-owner@example.com');
    await userEvent.press(button('Switch to combined'));
    await app.settled();
    await app.dispatch(actions.app.navigation.back());
    // The label has changed from "Switch to" to "Renew as", so combined now counts as the member's
    // own choice.
    expect(button('Renew as combined')).toBeEnabled();
  });

  test.each([
    [
      'when the page opens again',
      async (app: Shown) => {
        await app.dispatch(actions.app.navigation.back());
        await app.dispatch(actions.app.navigation.modalNavigate({ scene: 'AccountAllMembershipPlans' }));
      },
    ],
    ['after "Try again"', () => userEvent.press(button('Try again'))],
  ])(
    'prices that failed to load in a new currency load %s, and paying does not wait for them',
    async (_when, reload) => {
      const app = await show('partial-sitter@example.com');
      // Fails a single load, so the reload further down succeeds without the failure having to be
      // lifted.
      clients.control().fail({ path: PLANS, effect: 'fail', times: 1 });
      await pickCurrency('USD');
      await app.settled();
      // Only the chosen plan has loaded in dollars. The stored prices of the others are in pounds.
      expect(screen.queryAllByText(/£/)).toEqual([]);
      expect(button('Get sitter membership')).toBeEnabled();
      await reload(app);
      await app.settled();
      expect(screen.getAllByText(/^from \$/)).toHaveLength(3);
    },
  );

  test('all plan buttons are blocked from a switch of plan until the website opens', async () => {
    const app = await show('partial-sitter@example.com');
    // Stalls the reload of the membership that follows the successful switch. `useSwitching`
    // counts this reload as part of the switch, so the buttons must stay blocked until it ends.
    const release = clients.control().fail({ path: MEMBERSHIP, effect: 'stall', times: 1 });
    await userEvent.press(button('Switch to pet parent'));
    // The button is looked up under a new label, because pet parent has become the chosen plan by
    // now.
    expect(await screen.findByRole('button', { name: /^Get pet parent membership/ })).toBeBusy();
    expect(button('Switch to sitter')).toBeDisabled();
    release();
    await app.settled();
    expect(app.scene()).toBe('WebView');
  });

  test('the return from the website removes no button, even if no price had loaded', async () => {
    const recover = clients.control().fail({ path: PLANS, effect: 'fail' });
    const app = await show('partial-sitter@example.com');
    await userEvent.press(button('Get sitter membership'));
    recover();
    // Replaces the failure with a stall, so the load on return is still open when the button is
    // checked. At that moment no price has ever been stored.
    const release = clients.control().fail({ path: PLANS, effect: 'stall' });
    await userEvent.press(button('Back'));
    expect(button('Get sitter membership')).toBeEnabled();
    release();
    await app.settled();
  });

  test('the return from the website loads the prices once', async () => {
    const app = await show('partial-sitter@example.com');
    await userEvent.press(button('Get sitter membership'));
    await app.settled();
    // Empties the log, so that the count below covers only what the return from the website
    // causes.
    clients.control().requests.clear();
    await userEvent.press(button('Back'));
    await app.settled();
    expect(sent('GET', PLANS)).toHaveLength(1);
  });

  test('a page that opens again shows the stored prices while it reloads them', async () => {
    const app = await show('partial-sitter@example.com');
    await app.dispatch(actions.app.navigation.back());
    clients.control().requests.clear();
    await app.dispatch(actions.app.navigation.modalNavigate({ scene: 'AccountAllMembershipPlans' }));
    // Checked before the page settles, since the stored prices should bridge the time until the
    // reload is done.
    expect(screen.getAllByText(/^from £/)).toHaveLength(3);
    await app.settled();
    expect(sent('GET', PLANS)).toHaveLength(1);
  });

  test('an expired member can renew, but not change the currency', async () => {
    const app = await show('expired-sitter@example.com');
    expect(screen.queryByLabelText('Select currency')).toBeNull();
    await userEvent.press(button('Renew as sitter'));
    expect(app.params()).toMatchObject({ title: 'Renew membership' });
  });

  test('prices that failed to load can be loaded again', async () => {
    const recover = clients.control().fail({ path: PLANS, effect: 'fail' });
    const app = await show('partial-sitter@example.com');
    // Lifts the failure first, or "Try again" would run into it as well.
    recover();
    await userEvent.press(button('Try again'));
    await app.settled();
    expect(screen.getAllByText(/^from £/)).toHaveLength(3);
  });
});

test('a price in a newly picked currency stays after a visit to the website', async () => {
  const params = { membershipType: 'housesitter' } as const;
  const member = 'partial-sitter@example.com';
  const app = await showScene('AccountMembershipPlanDetails', params, { clients, member });
  await app.settled();
  await pickCurrency('USD');
  await app.settled();
  await userEvent.press(button('Get sitter membership'));
  await userEvent.press(button('Back'));
  await app.settled();
  // The pattern is anchored, so it accepts a price that starts with the dollar sign but not one
  // that follows "from".
  expect(screen.getByText(/^\$/)).toBeVisible();
});

// Each reply is combined with each scene and button below, which makes 4 × 4 = 16 tests.
describe.each([
  ['fail', { effect: 'fail' }],
  ['have no yearly price', { status: 200, body: [{ ...YEAR, months: 3 }] }],
  [
    'lack the tier and the currency',
    { status: 200, body: [{ id: 11, membershipType: 'housesitter', price: 7 }] },
  ],
  ['come in another currency', { status: 200, body: [{ ...YEAR, currencyCode: 'USD' }] }],
] as const)('plans that %s', (_trouble, reply) => {
  test.each([
    ['AccountAllMembershipPlans', {}, 'Get sitter membership'],
    ['AccountAllMembershipPlans', {}, 'Switch to combined'],
    ['AccountMembershipPlanDetails', { membershipType: 'housesitter' }, 'Get sitter membership'],
    ['AccountMembershipPlanDetails', { membershipType: 'combined' }, 'Switch to a combined account'],
  ] as const)('can be paid for on %s %j with "%s"', async (scene, params, label) => {
    // `reply` is spread last: the first case turns `refuse` into `fail`, while the others keep
    // `refuse` but answer with status 200 and plans that can't be used.
    clients.control().fail({ path: PLANS, effect: 'refuse', ...reply });
    const app = await showScene(scene, params, { clients, member: 'partial-sitter@example.com' });
    await app.settled();
    expect(screen.queryByText(/\$|7\.00/)).toBeNull();
    // Without a usable plan, the buttons for switching also lead straight to the website, with no
    // popup to confirm first.
    await userEvent.press(button(label));
    expect(app.params()).toMatchObject({ pageDetails: webPages.EXPLORE_PLANS_NO_TABS });
  });
});

test('the details of a plan load once, and both the load and a switch send the promo code as a text', async () => {
  const member = partialSitterWith('TWOWEEKS');
  const app = await showScene(
    'AccountMembershipPlanDetails',
    { membershipType: 'combined' },
    { clients, member },
  );
  await app.settled();
  expect(screen.getByText('14 days free trial')).toBeOnTheScreen();
  await pickCurrency('EUR');
  await app.settled();
  // Takes the last two loads. If the pick caused two loads instead of one, `atOpening` would be in
  // EUR and the next check would fail.
  const [atOpening, afterPick] = app.dispatched(actions.api.plans.load).slice(-2);
  // `toEqual` rejects additional filters, so the load at opening has no `variation`, unlike the
  // one after the pick.
  expect(atOpening.filters).toEqual({
    currency_code: 'GBP',
    promo_code: 'TWOWEEKS',
    'tiers[]': PLAN_TIER_LIST,
  });
  expect(afterPick.filters).toMatchObject({ currency_code: 'EUR', variation: 'not-real' });

  await userEvent.press(button('Switch to a combined account'));
  expect(await screen.findByText(/The sits you’ve saved will stay/)).toBeOnTheScreen();
  await userEvent.press(button('OK'));
  await app.settled();
  expect(sent('POST', CHOSEN)[0].body).toEqual({
    membershipPlanId: 31,
    currencyCode: 'EUR',
    promoCode: 'TWOWEEKS',
  });
  // After the switch the plan page is gone from the stack, so going back can't lead to it.
  expect(app.stack()).toEqual(['Account']);
});

test('"Try again" loads the price of a plan in the currency that was picked', async () => {
  const params = { membershipType: 'housesitter' } as const;
  const app = await showScene('AccountMembershipPlanDetails', params, {
    clients,
    member: 'partial-sitter@example.com',
  });
  await app.settled();
  clients.control().fail({ path: PLANS, effect: 'fail', times: 1 });
  await pickCurrency('USD');
  await app.settled();
  clients.control().requests.clear();
  await userEvent.press(button('Try again'));
  await app.settled();
  // The single entry proves both the currency and that one press causes one load.
  expect(sent('GET', PLANS)).toMatchObject([{ query: { currency_code: 'USD' } }]);
});

test('the details of a plan allow paying before its price has loaded, and show no price of a former member', async () => {
  const scene = 'AccountMembershipPlanDetails';
  const params = { membershipType: 'housesitter' } as const;
  const app = await showScene(scene, params, { clients, member: partialSitterWith('HALFPRICE') });
  await app.settled();
  expect(screen.getByText('£45.00 / year')).toBeOnTheScreen();
  await app.dispatch(actions.app.logout());
  await app.settled();

  // Stalled before the login, so no price of the new member can arrive before the checks. Any
  // yearly price on the screen would be left over from the former member, whose plan cost £45.00.
  const release = clients.control().fail({ path: PLANS, effect: 'stall' });
  const data = { username: 'partial-sitter@example.com', password: PASSWORD };
  await act(() => app.perform(actions.app.authenticate({ data })));
  await app.dispatch(actions.app.navigation.modalNavigate({ scene, params }));
  expect(button('Get sitter membership')).toBeEnabled();
  expect(button('Get sitter membership')).not.toBeBusy();
  expect(screen.queryByText(/ \/ year/)).toBeNull();
  release();
  await app.settled();
});

describe('a failed switch of plan', () => {
  // Opens the plan for a combined account, confirms the switch and has the server refuse it. Only
  // the `POST` fails, so the chosen plan itself can still be loaded.
  async function failToSwitch(member: string) {
    const params = { membershipType: 'combined' } as const;
    const app = await showScene('AccountMembershipPlanDetails', params, { clients, member });
    await app.settled();
    clients.control().fail({ path: CHOSEN, method: 'POST', effect: 'refuse', status: 500 });
    await userEvent.press(button('Switch to a combined account'));
    await userEvent.press(await screen.findByRole('button', { name: 'OK' }));
    await app.settled();
    return app;
  }

  test('shows an error toast, and can be tried again', async () => {
    const app = await failToSwitch('partial-sitter@example.com');
    expect(app.toasts()).toEqual([texts.error.planNotSwitched]);
    // The popup has to open a second time, which shows that a failed switch doesn't leave the
    // button blocked.
    await userEvent.press(button('Switch to a combined account'));
    expect(await screen.findByText(/The sits you’ve saved will stay/)).toBeOnTheScreen();
  });

  test('shows a popup if there is a promo code', async () => {
    const app = await failToSwitch(partialSitterWith('TWOWEEKS'));
    expect(app.popups()).toMatchObject([{ title: texts.popup.createIncompleteMembershipPlanError.title }]);
  });
});
