/*
 * Runs lists of actions through the whole owner and sitter reducers and checks the state that
 * comes out, so the slices are tested together with the way they are combined. The `describe.each`
 * blocks run once for each side and take the request types from `sideRequests`. Small helpers
 * build the actions as plain objects, so no request is sent. A call of `run` or `read` starts from
 * the initial state, and the order of its arguments stands for the order in which replies arrive.
 */
import type { UnknownAction } from 'redux';
import { createOwnerReducer } from '../owner/root';
import { createSitterReducer } from '../sitter/root';
import { sideRequests } from './sides';

const owner = createOwnerReducer(true);
/**
 * `true` is `noPersist`: the sitter's factory then returns its plain tree without the `persisted`
 * wrapper, so no saved record can get into a run.
 */
const sitter = createSitterReducer(true);

/** The data that both sides store about a contact, under the same names. */
const readers = {
  owner(...dispatched: UnknownAction[]) {
    // An undefined state and an unknown action type yield the initial state, and `reduce` then
    // applies the actions from left to right.
    const state = dispatched.reduce(owner, owner(undefined, { type: '' }));
    // An owner's contact is a sitter, so this tree has the latest messages under `sitter`. The
    // sitter's tree has them under `owner`.
    return { thread: state.conversations.anna, latest: state.sitter.messages.anna, state };
  },
  sitter(...dispatched: UnknownAction[]) {
    const state = dispatched.reduce(sitter, sitter(undefined, { type: '' }));
    return { thread: state.conversations.anna, latest: state.owner.messages.anna, state };
  },
};

describe.each(['owner', 'sitter'] as const)('conversations of an %s', (name) => {
  const { api, app, contactKey } = sideRequests[name];
  const run = readers[name];

  /** Creates a message whose id is a letter. "C" was sent after "B". */
  const message = (id: string) => ({
    id,
    type: 'message',
    senderId: 'anna',
    sentBy: 'contact',
    sendDate: `2030-01-01T10:00:0${id.charCodeAt(0) - 65}`,
  });
  // `ids` are in the order of the reply: newest first, or oldest first if `order` is 'send_date'.
  // `count` is 9 however many ids are given, so a thread with a count above 9 has messages that
  // the page's own count did not include.
  const page = (ids: string, request: object = {}, order?: string) => ({
    type: api.loadConversations.SUCCESS,
    data: { results: [...ids].map(message), hasMore: true, count: 9 },
    requestData: { contactId: 'anna', ...request },
    action: { filters: { order_by: order } },
  });
  const first = page('DC');
  const older = page('BA', { startingAfter: 'C' });
  const newer = page('EFG', { startingAfter: 'D' }, 'send_date');
  const idsOf = (thread: { results: readonly { id: string }[] }) =>
    thread.results.map(({ id }) => id).join('');

  test('further pages extend the thread in both directions, and a first page replaces it if they have no message in common', () => {
    // "DC" comes first. "EFG" is oldest first, so it is reversed and put in front, which gives
    // "GFEDC", and "BA" goes to the end.
    expect(idsOf(run(first, newer, older).thread)).toBe('GFEDCBA');
    expect(run(first, newer, older).thread).toMatchObject({ hasMore: true, count: 9 });
    expect(idsOf(run(first, newer, page('H')).thread)).toBe('H');
    // The thread was replaced by "H", so it no longer has the "C" that the older page continues
    // from. Adding the page would leave a gap, so it is ignored. In an empty thread, as in the
    // next check, such a page is stored.
    expect(idsOf(run(first, page('H'), older).thread)).toBe('H');
    expect(idsOf(run(older).thread)).toBe('BA');
    const [middle, last] = [page('DC', { startingAfter: 'E' }), page('BA', { startingAfter: 'C' })];
    // The middle page arrives a second time, when its messages are already in the thread. It must
    // neither repeat them nor cut off the "BA" below them.
    expect(idsOf(run(page('FE'), middle, last, middle).thread)).toBe('FEDCBA');
  });

  test('a first page that arrives late removes neither newer nor older messages', () => {
    // The late page has "E" at its top, and the thread already has "F" and "G" above that. They
    // are added to the page's count, so 9 becomes 11.
    const { thread } = run(first, newer, older, page('EDC'));
    expect(idsOf(thread)).toBe('GFEDCBA');
    expect(thread).toMatchObject({ newestLoadedId: 'G', count: 11 });
  });

  test('a page of newer messages is inserted below even newer ones that another page has already brought', () => {
    // "E" alone comes after "FG" was stored with it. The newest loaded id must stay "G", not go
    // back to the last message of the page that came last.
    const late = page('E', { startingAfter: 'D' }, 'send_date');
    expect(run(first, newer, late).thread).toMatchObject({ newestLoadedId: 'G' });
    expect(idsOf(run(first, newer, late).thread)).toBe('GFEDC');
  });

  // The contact is in both places, because a sitter's contact is the user of the listing and an
  // owner's contact is the user of the profile. One fixture thus fits both sides.
  const application = {
    id: '1',
    lastMessage: message('A'),
    listing: { id: '2', user: { id: 'anna' } },
    profile: { id: '3', user: { id: 'anna' } },
  };
  const load =
    name === 'owner'
      ? sideRequests.owner.api.loadOwnerSitterApplications
      : sideRequests.sitter.api.loadApplications;
  const loaded = { type: load.SUCCESS, data: { results: [application] }, requestData: {} };

  test('the latest message is the newest one loaded, also after older pages and late replies', () => {
    // The application brings message "A" after the thread has brought "D". The send dates decide,
    // not the order of arrival.
    expect(run(first, loaded).latest).toMatchObject({ id: 'D' });
    expect(run(first).latest).toMatchObject({ id: 'D' });
    expect(run(first, newer).latest).toMatchObject({ id: 'G' });
    expect(run(first, newer, older).latest).toMatchObject({ id: 'G' });
  });

  // The spread comes first so that the sender fields of the contact are overwritten. `ownerId` is
  // needed on the sitter's side, where `recipientOf` reads it.
  const sent = { ...message('E'), sentBy: 'me', senderId: 'me', recipientId: 'anna', ownerId: 'anna' };
  const sentReply = (request: object = {}) => ({
    type: api.createConversation.SUCCESS,
    data: sent,
    requestData: { contactId: 'anna', ...request },
  });

  test('a sent message is stored only once, whether its own reply or a load comes first', () => {
    expect(run(first, sentReply())).toMatchObject({ latest: { id: 'E' }, thread: { count: 10 } });
    expect(idsOf(run(first, sentReply(), newer).thread)).toBe('GFEDC');
    // Here the load has already brought "E" and counted it, so the reply must leave the count at
    // 9. Without the load, the reply raises it from 9 to 10.
    const overtaken = run(first, newer, sentReply()).thread;
    expect([idsOf(overtaken), overtaken.count]).toEqual(['GFEDC', 9]);
  });

  test('a first page keeps only those sent messages that are newer than itself', () => {
    const { thread } = run(sentReply(), first);
    // "E" is newer than "D", so the page could not have it yet. It stays on top and the count is 9
    // + 1.
    expect([idsOf(thread), thread.count]).toEqual(['EDC', 10]);
    expect(idsOf(run(sentReply(), page('')).thread)).toBe('E');
    expect(idsOf(run(sentReply(), page('ED')).thread)).toBe('ED');
    // "E" is older than both "H" and "G" and is not in the page, so it goes. Keeping it would hide
    // that messages between "E" and "G" may not be loaded.
    expect(idsOf(run(sentReply(), page('HG')).thread)).toBe('HG');
  });

  test('a local photo is shown during the upload, and then replaced by the stored one', () => {
    const photo = {
      id: 'file',
      type: 'message-photo',
      recipientId: 'anna',
      uploading: true,
      photo: { publicId: 'file' },
    };
    const local = { type: app.createConversation.REQUEST, data: photo };
    // `fileId` must equal the id of the local photo, because the source is matched to the message
    // by it. The computed key is `sitterId` for an owner and `ownerId` for a sitter.
    const source = { fileId: 'file', source: 'base64', [contactKey]: 'anna' };
    const shown = { type: app.updateUploadPhotoSource.REQUEST, data: source };
    expect(run(first, local, shown).thread).toMatchObject({
      count: 10,
      results: [{ id: 'file', photo: { publicId: 'file', source: 'base64' } }, { id: 'D' }, { id: 'C' }],
    });
    const arrived = [first, local, shown, sentReply({ tmpId: 'file' })];
    expect(idsOf(run(...arrived).thread)).toBe('EDC');
    // The thread is now "GFEDC", and the third entry is "E". The newer page brings "E" without a
    // `localId`, so this also checks that the page doesn't wipe the stored one.
    expect(run(...arrived, newer).thread.results.map(({ localId }) => localId)).toEqual([
      undefined,
      undefined,
      'file',
      undefined,
      undefined,
    ]);
    const failed = { type: app.removeLocalPhoto.REQUEST, data: { contactId: 'anna', fileId: 'file' } };
    const stored = sentReply({ tmpId: 'file' });
    const counts = (...steps: UnknownAction[]) => run(first, local, ...steps).thread.count;
    // Before the last step the count is 9 + 1 for the local photo. The stored message takes the
    // photo's place (10), a failed upload takes the photo away (9), and an older page must still
    // count it (10).
    expect([counts(stored), counts(failed), counts(older)]).toEqual([10, 9, 10]);
    // In the last case the newer page has already brought "E" while the photo was still there,
    // giving 9 + 1. The reply then only removes the photo, which leaves 9.
    expect([counts(older, failed), counts(first, failed), counts(newer, stored)]).toEqual([9, 9, 9]);
    const done = { ...local, data: { ...photo, uploading: false } };
    // A source that comes after the upload has ended is not stored.
    expect(run(done, shown).thread.results[0].photo).toEqual({ publicId: 'file' });
  });

  test("reading marks only the contact's message, archiving marks all records with the last message", () => {
    const read = { type: app.markConversationAsRead.REQUEST, data: { [contactKey]: 'anna' } };
    expect(run(first, read).latest).toMatchObject({ id: 'D', isRead: true });
    // `toBe` compares references: the member's own message must come back as the same object, not
    // as an equal copy.
    expect(run(sentReply(), read).latest).toBe(sent);

    const archived = {
      type: api.batchArchiveConversations.SUCCESS,
      requestData: { contactIds: ['ben', 'anna'] },
    };
    const restored = { type: api.unArchiveConversations.SUCCESS, requestData: { contactId: 'anna' } };
    for (const [actions, isArchived] of [
      [[archived], true],
      [[archived, restored], false],
    ] as const) {
      const { latest, state } = run(loaded, ...actions);
      expect(latest).toMatchObject({ id: 'A', isArchived });
      // The application has its own copy of the last message, so archiving must change it there as
      // well as in the latest messages.
      expect(state.applications.data[1].lastMessage).toMatchObject({ id: 'A', isArchived });
    }
  });
});

describe.each(['owner', 'sitter'] as const)('sits of an %s', (name) => {
  const { api } = sideRequests[name];
  // The id is also the day in January 2020, so a higher id means a later sit, and all of them are
  // over.
  const sit = (id: string) => ({ id, startDate: `2020-01-${id}`, endDate: `2020-01-${id}`, profileId: 'p1' });
  const upcoming = { id: 'next', startDate: '2999-01-01', endDate: '2999-01-09', profileId: 'p1' };
  const confirmed = (past: readonly object[], others: object = {}) => ({
    type: api.loadConfirmedAssignments.SUCCESS,
    data: { current: [], upcoming: [], past, ...others },
  });
  const pastPage = (results: readonly object[], paging: object, request: object = {}) => ({
    type: api.loadPastAssignments.SUCCESS,
    data: { results, ...paging },
    requestData: request,
  });
  const firstPage = pastPage([sit('30'), sit('29')], { hasMore: true, count: 3 });
  const lastPage = pastPage([sit('28')], { hasMore: false, count: 3 }, { startingAfter: '29' });
  const read = (...dispatched: UnknownAction[]) => {
    const { state } = readers[name](...dispatched);
    // The sitter's slice is itself the map of sits by id, while a slice with a `data` field has
    // the map in there.
    const records = 'data' in state.assignments ? state.assignments.data : state.assignments;
    return { ...state, records: records as Record<string, object> };
  };

  test.each([
    ['none', []],
    ['only the latest', [sit('30')]],
    ['all', ['30', '29', '28'].map(sit)],
  ])('past sits stay if the reply with the confirmed ones contains %s of them', (_which, past) => {
    // With only sit 30 in the reply, 29 and 28 begin earlier and may simply be unlisted, so they
    // stay. With no past sits in the reply there is no earliest date to compare with, and all
    // three stay.
    const { pastAssignments, records } = read(firstPage, lastPage, confirmed(past));
    expect(pastAssignments).toMatchObject({ results: ['30', '29', '28'], hasMore: false, count: 3 });
    expect(Object.keys(records).sort()).toEqual(['28', '29', '30']);
  });

  test('a sit that has ended becomes the first of the past ones, and stays there when these load again', () => {
    const ended = sit('31');
    const before = [firstPage, lastPage, confirmed([], { current: [ended], upcoming: [upcoming] })];
    const after = [...before, confirmed([ended, sit('30'), sit('29'), sit('28')])];
    const reload = pastPage([ended, sit('30')], { hasMore: true, count: 4 });
    const next = pastPage([], { hasMore: false, count: 4 }, { startingAfter: '28' });
    // The three lists stop after the confirmed sits, after a reloaded first page and after the
    // empty page that ends the list. The reload has only 31 and 30, yet 29 and 28 must stay
    // because the page overlaps the stored list.
    for (const loads of [after, [...after, reload], [...after, reload, next]]) {
      const { currentAssignments, upcomingAssignments, pastAssignments } = read(...loads);
      expect(pastAssignments.results).toEqual(['31', '30', '29', '28']);
      expect([currentAssignments.results, upcomingAssignments.results]).toEqual([[], []]);
    }
  });

  test('opinions and the requests for them stay if the list of confirmed sits lacks them', () => {
    const opinions = {
      review: { id: 'r', tidy: 5 },
      feedback: { id: 'f', recommended: 5 },
      reviewRequest: { sentAt: '2020-02-01' },
      feedbackRequest: { sentAt: '2020-02-01' },
    };
    const reviewed = pastPage([{ ...sit('30'), ...opinions }], { hasMore: false, count: 1 });
    expect(read(reviewed, confirmed([sit('30')])).records[30]).toMatchObject(opinions);
    const edited = { review: { id: 'r', tidy: 5, reply: 'Thanks' } };
    // Stored opinions only fill in what the reply lacks. A review that the reply does have wins,
    // here with its new `reply`.
    expect(read(reviewed, confirmed([{ ...sit('30'), ...edited }])).records[30]).toMatchObject(edited);
  });
});
