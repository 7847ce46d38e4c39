/*
 * Drives the date scenes as an owner would, by pressing labelled buttons and days, against a
 * simulated marketplace. A test creates an owner with dates, shows a scene, waits until it has
 * settled, and then checks the requests, toasts, scene stack or stored sit. Failures and stalls
 * are set up just before the press that sends the request, so that they hit that request. Days are
 * given as offsets from today, which keeps the tests independent of the calendar.
 */
import { screen, userEvent } from '@testing-library/react-native';
import { addDays } from 'date-fns/addDays';
import { format } from 'date-fns/format';
import { actions } from '../../../actions/actions';
import { analytics } from '../../../config/analytics';
import { screenReader } from '../../../platform/screenReader';
import { selectors } from '../../../selectors/selectors';
import { loseReplyOnce } from '../../../testing/client';
import { marketplaceForTests } from '../../../testing/marketplace';
import { showScene } from '../../../testing/showScene';
import { texts } from '../../../texts/texts';

const clients = marketplaceForTests();

/**
 * Gives the day in the form in which request bodies and sits hold it, by the marketplace's clock.
 */
const day = (fromToday: number) => clients.control().clock.day(fromToday);
const press = async (name: string | RegExp) => userEvent.press(await screen.findByRole('button', { name }));
/**
 * The `^` matters: without it, "2 May 2030" would also match the label of "12 May 2030". The end
 * stays open because a label may go on after the date.
 */
const pressDay = async (fromToday: number) =>
  userEvent.press(
    await screen.findByLabelText(new RegExp(`^${format(addDays(new Date(), fromToday), 'd MMMM yyyy')}`)),
  );

/**
 * Opens the calendar through the From field, whose name starts with "From" with or without a date.
 * The presses are awaited one by one, as the first sets the start and the next the end. The range
 * is left unconfirmed.
 */
async function pick(...days: number[]) {
  await press(/^From/);
  for (const one of days) await pressDay(one);
}

/**
 * Takes a move all the way from the calendar through the popup, then waits for the outcome,
 * whether it succeeds or fails.
 */
async function move({ settled }: Pick<Awaited<ReturnType<typeof showScene>>, 'settled'>, ...days: number[]) {
  await pick(...days);
  await press('Confirm dates');
  await press('Save changes');
  await press('OK');
  await settled();
}

/** The owner's open dates are from the 10th to the 17th day after today. */
function createOwnerWithDates() {
  const pair = clients.createOwnerAndSitter();
  const ids = { assignmentId: pair.sit.id, listingId: pair.home.id };
  return { ...pair, ids, setting: { clients, member: pair.owner.settings.email } };
}

/**
 * Leaves out the GET requests, so that loading the open dates doesn't count as a change.
 */
const changes = () => clients.sent('/assignments/open/').filter(({ method }) => method !== 'GET');

test('new dates cannot overlap sits in any home, and are published only after a confirmation', async () => {
  const { make, owner, home, setting } = createOwnerWithDates();
  make.sit(make.listing(owner), { from: 4, to: 5 });
  const app = await showScene('DatesNew', { listingId: home.id }, setting);
  await app.settled();

  // A range from 2 to 6 would cover the other home's sit on days 4 and 5, so it isn't accepted and
  // the hint stays. Day 6 becomes the new start instead, and day 9 completes the range 6 to 9 that
  // the request carries.
  await pick(2, 6);
  expect(screen.getByText('Select your dates')).toBeVisible();
  await pressDay(9);
  await press('Confirm dates');
  await press('Publish your dates');
  await press('Cancel');
  expect(changes()).toEqual([]);

  await press('Publish your dates');
  await press('OK');
  await app.settled();
  expect(changes()).toMatchObject([{ method: 'POST', body: { startDate: day(6), endDate: day(9) } }]);
  expect(app.toasts()).toEqual([texts.toast.datesPublished]);
  expect(app.stack()).not.toContain('DatesNew');
});

test('the button to confirm dates is announced once both are chosen', async () => {
  const { ids, setting } = createOwnerWithDates();
  const announce = jest.spyOn(screenReader, 'announce').mockImplementation();
  await (await showScene('DatesEdit', ids, setting)).settled();
  // One day is only half a range, so `datesOf` gives null and nothing is announced yet.
  await pick(11);
  expect(announce).not.toHaveBeenCalled();
  await pressDay(12);
  expect(announce.mock.calls).toEqual([['Now press Confirm dates, the last button on this page']]);
  // Clearing leaves no complete range, so the count stays at one.
  await press('Clear');
  expect(announce).toHaveBeenCalledTimes(1);
});

test('an owner without an approved listing is told so, in a dialog without "Cancel"', async () => {
  const { home, setting } = createOwnerWithDates();
  // Set before the scene is shown, so that the app loads the listing as not approved.
  home.isApproved = false;
  // Without a `listingId` the page falls back to the owner's first listing.
  await (await showScene('DatesNew', {}, setting)).settled();
  // The same day pressed twice is a complete range that starts and ends on that day.
  await pick(2, 2);
  await press('Confirm dates');
  await press('Publish your dates');
  expect(await screen.findByText('Complete your listing so sitters can apply to your dates.')).toBeVisible();
  expect(screen.queryByText('Cancel')).toBeNull();
});

test('only a confirmed range that differs can be saved, and marking it as approximate changes no date', async () => {
  const { ids, setting } = createOwnerWithDates();
  const app = await showScene('DatesEdit', ids, setting);
  await app.settled();

  await pick(11, 12);
  // Closing the calendar discards the unconfirmed range 11 to 12, so the editor has nothing to
  // save.
  await press('close');
  expect(screen.queryByText('Save changes')).toBeNull();
  await pick(11, 12);
  await press('Confirm dates');
  expect(await screen.findByText('Save changes')).toBeVisible();
  // Days 10 to 17 are the stored dates. Picking them again after 11 to 12 leaves no changed field,
  // and the save button disappears.
  await pick(10, 17);
  await press('Confirm dates');
  expect(screen.queryByText('Save changes')).toBeNull();

  await userEvent.press(screen.getByRole('checkbox'));
  await press('Save changes');
  await press('OK');
  await app.settled();
  // `toMatchObject` also compares the length of an array, so this proves that exactly one change
  // was sent.
  expect(changes()).toMatchObject([
    { body: { isApproximateDates: true, dateChanged: false, endDate: day(17) } },
  ]);
});

test('dates that are moved again after a lost reply are saved as the screen shows them', async () => {
  const { ids, sit, setting } = createOwnerWithDates();
  const app = await showScene('DatesEdit', ids, setting);
  await app.settled();
  const control = clients.control();
  // The server carries out this save but answers with a failure. As the GET requests fail too, the
  // app can't learn the new dates: it still holds 10 to 17 while the server has 12 to 17.
  control.fail({ path: '*/assignments/open/*', method: 'PUT', effect: 'fail', carriesOut: true, times: 1 });
  const stopFailing = control.fail({ path: '*', method: 'GET', effect: 'fail' });
  await move(app, 12, 17);
  stopFailing();
  // Compared with the 10 to 17 that the app holds, only the end differs. If the end alone were
  // sent, the server would combine it with its own start and store 12 to 20. Sending both dates
  // gives 10 to 20.
  await move(app, 10, 20);
  expect([app.toasts(), sit]).toMatchObject([
    [texts.toast.datesUpdated],
    { startDate: day(10), endDate: day(20) },
  ]);
});

test('a move whose reply was lost can still be saved after the page has loaded the new dates', async () => {
  const { ids, setting } = createOwnerWithDates();
  const app = await showScene('DatesEdit', ids, setting);
  await app.settled();
  loseReplyOnce(() => clients.control().fail({ path: '*', method: 'GET', effect: 'fail' }));
  await move(app, 12, 17);
  clients.control().failures.turnAllOff();
  // Brings the saved dates 12 to 17 into the store. They now equal the values on the screen, so no
  // field counts as changed, and the button remains only because the last values sent match the
  // stored ones.
  await app.dispatch(actions.api.account.loadSettings({ forceReload: true }));
  await app.settled();
  await press('Save changes');
  await press('OK');
  await app.settled();
  expect([app.toasts(), app.scene()]).toEqual([[texts.toast.datesUpdated], 'Dashboard']);
  // With `dateChanged: false` the server doesn't notify anybody again.
  expect(changes()).toMatchObject([{ body: { dateChanged: true } }, { body: { dateChanged: false } }]);
});

test('dates that are picked while an earlier save is in flight stay picked, and can be saved', async () => {
  const { ids, sit, setting } = createOwnerWithDates();
  const app = await showScene('DatesEdit', ids, setting);
  await app.settled();
  // Holds back the first save until `release` is called. `times: 1` lets the second save through.
  const release = clients.control().fail({
    path: '*/assignments/open/*',
    method: 'PUT',
    effect: 'stall',
    times: 1,
  });
  await pick(12, 17);
  await press('Confirm dates');
  await press('Save changes');
  await press('OK');
  // Leaving and reopening gives a new editor with no choices of its own, while the first save, for
  // 12 to 17, is still waiting.
  await app.dispatch(actions.app.navigation.back());
  await app.dispatch(actions.app.navigation.modal({ scene: 'DatesEdit', params: ids }));
  await pick(10, 20);
  await press('Confirm dates');
  // The reply changes the stored dates to 12 to 17. The picked 10 to 20 lies over them, so it
  // stays on the screen and still counts as a change. The new editor stays open, because the first
  // save names the earlier page as its caller.
  release();
  await app.settled();
  expect(app.toasts()).toEqual([texts.toast.datesUpdated]);
  await press('Save changes');
  await press('OK');
  await app.settled();
  expect(sit).toMatchObject({ startDate: day(10), endDate: day(20) });
});

test('a late reply to a save closes no other page', async () => {
  const { ids, setting } = createOwnerWithDates();
  // `PastSitters` is opened first and lies beneath the editor, so going back reveals it. A reply
  // that closed whichever page is on top would close this one.
  const app = await showScene('DatesEdit', ids, {
    ...setting,
    after: [actions.app.navigation.modal({ scene: 'PastSitters' })],
  });
  await app.settled();
  await userEvent.press(screen.getByRole('checkbox'));
  await press('Save changes');
  const release = clients.control().fail({ path: '*/assignments/open/*', method: 'PUT', effect: 'stall' });
  await press('OK');
  await app.dispatch(actions.app.navigation.back());
  release();
  await app.settled();
  expect(app.toasts()).toEqual([texts.toast.datesUpdated]);
  expect(app.scene()).toBe('PastSitters');
});

test('the analytics event of a deletion contains the deleted dates', async () => {
  const { ids, home, setting } = createOwnerWithDates();
  const app = await showScene('DatesEdit', ids, setting);
  await app.settled();
  const track = jest.spyOn(analytics, 'track');
  await press('Delete dates');
  await press('OK');
  await app.settled();
  // The event still has the dates 10 to 17 although the sit is being removed, because the editor
  // passes the sit along with the removal.
  expect(track).toHaveBeenCalledWith('Owner Removed Assignment', {
    assignmentId: ids.assignmentId,
    listingId: home.id,
    ownerId: home.ownerId,
    startDate: day(10),
    endDate: day(17),
    isApproximateDates: false,
    isPrivate: false,
  });
});

test('dates can be changed only once they have loaded, and published only once their home has loaded', async () => {
  // Nothing waits for the scene to settle here, so the check sees the page while it is loading.
  await showScene('DatesEdit', { assignmentId: '1', listingId: '2' });
  expect(screen.getByLabelText('Loading...')).toBeOnTheScreen();
  expect(screen.queryByText(/^From$|Delete dates/)).toBeNull();
  await showScene('DatesNew', { listingId: '2' });
  expect(screen.queryByText(/^From$/)).toBeNull();
});

test.each(['DatesInvite', 'DatesNewPrivateInvitation'] as const)(
  '%s stores the last confirmed range in the draft instead of the chosen dates, and sends nothing',
  async (scene) => {
    const { home, sit, profileId, setting } = createOwnerWithDates();
    const invitation = { profileId, listingId: home.id };
    // The draft starts with an open sit chosen. Confirming private dates must empty that list, or
    // the invitation would hold both kinds of dates.
    const earlier = actions.app.owner.updateInvitation({ data: { ...invitation, assignments: [sit.id] } });
    const app = await showScene(
      scene,
      { ...invitation, callerScene: 'chooser' },
      { ...setting, after: [earlier] },
    );
    await app.settled();
    // The second range replaces the first, so only 4 to 6 may reach the draft.
    for (const range of [
      [2, 3],
      [4, 6],
    ]) {
      await pick(...range);
      await press('Confirm dates');
    }
    await press('Continue');
    await app.settled();

    expect(selectors.app.getOwnerProfileInvitation(app.state(), profileId, home.id)).toMatchObject({
      assignments: [],
      newAssignment: { startDate: day(4), endDate: day(6) },
    });
    // The caller that was passed in is kept. The page's own key serves only when there is none.
    expect([app.scene(), app.params().callerScene]).toEqual(['InvitationMessage', 'chooser']);
    expect(changes()).toEqual([]);
  },
);

test('private dates can be chosen again if the server has rejected their invitation', async () => {
  const { home, sit, profileId, setting } = createOwnerWithDates();
  const invitation = { profileId, listingId: home.id };
  // `createdAssignment` marks the sit on days 10 to 17 as the one made by the rejected attempt.
  const rejected = actions.app.owner.updateInvitation({
    data: { ...invitation, assignments: [sit.id], createdAssignment: sit.id },
  });
  const app = await showScene('DatesInvite', invitation, { ...setting, after: [rejected] });
  await app.settled();
  // Days 11 and 12 lie within that sit. They can be pressed only because its id is passed to the
  // calendar as the edited one, which leaves its days unblocked.
  await pick(11, 12);
  expect(await screen.findByRole('button', { name: 'Confirm dates' })).toBeVisible();
});

test.each([
  ['opens the choice of dates again', false, ['InvitationAssignmentsSelect']],
  ['opens nothing if the owner has left the page before the reply', true, []],
])('publishing dates during an invitation %s', async (_, leaves, stack) => {
  const { home, profileId, setting } = createOwnerWithDates();
  const invitation = { profileId, listingId: home.id };
  const app = await showScene('DatesNewPublicInvitation', invitation, setting);
  await app.settled();
  await pick(2, 3);
  await press('Confirm dates');
  await press('Publish your dates');
  // Must be in place before "OK", which sends the request. Going back then happens while the reply
  // is outstanding.
  const release = clients.control().fail({ path: '*/assignments/open/', method: 'POST', effect: 'stall' });
  await press('OK');
  if (leaves) await app.dispatch(actions.app.navigation.back());
  release();
  await app.settled();
  expect(app.toasts()).toEqual([texts.toast.datesPublished]);
  // The first scene of the stack is left out. What remains is the reopened choice of dates, or
  // nothing if the owner went back. The toast appears in both cases.
  expect(app.stack().slice(1)).toEqual(stack);
  if (!leaves) expect(app.params()).toMatchObject(invitation);
});

test('the reply to published dates does not close the page on which the owner continues an invitation', async () => {
  const { home, profileId, setting } = createOwnerWithDates();
  const app = await showScene('InvitationAssignmentsSelect', { profileId, listingId: home.id }, setting);
  await app.settled();
  await press(/^Add dates/);
  await app.settled();
  await pick(2, 3);
  await press('Confirm dates');
  await press('Publish your dates');
  const release = clients.control().fail({ path: '*/assignments/open/', method: 'POST', effect: 'stall' });
  await press('OK');
  // Returns to the choice of dates with the request still open. The owner then ticks the existing
  // dates and continues to the message.
  await app.dispatch(actions.app.navigation.back());
  await userEvent.press(screen.getByRole('checkbox'));
  await press(/^Continue/);
  release();
  await app.settled();
  expect(app.toasts()).toEqual([texts.toast.datesPublished]);
  // The request names the publishing page as its caller, and that page is already gone. The late
  // reply therefore closes nothing and opens no second choice of dates on top of the message.
  expect(app.stack().slice(1)).toEqual(['InvitationAssignmentsSelect', 'InvitationMessage']);
});
