/*
 * Walks through an application in the app against a simulated marketplace: the listing's dates,
 * the advice, the message, the preview and the conversation that follows. Small helpers press,
 * tick and type as a sitter would. Between steps, the tests change the marketplace's records or
 * make requests fail, let the app reload or settle, then check the screen, the navigation stack,
 * the draft or the requests sent. Order matters: data for the first load must exist before the
 * scene is shown, and a failure must be set up before the request it is meant for.
 */
import { fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import type { Step } from '../../../sandbox/worlds/history';
import { actions } from '../../actions/actions';
import { AppConfig } from '../../config/AppConfig';
import { webPages } from '../../model/webPages';
import { experiments } from '../../platform/experiments';
import { selectors } from '../../selectors/selectors';
import { marketplaceForTests } from '../../testing/marketplace';
import { showScene } from '../../testing/showScene';
import { texts } from '../../texts/texts';

/**
 * Shared by the tests of this file. Each test creates its own owner and sitter in it.
 */
const clients = marketplaceForTests();

type Pair = ReturnType<typeof clients.createOwnerAndSitter>;

/**
 * `getByText` throws if there is no match or more than one, so texts that can occur repeatedly,
 * such as "Edit", are pressed through `getAllByText` instead.
 */
const press = (text: string | RegExp) => userEvent.press(screen.getByText(text));
/**
 * Positions count just the dates that have a checkbox. They shift when a date stops being
 * selectable.
 */
const tick = (position: number) => userEvent.press(screen.getAllByRole('checkbox')[position]);
const button = (name: string) => screen.getByRole('button', { name });
/**
 * Scroll and layout events are fired at the native scroll view, so this looks for the host element
 * by its type inside the scene.
 */
const scroller = (scene: string) =>
  screen.getByTestId(scene).queryAll(({ type }) => type === 'RCTScrollView')[0];
const field = () => screen.getByPlaceholderText("Tell them why you're perfect for their sit.");

/** Opens a listing with one period of dates as a sitter. Sitters who have had a sit before get no advice. */
async function openListing(given?: (pair: Pair) => unknown, { hasSat = true } = {}) {
  const pair = clients.createOwnerAndSitter();
  const { make, home, sitter } = pair;
  // Days are counted from today: this sit ended 13 days ago, which gives the sitter the past sit
  // that spares them the advice.
  if (hasSat) make.sit(home, { from: -20, to: -13, sitter });
  // Runs before the scene is shown, so that the first requests already meet the changed records or
  // failures.
  given?.(pair);
  const app = await showScene(
    'SitterOwnerListing',
    { id: home.id },
    { clients, member: sitter.settings.email },
  );
  await app.settled();
  // `draft` is a function because it has to read the state at the time of the check, not the one
  // at the start.
  return { ...pair, app, draft: () => selectors.app.getApplication(app.state(), home.id) };
}

/**
 * Needs a date to be selected already. The text replaces what the field contains, so a test that
 * checks for a kept text must not call this again first.
 */
async function write(text: string) {
  await press('Apply to sit');
  await fireEvent.changeText(field(), text);
}

async function send() {
  // The button stays disabled until the page is ready to send. Five seconds leave more room than
  // the default of `waitFor`, which is one second.
  await waitFor(() => expect(button('Confirm and send')).toBeEnabled(), { timeout: 5000 });
  await press('Confirm and send');
}

describe('the dates bar', () => {
  test.each<[string, Partial<Pair['sit']>, Step[] | null]>([
    ['Reviewing applications', { isReviewing: true }, null],
    ['Currently not in need of a sitter', { isPrivate: true }, null],
    ['Already invited', { isPrivate: true }, []],
    ['Already applied', { isPrivate: true }, ['invitation-acknowledged']],
    ['Currently not in need of a sitter', { isPrivate: true }, ['invitation-declined']],
  ])('shows "%s" for dates that are %j, with an invitation after %j', async (text, state, history) => {
    await openListing(({ make, sit, sitter }) => {
      Object.assign(sit, state);
      // Null means no invitation at all, while an empty history is an invitation without a
      // reaction. That is why the second and third rows differ although the dates are in the same
      // state.
      if (history) make.invitation(sit, sitter, { history });
    });
    expect(screen.getByText(text)).toBeOnTheScreen();
  });

  test('says why dates are not available, and clears the selection when it is closed', async () => {
    await openListing(({ make, home, sitter }) => {
      make.application(make.sit(home, { from: 30, to: 33 }), sitter);
      // With the listing's own dates, the one applied for above and these two invitations, there
      // are 1 + 1 + 2 = 4 periods. Three of them can't be chosen, which leaves the single checkbox
      // expected below.
      for (const from of [0, 40]) make.invitation(make.sit(home, { from, to: from + 3 }), sitter);
    });
    await press('View dates (4)');
    expect(screen.getByText('Already applied / 1 applicant')).toBeOnTheScreen();
    expect(screen.getAllByText(/^Already invited \/ \d/)).toHaveLength(2);
    expect(screen.getAllByRole('checkbox')).toHaveLength(1);
    await tick(0);
    expect(button('Apply to sit')).toBeOnTheScreen();
    // Closing the list must drop the tick made before. Opened again, the bar asks for dates
    // instead of offering "Apply to sit".
    await userEvent.press(screen.getByLabelText('Close'));
    await press('View dates (4)');
    expect(screen.getByText('Select dates to apply')).toBeOnTheScreen();
  });

  test('deselects a date that the owner withdraws', async () => {
    const { app, home, sit } = await openListing(({ make, home }) => make.sit(home, { from: 30, to: 33 }));
    await press('View dates (2)');
    await tick(0);
    // Changes the record on the server only. The app learns of it through the forced reload that
    // follows, and the ticked date must then drop out of the selection.
    sit.isReviewing = true;
    await app.dispatch(
      actions.api.search.loadListing({ forceReload: true, shadowUpdate: true, data: { id: home.id } }),
    );
    await app.settled();
    expect(screen.getByText('Select dates to apply')).toBeOnTheScreen();
  });

  test('reloads the dates when it opens the list, which stays closed after all of them are gone', async () => {
    const { app, home, sit } = await openListing();
    sit.isReviewing = true;
    const now = Date.now();
    // Moves the clock 20 × 60,000 ms = 20 minutes ahead, so that the listing loaded at the start
    // counts as outdated. No reload is dispatched here: the new text has to come from opening the
    // list.
    jest.spyOn(Date, 'now').mockReturnValue(now + 20 * 60_000);
    await press('View date');
    await app.settled();
    expect(screen.getByText('Reviewing applications')).toBeOnTheScreen();

    sit.isReviewing = false;
    await app.dispatch(actions.api.search.loadListing({ forceReload: true, data: { id: home.id } }));
    await app.settled();
    expect(screen.getByText('View date')).toBeOnTheScreen();
    // The dates are available again, but the list must not spring open by itself. "Apply to sit"
    // would show that it had.
    expect(screen.queryByText('Apply to sit')).toBeNull();
  });

  test('does not select a single date for which the sitter has already applied', async () => {
    // A listing's only date is normally selected as soon as the list opens, which is why other
    // tests write without a tick. This application has to prevent that.
    await openListing(({ make, sit, sitter }) => make.application(sit, sitter));
    await press('View date');
    expect(screen.getByText('Select dates to apply')).toBeOnTheScreen();
  });

  test.each([
    ['sitter', -30, 'Renew membership', 'AccountSettingsMemberships'],
    ['sitter', null, 'Get membership to apply', 'WebView'],
    ['owner', null, 'Explore memberships', 'AccountAllMembershipPlans'],
  ] as const)('offers a %s whose membership ends in %s days "%s"', async (kind, expiresIn, text, scene) => {
    const { make, home } = clients.createOwnerAndSitter();
    // A number below zero is a membership that has run out, here 30 days ago, and null is none at
    // all. This member takes the place of the pair's sitter, so the scene is shown without
    // `openListing`.
    const member = make[kind]({ name: 'Ida Hart', expiresIn }).settings.email;
    const app = await showScene('SitterOwnerListing', { id: home.id }, { clients, member });
    await app.settled();
    await press('View date');
    expect(screen.queryByRole('checkbox')).toBeNull();
    expect(screen.queryByText(/applicant/)).toBeNull();
    await press(text);
    await app.settled();
    expect(app.scene()).toBe(scene);
  });

  test.each([
    ['failed to load at the start', true],
    ['still fails to load', false],
  ])('does not ask to complete a profile that %s', async (_, stopsFailing) => {
    const path = '/api/*/sitter/profile/';
    // Set up inside the callback, so the failure already hits the profile's first load.
    const { app } = await openListing(() => clients.control().fail({ path, effect: 'refuse', status: 500 }));
    // In the first case the next attempt succeeds, in the second the profile remains unknown. Both
    // must lead to "Apply to sit", because an unknown profile is no proof of an incomplete one.
    if (stopsFailing) clients.control().failures.turnAllOff();
    await press('View date');
    await app.settled();
    expect(button('Apply to sit')).toBeOnTheScreen();
  });

  test('opens the profile editor for a sitter who lacks the required checks', async () => {
    // Switches on this one flag; the mock answers false for the others.
    jest
      .spyOn(experiments, 'isFeatureEnabled')
      .mockImplementation((flag) => flag === 'web_feature_evident_checks');
    const { app, draft } = await openListing();
    await press('View date');
    await press('Complete profile to apply');
    expect(app.params().pageDetails).toBe(webPages.ACCOUNTS_PROFILE_EDIT);
    // Being sent to the profile editor must not leave a draft behind.
    expect(draft()).toBeUndefined();
  });
});

test('the advice must be scrolled to its end, unless it fits the screen', async () => {
  const { app } = await openListing(undefined, { hasSat: false });
  await press('View date');
  await press('Apply to sit');
  const advice = scroller('sitter-application-guidance');
  // The content's height is given relative to the window, so that `overflow` is what doesn't fit
  // on it.
  const measure = (overflow: number) =>
    fireEvent(advice, 'contentSizeChange', 375, AppConfig.window.height + overflow);
  const scrollTo = (y: number) => fireEvent.scroll(advice, { nativeEvent: { contentOffset: { y } } });

  // With 300 points of overflow, an offset of 205 leaves 300 - 205 = 95, which still counts as the
  // end, while 204 leaves 96 and doesn't. Scrolling back by that one point disables the button
  // again.
  await measure(300);
  await scrollTo(205);
  expect(button('Continue')).toBeEnabled();
  await scrollTo(204);
  expect(button('Continue')).toBeDisabled();
  // Without overflow the button must work although the offset is still 204, since there may be
  // nothing to scroll.
  await measure(0);
  await press('Continue');
  expect(app.stack().slice(-2)).toEqual(['SitterOwnerListing', 'ApplicationMessage']);
});

test('an application needs a text, and the mark that an iPhone leaves after a dictation is none', async () => {
  await openListing();
  await press('View date');
  // U+FFFC is the object replacement character. It is not whitespace, so trimming alone would let
  // it pass as a text.
  await write('\uFFFC');
  expect(button('Continue')).toBeDisabled();
  await fireEvent.changeText(field(), 'Hi\uFFFC');
  expect(button('Continue')).toBeEnabled();
});

test('the text is kept after a swipe back, but not after "Discard"', async () => {
  const { app, draft } = await openListing();
  await press('View date');
  await write('Dear Ada');
  // Stands for the swipe. The close button further down takes another path, on which the sitter is
  // offered to discard the draft.
  await app.dispatch(actions.app.navigation.back());
  await press('View date');
  await press('Apply to sit');
  expect(field()).toHaveDisplayValue('Dear Ada');

  await userEvent.press(screen.getByLabelText('close'));
  await press('Discard');
  expect([app.scene(), draft()]).toEqual(['SitterOwnerListing', undefined]);
});

test.each([
  ['phones', ['cursor', 'height']],
  ['browsers', ['height', 'cursor']],
])(
  'with the order of events on %s, the page scrolls when text is added at the end, but not in the middle',
  async (_, order) => {
    await openListing();
    await press('View date');
    await write('Dear Ada');
    const page = scroller('sitter-application-message');
    // The mock sits on the prototype, so it counts calls from whichever scroll view makes them. It
    // is therefore cleared right before each measured step.
    const { scrollToEnd } = jest.mocked(ScrollView.prototype as unknown as ScrollView);
    const put = (cursor: number) =>
      fireEvent(field(), 'selectionChange', { nativeEvent: { selection: { start: cursor, end: cursor } } });
    async function paste(words: string, place: number) {
      const text: string = field().props.value;
      // Read anew for each paste, because the second one builds on the text that the first has
      // left.
      await put(place);
      scrollToEnd.mockClear();
      await fireEvent.changeText(field(), text.slice(0, place) + words + text.slice(place));
      for (const event of order) {
        if (event === 'cursor') await put(place + words.length);
        else await fireEvent(page, 'contentSizeChange', 375, 2000);
      }
      return scrollToEnd.mock.calls.length;
    }
    // The first paste goes in at 8, the end of "Dear Ada", and leaves the cursor at 10 of 10
    // characters: one scroll. The second goes in at 4 and leaves it at 8 of 14, in the middle:
    // none.
    expect([await paste(',\n', 'Dear Ada'.length), await paste('est\n', 'Dear'.length)]).toEqual([1, 0]);
  },
);

test('when the keyboard opens, the page scrolls to its end only if the cursor is there', async () => {
  await openListing();
  await press('View date');
  await write('Dear Ada');
  const page = scroller('sitter-application-message');
  const { scrollToEnd } = jest.mocked(ScrollView.prototype as unknown as ScrollView);
  async function callsFor(cursor: number) {
    const selection = { start: cursor, end: cursor };
    await fireEvent(field(), 'selectionChange', { nativeEvent: { selection } });
    const calls: number[] = [];
    // The page shrinks from 688 to 500 and to 388 as the keyboard takes its space, then grows
    // back. Just the two shrinking steps may scroll, hence 0, 1, 1, 0 with the cursor at the end.
    for (const height of [688, 500, 388, 688]) {
      scrollToEnd.mockClear();
      await fireEvent(page, 'layout', { nativeEvent: { layout: { height } } });
      calls.push(scrollToEnd.mock.calls.length);
    }
    return calls;
  }
  expect(await callsFor('Dear Ada'.length)).toEqual([0, 1, 1, 0]);
  expect(await callsFor('Dear'.length)).toEqual([0, 0, 0, 0]);
});

/** The reply arrives once `release` is called. */
async function sendSlowly() {
  const listing = await openListing();
  await press('View date');
  await write('Dear Ada');
  await press('Continue');
  await listing.app.settled();
  // Set up after the app has settled and before sending, so that it is the application itself that
  // hangs. Until `release` is called, a test can act while the request is under way.
  const release = clients.control().fail({ path: '/api/*/sitter/applications/', effect: 'stall' });
  await send();
  return { ...listing, release };
}

test('an application for one date is sent once, deletes its draft, and is counted on the listing', async () => {
  const { app, draft, sit, release } = await sendSlowly();
  expect(button('Confirm and send')).toBeBusy();
  release();
  await app.settled();

  // Keeps the POST requests, so that other requests to this path don't count. `toMatchObject` also
  // compares the length of arrays, so a second POST would fail the test too.
  const sent = clients.sent('sitter/applications/').filter(({ method }) => method === 'POST');
  expect(sent.map(({ body }) => body)).toMatchObject([{ assignmentId: sit.id, message: 'Dear Ada' }]);
  // The message and the preview must be gone from the stack, so that going back leads to the
  // listing.
  expect(app.stack().slice(-2)).toEqual(['SitterOwnerListing', 'Conversation']);
  expect(draft()).toBeUndefined();

  await app.dispatch(actions.app.navigation.back());
  await press('View date');
  expect(screen.getByText('Already applied / 1 applicant')).toBeOnTheScreen();
});

describe('an application that is being sent', () => {
  async function leaveWhileSending() {
    const { app, release } = await sendSlowly();
    // Goes from the preview back to the message page, whose close button then leads to the
    // listing.
    await app.dispatch(actions.app.navigation.back());
    await userEvent.press(screen.getByLabelText('close'));
    return { app, release };
  }

  test('can be left without an offer to discard it', async () => {
    const { app, release } = await leaveWhileSending();
    expect([app.scene(), screen.queryByText('Discard')]).toEqual(['SitterOwnerListing', null]);
    release();
    await app.settled();
    // A sitter who has left stays on the listing and learns of the success from a toast alone.
    expect([app.toasts(), app.scene()]).toEqual([[texts.toast.applicationSent], 'SitterOwnerListing']);
  });

  test('opens the conversation if its page was opened again, and is reported once', async () => {
    const { app, release } = await leaveWhileSending();
    await press('View date');
    // This text is a new draft and not part of the request under way, whose success is therefore
    // reported with a different toast.
    await write('Dear Ada, one more thing');
    release();
    await app.settled();
    expect(app.toasts()).toEqual([texts.toast.applicationSentEarlier]);
    expect(app.stack().slice(-2)).toEqual(['SitterOwnerListing', 'Conversation']);
  });
});

describe('an application that has arrived although its reply was lost', () => {
  async function sendAndLoseReply() {
    const { app, draft } = await openListing();
    await press('View date');
    await write('Dear Ada');
    await press('Continue');
    await app.settled();
    const fail = { effect: 'fail', times: 1 } as const;
    // With `carriesOut` the marketplace stores the application although the app sees a failure.
    // The next line also makes one GET for the owner's listing fail, so that the app can't find
    // out from it straight away.
    clients.control().fail({ ...fail, method: 'POST', path: '*/sitter/applications/', carriesOut: true });
    clients.control().fail({ ...fail, method: 'GET', path: '/api/*/sitter/owner/*' });
    await send();
    await app.settled();
    await app.dispatch(actions.app.navigation.back());
    return { app, draft };
  }

  test('opens the conversation when the sitter is about to discard it', async () => {
    const { app, draft } = await sendAndLoseReply();
    await userEvent.press(screen.getByLabelText('close'));
    await app.settled();
    expect([app.stack().slice(-2), draft()]).toEqual([['SitterOwnerListing', 'Conversation'], undefined]);
    // The first toast belongs to the failed sending, the second to the later discovery that the
    // application had arrived.
    expect(app.toasts()).toEqual([texts.error.notLoaded, texts.toast.applicationSent]);
  });

  test('opens the conversation even while the sitter is editing the dates', async () => {
    const { app } = await sendAndLoseReply();
    // Holds back the listing, so that the news of the application arrives when the sitter is
    // already in the date editor.
    const release = clients.control().fail({ path: '/api/*/sitter/owner/*', effect: 'stall' });
    await press('Continue');
    await userEvent.press(screen.getAllByText('Edit')[0]);
    expect(app.scene()).toBe('ApplicationEdit');
    release();
    await app.settled();
    expect(app.stack().slice(-2)).toEqual(['SitterOwnerListing', 'Conversation']);
  });

  test('is counted on the listing after its draft was discarded', async () => {
    const { app } = await sendAndLoseReply();
    // One more failed request keeps the app from discovering the application on closing, so
    // "Discard" is offered after all.
    clients.control().fail({ path: '*/sitter/*', effect: 'fail', times: 1 });
    await userEvent.press(screen.getByLabelText('close'));
    await press('Discard');
    await app.settled();
    await press('View date');
    await app.settled();
    expect(screen.getByText(/^Already applied/)).toBeOnTheScreen();
  });
});

test('several dates are sent in one request, in the order in which the sitter has ticked them', async () => {
  const later: string[] = [];
  const { app, sit } = await openListing(({ make, home }) =>
    later.push(...[30, 40].map((from) => make.sit(home, { from, to: from + 3 }).id)),
  );
  await press('View dates (3)');
  // Position 2 is the period that starts in 40 days. The listing's own dates are at 0 and those in
  // 30 days at 1.
  await tick(2);
  await write('Dear Ada');
  await press('Continue');
  await app.settled();

  await userEvent.press(screen.getAllByText('Edit')[0]);
  // Unticks the one date chosen so far. An empty selection can't be saved.
  await tick(2);
  expect(button('Save & continue')).toBeDisabled();
  // Ticked in the order 1, 0, against the order of the list. The request must name `later[0]`
  // first and the listing's own dates second.
  await tick(1);
  await tick(0);
  await press('Save & continue');
  await send();
  await app.settled();
  expect(clients.sent('/batch/').map(({ body }) => body)).toMatchObject([
    { assignmentId: [Number(later[0]), Number(sit.id)] },
  ]);
});

test('dates that are gone must be replaced before the application is sent, and its text stays', async () => {
  const { app, make, home, sit } = await openListing();
  await press('View date');
  await write('Dear Ada');
  await press('Continue');
  await app.settled();
  // Dates under review are still listed but block sending. Further down they are deleted, which
  // shows a different message and blocks it as well.
  sit.isReviewing = true;
  await app.dispatch(actions.app.reloadAll());
  await app.settled();
  expect(screen.getByText('Reviewing applications')).toBeOnTheScreen();
  expect(button('Confirm and send')).toBeDisabled();

  sit.isDeleted = true;
  // A new period is open now, but it must not replace the lost one by itself: sending stays
  // disabled until the sitter chooses.
  make.sit(home, { from: 30, to: 33 });
  await app.dispatch(actions.app.reloadAll());
  await app.settled();
  expect(screen.getByText('These dates are no longer open.')).toBeOnTheScreen();
  expect(button('Confirm and send')).toBeDisabled();

  await userEvent.press(screen.getAllByText('Edit')[0]);
  expect(button('Save & continue')).toBeDisabled();
  const other = make.sit(home, { from: 40, to: 43 });
  await app.dispatch(actions.app.reloadAll());
  await app.settled();
  // The deleted dates have no checkbox, so position 0 is the period in 30 days and position 1 is
  // `other`.
  await tick(1);
  await press('Save & continue');
  await send();
  await app.settled();
  const sent = clients.sent('sitter/applications/').filter(({ method }) => method === 'POST');
  expect(sent.map(({ body }) => body)).toMatchObject([{ assignmentId: other.id, message: 'Dear Ada' }]);
});

test('an application can only be sent without those of its dates that are gone', async () => {
  const { app, sit } = await openListing(({ make, home }) => make.sit(home, { from: 30, to: 33 }));
  await press('View dates (2)');
  for (const position of [0, 1]) await tick(position);
  await write('Dear Ada');
  await press('Continue');
  sit.isDeleted = true;
  await app.dispatch(actions.app.reloadAll());
  await app.settled();
  expect(screen.getByText('Some of the dates you chose are no longer open.')).toBeOnTheScreen();
  expect(button('Confirm and send')).toBeDisabled();
  await userEvent.press(screen.getAllByText('Edit')[0]);
  // Saved without another tick: the deleted date drops out and the remaining one is enough to
  // send.
  await press('Save & continue');
  expect(button('Confirm and send')).toBeEnabled();
});

test('dates for which the sitter has applied on another device can no longer be chosen', async () => {
  const { app, make, sit, sitter } = await openListing(({ make, home }) =>
    make.sit(home, { from: 30, to: 33 }),
  );
  await press('View dates (2)');
  await tick(0);
  await write('Dear Ada');
  await press('Continue');
  await app.settled();
  await userEvent.press(screen.getAllByText('Edit')[0]);
  // Made directly in the marketplace, past the app, as if it came from another device. The date is
  // the one ticked at position 0, so after the reload nothing valid is selected.
  make.application(sit, sitter, { message: 'Hello' });
  await app.dispatch(actions.app.reloadAll());
  await app.settled();
  expect(screen.getByText('Already applied / 1 applicant')).toBeOnTheScreen();
  expect(screen.getAllByRole('checkbox')).toHaveLength(1);
  expect(button('Save & continue')).toBeDisabled();
});

test('without a draft there is nothing to send', async () => {
  const { app, home } = await openListing();
  // Opens the preview directly, past the steps that create a draft.
  await app.dispatch(
    actions.app.navigation.modal({
      scene: 'ApplicationPreview',
      params: { listingId: home.id, callerScene: 'editor' },
    }),
  );
  await app.settled();
  expect(button('Confirm and send')).toBeDisabled();
});

test('an application whose profile failed to load can be sent after "Try again"', async () => {
  const { app, home } = await openListing(() =>
    clients.control().fail({ path: '/api/*/sitter/profile/', effect: 'refuse', status: 500 }),
  );
  const params = { listingId: home.id, callerScene: 'editor' };
  await app.dispatch(actions.app.navigation.modal({ scene: 'ApplicationPreview', params }));
  await app.settled();
  // Has to come before "Try again", or the repeated load would fail like the first.
  clients.control().failures.turnAllOff();
  await press('Try again');
  await app.settled();
  expect(screen.getByText('Check your application')).toBeOnTheScreen();
});
