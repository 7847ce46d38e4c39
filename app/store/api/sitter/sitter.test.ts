/*
 * Checks how the sitter reducer turns replies about applications, invitations and sits into
 * ordered lists of ids and maps of records. `run` folds plain actions over a fresh state, so the
 * order of its arguments is the order in which the replies arrive. `requestData` tells the reducer
 * which page or owner a reply belongs to. Where two states are compared with `toBe`, the reducer
 * must return the same object, not an equal copy.
 */
import type { UnknownAction } from 'redux';
import { actionsSettings, settings } from '../../../actions/actions';
import { createSitterReducer } from './root';

const api = settings.sitter;
const reduce = createSitterReducer(true);
/**
 * The inner call passes no state, so the reducer supplies its initial one, and no test starts from
 * the result of another.
 */
const run = (...dispatched: UnknownAction[]) => dispatched.reduce(reduce, reduce(undefined, { type: '' }));

const listing = { id: 'l1', user: { id: 'o1', firstName: 'Olga' } };
/**
 * The flags come last, so that a test can replace even `listingId`. The nested `listing` keeps the
 * id `l1` all the same.
 */
const application = (id: string, flags: object = {}) => ({ id, listingId: 'l1', listing, ...flags });

describe('applications', () => {
  const invitations = {
    type: api.loadInvitations.SUCCESS,
    data: { results: [application('1'), application('2')] },
    requestData: {},
  };
  const page = (id: string, request: object = {}) => ({
    type: api.loadApplications.SUCCESS,
    data: { results: [application(id)], hasMore: false, count: 2 },
    requestData: request,
  });

  test('include invitations after the sitter has accepted them', () => {
    const accepted = {
      type: api.confirmInvitation.SUCCESS,
      data: application('1', { isInvitationAcknowledged: true }),
    };
    // Either reply must move application 1 out of the invitations: the direct answer to the
    // confirmation, or a later list that contains it without any flag.
    for (const reply of [accepted, page('1')]) {
      const state = run(invitations, reply);
      expect(state.invitations.results).toEqual(['2']);
      expect(state.applications.results).toEqual(['1']);
      // Both lists share one map of records, so invitation 2 has its record here although it isn't
      // in the list of applications.
      expect(Object.keys(state.applications.data)).toEqual(['1', '2']);
    }
  });

  test('keep their home and their sit if the reply to a decision has only the id of the owner and the dates', () => {
    const assignment = { id: 'a1', startDate: '2030-06-20' };
    const loaded = { ...page('1'), data: { results: [application('1', { assignment })] } };
    // The reply lacks the owner's name, the id of the listing and the id of the assignment.
    // Replacing the nested objects as a whole would lose all three, while the new start date must
    // still win.
    const moved = { id: '1', listing: { user: { id: 'o1' } }, assignment: { startDate: '2030-06-21' } };
    for (const { SUCCESS: type } of [api.confirmApplication, api.confirmInvitation]) {
      expect(run(loaded, { type, data: moved }).applications.data[1]).toMatchObject({
        ownerName: 'Olga',
        listingId: 'l1',
        assignmentId: 'a1',
        startDate: '2030-06-21',
      });
    }
  });

  test('are replaced by a first page and continued by the next one', () => {
    // Without `startingAfter` a page counts as the first, so the list goes from 8 to 3. The page
    // after 3 gives 3, 4, and its repetition adds nothing.
    const state = run(
      page('8'),
      page('3'),
      page('4', { startingAfter: '3' }),
      page('4', { startingAfter: '3' }),
    );
    expect(state.applications).toMatchObject({ results: ['3', '4'], hasMore: false, count: 2 });
    // Replacing the list drops only the id. The record of 8 stays.
    expect(state.applications.data[8]).toMatchObject({ ownerName: 'Olga' });
  });

  test('loaded with their messages change neither invitations nor latest messages', () => {
    const before = run(invitations);
    const lastMessage = { id: 'm', senderId: 'o1' };
    const reply = { ...page('1'), type: api.loadApplicationsWithMessages.SUCCESS };
    const state = reduce(before, { ...reply, data: { results: [application('1', { lastMessage })] } });
    expect(state.applications.results).toEqual(['1']);
    // Application 1 is in the reply, but unlike the plain list of applications this load doesn't
    // take it off the invitations.
    expect(state.invitations).toBe(before.invitations);
    expect(state.owner).toBe(before.owner);
  });

  test('are stored in a separate list for each owner', () => {
    const loaded = (ids: string[], startingAfter?: string) => ({
      type: api.loadSitterOwnerApplications.SUCCESS,
      data: { results: ids.map((id) => application(id, { listingId: `l${id}` })) },
      requestData: { id: 'o1', startingAfter },
    });
    // A batch has no `requestData`, so the owner `o1` can only come from the listing inside each
    // record.
    const batch = { type: api.createBatchApplications.SUCCESS, data: [application('5'), application('6')] };
    const { owner } = run(loaded(['1', '2']), loaded(['3']), loaded(['4'], '3'), batch, batch);
    // The list goes from 1, 2 to 3, then 3, 4, then 3, 4, 5, 6. The second batch adds no
    // duplicates.
    expect(owner.applications.o1).toEqual(['3', '4', '5', '6']);
    // The listings only accumulate: `l1` and `l2` stay after applications 1 and 2 have left the
    // list, and the batch repeats `l1`.
    expect(owner.listings.o1).toEqual(['l1', 'l2', 'l3', 'l4']);
    const before = run(batch);
    expect(reduce(before, { ...batch, data: [] })).toBe(before);
  });
});

describe('sits', () => {
  const sit = (id: string) => ({ id, startDate: '2030-06-20', endDate: '2030-06-25', listing });
  const confirmed = (lists: object) => ({ type: api.loadConfirmedAssignments.SUCCESS, data: lists });
  const guide = {
    type: api.loadAssignmentWelcomeGuide.SUCCESS,
    data: { transportDetails: { busDetails: '7' } },
    requestData: { id: '1' },
  };

  test('keep their welcome guide after any reload', () => {
    const reloads = [
      confirmed({ current: [], upcoming: [sit('1')], past: [] }),
      { type: api.loadAssignment.SUCCESS, data: sit('1') },
      { type: api.loadUpcomingAssignments.SUCCESS, data: { results: [sit('1')] } },
    ];
    // The guide arrives before its sit is known. The owner's name shows that the reload was
    // stored, and the guide that it was merged into the existing record.
    for (const reload of reloads) {
      expect(run(guide, reload).assignments[1]).toMatchObject({
        ownerName: 'Olga',
        welcomeGuide: { transportDetails: { busDetails: '7' } },
      });
    }
  });

  test('keep their welcome guide after a temporary error, but not after a 404', () => {
    const none = (statusCode: number) => ({ ...guide, data: null, statusCode });
    // An empty reply with 403 or 400 says nothing about whether a guide exists, so the stored one
    // stays. A 404 removes it.
    expect(run(guide, none(403), none(400)).assignments[1].welcomeGuide).toBeDefined();
    expect(run(guide, none(404)).assignments[1].welcomeGuide).toBeUndefined();
  });

  test('that are current or upcoming are replaced by each reply with the confirmed sits', () => {
    const feedback = { id: 'f', recommended: 5 };
    const state = run(
      confirmed({ current: [sit('1')], upcoming: [sit('2')], past: [] }),
      confirmed({ current: [], upcoming: [sit('2'), sit('3')], past: [{ ...sit('4'), feedback }] }),
    );
    // Sit 1 is in no list of the second reply, so its record goes too, not just its id.
    expect(Object.keys(state.assignments)).toEqual(['2', '3', '4']);
    expect(state.assignments[2].isConfirmed).toBe(true);
    expect(state.currentAssignments.results).toEqual([]);
    expect(state.confirmedAssignments.results).toEqual(['2', '3']);
    // The reply brings the past sits themselves but neither `hasMore` nor a count, so both keep
    // their empty values.
    expect(state.pastAssignments).toMatchObject({ results: ['4'], hasMore: null, count: 0 });
    expect(state.feedbacks).toEqual({ data: { f: feedback }, results: [] });
  });

  test('that were called off before their dates passed are removed, even if the app only learns of it afterwards', () => {
    const past = (id: string, month: string) => ({
      ...sit(id),
      startDate: `2020-${month}-01`,
      endDate: `2020-${month}-05`,
    });
    // Sit 2 is later than the past sit in the reply, so its absence can't mean that the reply was
    // cut to the latest ones.
    const state = run(
      confirmed({ current: [], upcoming: [past('2', '03')], past: [past('1', '02')] }),
      confirmed({ current: [], upcoming: [], past: [past('1', '02')] }),
    );
    expect(Object.keys(state.assignments)).toEqual(['1']);
  });

  test('are removed from one list when the owner unconfirms them', () => {
    const unconfirmed = (assignmentId: string) => ({
      type: actionsSettings.app.sitter.unconfirmApplication.REQUEST,
      data: { assignmentId },
    });
    const before = run(confirmed({ current: [sit('1')], upcoming: [sit('1'), sit('2')] }));
    // Sit 1 is in both lists and leaves only the current one. Sit 2 isn't current, so it leaves
    // the upcoming ones.
    const state = [unconfirmed('1'), unconfirmed('2')].reduce(reduce, before);
    expect(state.currentAssignments.results).toEqual([]);
    expect(state.upcomingAssignments.results).toEqual(['1']);
    expect(reduce(state, unconfirmed('9'))).toBe(state);
  });
});
