/*
 * Runs the decisions of owners and sitters through the app's own actions and selectors, and
 * compares the result on both sides: the stored application and the client's state.
 * `prepareDecision` writes the starting records directly into the marketplace and signs a client
 * in. Each test then loads the record into the client, because the data of the decision is what
 * the selector returns from the state. The messages in the marketplace show what the other side
 * was told.
 */
import { actions } from '../app/actions/actions';
import type { ApiAction } from '../app/actions/actionTypes';
import { getOwnerApplication } from '../app/selectors/api/ownerApplications';
import { getOwnerAssignment } from '../app/selectors/api/ownerSits';
import { getSitterApplication } from '../app/selectors/api/sitterApplications';
import { clientsForTests } from '../app/testing/client';
import { newApplication } from './marketplace/applications';
import { newSit } from './marketplace/newRecords';
import type { Application } from './marketplace/records';

const { control, start } = clientsForTests('quiet');
const { owner, sitter } = actions.api;

/**
 * The action creators take different kinds of data. Since `never` can be assigned to all of them,
 * one parameter type accepts every creator, and `send` casts the data to match.
 */
type Creator = (given: { forceReload: true; data: never }) => ApiAction;
type Flags = Partial<Application>;

/** Creates open dates of an owner with a sitter's application, and a client that is signed in as one of the two. */
async function prepareDecision(side: 'owner' | 'sitter', flags: Flags) {
  const { marketplace, clock } = control();
  const idOf = (email: string) => marketplace.memberByEmail(email)?.id ?? '';
  const listingId = marketplace.listingsOf(idOf('owner@example.com'))[0]?.id ?? '';
  const profileId = marketplace.profileOf(idOf('sitter@example.com'))?.id ?? '';
  const sit = newSit(marketplace, { listingId, startDate: clock.day(10), endDate: clock.day(17) });
  // An application only counts as confirmed if its sit names the same profile, so the flag alone
  // would leave the two records in disagreement.
  if (flags.hasSitterConfirmed) sit.profileId = profileId;
  // `newApplication` only stores the record and adds no status message, so the messages found
  // later come from the decision itself.
  const application = newApplication(marketplace, sit.id, profileId, flags);
  const client = await start();
  await client.signIn(`${side}@example.com`);
  // The selectors read the client's state right after this, so `send` waits until the client has
  // settled. The check of the status makes a failed step stop the test here and not in a later
  // comparison.
  const send = async (create: Creator, data: object) => {
    const reply = await client.request(create({ forceReload: true, data: data as never }));
    await client.settled();
    expect(reply?.status).toContain('SUCCESS');
  };
  // This is a function because the messages have to be read after the decision, not when the
  // records are prepared.
  const messageTypes = () => marketplace.messages.all().map(({ type }) => type);
  return { client, send, messageTypes, sit, application };
}

const chosen = { hasOwnerConfirmed: true };
const invited = { isInvited: true };
const datesChanged = { hasAssignmentDatesChanged: true };
const shortlisted = { isShortlisted: true };
const cancelled = { hasSitterCancelled: true };

// Each row names the action, the flags before it, the flags it changes and the types of messages
// it sends. Confirming an application that is `chosen` already has an empty change and an empty
// list, so a repeated confirmation must not send a second message.
test.each<[keyof typeof owner, Flags, Flags, string[]]>([
  ['shortlistOpenAssignmentApplication', {}, shortlisted, []],
  ['shortlistOpenAssignmentApplication', chosen, shortlisted, []],
  ['unshortlistOpenAssignmentApplication', shortlisted, { isShortlisted: false }, []],
  ['confirmOpenAssignmentApplication', shortlisted, chosen, ['application-confirmed']],
  ['confirmOpenAssignmentApplication', chosen, {}, []],
  ['unconfirmOpenAssignmentApplication', chosen, { hasOwnerConfirmed: false }, ['assignment-unconfirmed']],
  ['declineOpenAssignmentApplication', {}, { hasOwnerDeclined: true }, ['application-declined']],
  ['declineOpenAssignmentApplication', chosen, { hasOwnerDeclined: true }, ['application-declined']],
  ['cancelOpenAssignmentInvitation', invited, { hasOwnerCancelled: true }, ['invitation-cancelled']],
])('the owner’s %s of %j changes %j and sends the messages %j', async (decision, before, change, types) => {
  const { client, send, messageTypes, sit, application } = await prepareDecision('owner', before);
  // `application` is the stored record, which `answer` changes in place, so the expected values
  // have to be copied before the decision. For a shortlisted application that is confirmed, the
  // copy has both `isShortlisted` and `hasOwnerConfirmed` set. Comparing the whole record also
  // catches a flag that should have stayed as it was.
  const expected = { ...application, ...change };
  const { id } = application;
  // Invitations have a load action of their own, and the selector below finds nothing to send
  // until the matching one has run.
  const load = before.isInvited ? owner.loadOpenAssignmentInvitation : owner.loadOpenAssignmentApplication;
  await send(load, { id, assignmentId: sit.id, listingId: sit.listingId });

  await send(owner[decision], getOwnerApplication(client.state(), id));
  expect(application).toEqual(expected);
  expect(messageTypes()).toEqual(types);
  // The client must show the change without loading the application again.
  expect(getOwnerApplication(client.state(), id)).toMatchObject(change);
});

// Here the last column is a single type, because every decision of the sitter in this table sends
// exactly one message.
test.each<[keyof typeof sitter, Flags, Flags, string]>([
  ['confirmApplication', chosen, { hasSitterConfirmed: true }, 'assignment-confirmed'],
  ['cancelApplication', {}, cancelled, 'application-cancelled'],
  ['declineSitConfirmation', chosen, cancelled, 'sitconfirmation-declined'],
  ['confirmAssignmentDateChange', datesChanged, { hasAssignmentDatesChanged: false }, 'datechange-accepted'],
  ['declineAssignmentDateChange', datesChanged, cancelled, 'datechange-declined'],
  ['confirmInvitation', invited, { isInvitationAcknowledged: true }, 'invitation-acknowledged'],
  ['declineInvitation', invited, { hasSitterDeclined: true }, 'invitation-declined'],
])('the sitter’s %s of %j changes %j and sends the message %j', async (decision, before, change, type) => {
  const { client, send, messageTypes, application } = await prepareDecision('sitter', before);
  // The copy has to be made before the decision, as the stored record itself is changed.
  const expected = { ...application, ...change };
  const { id } = application;
  await send(before.isInvited ? sitter.loadInvitation : sitter.loadApplication, { id });

  await send(sitter[decision], getSitterApplication(client.state(), id));
  expect(application).toEqual(expected);
  expect(messageTypes()).toEqual([type]);
  expect(getSitterApplication(client.state(), id)).toMatchObject(change);
});

test('the owner unconfirms a sit, and pauses and resumes it on the day on which it begins', async () => {
  // Both confirmations are given, so `prepareDecision` also enters the sitter's profile in the
  // sit, which is what the owner takes back below.
  const { client, send, messageTypes, sit } = await prepareDecision('owner', {
    ...chosen,
    hasSitterConfirmed: true,
  });
  // Each step changes the sit, so it is selected anew from the state before every request.
  const storedSit = () => getOwnerAssignment(client.state(), sit.id);
  await send(owner.loadAssignment, { id: sit.id });
  await send(owner.unconfirmConfirmedAssignment, storedSit());
  expect(sit.profileId).toBeUndefined();

  // The clock stands exactly on the first day. `mustBeOpenDates` refuses only a start before
  // today, so this is the last day on which it accepts the dates.
  control().moveClockTo(sit.startDate);
  await send(owner.pauseOpenAssignment, storedSit());
  expect(sit.isReviewing).toBe(true);
  await send(owner.resumeOpenAssignment, storedSit());
  expect(sit.isReviewing).toBe(false);
  // Only the unconfirmation leaves a message. Pausing and resuming add none.
  expect(messageTypes()).toEqual(['assignment-unconfirmed']);
});
