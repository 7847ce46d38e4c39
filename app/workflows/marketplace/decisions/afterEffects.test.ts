import type { Step } from '../../../../sandbox/worlds/history';
import { actions } from '../../../actions/actions';
import type { ApiAction } from '../../../actions/actionTypes';
import type { Side } from '../../../model/records/common';
import { selectors } from '../../../selectors/selectors';
import { type Client, loseReplyOnce } from '../../../testing/client';
import { marketplaceForTests, openPageGroup, openPages } from '../../../testing/marketplace';
import { texts } from '../../../texts/texts';

const { api, app } = actions;
const { createOwnerAndSitter, sent, control } = marketplaceForTests();

const STILL_OPEN = ['flow', 'last-page'];

/**
 * Sends the decision from the last of two pages that belong together. Returns the new toasts and analytics events, and
 * the pages that are still open.
 */
async function decide(client: Client, decision: ApiAction) {
  const [toasts, events] = [client.toasts().length, client.events().length];
  const callerScene = openPageGroup(client);
  client.store.dispatch({ ...decision, callerScene });
  await client.settled();
  return {
    toasts: client.toasts().slice(toasts),
    events: client.events().slice(events),
    open: openPages(client),
  };
}

const REJECTION_TOAST = 'There was an error with your request: 400';
/** Makes the server reject the next change. */
function rejectOnce(body?: object) {
  for (const method of ['POST', 'PUT', 'DELETE'])
    control().fail({ method, path: '/api/v3/*', effect: 'refuse', times: 1, body });
}

interface Case {
  side: Side;
  send(payload: { data: { id: string; assignmentId: string; listingId: string } }): ApiAction;
  isInvited?: boolean;
  history?: Step[];
  flagsBefore?: object;
  flags: object;
  toast: string;
  event?: string;
  /** The newest message of the thread afterwards. The thread is open below the pages that close. */
  message?: string;
  closes?: true;
}

const { owner, sitter } = api;
const chosen: Step[] = ['application-confirmed'];
const datesChanged: Step[] = ['assignment-datechange'];

const cases: Case[] = [
  {
    side: 'owner',
    send: owner.declineOpenAssignmentApplication,
    flags: { hasOwnerDeclined: true },
    toast: texts.toast.applicationDeclined,
    event: 'Owner Declined Application',
    message: 'application-declined',
    closes: true,
  },
  {
    side: 'owner',
    send: owner.confirmOpenAssignmentApplication,
    flags: { hasOwnerConfirmed: true },
    toast: texts.toast.sitterConfirmationRequested,
    event: 'Owner Confirmed Application',
    message: 'application-confirmed',
    closes: true,
  },
  {
    side: 'owner',
    send: owner.unconfirmOpenAssignmentApplication,
    history: chosen,
    flags: { hasOwnerConfirmed: false },
    toast: texts.toast.applicationUnconfirmed,
    event: 'Owner Unconfirmed Application',
    closes: true,
  },
  {
    side: 'owner',
    send: owner.shortlistOpenAssignmentApplication,
    flags: { isShortlisted: true },
    toast: texts.toast.sitterShortlisted,
  },
  {
    side: 'owner',
    send: owner.unshortlistOpenAssignmentApplication,
    flagsBefore: { isShortlisted: true },
    flags: { isShortlisted: false },
    toast: texts.toast.sitterUnShortlisted,
  },
  {
    side: 'owner',
    send: owner.cancelOpenAssignmentInvitation,
    isInvited: true,
    flags: { hasOwnerCancelled: true },
    toast: texts.toast.invitationCancelled,
    event: 'Owner Cancelled Invitation',
    message: 'invitation-cancelled',
    closes: true,
  },
  {
    side: 'sitter',
    send: sitter.declineInvitation,
    isInvited: true,
    flags: { hasSitterDeclined: true },
    toast: texts.toast.invitationDeclined,
    event: 'Sitter Declined Invitation',
    message: 'invitation-declined',
    closes: true,
  },
  {
    side: 'sitter',
    send: sitter.confirmInvitation,
    isInvited: true,
    flags: { isInvitationAcknowledged: true },
    toast: texts.toast.applicationSent,
    event: 'Sitter Confirmed Invitation',
    message: 'invitation-acknowledged',
  },
  {
    side: 'sitter',
    send: sitter.declineAssignmentDateChange,
    history: datesChanged,
    flags: { hasSitterCancelled: true },
    toast: texts.toast.dateChangeDeclined,
    event: 'Sitter Declined Date Change',
    closes: true,
  },
  {
    side: 'sitter',
    send: sitter.confirmAssignmentDateChange,
    history: datesChanged,
    flags: { hasAssignmentDatesChanged: false },
    toast: texts.toast.availabilityConfirmed,
    event: 'Sitter Confirmed Date Change',
    message: 'datechange-accepted',
  },
  {
    side: 'sitter',
    send: sitter.declineSitConfirmation,
    history: chosen,
    flags: { hasSitterCancelled: true },
    toast: texts.toast.sitConfirmationDeclined,
    event: 'Sitter Declined Sit Confirmation',
    message: 'sitconfirmation-declined',
    closes: true,
  },
  {
    side: 'sitter',
    send: sitter.cancelApplication,
    flags: { hasSitterCancelled: true },
    toast: texts.toast.applicationCancelled,
    event: 'Sitter Cancelled Application',
    message: 'application-cancelled',
    closes: true,
  },
  {
    side: 'sitter',
    send: sitter.confirmApplication,
    history: chosen,
    flags: { hasSitterConfirmed: true },
    toast: texts.toast.applicationConfirmed,
    event: 'Sitter Confirmed Application',
    message: 'assignment-confirmed',
  },
];

it.each(cases)('$side: "$toast" shows after each success, but not after a rejection', async (given) => {
  const { side, send, isInvited = false, history, flags, toast, event, message, closes } = given;
  const world = createOwnerAndSitter();
  const application = world.make.application(world.sit, world.sitter, { isInvited, history });
  Object.assign(application, given.flagsBefore);
  const before = { application: { ...application }, sit: { ...world.sit } };
  const client = await world.signIn(side);
  world.showThread(client, side);
  const decision = send({
    data: { id: application.id, assignmentId: world.sit.id, listingId: world.home.id },
  });
  const [getApplication, getThread, contact] =
    side === 'owner'
      ? [selectors.getOwnerApplication, selectors.getOwnerConversation, world.sitter]
      : [selectors.getSitterApplication, selectors.getSitterConversation, world.owner];

  await client.perform(app[side].refreshConversation({ data: { contactId: contact.id } }));
  const earlier = getThread(client.state(), contact.id)[0]?.type;

  rejectOnce();
  expect(await decide(client, decision)).toEqual({ toasts: [REJECTION_TOAST], events: [], open: STILL_OPEN });
  expect(selectors.isInboxStale(client.state())).toBe(false);

  for (const fate of ['arrives', 'arrives again', 'is lost']) {
    // As if the decision had been undone meanwhile.
    Object.assign(application, before.application);
    Object.assign(world.sit, { profileId: undefined }, before.sit);
    if (fate === 'is lost') loseReplyOnce();
    expect(await decide(client, decision)).toEqual({
      toasts: [toast],
      events: event ? [event] : [],
      open: closes ? [] : STILL_OPEN,
    });
    expect(application).toMatchObject(flags);
    expect(getApplication(client.state(), application.id)).toMatchObject(flags);
    expect(getThread(client.state(), contact.id)[0]?.type).toBe(message ?? earlier);
    expect(selectors.isInboxStale(client.state())).toBe(Boolean(event));
  }
});

it.each(cases.filter(({ message }) => message))(
  "$side: $message shows in a thread that can't be reloaded, and is later replaced by the server's own message",
  async ({ side, send, isInvited = false, history, message }) => {
    const world = createOwnerAndSitter();
    const application = world.make.application(world.sit, world.sitter, { isInvited, history });
    const client = await world.signIn(side);
    world.showThread(client, side);
    const [getThread, contactId] =
      side === 'owner'
        ? [selectors.getOwnerConversation, world.sitter.id]
        : [selectors.getSitterConversation, world.owner.id];
    const refresh = () => client.perform(app[side].refreshConversation({ data: { contactId } }));
    const thread = () => getThread(client.state(), contactId);
    await refresh();
    const before = thread().length;

    const stopFailing = control().fail({ method: 'GET', path: '*/conversations/*', effect: 'fail' });
    const data = { id: application.id, assignmentId: world.sit.id, listingId: world.home.id };
    await decide(client, send({ data: { ...data, message: 'So it is.' } as typeof data }));
    expect(thread()).toHaveLength(before + 1);
    expect(thread()[0]).toMatchObject({ type: message, sentBy: 'me', body: { application: data } });
    const shown = thread()[0];

    stopFailing();
    await refresh();
    expect(thread()).toHaveLength(before + 1);
    expect(thread()[0]).toMatchObject({ type: message, body: shown.body });
    expect(thread()[0].id).not.toBe(shown.id);
  },
);

/** The owner and the sitter have agreed on a sit, and have a past sit. Another applicant is still waiting. */
function agreedSits() {
  const world = createOwnerAndSitter();
  const { make, home, sitter: gus } = world;
  const waiting = make.application(world.sit, world.newSitter('Ida Finch'));
  world.sit.profileId = world.profileId;
  home.welcomeGuide = undefined;
  const past = make.sit(home, { from: -20, to: -10, sitter: gus });
  const at = ({ id }: { id: string }) => ({ assignmentId: id, listingId: home.id });
  return { ...world, waiting, past, atSit: at(world.sit), atPast: at(past) };
}
type AgreedSits = ReturnType<typeof agreedSits>;

interface OtherCase extends Pick<Case, 'side' | 'toast' | 'event' | 'closes'> {
  send(world: AgreedSits): ApiAction;
  /** A value that the server has only after the change. */
  getEffect(world: AgreedSits): unknown;
  /** The past sit shows whether the change has arrived, even if the reply is lost. */
  isOfPastSit?: true;
}

const scores = { organised: 5, reliable: 5, selfSufficient: 5, tidy: 4, petCare: 5 };

const otherCases: OtherCase[] = [
  {
    side: 'owner',
    send: ({ profileId }) => owner.createFavourite({ data: { id: profileId } }),
    getEffect: (world) => world.owner.favourites.owner.length,
    toast: texts.toast.savedToFavourites,
    event: 'Sitter New Profile Favourite',
  },
  {
    side: 'sitter',
    send: ({ home }) => sitter.createFavourite({ data: { id: home.id } }),
    getEffect: (world) => world.sitter.favourites.sitter.length,
    toast: texts.toast.savedToFavourites,
    event: 'Saved New Listing Favourite',
  },
  {
    side: 'owner',
    send: ({ atSit }) => owner.shareAssignmentWelcomeGuide({ data: atSit }),
    getEffect: ({ sit }) => sit.guide?.shared,
    toast: texts.toast.welcomeGuideShared,
  },
  {
    side: 'sitter',
    send: ({ atSit }) => sitter.requestAssignmentWelcomeGuide({ data: atSit }),
    getEffect: ({ sit }) => sit.guide?.requested,
    toast: texts.toast.welcomeGuideRequested,
  },
  {
    side: 'owner',
    send: ({ sit, home }) =>
      owner.notifyConfirmedAssignmentUnconfirmedApplicants({ data: { id: sit.id, listingId: home.id } }),
    getEffect: ({ waiting }) => waiting.hasOwnerDeclined,
    toast: texts.toast.batchNotificationSent,
    closes: true,
  },
  {
    side: 'owner',
    send: ({ atPast }) =>
      owner.createPastAssignmentReview({ data: { ...atPast, ...scores, description: 'Lovely' } }),
    getEffect: ({ past }) => past.review,
    isOfPastSit: true,
    toast: texts.toast.reviewSubmitted,
    closes: true,
  },
  {
    side: 'owner',
    send: ({ atPast }) => owner.createPastAssignmentFeedbackRequest({ data: atPast }),
    getEffect: ({ past }) => past.feedbackRequest,
    isOfPastSit: true,
    toast: texts.toast.feedbackRequested,
  },
  {
    side: 'sitter',
    send: ({ atPast }) => sitter.createPastAssignmentReviewRequest({ data: atPast }),
    getEffect: ({ past }) => past.reviewRequest,
    isOfPastSit: true,
    toast: texts.toast.reviewRequested,
  },
];

it.each(otherCases)('$side: "$toast" shows after a success, but not after a rejection', async (given) => {
  const { side, send, getEffect, toast, event, closes, isOfPastSit } = given;
  const world = agreedSits();
  const client = await world.signIn(side);
  const open = closes ? [] : STILL_OPEN;
  rejectOnce();
  expect(await decide(client, send(world))).toEqual({
    toasts: [REJECTION_TOAST],
    events: [],
    open: STILL_OPEN,
  });
  expect(getEffect(world)).toBeFalsy();
  if (isOfPastSit) loseReplyOnce();
  expect(await decide(client, send(world))).toEqual({ toasts: [toast], events: event ? [event] : [], open });
  expect(getEffect(world)).toBeTruthy();
});

it.each([
  ['another phone', 'It was fine', expect.stringContaining('feedback already')],
  ['an earlier attempt', ' Salt &amp; cats ', texts.toast.feedbackSubmitted],
])(
  'recognises feedback that the server already has from %s by its text',
  async (_who, existingText, toast) => {
    const { make, past, atPast, signIn } = agreedSits();
    const client = await signIn('sitter');
    make.feedback(past, { description: existingText });
    const feedback = { ...atPast, description: 'Salt & cats', recommended: 5 };
    const { toasts } = await decide(client, sitter.createPastAssignmentFeedback({ data: feedback }));
    expect(toasts).toEqual([toast]);
  },
);

it('closes no page after a confirmation that was sent without `callerScene`', async () => {
  const { make, sit, home, sitter: gus, signIn } = createOwnerAndSitter();
  const { id } = make.application(sit, gus);
  const client = await signIn('owner');
  openPageGroup(client);
  client.store.dispatch(
    owner.confirmOpenAssignmentApplication({ data: { id, assignmentId: sit.id, listingId: home.id } }),
  );
  await client.settled();
  expect([client.toasts(), openPages(client)]).toEqual([
    [texts.toast.sitterConfirmationRequested],
    STILL_OPEN,
  ]);
});

it("shows an agreed sit in the thread without a reload, until the server's own message replaces it", async () => {
  const { make, sit, owner: ada, sitter: gus, signIn } = createOwnerAndSitter();
  const { id } = make.application(sit, gus, { history: chosen, daysAgo: 5 });
  const client = await signIn('sitter');
  const refresh = () => client.perform(app.sitter.refreshConversation({ data: { contactId: ada.id } }));
  const thread = () => selectors.getSitterConversation(client.state(), ada.id);
  const all = ['assignment-confirmed', 'application-confirmed', 'assignment-application'].map((type) => ({
    type,
  }));
  await refresh();
  await decide(client, sitter.confirmApplication({ data: { id } }));
  expect(sent('/conversations/')).toHaveLength(1);
  expect(thread()).toMatchObject(all);
  expect(Date.now() - Date.parse(thread()[0].sendDate ?? '')).toBeLessThan(60_000);
  expect(thread()[0].body).toMatchObject({
    application: { id, startDate: sit.startDate, endDate: sit.endDate },
  });
  expect(selectors.getSitterProfileUpcomingAssignments(client.state())).toMatchObject([{ id: sit.id }]);

  make.message(ada, gus, { by: 'owner', body: 'Wonderful!' });
  await refresh();
  expect(thread()).toMatchObject([{ body: 'Wonderful!' }, ...all]);
});

it('shows an acceptance once in the conversation, though its first attempt ended without a reply', async () => {
  const { make, home, sit, owner: ada, sitter: gus, signIn, showThread } = createOwnerAndSitter();
  const { id } = make.invitation(sit, gus);
  const client = await signIn('sitter');
  showThread(client, 'sitter');
  const refresh = () => client.perform(app.sitter.refreshConversation({ data: { contactId: ada.id } }));
  const accept = () =>
    decide(
      client,
      sitter.confirmInvitation({ data: { id, assignmentId: sit.id, listingId: home.id, ownerId: ada.id } }),
    );
  await refresh();
  let stopFailing = () => {};
  loseReplyOnce(() => {
    stopFailing = control().fail({ method: 'GET', path: '/api/v3/*', effect: 'fail' });
  });
  expect((await accept()).toasts).not.toEqual([texts.toast.applicationSent]);
  stopFailing();
  await refresh();
  const types = () => selectors.getSitterConversation(client.state(), ada.id).map(({ type }) => type);
  const [acceptance] = types();
  expect(acceptance).toBe('invitation-acknowledged');

  const minuteLater = Date.now() + 60_000;
  jest.spyOn(Date, 'now').mockImplementation(() => minuteLater);
  expect((await accept()).toasts).toEqual([texts.toast.applicationSent]);
  expect(types().filter((type) => type === acceptance)).toHaveLength(1);
});

it('reloads a conversation that shows nothing yet only once after a decision', async () => {
  const { make, sit, sitter: gus, signIn, showThread } = createOwnerAndSitter();
  const { id } = make.application(sit, gus);
  const client = await signIn('sitter');
  showThread(client, 'sitter');
  await client.request(sitter.cancelApplication({ data: { id } }));
  await client.settled();
  expect(client.dispatched(app.sitter.refreshConversation)).toHaveLength(1);
});

it('keeps all upcoming sits after the sitter has agreed to another, although they come in pages', async () => {
  const { make, sit, home, sitter: gus, signIn } = createOwnerAndSitter();
  for (let day = 100; day < 130; day++) make.sit(home, { from: day, to: day, sitter: gus });
  const { id } = make.application(sit, gus, { history: ['application-confirmed'] });
  const client = await signIn('sitter');
  await client.request(sitter.confirmApplication({ data: { id } }));
  await client.settled();
  expect(selectors.getSitterProfileUpcomingAssignments(client.state())).toHaveLength(31);
});

it('reloads the applicants of a sit whose sitter was called off, also the second time', async () => {
  const { make, sit, home, sitter: gus, profileId, newSitter, signIn, showThread } = createOwnerAndSitter();
  const application = make.application(sit, gus);
  make.invitation(sit, newSitter('Ida Finch'));
  const client = await signIn('owner');
  showThread(client, 'owner');
  const data = { id: sit.id, listingId: home.id, applicationId: application.id, sitterId: gus.id };
  for (const fate of ['arrives', 'is lost']) {
    Object.assign(application, { hasOwnerConfirmed: true, hasSitterConfirmed: true });
    sit.profileId = profileId;
    if (fate === 'is lost') loseReplyOnce();
    expect(await decide(client, owner.unconfirmConfirmedAssignment({ data }))).toEqual({
      toasts: [texts.toast.sitUnconfirmed],
      events: ['Owner Unconfirmed Assignment'],
      open: [],
    });
    expect(sit.profileId).toBeUndefined();
    expect(selectors.getOwnerOpenAssignments(client.state())).toMatchObject([
      {
        id: sit.id,
        applications: { confirmed: null, applications: [application.id], invitations: [expect.any(String)] },
      },
    ]);
    expect(selectors.getOwnerConversation(client.state(), gus.id)[0].type).toBe('assignment-unconfirmed');
  }
});

describe('dates', () => {
  const days = (from: number, to: number) => ({
    startDate: control().clock.day(from),
    endDate: control().clock.day(to),
  });

  it('publish the listing whenever they are added or changed', async () => {
    const { sit, home, signIn } = createOwnerAndSitter();
    const client = await signIn('owner');
    const listingId = home.id;
    expect(
      await decide(client, owner.createListingOpenAssignment({ data: { listingId, ...days(30, 35) } })),
    ).toEqual({ toasts: [texts.toast.datesPublished], events: ['Owner Created Assignment'], open: [] });
    expect(
      await decide(
        client,
        owner.updateListingOpenAssignment({ data: { listingId, id: sit.id, ...days(11, 17) } }),
      ),
    ).toEqual({ toasts: [texts.toast.datesUpdated], events: ['Owner Updated Assignment'], open: [] });

    const next = { scene: 'InvitationAssignmentsSelect', params: { profileId: '5', listingId } } as const;
    const data = { listingId, ...days(40, 45) };
    expect((await decide(client, owner.createListingOpenAssignment({ data, next }))).open).toEqual([]);
    expect([client.scene(), client.params()]).toMatchObject([
      'InvitationAssignmentsSelect',
      { profileId: '5' },
    ]);
    expect(sent('/publish/').map(({ status }) => status)).toEqual([200, 200, 200]);
  });

  it('keep their form open until the server has stored them', async () => {
    const { home, signIn } = createOwnerAndSitter();
    const client = await signIn('owner');
    const create = (from: number, to: number) =>
      decide(client, owner.createListingOpenAssignment({ data: { listingId: home.id, ...days(from, to) } }));
    expect(await create(0, 3)).toEqual({
      toasts: [texts.toast.errorStartDateTodayOrPast],
      events: [],
      open: STILL_OPEN,
    });
    expect(await create(12, 20)).toEqual({
      toasts: ['There was an error with your request: These dates overlap other dates of this listing.'],
      events: [],
      open: STILL_OPEN,
    });
    control().fail({ path: '*/open/', effect: 'fail' });
    expect(await create(30, 35)).toEqual({ toasts: [], events: [], open: STILL_OPEN });
  });

  it('are paused, resumed, paused again and deleted; a deletion that fails is not tracked', async () => {
    const { make, sit, home, sitter: gus, signIn } = createOwnerAndSitter();
    make.application(sit, gus);
    const client = await signIn('owner');
    const data = { id: sit.id, listingId: home.id };
    await client.request(owner.loadAssignment({ data }));
    for (const change of [owner.pauseOpenAssignment, owner.resumeOpenAssignment, owner.pauseOpenAssignment]) {
      await decide(client, change({ data }));
    }
    expect([client.toasts(), sit.isReviewing]).toEqual([
      [texts.toast.datesPause, texts.toast.datesResumed, texts.toast.datesPause],
      true,
    ]);
    expect(client.dispatched(app.trackAnalyticsEvent).at(-1)?.data).toEqual({
      type: 'Owner Paused Assignment',
      assignmentId: sit.id,
      properties: { applicationCountShown: 1 },
    });

    rejectOnce();
    expect(await decide(client, owner.removeListingOpenAssignment({ data }))).toEqual({
      toasts: [REJECTION_TOAST],
      events: [],
      open: STILL_OPEN,
    });
    loseReplyOnce();
    expect(await decide(client, owner.removeListingOpenAssignment({ data }))).toEqual({
      toasts: [texts.toast.datesDeleted],
      events: ['Owner Removed Assignment'],
      open: [],
    });
  });
});

describe('after a sit', () => {
  async function afterSit(side: Side) {
    const { make, home, sitter: gus, signIn } = createOwnerAndSitter();
    const sit = make.sit(home, { from: -20, to: -10, sitter: gus });
    return { make, sit, client: await signIn(side), ids: { assignmentId: sit.id, listingId: home.id } };
  }

  it.each([
    ['owner', owner.updatePastAssignmentFeedback, texts.toast.feedbackReplySent],
    ['sitter', sitter.updatePastAssignmentReview, texts.toast.reviewReplySent],
  ] as const)("the %s's reply keeps its page open until it has arrived", async (side, send, toast) => {
    const { make, sit, client, ids } = await afterSit(side);
    make.review(sit);
    make.feedback(sit);
    const reply = send({ data: { ...ids, reply: 'Thank you!' } });
    rejectOnce({ reply: ['Too long.'] });
    expect(await decide(client, reply)).toMatchObject({
      toasts: ['There was an error with your request: reply: Too long.'],
      open: STILL_OPEN,
    });
    control().fail({ method: 'PUT', path: '*', effect: 'fail', times: 1 });
    expect(await decide(client, reply)).toMatchObject({ toasts: [], open: STILL_OPEN });
    expect(await decide(client, reply)).toMatchObject({ toasts: [toast], open: [] });
  });

  it('feedback counts as sent only when it has arrived, and its draft stays until then', async () => {
    const { sit, client, ids } = await afterSit('sitter');
    const words = { assignmentId: sit.id, message: 'Lovely' };
    client.store.dispatch(app.sitter.updateFeedbackMessage({ data: words }));
    const feedback = sitter.createPastAssignmentFeedback({
      data: { ...ids, description: 'Lovely', recommended: 5 },
    });
    rejectOnce();
    expect((await decide(client, feedback)).toasts).toEqual(['There was an error with your request: 400']);
    expect(selectors.app.getFeedback(client.state(), sit.id)).toBeDefined();
    loseReplyOnce();
    expect(await decide(client, feedback)).toMatchObject({
      toasts: [texts.toast.feedbackSubmitted],
      open: STILL_OPEN,
    });
    expect(selectors.app.getFeedback(client.state(), sit.id)).toBeUndefined();
  });
});
