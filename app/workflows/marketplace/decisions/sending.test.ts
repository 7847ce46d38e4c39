import { actions } from '../../../actions/actions';
import { selectors } from '../../../selectors/selectors';
import { type Client, loseAnswerOnce } from '../../../testing/client';
import { marketplaceForTests, openFlow, openPages } from '../../../testing/marketplace';

const { app } = actions;
const { meet, sent, control } = marketplaceForTests();

const posted = () =>
  sent('/api/v3/').flatMap(({ method, path, body }) =>
    method === 'POST' ? [[path.split('/').at(-2), body]] : [],
  );

describe('an invitation', () => {
  async function draft({ hasOpenDates = true } = {}) {
    const { sit, home, owner, sitter, profileId, signIn } = meet();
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
      parties,
      send: () => client.perform(app.owner.createInvitation({ data: { ...parties, callerScene } })),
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
    expect(client.toasts()).toEqual(['Invitation has been sent']);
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
    loseAnswerOnce();
    await send();
    expect(newSits()).toHaveLength(1);
    await send();
    expect([client.scene(), newSits().length]).toEqual(['Conversation', 1]);
  });

  it('that has arrived counts as sent, though its answer was lost', async () => {
    const { client, sit, parties, send, held } = await draft();
    client.store.dispatch(app.owner.updateInvitation({ data: { ...parties, assignments: [sit.id] } }));
    loseAnswerOnce();
    await send();
    expect([client.scene(), client.toasts(), held()]).toEqual([
      'Conversation',
      ['Invitation has been sent'],
      undefined,
    ]);
  });

  it('is not sent when its private dates fail', async () => {
    const { client, send } = await draft();
    control().fail({ path: '*/open/', effect: 'fail' });
    await send();
    expect(posted()).toHaveLength(1);
    expect([client.toasts(), openPages(client)]).toEqual([
      ['There was an error creating invitation'],
      ['flow', 'last-page'],
    ]);
  });
});

describe('an application', () => {
  async function draft(dates: number, membershipType: 'housesitter' | 'combined' = 'housesitter') {
    const { make, sit, home, owner, sitter, profileId, signIn } = meet();
    sitter.membership.membershipType = membershipType;
    const assignments = [make.sit(home, { from: 30, to: 35 }).id, sit.id].slice(0, dates);
    const client = await signIn('sitter');
    const listingId = home.id;
    client.store.dispatch(app.sitter.updateApplication({ data: { listingId, assignments } }));
    client.store.dispatch(app.sitter.updateApplicationMessage({ data: { listingId, message: 'May I?' } }));
    const parties = { listingId, ownerId: owner.id, profileId };
    const data = { ...parties, callerScene: openFlow(client) };
    const send = (sentFrom?: string) =>
      client.perform({ ...app.sitter.createApplication({ id: assignments[0], data }), sentFrom });
    return {
      client,
      sit: control().marketplace.sits.get(assignments[0]),
      assignments,
      parties: { ...parties, sitterId: sitter.id },
      send,
      flow: data.callerScene,
    };
  }

  it.each([1, 2])('for %i dates gives way to the conversation', async (dates) => {
    const { client, assignments, parties, send } = await draft(dates);
    await send();
    const [name, assignmentId] =
      dates > 1 ? ['batch', assignments.map(Number)] : ['applications', assignments[0]];
    expect(posted()).toMatchObject([[name, { assignmentId, message: 'May I?' }]]);
    expect(client.toasts()).toEqual(['Application has been sent']);
    expect(client.events().filter((event) => event === 'Sitter Created Application')).toHaveLength(dates);
    expect([client.scene(), client.params(), openPages(client)]).toMatchObject([
      'Conversation',
      { contactType: 'owner', ...parties },
      [],
    ]);
  });

  it('takes the place of its editor as well, where the sitter has gone back meanwhile', async () => {
    const { client, send } = await draft(1);
    const sending = send('last-page');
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

  const GONE = 'Your application could not be sent. This pet parent is no longer accepting applications.';
  const path = '/api/v3/sitter/applications/';
  const stays = (client: Client) => openPages(client).length === 2;

  it.each([
    ['arrives', 'Application has been sent'],
    ['is refused for good', GONE],
  ])('that %s after the sitter has left its pages is told of, and leads nowhere', async (outcome, toast) => {
    const { client, sit, send, flow } = await draft(1);
    if (outcome !== 'arrives') sit.isDeleted = true;
    const sending = send();
    client.store.dispatch(app.navigation.back(flow));
    client.store.dispatch(app.navigation.modal({ scene: 'PastAssignments' }));
    await sending;
    expect([client.scene(), client.toasts()]).toEqual(['PastAssignments', [toast]]);
  });

  it.each([
    ['housesitter', 'SitterSearchListings'],
    ['combined', 'Search'],
  ] as const)(
    'of a %s member ends at %s when its dates are gone, with its draft kept',
    async (type, scene) => {
      const { client, sit, parties, send } = await draft(1, type);
      sit.isDeleted = true;
      await send();
      expect([client.scene(), openPages(client), client.toasts()]).toEqual([scene, [], [GONE]]);
      expect(selectors.app.getApplication(client.state(), parties.listingId)?.message).toBe('May I?');
    },
  );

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
    expect(client.toasts()).toEqual(status ? [`There was an error with your request: ${status}`] : []);
    await send();
    expect([client.scene(), client.toasts().at(-1)]).toEqual(['Conversation', 'Application has been sent']);
  });

  it('that has arrived counts as sent, though its answer was lost', async () => {
    const { client, send } = await draft(2);
    loseAnswerOnce();
    await send();
    expect([client.scene(), client.toasts()]).toEqual(['Conversation', ['Application has been sent']]);
    expect(client.events().filter((event) => event === 'Sitter Created Application')).toHaveLength(2);
  });
});
