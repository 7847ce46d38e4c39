/*
 * Tests the two pages that list the dates shared by an owner and a sitter, one page for each side,
 * against a simulated marketplace. `show` creates the pair, lets the test alter it, adds a fixed
 * set of sits, applications and invitations, and opens the page as the chosen member. The tests
 * then cover the grouping, decisions whose reply arrives late, changes made elsewhere while a page
 * is open, and the cost of a longer list.
 */
import { screen, userEvent } from '@testing-library/react-native';
import { actions } from '../../actions/actions';
import type { Side } from '../../model/records/common';
import { experiments } from '../../platform/experiments';
import { marketplaceForTests } from '../../testing/marketplace';
import { showScene } from '../../testing/showScene';
import { texts } from '../../texts/texts';
import * as stages from '../conversations/shared/application/stageOf';

const clients = marketplaceForTests();

type Pair = ReturnType<typeof clients.createOwnerAndSitter>;

/**
 * `given` runs before the fixed set of records is made and before the page opens. A test can
 * therefore alter the profile or add dates that are there from the first request on.
 */
async function show(
  scene: 'AssignmentSitterDates' | 'AssignmentMyDates',
  side: Side,
  given?: (pair: Pair) => void,
) {
  const pair = clients.createOwnerAndSitter();
  given?.(pair);
  const { make, home, sit, owner, sitter, profileId } = pair;
  // This finished sit, the invitation and the application below fill one group each, which gives
  // the three headings that the first test expects.
  make.sit(home, { from: -20, to: -13, sitter });
  make.invitation(make.sit(home, { from: 30, to: 33 }), sitter);
  make.application(sit, sitter);
  // Nothing is left to decide about these applications, so they have neither a card nor a heading.
  make.application(make.sit(home, { from: -9, to: -2 }), sitter);
  make.invitation(make.sit(home, { from: -9, to: -2 }), sitter);
  // Both remaining sits lie in the future, but were deleted: one while the application was open,
  // the other after both sides had confirmed.
  make.application(make.sit(home, { from: 50, to: 55 }), sitter, { history: ['assignment-deleted'] });
  make.application(make.sit(home, { from: 90, to: 95 }), sitter, {
    history: ['application-confirmed', 'assignment-confirmed', 'assignment-deleted'],
  });
  const params = { ownerId: owner.id, sitterId: sitter.id, listingId: home.id, profileId };
  const app = await showScene(scene, params, { clients, member: pair[side].settings.email });
  await app.settled();
  return app;
}

test.each([
  ['AssignmentSitterDates', 'owner', ['Application', 'Invitations', 'Past sits Gus did for you']],
  ['AssignmentMyDates', 'sitter', ['Invitations', 'Applying for', 'Past sits for Ada']],
] as const)(
  '%s shows only the groups that contain applications, in the right order',
  async (scene, side, titles) => {
    await show(scene, side);
    // The headers of the single days start with a digit, so `\D` leaves just the headings of the
    // groups.
    expect(screen.getAllByRole('header', { name: /^\D/ }).map(({ props }) => props.children)).toEqual(titles);
  },
);

test('the sitter must complete the profile before answering an invitation, as in the conversation', async () => {
  jest.spyOn(experiments, 'isFeatureEnabled').mockReturnValue(true);
  await show('AssignmentMyDates', 'sitter', ({ profile }) => {
    profile.verificationLevel = 'basic';
  });
  expect(screen.getByText('Complete profile to respond')).toBeOnTheScreen();
  expect(screen.queryByText('Apply')).toBeNull();
});

test('private dates are labelled as private, even if their invitation does not say so', async () => {
  await show('AssignmentSitterDates', 'owner', ({ make, home, sitter }) => {
    make.invitation(make.sit(home, { from: 60, to: 63, isPrivate: true }), sitter);
    clients.control().dialect = { records: 'short' };
  });
  expect(screen.getByText(texts.title.privateDates)).toBeOnTheScreen();
});

test("declining on the owner's page closes that page too", async () => {
  const app = await show('AssignmentSitterDates', 'owner');
  // Declining takes three presses: the button on the card, the choice to send no message, and the
  // confirmation.
  for (const button of ['Decline', 'No thanks! Not this time', 'OK']) {
    await userEvent.press(await screen.findByText(button));
    await app.settled();
  }
  expect(app.toasts()).toEqual([texts.toast.applicationDeclined]);
  expect(app.stack()).not.toContain('AssignmentSitterDates');
});

test.each([
  ['Confirm', ['OK'], texts.toast.sitterConfirmationRequested],
  ['Decline', ['No thanks! Not this time', 'OK'], texts.toast.applicationDeclined],
])(
  'a late reply to "%s" does not close the page on which the owner declines other dates',
  async (decision, steps, toast) => {
    const app = await show('AssignmentSitterDates', 'owner', ({ make, home, sitter }) => {
      make.application(make.sit(home, { from: 70, to: 75 }), sitter);
    });
    // Holds back the reply to the first decision until `release` is called. With `times: 1`, the
    // request for the second decision would pass.
    const release = clients
      .control()
      .fail({ path: '*/applications/*', method: 'PUT', effect: 'stall', times: 1 });
    await userEvent.press(screen.getAllByText(decision)[0]);
    for (const step of steps) await userEvent.press(await screen.findByText(step));
    // Some decisions leave another page open on top. The test goes back only then, because going
    // back from the dates themselves would close them.
    if (app.scene() !== 'AssignmentSitterDates') await app.dispatch(actions.app.navigation.back());
    // The first application's reply is still held back, so the second button belongs to the other
    // dates.
    await userEvent.press(screen.getAllByText('Decline')[1]);
    await userEvent.press(await screen.findByText("Yes, I'll drop them a line"));
    release();
    await app.settled();
    expect(app.toasts()).toEqual([toast]);
    // Index 0 is the page below the opened one. The late reply has removed the dates from the
    // stack, but must leave both pages of the second decision in place.
    expect(app.stack().slice(1)).toEqual(['ApplicationDecline', 'ApplicationDeclineMessage']);
  },
);

test('the dialog to confirm a sitter closes when another sitter has been chosen', async () => {
  let pair: Pair | undefined;
  const app = await show('AssignmentSitterDates', 'owner', (created) => {
    // `show` returns just the app, so the callback keeps the pair for the changes made later in
    // the test.
    pair = created;
  });
  await userEvent.press(screen.getByText('Confirm'));
  expect(screen.getByText('OK')).toBeOnTheScreen();
  const { make, sit, home, newSitter } = pair as Pair;
  // So far only the marketplace knows about the other sitter. The forced reload below brings the
  // news into the app while the dialog is open.
  make.application(sit, newSitter('Max Lane'), { history: ['application-confirmed'] });
  const data = { assignmentId: sit.id, listingId: home.id };
  await app.dispatch(actions.app.owner.loadAssignmentApplications({ id: sit.id, data, forceReload: true }));
  await app.settled();
  expect(screen.queryByText('OK')).toBeNull();
});

test.each([
  ['AssignmentSitterDates', 'owner'],
  ['AssignmentMyDates', 'sitter'],
] as const)('nine dates of %s load as lists, and each card renders only a few times', async (scene, side) => {
  // The calls of `stageOf` serve as a count of how often cards render.
  const renders = jest.spyOn(stages, 'stageOf');
  await show(scene, side, ({ make, home, sitter }) => {
    // Each round adds a past sit and an invitation. Three rounds give six dates, which with the
    // three that `show` adds make nine. For 40, the past sit runs from day -40 to day -33.
    for (const days of [40, 60, 80]) {
      make.sit(home, { from: -days, to: 7 - days, sitter });
      make.invitation(make.sit(home, { from: days, to: days + 7 }), sitter);
    }
  });
  // Each sit has two headers: its first and its last day.
  expect(screen.getAllByRole('header', { name: /^\d/ })).toHaveLength(2 * 9);
  const paths = clients.sent('').map(({ path }) => path);
  // A path that ends in a number asks for a single record. None may occur, or the requests would
  // grow with the number of dates.
  expect(paths.filter((path) => /(applications|invitations|assignments)\/\d+\/$/.test(path))).toEqual([]);
  expect(renders.mock.calls.length).toBeLessThanOrEqual(4 * 9);
});
