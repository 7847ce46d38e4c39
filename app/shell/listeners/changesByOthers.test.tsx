import { act, screen } from '@testing-library/react-native';
import type { Application, Side } from '../../../sandbox/marketplace/records';
import { type Step, takeStep } from '../../../sandbox/worlds/history';
import { actions } from '../../actions/actions';
import type { ParamsOf } from '../../model/navigation/params';
import type { SceneName } from '../../model/navigation/scenes';
import { marketplaceForTests } from '../../testing/marketplace';
import { showScene } from '../../testing/showScene';
import { reloadAfterAbsence } from './absences';

jest.setTimeout(60_000);

const clients = marketplaceForTests();
const { control, createOwnerAndSitter } = clients;

type Pair = ReturnType<typeof createOwnerAndSitter>;
type Text = string | RegExp;

/** Once others have made the `change`, the text `before` disappears and the text `after` appears. Each may be left out. */
interface ChangeByOthers {
  as: Side;
  scene: SceneName;
  params?: object;
  before?: Text;
  after?: Text;
  change: () => void;
}

function decide(application: Application, step: Step) {
  takeStep(control().marketplace, application, step, { sendDate: control().clock.ago(0), isRead: false });
}

const idsOf = ({ sit, home }: Pair) => ({ assignmentId: sit.id, listingId: home.id });

const conversation = (contactType: Side, { owner, sitter, profileId, home }: Pair) =>
  ({
    as: contactType === 'owner' ? 'sitter' : 'owner',
    scene: 'Conversation',
    params: { contactType, ownerId: owner.id, sitterId: sitter.id, profileId, listingId: home.id },
  }) as const;

/** Creates a sit that ends today. Returns the change after which it ended yesterday. */
function endingSit({ make, home, sitter }: Pair) {
  const earlier = make.sit(home, { from: -40, to: -30, sitter });
  make.review(earlier);
  make.feedback(earlier);
  const sit = make.sit(home, { from: -9, to: 0, sitter });
  return () => Object.assign(sit, { endDate: control().clock.day(-1) });
}

const agreedSit = ({ make, sit, sitter }: Pair) =>
  make.application(sit, sitter, { history: ['application-confirmed', 'assignment-confirmed'] });

/** The owner calls off a sit that both have agreed to, and then does the next step. */
function calledOffSit(pair: Pair, next?: () => void): ChangeByOthers {
  const application = agreedSit(pair);
  return {
    as: 'sitter',
    scene: 'SitterAssignment',
    params: idsOf(pair),
    before: /to go/i,
    after: /isn’t available/,
    change() {
      decide(application, 'assignment-unconfirmed');
      next?.();
    },
  };
}

const CHANGES: Record<string, (pair: Pair) => ChangeByOthers> = {
  'an owner can review a sit that has ended': (pair) => ({
    as: 'owner',
    scene: 'OwnerListingReviews',
    after: 'Leave a review',
    change: endingSit(pair),
  }),
  'a sitter can leave feedback for a sit that has ended': (pair) => ({
    as: 'sitter',
    scene: 'SitterProfileFeedbacks',
    after: 'Leave feedback',
    change: endingSit(pair),
  }),
  'an owner can confirm a second sitter after the first has declined': (pair) => {
    const { make, sit, sitter, newSitter } = pair;
    const first = make.application(sit, newSitter('Max Rowe'), { history: ['application-confirmed'] });
    make.application(sit, sitter);
    return {
      ...conversation('sitter', pair),
      before: /already confirmed/,
      change: () => decide(first, 'sitconfirmation-declined'),
    };
  },
  'a sitter can answer an invitation once they are verified': (pair) => {
    const { make, sit, sitter, profile } = pair;
    make.invitation(sit, sitter);
    profile.isIncomplete = true;
    return {
      ...conversation('owner', pair),
      before: 'Complete profile to respond',
      after: 'Apply',
      change: () => Object.assign(profile, { isIncomplete: false }),
    };
  },
  'a sitter can open the welcome guide once it is shared': (pair) => {
    agreedSit(pair);
    pair.sit.guide = { shared: false, requested: true };
    return {
      as: 'sitter',
      scene: 'SitterAssignment',
      params: idsOf(pair),
      before: 'Welcome Guide (requested)',
      after: 'Welcome Guide',
      change: () =>
        Object.assign(pair.sit.guide ?? {}, { shared: true, publishedAt: control().clock.ago(0) }),
    };
  },
  'a sitter is shown the way to the corrected address': (pair) => {
    agreedSit(pair);
    pair.sit.guide = { shared: true, requested: false, publishedAt: control().clock.ago(9) };
    return {
      as: 'sitter',
      scene: 'SitterAssignment',
      params: idsOf(pair),
      after: '12 Harbour Street',
      change: () =>
        Object.assign(pair.home.welcomeGuide?.homeDetails ?? {}, { address: '12 Harbour Street' }),
    };
  },
  'a sitter reads a corrected section of the welcome guide': (pair) => {
    agreedSit(pair);
    pair.sit.guide = { shared: true, requested: false, publishedAt: control().clock.ago(9) };
    return {
      as: 'sitter',
      scene: 'SitterWelcomeGuideDetails',
      params: { ...idsOf(pair), type: 'wifiPhoneTVAudio' },
      after: 'The new password is Bruno7',
      change: () =>
        Object.assign(pair.home.welcomeGuide?.homeDetails ?? {}, {
          wifiDetails: 'The new password is Bruno7',
        }),
    };
  },
  'a sitter reads what a pet needs now': (pair) => {
    agreedSit(pair);
    const [{ id, name }] = pair.home.pets;
    return {
      as: 'sitter',
      scene: 'SitterOwnerListingPet',
      params: { id, name, listingId: pair.home.id },
      after: 'Two pills at noon',
      change: () => Object.assign(pair.home.pets[0], { description: 'Two pills at noon' }),
    };
  },
  'an owner sees who has agreed to sit': (pair) => {
    const application = pair.make.application(pair.sit, pair.sitter, { history: ['application-confirmed'] });
    return {
      as: 'owner',
      scene: 'OwnerAssignment',
      params: idsOf(pair),
      after: /Gus/,
      change: () => decide(application, 'assignment-confirmed'),
    };
  },
  'an owner’s home has no last minute dates once a sitter has agreed': ({ make, home, sitter }) => {
    const sit = make.sit(home, { from: 3, to: 5 });
    const application = make.application(sit, sitter, { history: ['application-confirmed'] });
    return {
      as: 'owner',
      scene: 'Listing',
      params: { id: home.id },
      before: 'LAST MIN',
      change: () => decide(application, 'assignment-confirmed'),
    };
  },
  'a sitter no longer sees a sit that the owner has called off': (pair) => calledOffSit(pair),
  'a sitter no longer sees a sit that another sitter has now': (pair) =>
    calledOffSit(pair, () => agreedSit({ ...pair, sitter: pair.newSitter('Max Rowe') })),
  'a sitter reads that a home needs nobody any more': (pair) => ({
    as: 'sitter',
    scene: 'SitterOwnerListing',
    params: { id: pair.home.id },
    after: 'Currently not in need of a sitter',
    change: () => Object.assign(pair.sit, { isDeleted: true }),
  }),
  'a member sees the free months that a friend has brought': ({ owner }) => ({
    as: 'owner',
    scene: 'AccountReferFriends',
    after: /^months of free membership/,
    change: () => Object.assign(owner, { referAFriendMonthsEarned: 2 }),
  }),
};

const isShown = (text: Text | undefined) => text !== undefined && screen.queryAllByText(text).length > 0;

describe.each(['that is open', 'that is opened anew'])('after an absence, on a page %s', (when) => {
  test.each(Object.entries(CHANGES))('%s', async (_title, prepare) => {
    const pair = createOwnerAndSitter();
    const { as, scene, params = {}, before, after, change } = prepare(pair);
    const member = pair[as].settings.email;
    const app = await showScene(scene, params as ParamsOf<typeof scene>, { clients, member });
    await app.settled();
    expect({ before: isShown(before), after: isShown(after) }).toEqual({
      before: Boolean(before),
      after: false,
    });

    const { back, modalNavigate } = actions.app.navigation;
    const isOpenedAnew = when === 'that is opened anew';
    if (isOpenedAnew) await app.dispatch(back());
    change();
    await act(async () => reloadAfterAbsence(app.store, Date.now() - 31_000));
    await app.settled();
    if (isOpenedAnew)
      await app.dispatch(modalNavigate({ scene, params } as Parameters<typeof modalNavigate>[0]));
    await app.settled();
    expect({ before: isShown(before), after: isShown(after) }).toEqual({
      before: false,
      after: Boolean(after),
    });
  });
});

test('a visitor who returns to the registration sends nothing', async () => {
  const app = await showScene('Register', {}, { clients });
  await app.settled();
  control().requests.clear();
  await act(async () => reloadAfterAbsence(app.store, Date.now() - 31_000));
  await app.settled();
  expect(clients.requests()).toEqual([]);
});

describe('without an absence', () => {
  async function openSit() {
    const pair = createOwnerAndSitter();
    const { make, sit, sitter, owner } = pair;
    const application = make.application(sit, sitter, { history: ['application-confirmed'] });
    const options = { clients, member: owner.settings.email };
    const app = await showScene('OwnerAssignment', idsOf(pair), options);
    await app.settled();
    expect(isShown(/Gus/)).toBe(false);
    return { ...pair, app, agree: () => decide(application, 'assignment-confirmed') };
  }

  test('the home screen lists a sit that has been agreed, even without a push', async () => {
    const { make, sit, sitter, owner } = createOwnerAndSitter();
    const application = make.application(sit, sitter, { history: ['application-confirmed'] });
    const app = await showScene('Dashboard', {}, { clients, member: owner.settings.email });
    await app.settled();
    expect([isShown('MY DATES'), isShown('MY SITTERS')]).toEqual([true, false]);
    await app.dispatch(actions.app.navigation.reset('Account'));
    decide(application, 'assignment-confirmed');
    jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 17 * 60_000);
    await app.dispatch(actions.app.navigation.reset('Dashboard'));
    await app.settled();
    expect([isShown('MY DATES'), isShown('MY SITTERS')]).toEqual([false, true]);
  });

  test('a push about a message reloads the page on top', async () => {
    const { app, agree, owner, sitter } = await openSit();
    agree();
    const body = { sentBy: 'sitter' as const, ownerId: owner.id, sitterId: sitter.id };
    const payload = { type: 'message', body, userId: sitter.id };
    const push = { state: 'foreground', payload } as const;
    await app.dispatch(actions.app.notifications.handlePushNotification({ data: push }));
    await app.settled();
    expect(isShown(/Gus/)).toBe(true);
  });

  const open = (pair: Pair) => actions.app.navigation.modalNavigate(conversation('sitter', pair));

  test('a new message in a conversation reloads the page below it', async () => {
    const { app, agree, ...pair } = await openSit();
    // The sign-in has just made everything stale. A new message within a second of that wouldn't do so again.
    jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 60_000);
    await app.dispatch(open(pair as Pair));
    await app.settled();
    agree();
    await app.dispatch(actions.app.owner.refreshConversation({ data: { contactId: pair.sitter.id } }));
    await app.settled();
    await app.dispatch(actions.app.navigation.back());
    await app.settled();
    expect(isShown(/Gus/)).toBe(true);
  });

  test.each<[string, (app: Awaited<ReturnType<typeof openSit>>['app'], pair: Pair) => Promise<unknown>]>([
    ['15 seconds in another app', async ({ store }) => reloadAfterAbsence(store, Date.now() - 15_000)],
    ['the inbox has loaded', (app) => app.dispatch(actions.api.messages.load({ forceReload: true }))],
    [
      'the first visit to a conversation',
      async (app, pair) => {
        await app.dispatch(open(pair));
        await app.settled();
        await app.dispatch(actions.app.navigation.back());
      },
    ],
  ])('a decision of the sitter shows on the page after %s', async (_what, look) => {
    const { app, agree, ...pair } = await openSit();
    await app.dispatch(actions.api.messages.load());
    await app.settled();
    // The sign-in has just made everything out of date. News within a second of that wouldn't do so again.
    jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 60_000);
    agree();
    await act(() => look(app, pair as Pair));
    await app.settled();
    expect(isShown(/Gus/)).toBe(true);
  });

  test('in a lively chat on a slow line, few requests are sent', async () => {
    const { app, ...pair } = await openSit();
    await app.dispatch(open(pair as Pair));
    await app.settled();
    control().requests.clear();
    control().fail({ path: '/api/*', effect: 'late', delay: 100 });
    const { owner, sitter, make } = pair;
    const stop = control().onPush(owner.id, ({ payload }) =>
      app.store.dispatch(
        actions.app.notifications.handlePushNotification({ data: { state: 'foreground', payload } }),
      ),
    );
    for (let nth = 0; nth < 8; nth += 1) {
      await act(async () => void make.message(owner, sitter, { by: 'sitter', body: `${nth}` }));
      await act(() => new Promise((resolve) => setTimeout(resolve, 40)));
    }
    await app.settled();
    stop();
    expect(clients.requests().length).toBeLessThan(40);
  });
});
