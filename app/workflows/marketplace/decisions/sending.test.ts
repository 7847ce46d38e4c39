import type { UnknownAction } from 'redux';
import { takeStep } from '../../../../sandbox/worlds/history';
import { actions } from '../../../actions/actions';
import { openWebPage } from '../../../actions/everyday';
import { webPages } from '../../../model/webPages';
import { selectors } from '../../../selectors/selectors';
import { type Client, loseReplyOnce } from '../../../testing/client';
import { marketplaceForTests, openPageGroup, openPages } from '../../../testing/marketplace';
import { texts } from '../../../texts/texts';

const { api, app } = actions;
const { createOwnerAndSitter, sent, control } = marketplaceForTests();

const posted = () =>
  sent('/api/v3/').flatMap(({ method, path, body }) =>
    method === 'POST' ? [[path.split('/').at(-2), body]] : [],
  );

/** The server carries out the next change, but the reply is lost and the delivery check fails. */
function loseReplyAndCheck(path = '*/sitter/*') {
  loseReplyOnce(() => control().fail({ method: 'GET', path, effect: 'fail', times: 1 }));
}

/** The server replies to the next batch with a success, but without the list of applications. */
const loseListOnce = (status: number, carriesOut: boolean) =>
  control().fail({
    method: 'POST',
    path: '*/batch/',
    effect: 'refuse',
    status,
    body: status === 200 ? [] : '',
    carriesOut,
    times: 1,
  });

describe('an invitation', () => {
  async function draft({ hasOpenDates = true } = {}) {
    const { sit, home, owner, sitter, profileId, newSitter, signIn } = createOwnerAndSitter();
    const max = newSitter('Max Lane');
    const client = await signIn('owner');
    const parties = { profileId, listingId: home.id, ownerId: owner.id, sitterId: sitter.id };
    const { clock } = control();
    const newAssignment = { startDate: clock.day(30), endDate: clock.day(35) };
    const assignments = hasOpenDates ? [sit.id] : [];
    client.store.dispatch(app.owner.updateInvitation({ data: { ...parties, assignments, newAssignment } }));
    client.store.dispatch(app.owner.updateInvitationMessage({ data: { ...parties, message: 'Do come!' } }));
    const callerScene = openPageGroup(client);
    return {
      client,
      sit,
      max,
      parties,
      send: () => client.perform(app.owner.createInvitation({ data: parties, callerScene })),
      storedDraft: () => selectors.app.getOwnerProfileInvitation(client.state(), profileId, home.id),
      newSits: () =>
        control()
          .marketplace.sitsOf(home.id)
          .filter(({ id }) => id !== sit.id),
    };
  }

  it('creates its private dates without a toast, is sent for all sits at once, and opens the conversation', async () => {
    const { client, sit, parties, send, storedDraft, newSits } = await draft();
    await send();
    await client.settled();
    expect(posted()).toMatchObject([
      ['open', { isPrivate: true }],
      ['batch', { assignmentId: [sit.id, newSits()[0].id], message: 'Do come!' }],
    ]);
    expect(client.toasts()).toEqual([texts.toast.invitationSent]);
    expect(client.events().slice(-3)).toEqual([
      'Owner Created Assignment',
      'Owner Created Invitation',
      'Owner Created Invitation',
    ]);
    expect([client.scene(), client.params(), openPages(client)]).toMatchObject([
      'Conversation',
      { contactType: 'sitter', ...parties },
      [],
    ]);
    expect(selectors.getOwnerConversation(client.state(), parties.sitterId)).toHaveLength(1);
    expect([storedDraft(), selectors.isInboxStale(client.state())]).toEqual([undefined, true]);
  });

  it('that has failed is sent again for the private dates that exist by then', async () => {
    const { client, parties, send, storedDraft, newSits } = await draft({ hasOpenDates: false });
    control().fail({ path: '*/invitations/', effect: 'refuse', times: 1 });
    await send();
    expect([client.toasts(), openPages(client)]).toEqual([
      ['There was an error with your request: 400'],
      ['flow', 'last-page'],
    ]);
    expect(storedDraft()).toEqual({
      ...parties,
      assignments: [newSits()[0].id],
      createdAssignment: newSits()[0].id,
      newAssignment: {},
      message: 'Do come!',
    });
    await send();
    expect(posted().map(([name]) => name)).toEqual(['open', 'invitations', 'invitations']);
    expect([client.scene(), storedDraft()]).toEqual(['Conversation', undefined]);
  });

  it('changes the private dates of the failed attempt if the owner has chosen other ones since', async () => {
    const { client, parties, send, newSits } = await draft({ hasOpenDates: false });
    control().fail({ path: '*/invitations/', effect: 'refuse', times: 1 });
    await send();
    const newAssignment = { startDate: control().clock.day(31), endDate: control().clock.day(36) };
    client.store.dispatch(app.owner.updateInvitation({ data: { ...parties, newAssignment } }));
    await send();
    expect([client.scene(), newSits()]).toMatchObject(['Conversation', [newAssignment]]);
  });

  it('uses the private dates of an attempt whose reply was lost', async () => {
    const { client, send, newSits } = await draft({ hasOpenDates: false });
    loseReplyOnce();
    await send();
    expect(newSits()).toHaveLength(1);
    await send();
    expect([client.scene(), newSits().length]).toEqual(['Conversation', 1]);
  });

  it('that has arrived counts as sent, even if its reply was lost', async () => {
    const { client, sit, parties, send, storedDraft } = await draft();
    client.store.dispatch(app.owner.updateInvitation({ data: { ...parties, assignments: [sit.id] } }));
    loseReplyOnce();
    await send();
    expect([client.scene(), client.toasts(), storedDraft()]).toEqual([
      'Conversation',
      [texts.toast.invitationSent],
      undefined,
    ]);
  });

  it.each([200, 204])(
    'to several sits with an empty reply (%i) is sent only if it has arrived',
    async (status) => {
      const { client, send, storedDraft } = await draft();
      loseListOnce(status, false);
      await send();
      expect([openPages(client).length, client.toasts()]).toEqual([2, [texts.error.notLoaded]]);
      expect(storedDraft()?.message).toBe('Do come!');
      loseListOnce(status, true);
      await send();
      expect([client.scene(), client.toasts().at(-1)]).toEqual(['Conversation', texts.toast.invitationSent]);
    },
  );

  it('in doubt that has arrived counts as sent, even after the sitter has accepted it', async () => {
    const { client, sit, parties, send, storedDraft } = await draft();
    client.store.dispatch(app.owner.updateInvitation({ data: { ...parties, assignments: [sit.id] } }));
    loseReplyAndCheck();
    await send();
    const { marketplace, clock } = control();
    const [invitation] = marketplace.applicationsFor(sit.id);
    takeStep(marketplace, invitation, 'invitation-acknowledged', { sendDate: clock.ago(0), isRead: false });
    await send();
    await client.settled();
    expect([client.scene(), client.toasts(), storedDraft()]).toEqual([
      'Conversation',
      [texts.error.notLoaded, texts.toast.invitationSent],
      undefined,
    ]);
    expect(posted()).toHaveLength(1);
  });

  it('that never arrived keeps its text if another phone has invited the sitter, and they have written since', async () => {
    const { client, sit, parties, send, storedDraft } = await draft();
    client.store.dispatch(app.owner.updateInvitation({ data: { ...parties, assignments: [sit.id] } }));
    control().fail({ method: 'POST', path: '*/invitations/', effect: 'fail', times: 1 });
    await send();
    expect(storedDraft()?.message).toBe('Do come!');
    const [owner, sitter] = [parties.ownerId, parties.sitterId].map((id) =>
      control().marketplace.members.get(id),
    );
    control().make.invitation(sit, sitter);
    control().make.message(owner, sitter, { by: 'sitter', body: 'Which dates?' });
    await send();
    await client.settled();
    const conversation = { contactType: 'sitter' as const, ...parties };
    expect(selectors.app.getMessageDraft(client.state(), conversation)).toBe('Do come!');
  });

  it('puts a changed text into the message box if an earlier attempt in doubt has arrived', async () => {
    const { client, sit, parties, send, storedDraft } = await draft();
    client.store.dispatch(app.owner.updateInvitation({ data: { ...parties, assignments: [sit.id] } }));
    loseReplyAndCheck();
    await send();
    expect([storedDraft()?.message, selectors.isInboxStale(client.state())]).toEqual(['Do come!', true]);
    client.store.dispatch(app.owner.updateInvitationMessage({ data: { ...parties, message: 'Please!' } }));
    await send();
    await client.settled();
    expect([client.scene(), client.toasts(), storedDraft()]).toEqual([
      'Conversation',
      [texts.error.notLoaded, texts.toast.invitationSentEarlier],
      undefined,
    ]);
    const conversation = { contactType: 'sitter' as const, ...parties };
    expect(selectors.app.getMessageDraft(client.state(), conversation)).toBe('Please!');
    expect(selectors.getOwnerConversation(client.state(), parties.sitterId)).toMatchObject([
      { body: { message: 'Do come!' } },
    ]);
  });

  it('with a new text for the same sits puts it into the message box, even if the thread can’t be loaded', async () => {
    const { client, sit, parties, send } = await draft();
    const { updateInvitation, updateInvitationMessage } = app.owner;
    const write = (message: string) => {
      client.store.dispatch(updateInvitation({ data: { ...parties, assignments: [sit.id] } }));
      client.store.dispatch(updateInvitationMessage({ data: { ...parties, message } }));
    };
    write('Do come!');
    await send();
    write('Please!');
    control().fail({ method: 'GET', path: '*/conversations/*', effect: 'refuse', status: 502 });
    await send();
    const conversation = { contactType: 'sitter' as const, ...parties };
    expect(selectors.app.getMessageDraft(client.state(), conversation)).toBe('Please!');
    expect(client.toasts()).toEqual([texts.toast.invitationSent, texts.toast.invitationSentEarlier]);
  });

  it('does not change the private dates of an earlier attempt if another sitter was invited to them since', async () => {
    const { client, parties, send, newSits, max } = await draft({ hasOpenDates: false });
    control().fail({ path: '*/invitations/', effect: 'refuse', times: 1 });
    await send();
    const [taken] = newSits();
    const before = { ...taken };
    control().make.invitation(taken, max);
    const newAssignment = { startDate: control().clock.day(50), endDate: control().clock.day(56) };
    client.store.dispatch(app.owner.updateInvitation({ data: { ...parties, newAssignment } }));
    await send();
    expect([client.scene(), newSits()]).toMatchObject(['Conversation', [before, newAssignment]]);
  });

  it('for another sitter does not change private dates whose creation is in doubt', async () => {
    const { client, parties, send, newSits, max } = await draft({ hasOpenDates: false });
    control().fail({ path: '*/open/', method: 'POST', effect: 'fail', carriesOut: true, times: 1 });
    control().fail({ path: '*/open/', method: 'GET', effect: 'fail', times: 1 });
    await send();
    const [forGus] = newSits().map((sit) => ({ ...sit }));
    const toMax = {
      ...parties,
      profileId: control().marketplace.profileOf(max.id)?.id ?? '',
      sitterId: max.id,
    };
    const newAssignment = { startDate: control().clock.day(50), endDate: control().clock.day(56) };
    client.store.dispatch(app.owner.updateInvitation({ data: { ...toMax, newAssignment } }));
    await client.perform(app.owner.createInvitation({ data: toMax }));
    expect(newSits()).toMatchObject([forGus, newAssignment]);
    await send();
    expect(newSits()).toHaveLength(2);
  });

  it('is not sent if its private dates can’t be created', async () => {
    const { client, send } = await draft();
    control().fail({ path: '*/open/', effect: 'fail' });
    await send();
    expect(posted()).toHaveLength(1);
    expect([client.toasts(), openPages(client)]).toEqual([
      [texts.toast.errorCreatingInvitation],
      ['flow', 'last-page'],
    ]);
  });
});

describe('an application', () => {
  async function draft(
    dates: number,
    membershipType: 'housesitter' | 'combined' = 'housesitter',
    opened?: UnknownAction,
  ) {
    const { make, sit, home, owner, sitter, profileId, signIn } = createOwnerAndSitter();
    sitter.membership.membershipType = membershipType;
    const assignments = [make.sit(home, { from: 30, to: 35 }).id, sit.id].slice(0, dates);
    const client = await signIn('sitter');
    const listingId = home.id;
    client.store.dispatch(app.sitter.updateApplication({ data: { listingId, assignments } }));
    client.store.dispatch(app.sitter.updateApplicationMessage({ data: { listingId, message: 'May I?' } }));
    const parties = { listingId, ownerId: owner.id, profileId };
    if (opened) client.store.dispatch(opened);
    const callerScene = openPageGroup(client);
    const send = () =>
      client.perform(app.sitter.createApplication({ id: assignments[0], data: parties, callerScene }));
    return {
      client,
      sit: control().marketplace.sits.get(assignments[0]),
      assignments,
      parties: { ...parties, sitterId: sitter.id },
      send,
    };
  }

  it.each([1, 2])('for %i sits opens the conversation', async (dates) => {
    const { client, assignments, parties, send } = await draft(dates);
    await send();
    const [name, assignmentId] =
      dates > 1 ? ['batch', assignments.map(Number)] : ['applications', assignments[0]];
    expect(posted()).toMatchObject([[name, { assignmentId, message: 'May I?' }]]);
    expect(client.toasts()).toEqual([texts.toast.applicationSent]);
    expect(client.events().filter((event) => event === 'Sitter Created Application')).toHaveLength(dates);
    expect([client.scene(), client.params(), openPages(client)]).toMatchObject([
      'Conversation',
      { contactType: 'owner', ...parties },
      [],
    ]);
  });

  it('also closes its first page if the sitter has gone back to it meanwhile', async () => {
    const { client, send } = await draft(1);
    const sending = send();
    client.store.dispatch(app.navigation.back('last-page'));
    await sending;
    expect([client.scene(), openPages(client)]).toEqual(['Conversation', []]);
  });

  it('is not sent again by a second press after it has arrived', async () => {
    const { client, send } = await draft(1);
    await send();
    await send();
    expect([posted().length, client.scene()]).toEqual([1, 'Conversation']);
  });

  const GONE = texts.toast.applicationError;
  const path = '/api/v3/sitter/applications/';
  const arePagesOpen = (client: Client) => openPages(client).length === 2;

  it.each([
    ['arrives', texts.toast.applicationSent],
    ['is rejected', GONE],
  ])('that %s after the sitter has left its pages only shows a toast', async (outcome, toast) => {
    const { client, sit, send } = await draft(1);
    if (outcome !== 'arrives') sit.isDeleted = true;
    const sending = send();
    client.store.dispatch(app.navigation.back('flow'));
    client.store.dispatch(app.navigation.modal({ scene: 'PastAssignments' }));
    await sending;
    await client.settled();
    expect([client.scene(), client.toasts()]).toEqual(['PastAssignments', [toast]]);
    // Loading the thread would mark it as read.
    expect(sent('/conversations/').filter(({ method }) => method === 'GET')).toEqual([]);
  });

  it.each([
    ['housesitter', 'SitterSearchListings'],
    ['combined', 'Search'],
    ['combined', 'WebView'],
  ] as const)(
    'of a %s member returns to %s if its sit was deleted meanwhile, and keeps its draft',
    async (type, scene) => {
      // A link or a notification has opened the listing on top of a page with unsaved input.
      const page = scene === 'WebView' && openWebPage(webPages.ACCOUNTS_PROFILE_EDIT);
      const { client, sit, parties, send } = await draft(1, type, page || undefined);
      sit.isDeleted = true;
      await send();
      expect([client.scene(), openPages(client), client.toasts()]).toEqual([scene, [], [GONE]]);
      expect(selectors.app.getApplication(client.state(), parties.listingId)?.message).toBe('May I?');
    },
  );

  it('keeps its pages open if only one of its sits is gone, so that the sitter can edit the dates', async () => {
    const { client, sit, send } = await draft(2);
    sit.isDeleted = true;
    await send();
    const error = 'There was an error with your request: These dates are no longer open.';
    expect([arePagesOpen(client), client.toasts()]).toEqual([true, [error]]);
  });

  it('whose sits are gone keeps its pages open if the sitter has begun a draft for other sits since', async () => {
    const { client, assignments, parties, send } = await draft(2);
    for (const id of assignments) control().marketplace.sits.get(id).isDeleted = true;
    const sending = send();
    const data = { listingId: parties.listingId, assignments: assignments.slice(1) };
    client.store.dispatch(app.sitter.updateApplication({ data }));
    await sending;
    expect([arePagesOpen(client), client.toasts()]).toEqual([true, [GONE]]);
  });

  it.each([
    ['refuse', 400],
    ['refuse', 429],
    ['refuse', 500],
    ['fail', undefined],
  ] as const)(
    'that fails with "%s" (%s) keeps its pages open, and can be sent again',
    async (effect, status) => {
      const { client, send } = await draft(1);
      control().fail({ path, effect, status, times: 1 });
      await send();
      expect(arePagesOpen(client)).toBe(true);
      expect(client.toasts()).toEqual(
        status ? [`There was an error with your request: ${status}`] : [texts.error.notLoaded],
      );
      await send();
      expect([client.scene(), client.toasts().at(-1)]).toEqual(['Conversation', texts.toast.applicationSent]);
    },
  );

  it('that has arrived counts as sent, even if its reply was lost', async () => {
    const { client, send } = await draft(2);
    loseReplyOnce();
    await send();
    expect([client.scene(), client.toasts()]).toEqual(['Conversation', [texts.toast.applicationSent]]);
    expect(client.events().filter((event) => event === 'Sitter Created Application')).toHaveLength(2);
  });

  it.each([200, 204])(
    'for several sits with an empty reply (%i) is sent only if it has arrived',
    async (status) => {
      const { client, parties, send } = await draft(2);
      loseListOnce(status, false);
      await send();
      expect([arePagesOpen(client), client.toasts()]).toEqual([true, [texts.error.notLoaded]]);
      expect(selectors.app.getApplication(client.state(), parties.listingId)?.message).toBe('May I?');
      loseListOnce(status, true);
      await send();
      expect([client.scene(), client.toasts().at(-1)]).toEqual(['Conversation', texts.toast.applicationSent]);
    },
  );

  it('puts a changed text into the message box if an earlier attempt in doubt has arrived', async () => {
    const { client, parties, send } = await draft(1);
    const { listingId } = parties;
    const write = (message: string) =>
      client.store.dispatch(app.sitter.updateApplicationMessage({ data: { listingId, message } }));
    loseReplyAndCheck();
    await send();
    expect([arePagesOpen(client), selectors.isInboxStale(client.state())]).toEqual([true, true]);
    write('May I, please?');
    await send();
    expect([client.scene(), client.toasts().at(-1)]).toEqual([
      'Conversation',
      texts.toast.applicationSentEarlier,
    ]);
    const conversation = { contactType: 'owner' as const, ...parties };
    expect(selectors.app.getMessageDraft(client.state(), conversation)).toBe('May I, please?');
    expect(selectors.app.getApplication(client.state(), listingId)).toBeUndefined();
  });

  it.each([
    ['since', 2, [texts.error.notLoaded]],
    ['before the delivery check', 1, []],
  ])(
    'whose reply was lost is found in the thread, even if the owner has written %s',
    async (_when, tries, errors) => {
      const { client, parties, send } = await draft(1);
      const { make, marketplace } = control();
      const [ada, gus] = [parties.ownerId, parties.sitterId].map((id) => marketplace.members.get(id));
      const writeAsOwner = () => make.message(ada, gus, { by: 'owner', body: 'Welcome!' });
      if (tries === 1) loseReplyOnce(writeAsOwner);
      else {
        loseReplyAndCheck();
        await send();
        writeAsOwner();
      }
      await send();
      expect([client.scene(), client.toasts()]).toEqual([
        'Conversation',
        [...errors, texts.toast.applicationSent],
      ]);
      expect(client.state().app.app.error.count).toBe(0);
      const conversation = { contactType: 'owner' as const, ...parties };
      expect(selectors.app.getMessageDraft(client.state(), conversation)).toBe('');
    },
  );

  it('for several sits leaves out the sit for which an earlier attempt in doubt has arrived', async () => {
    const { client, sit, assignments, parties, send } = await draft(2);
    const choose = (chosen: readonly string[]) =>
      client.store.dispatch(
        app.sitter.updateApplication({ data: { listingId: parties.listingId, assignments: chosen } }),
      );
    choose([sit.id]);
    loseReplyAndCheck();
    await send();
    choose(assignments);
    await send();
    expect([client.scene(), client.toasts().at(-1)]).toEqual(['Conversation', texts.toast.applicationSent]);
    const applied = assignments.map((id) => control().marketplace.applicationsFor(id).length);
    expect(applied).toEqual([1, 1]);
  });

  it('puts a text that was written while it was in flight into the message box', async () => {
    const { client, parties, send } = await draft(1);
    const { listingId } = parties;
    const sending = send();
    client.store.dispatch(app.sitter.updateApplicationMessage({ data: { listingId, message: 'And then?' } }));
    await sending;
    const conversation = { contactType: 'owner' as const, ...parties };
    expect(selectors.app.getMessageDraft(client.state(), conversation)).toBe('And then?');
    expect(selectors.app.getApplication(client.state(), listingId)).toBeUndefined();
    expect(client.toasts()).toEqual([texts.toast.applicationSentEarlier]);
  });

  it('does not delete a draft that is for other sits by then', async () => {
    const { client, assignments, parties, send } = await draft(2);
    const { listingId } = parties;
    const other = { listingId, assignments: assignments.slice(1) };
    const sending = send();
    client.store.dispatch(app.sitter.updateApplication({ data: other }));
    await sending;
    expect(selectors.app.getApplication(client.state(), listingId)).toEqual({ ...other, message: 'May I?' });
  });

  it('for a sit that was paused meanwhile ends as if the sit were gone', async () => {
    const { client, sit, send } = await draft(1);
    sit.isReviewing = true;
    await send();
    expect([client.scene(), client.toasts()]).toEqual(['SitterSearchListings', [GONE]]);
  });
});

/** The server accepts these decisions a second time, but ignores the text that comes with the repetition. */
test.each([
  ['decline', {}, api.owner.declineOpenAssignmentApplication],
  ['unconfirm', { hasOwnerConfirmed: true }, api.owner.unconfirmOpenAssignmentApplication],
  ['decline (its thread can’t be loaded)', {}, api.owner.declineOpenAssignmentApplication],
] as const)(
  'a text that an owner adds when they repeat a %s in doubt goes into the message box',
  async (decision, state, decide) => {
    const { make, sit, home, owner, sitter, signIn } = createOwnerAndSitter();
    const application = Object.assign(make.application(sit, sitter), state);
    const client = await signIn('owner');
    const ids = { id: application.id, assignmentId: sit.id, listingId: home.id };
    loseReplyAndCheck('*/applications/*');
    await client.request(decide({ data: ids }));
    if (decision.includes('thread')) control().fail({ path: '*/conversations/*', effect: 'fail' });
    await client.request(decide({ data: { ...ids, message: 'So sorry' } }));
    await client.settled();
    const conversation = { contactType: 'sitter' as const, ownerId: owner.id, sitterId: sitter.id };
    expect(selectors.app.getMessageDraft(client.state(), conversation)).toBe('So sorry');
  },
);

test('a text that an owner adds when they call off a sit again, after a lost reply, goes into the message box', async () => {
  const { make, home, owner, sitter, signIn } = createOwnerAndSitter();
  const sit = make.sit(home, { from: 20, to: 25, sitter });
  const client = await signIn('owner');
  const ids = { id: sit.id, listingId: home.id, sitterId: sitter.id };
  await client.request(api.owner.loadAssignment({ data: ids }));
  loseReplyAndCheck('*/assignments/*');
  await client.request(api.owner.unconfirmConfirmedAssignment({ data: ids }));
  await client.request(api.owner.unconfirmConfirmedAssignment({ data: { ...ids, message: 'So sorry' } }));
  await client.settled();
  const conversation = { contactType: 'sitter' as const, ownerId: owner.id, sitterId: sitter.id };
  expect(selectors.app.getMessageDraft(client.state(), conversation)).toBe('So sorry');
});

test.each([
  ['So very sorry', 'So very sorry', api.sitter.cancelApplication],
  ['So sorry ', '', api.sitter.cancelApplication],
  ['So very sorry', 'So very sorry', api.sitter.declineAssignmentDateChange],
])(
  'if a decision has arrived with "So sorry", repeating it with "%s" puts "%s" into the message box',
  async (newText, left, decide) => {
    const { make, sit, owner, sitter, signIn, showThread } = createOwnerAndSitter();
    const { id } = make.application(sit, sitter, { history: ['assignment-datechange'] });
    const client = await signIn('sitter');
    // The conversation is on screen, so it is reloading when the texts are compared.
    showThread(client, 'sitter');
    await client.perform(app.sitter.refreshConversation({ data: { contactId: owner.id } }));
    const send = (message: string) => client.request(decide({ data: { id, message } }));
    loseReplyAndCheck();
    await send('So sorry');
    await send(newText);
    await client.settled();
    const conversation = { contactType: 'owner' as const, ownerId: owner.id, sitterId: sitter.id };
    expect(selectors.app.getMessageDraft(client.state(), conversation)).toBe(left);
    expect(client.toasts()).toHaveLength(1);
  },
);
