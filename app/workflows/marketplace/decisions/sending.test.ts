import type { UnknownAction } from 'redux';
import { takeStep } from '../../../../sandbox/worlds/history';
import { actions } from '../../../actions/actions';
import { openWebPage } from '../../../actions/everyday';
import { webPages } from '../../../model/webPages';
import { selectors } from '../../../selectors/selectors';
import { type Client, loseReplyOnce } from '../../../testing/client';
import { marketplaceForTests, openFlow, openPages } from '../../../testing/marketplace';
import { texts } from '../../../texts/texts';

const { api, app } = actions;
const { createOwnerAndSitter, sent, control } = marketplaceForTests();

const posted = () =>
  sent('/api/v3/').flatMap(({ method, path, body }) =>
    method === 'POST' ? [[path.split('/').at(-2), body]] : [],
  );

/** The server has acted, and neither its answer nor the look for it comes through. */
function loseReplyAndCheck(path = '*/sitter/*') {
  loseReplyOnce(() => control().fail({ method: 'GET', path, effect: 'fail', times: 1 }));
}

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
    const callerScene = openFlow(client);
    return {
      client,
      sit,
      max,
      parties,
      send: () => client.perform(app.owner.createInvitation({ data: parties, callerScene })),
      held: () => selectors.app.getOwnerProfileInvitation(client.state(), profileId, home.id),
      newSits: () =>
        control()
          .marketplace.sitsOf(home.id)
          .filter(({ id }) => id !== sit.id),
    };
  }

  it('creates private dates silently, goes to all dates at once, and gives way to the conversation', async () => {
    const { client, sit, parties, send, held, newSits } = await draft();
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
    expect([held(), selectors.isInboxStale(client.state())]).toEqual([undefined, true]);
  });

  it('is tried again for the private dates that exist by then', async () => {
    const { client, parties, send, held, newSits } = await draft({ hasOpenDates: false });
    control().fail({ path: '*/invitations/', effect: 'refuse', times: 1 });
    await send();
    expect([client.toasts(), openPages(client)]).toEqual([
      ['There was an error with your request: 400'],
      ['flow', 'last-page'],
    ]);
    expect(held()).toEqual({
      ...parties,
      assignments: [newSits()[0].id],
      createdAssignment: newSits()[0].id,
      newAssignment: {},
      message: 'Do come!',
    });
    await send();
    expect(posted().map(([name]) => name)).toEqual(['open', 'invitations', 'invitations']);
    expect([client.scene(), held()]).toEqual(['Conversation', undefined]);
  });

  it('goes to other private dates by changing those of the try that failed', async () => {
    const { client, parties, send, newSits } = await draft({ hasOpenDates: false });
    control().fail({ path: '*/invitations/', effect: 'refuse', times: 1 });
    await send();
    const newAssignment = { startDate: control().clock.day(31), endDate: control().clock.day(36) };
    client.store.dispatch(app.owner.updateInvitation({ data: { ...parties, newAssignment } }));
    await send();
    expect([client.scene(), newSits()]).toMatchObject(['Conversation', [newAssignment]]);
  });

  it('takes the private dates of a try whose answer was lost', async () => {
    const { client, send, newSits } = await draft({ hasOpenDates: false });
    loseReplyOnce();
    await send();
    expect(newSits()).toHaveLength(1);
    await send();
    expect([client.scene(), newSits().length]).toEqual(['Conversation', 1]);
  });

  it('that has arrived counts as sent, though its answer was lost', async () => {
    const { client, sit, parties, send, held } = await draft();
    client.store.dispatch(app.owner.updateInvitation({ data: { ...parties, assignments: [sit.id] } }));
    loseReplyOnce();
    await send();
    expect([client.scene(), client.toasts(), held()]).toEqual([
      'Conversation',
      [texts.toast.invitationSent],
      undefined,
    ]);
  });

  it('that has arrived unheard counts as sent also once the sitter has accepted it', async () => {
    const { client, sit, parties, send, held } = await draft();
    client.store.dispatch(app.owner.updateInvitation({ data: { ...parties, assignments: [sit.id] } }));
    loseReplyAndCheck();
    await send();
    const { marketplace, clock } = control();
    const [invitation] = marketplace.applicationsFor(sit.id);
    takeStep(marketplace, invitation, 'invitation-acknowledged', { sendDate: clock.ago(0), isRead: false });
    await send();
    await client.settled();
    expect([client.scene(), client.toasts(), held()]).toEqual([
      'Conversation',
      [texts.error.notLoaded, texts.toast.invitationSent],
      undefined,
    ]);
    expect(posted()).toHaveLength(1);
  });

  it('that never arrived keeps its words when another phone has invited, and the sitter has written since', async () => {
    const { client, sit, parties, send, held } = await draft();
    client.store.dispatch(app.owner.updateInvitation({ data: { ...parties, assignments: [sit.id] } }));
    control().fail({ method: 'POST', path: '*/invitations/', effect: 'fail', times: 1 });
    await send();
    expect(held()?.message).toBe('Do come!');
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

  it('in better words, after one that has arrived unheard, waits in the message box', async () => {
    const { client, sit, parties, send, held } = await draft();
    client.store.dispatch(app.owner.updateInvitation({ data: { ...parties, assignments: [sit.id] } }));
    loseReplyAndCheck();
    await send();
    expect([held()?.message, selectors.isInboxStale(client.state())]).toEqual(['Do come!', true]);
    client.store.dispatch(app.owner.updateInvitationMessage({ data: { ...parties, message: 'Please!' } }));
    await send();
    await client.settled();
    expect([client.scene(), client.toasts(), held()]).toEqual([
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

  it('in other words, for dates to which the sitter is invited, keeps them also where the thread is silent', async () => {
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

  it('leaves the private dates of an earlier try to whoever was invited to them since', async () => {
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

  it('leaves the private dates that were created unheard for another sitter', async () => {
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

  it('is not sent when its private dates fail', async () => {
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
    const callerScene = openFlow(client);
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

  it.each([1, 2])('for %i dates gives way to the conversation', async (dates) => {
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

  it('takes the place of its editor as well, where the sitter has gone back meanwhile', async () => {
    const { client, send } = await draft(1);
    const sending = send();
    client.store.dispatch(app.navigation.back('last-page'));
    await sending;
    expect([client.scene(), openPages(client)]).toEqual(['Conversation', []]);
  });

  it('is not sent twice by a press that comes after it has arrived', async () => {
    const { client, send } = await draft(1);
    await send();
    await send();
    expect([posted().length, client.scene()]).toEqual([1, 'Conversation']);
  });

  const GONE = texts.toast.applicationError;
  const path = '/api/v3/sitter/applications/';
  const stays = (client: Client) => openPages(client).length === 2;

  it.each([
    ['arrives', texts.toast.applicationSent],
    ['is refused for good', GONE],
  ])('that %s after the sitter has left its pages is told of, and leads nowhere', async (outcome, toast) => {
    const { client, sit, send } = await draft(1);
    if (outcome !== 'arrives') sit.isDeleted = true;
    const sending = send();
    client.store.dispatch(app.navigation.back('flow'));
    client.store.dispatch(app.navigation.modal({ scene: 'PastAssignments' }));
    await sending;
    await client.settled();
    expect([client.scene(), client.toasts()]).toEqual(['PastAssignments', [toast]]);
    // Whoever loads a thread has read it.
    expect(sent('/conversations/').filter(({ method }) => method === 'GET')).toEqual([]);
  });

  it.each([
    ['housesitter', 'SitterSearchListings'],
    ['combined', 'Search'],
    ['combined', 'WebView'],
  ] as const)(
    'of a %s member ends at %s when its dates are gone, with its draft kept',
    async (type, scene) => {
      // A listing's link, or a push, has opened over what the member was writing.
      const page = scene === 'WebView' && openWebPage(webPages.ACCOUNTS_PROFILE_EDIT);
      const { client, sit, parties, send } = await draft(1, type, page || undefined);
      sit.isDeleted = true;
      await send();
      expect([client.scene(), openPages(client), client.toasts()]).toEqual([scene, [], [GONE]]);
      expect(selectors.app.getApplication(client.state(), parties.listingId)?.message).toBe('May I?');
    },
  );

  it('whose dates are gone leaves the sitter to one for others that they have begun since', async () => {
    const { client, sit, assignments, parties, send } = await draft(2);
    sit.isDeleted = true;
    const sending = send();
    const data = { listingId: parties.listingId, assignments: assignments.slice(1) };
    client.store.dispatch(app.sitter.updateApplication({ data }));
    await sending;
    expect([stays(client), client.toasts()]).toEqual([true, [GONE]]);
  });

  it.each([
    ['refuse', 400],
    ['refuse', 429],
    ['refuse', 500],
    ['fail', undefined],
  ] as const)('that the server makes %s with %s stays, to be sent again', async (effect, status) => {
    const { client, send } = await draft(1);
    control().fail({ path, effect, status, times: 1 });
    await send();
    expect(stays(client)).toBe(true);
    expect(client.toasts()).toEqual(
      status ? [`There was an error with your request: ${status}`] : [texts.error.notLoaded],
    );
    await send();
    expect([client.scene(), client.toasts().at(-1)]).toEqual(['Conversation', texts.toast.applicationSent]);
  });

  it('that has arrived counts as sent, though its answer was lost', async () => {
    const { client, send } = await draft(2);
    loseReplyOnce();
    await send();
    expect([client.scene(), client.toasts()]).toEqual(['Conversation', [texts.toast.applicationSent]]);
    expect(client.events().filter((event) => event === 'Sitter Created Application')).toHaveLength(2);
  });

  it('in better words, after one that has arrived unheard, waits in the message box', async () => {
    const { client, parties, send } = await draft(1);
    const { listingId } = parties;
    const write = (message: string) =>
      client.store.dispatch(app.sitter.updateApplicationMessage({ data: { listingId, message } }));
    loseReplyAndCheck();
    await send();
    expect([stays(client), selectors.isInboxStale(client.state())]).toEqual([true, true]);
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
    ['before anybody could look', 1, []],
  ])(
    'whose answer was lost is known by its thread if somebody has written %s',
    async (_when, tries, errors) => {
      const { client, parties, send } = await draft(1);
      const { make, marketplace } = control();
      const [ada, gus] = [parties.ownerId, parties.sitterId].map((id) => marketplace.members.get(id));
      const answer = () => make.message(ada, gus, { by: 'owner', body: 'Welcome!' });
      if (tries === 1) loseReplyOnce(answer);
      else {
        loseReplyAndCheck();
        await send();
        answer();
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

  it('for more dates than one that has arrived unheard goes to the others', async () => {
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

  it('puts the words that were written meanwhile into the message box', async () => {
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

  it('leaves a draft that is for other dates by then', async () => {
    const { client, assignments, parties, send } = await draft(2);
    const { listingId } = parties;
    const other = { listingId, assignments: assignments.slice(1) };
    const sending = send();
    client.store.dispatch(app.sitter.updateApplication({ data: other }));
    await sending;
    expect(selectors.app.getApplication(client.state(), listingId)).toEqual({ ...other, message: 'May I?' });
  });

  it('for dates that were paused meanwhile ends as if they were gone', async () => {
    const { client, sit, send } = await draft(1);
    sit.isReviewing = true;
    await send();
    expect([client.scene(), client.toasts()]).toEqual(['SitterSearchListings', [GONE]]);
  });
});

/** The marketplace takes such a decision again, and no further words with it. */
test.each([
  ['decline', {}, api.owner.declineOpenAssignmentApplication],
  ['unconfirm', { hasOwnerConfirmed: true }, api.owner.unconfirmOpenAssignmentApplication],
  ['decline, without a thread to compare,', {}, api.owner.declineOpenAssignmentApplication],
] as const)(
  'the words that an owner adds to an unheard %s wait in the message box',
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

test('so do those that are added to an unheard unconfirmation of a sit', async () => {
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
  'of a decision that had arrived with "So sorry", "%s" leaves "%s" in the message box',
  async (words, left, decide) => {
    const { make, sit, owner, sitter, signIn, showThread } = createOwnerAndSitter();
    const { id } = make.application(sit, sitter, { history: ['assignment-datechange'] });
    const client = await signIn('sitter');
    // It is being refreshed when the words are compared.
    showThread(client, 'sitter');
    await client.perform(app.sitter.refreshConversation({ data: { contactId: owner.id } }));
    const send = (message: string) => client.request(decide({ data: { id, message } }));
    loseReplyAndCheck();
    await send('So sorry');
    await send(words);
    await client.settled();
    const conversation = { contactType: 'owner' as const, ownerId: owner.id, sitterId: sitter.id };
    expect(selectors.app.getMessageDraft(client.state(), conversation)).toBe(left);
    expect(client.toasts()).toHaveLength(1);
  },
);
