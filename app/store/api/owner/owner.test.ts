import type { UnknownAction } from 'redux';
import { actionsSettings, settings } from '../../../actions/actions';
import { createOwnerReducer } from './root';

const api = settings.owner;
const reduce = createOwnerReducer(true);
const run = (...dispatched: UnknownAction[]) => dispatched.reduce(reduce, reduce(undefined, { type: '' }));

beforeAll(() => {
  jest.useFakeTimers({ now: new Date(2030, 5, 15, 12) });
});
afterAll(() => {
  jest.useRealTimers();
});

const sitter = { id: 'p1', user: { id: 's1', firstName: 'Anna' } };
const listing = { id: 'l1', title: 'Mill', user: { id: 'o1', firstName: 'Olga' } };
const sit = { id: 'a1', startDate: '2030-06-20', endDate: '2030-06-25', listing };
const confirmedSit = { ...sit, isConfirmed: true, profileId: 'p1', profile: sitter };
const loadSit = (data: object) => ({ type: api.loadAssignment.SUCCESS, data });

describe('applications of a sit', () => {
  const application = (id: string, flags: object = {}) => ({
    id,
    assignment: { id: 'a1' },
    assignmentId: 'a1',
    ...flags,
  });
  const chosen = application('1', { isConfirmed: true, hasOwnerConfirmed: true, hasSitterConfirmed: true });
  const load = {
    type: api.loadOpenAssignmentApplications.SUCCESS,
    data: { results: [{ ...chosen, isShortlisted: true }, application('2')] },
    requestData: { assignmentId: 'a1' },
  };
  const invited = {
    type: api.loadOpenAssignmentInvitations.SUCCESS,
    data: { results: [application('3', { isInvited: true })] },
    requestData: { assignmentId: 'a1' },
  };

  test('keep their groups when the sit is loaded again, and change them after a decision', () => {
    const confirmed = { type: api.loadConfirmedAssignments.SUCCESS, data: { upcoming: [confirmedSit] } };
    const declined = {
      type: api.declineOpenAssignmentApplication.SUCCESS,
      data: { id: '2', hasOwnerDeclined: true },
      requestData: { assignmentId: 'a1', listingId: 'l1' },
    };
    const { applications, assignments } = run(load, invited, declined, confirmed, loadSit(confirmedSit));
    // The next decision needs both ids for its URL.
    expect(applications.data[2]).toMatchObject({ assignmentId: 'a1', listingId: 'l1' });
    expect(assignments.data.a1).toMatchObject({
      startDate: '2030-06-20',
      applications: {
        confirmed: '1',
        shortlisted: ['1'],
        applications: [],
        invitations: ['3'],
        declined: ['2'],
      },
    });
  });

  test('keep the same groups object after a reload without changes', () => {
    const before = run(load);
    const reload = { type: api.loadOpenAssignmentApplication.SUCCESS, requestData: { assignmentId: 'a1' } };
    expect(reduce(before, { ...reload, data: application('2') }).assignments).toBe(before.assignments);
    const shortlisted = reduce(before, { ...reload, data: application('2', { isShortlisted: true }) });
    expect(shortlisted.assignments.data.a1.applications?.shortlisted).toEqual(['1', '2']);
  });

  test("are declined when their sitters are notified, except the chosen one, even if the replies lacked the sit's id", () => {
    const short = ({ data, ...reply }: typeof load | typeof invited) => ({
      ...reply,
      data: { results: data.results.map(({ assignment: _sit, assignmentId: _id, ...others }) => others) },
    });
    const elsewhere = { ...application('9'), assignment: { id: 'a2' } };
    const other = { ...load, data: { results: [elsewhere] }, requestData: { assignmentId: 'a2' } };
    const notified = {
      type: api.notifyConfirmedAssignmentUnconfirmedApplicants.SUCCESS,
      requestData: { id: 'a1' },
    };
    const { applications, assignments } = run(short(load), short(invited), other, notified);
    const declined = Object.values(applications.data).filter(({ hasOwnerDeclined }) => hasOwnerDeclined);
    expect(declined.map(({ id }) => id)).toEqual(['2', '3']);
    expect(assignments.data.a1.applications).toMatchObject({ confirmed: '1', declined: ['3', '2'] });
  });

  test.each([
    ['is not declined if no other sitter has confirmed', [], []],
    ['is declined if another sitter has confirmed', [chosen], ['4']],
  ])("an application that waits for its sitter's confirmation %s", (_rule, others, expected) => {
    const waiting = application('4', { hasOwnerConfirmed: true, isShortlisted: true });
    const { applications, assignments } = run(
      { ...load, data: { results: [...others, waiting] } },
      { type: api.notifyConfirmedAssignmentUnconfirmedApplicants.SUCCESS, requestData: { id: 'a1' } },
    );
    const declined = Object.values(applications.data).filter(({ hasOwnerDeclined }) => hasOwnerDeclined);
    expect(declined.map(({ id }) => id)).toEqual(expected);
    expect(assignments.data.a1.applications?.declined).toEqual(expected);
  });

  test('are removed with their sit, even if the reply to its removal is empty', () => {
    const removed = {
      type: api.removeListingOpenAssignment.SUCCESS,
      requestData: { id: 'a1', listingId: 'l1' },
    };
    const elsewhere = { ...load, data: { results: [{ id: '7' }] }, requestData: { assignmentId: 'a2' } };
    const before = run(load, elsewhere);
    expect(Object.keys(reduce(before, { ...removed, data: '' }).applications.data)).toEqual(['7']);
  });

  test('keep their sitter when the reply to a load or a decision lacks it or has only its id', () => {
    const load = (data: object) => ({ type: api.loadOpenAssignmentApplication.SUCCESS, data });
    const decide = (data: object) => ({ type: api.shortlistOpenAssignmentApplication.SUCCESS, data });
    const [full, short] = [application('2', { profile: sitter }), application('2')];
    const withIdOnly = application('2', { profile: { user: { id: 's1' } } });
    for (const replies of [
      [load(short)],
      [decide(short)],
      [decide(withIdOnly)],
      [load(short), decide(withIdOnly)],
    ]) {
      expect(run(load(full), ...replies).applications.data[2]).toMatchObject({
        sitterId: 's1',
        sitterName: 'Anna',
      });
    }
    expect(run(decide(full)).applications.data[2].sitterName).toBe('Anna');
  });

  test.each([
    ['application', api.loadOpenAssignmentApplication.SUCCESS],
    ['invitation', api.createOpenAssignmentInvitation.SUCCESS],
  ])('take new dates from a reply that lacks their sit: %s', (_kind, type) => {
    const dates = { startDate: '2030-07-01', endDate: '2030-07-09' };
    const before = application('2', { assignment: { ...sit, isApproximateDates: true } });
    const moved = { type, data: { id: '2', ...dates } };
    const { data } = run({ type, data: before }, moved, { type, data: { id: '2' } }).applications;
    expect(data[2]).toMatchObject({ ...dates, isApproximateDates: true, assignment: { id: 'a1', ...dates } });
  });
});

describe('sits', () => {
  const lists = (state: ReturnType<typeof run>) => ({
    open: state.openAssignments.results,
    upcoming: state.upcomingAssignments.results,
    current: state.currentAssignments.results,
    past: state.pastAssignments.results,
    confirmed: state.confirmedAssignments.results,
  });
  const none = { open: [], upcoming: [], current: [], past: [] };

  test('move to the list of their phase when they are loaded', () => {
    const confirmed = { upcoming: [], current: [], past: [] };
    const started = { ...confirmedSit, startDate: '2030-06-15' };
    const ended = { ...started, endDate: '2030-06-14' };
    const steps = [
      [sit, { ...none, open: ['a1'], confirmed }],
      [
        { ...sit, isDeleted: true },
        { ...none, confirmed },
      ],
      [
        { ...sit, startDate: '2030-06-15' },
        { ...none, open: ['a1'], confirmed },
      ],
      [confirmedSit, { ...none, upcoming: ['a1'], confirmed: { ...confirmed, upcoming: ['a1'] } }],
      [started, { ...none, current: ['a1'], confirmed: { ...confirmed, current: ['a1'] } }],
      [ended, { ...none, past: ['a1'], confirmed: { ...confirmed, past: ['a1'] } }],
    ] as const;
    let state = run();
    for (const [loaded, expected] of steps) {
      state = reduce(state, loadSit(loaded));
      expect(lists(state)).toEqual(expected);
      const again = reduce(state, loadSit(loaded));
      expect(again.confirmedAssignments).toBe(state.confirmedAssignments);
      expect(again.pastAssignments).toBe(state.pastAssignments);
    }
  });

  test("stay open as long as the server lists them, even if they have started by the phone's date", () => {
    const today = { ...sit, startDate: '2030-06-14' };
    const listed = { type: api.loadOpenAssignments.SUCCESS, data: { results: [today] } };
    expect(lists(run(listed, loadSit(today))).open).toEqual(['a1']);
    expect(lists(run(listed, loadSit({ ...today, isDeleted: true }))).open).toEqual([]);
    expect(lists(run(loadSit(today))).open).toEqual([]);
  });

  test('keep fields that a shorter form inside another record lacks', () => {
    const paused = { ...sit, isPrivate: true, isReviewing: true, newMessagesCount: 2 };
    const open = { type: api.loadOpenAssignments.SUCCESS, data: { results: [paused] } };
    const short = { id: 'a1', startDate: '2030-06-21', endDate: '2030-06-25' };
    const embedding = [
      { type: api.loadOwnerSitterApplications.SUCCESS, data: { results: [{ id: '1', assignment: short }] } },
      { type: api.loadListing.SUCCESS, data: { ...listing, assignments: [short] } },
    ];
    for (const load of embedding) {
      expect(run(open, load).assignments.data.a1).toMatchObject({
        startDate: '2030-06-21',
        isPrivate: true,
        isReviewing: true,
        newMessagesCount: 2,
      });
    }
  });

  test('keep their sitter when a shorter form has only the id of the same sitter, and nothing of a former one', () => {
    const known = { ...confirmedSit, welcomeGuideStatus: { shared: true }, lastMessage: { id: 'm1' } };
    const short = { id: 'a1', startDate: '2030-06-20', endDate: '2030-06-25', profileId: 'p1' };
    const reload = (loaded: object) =>
      run(loadSit(known), { type: api.loadListing.SUCCESS, data: { ...listing, assignments: [loaded] } });
    expect(reload(short).assignments.data.a1).toMatchObject({
      sitterName: 'Anna',
      welcomeGuideStatus: { shared: true },
      lastMessage: { id: 'm1' },
    });
    for (const profileId of ['p2', undefined]) {
      const { sitterName, welcomeGuideStatus, lastMessage, isConfirmed } = reload({ ...short, profileId })
        .assignments.data.a1;
      expect([sitterName, welcomeGuideStatus, lastMessage]).toEqual([undefined, undefined, undefined]);
      expect(isConfirmed).toBe(profileId !== undefined);
    }
  });

  test('take their dates from the request that has created them, and their home from its id, if the reply has only ids', () => {
    const dates = { startDate: '2030-07-01', endDate: '2030-07-09', isPrivate: true };
    const created = {
      type: api.createListingOpenAssignment.SUCCESS,
      data: { id: 'a1' },
      requestData: { listingId: 'l1', ...dates },
    };
    const listed = {
      type: api.loadOpenAssignments.SUCCESS,
      data: { results: [{ id: 'a1', listingId: 'l1' }] },
    };
    expect(run(created).assignments.data.a1).toMatchObject({ listingId: 'l1', ...dates });
    expect(run(listed).assignments.data.a1).toMatchObject({ listingId: 'l1' });
  });

  test('lose the fields that a whole sit lacks, because they are empty', () => {
    const whole = { ...sit, newMessagesCount: 0 };
    const known = {
      ...whole,
      isReviewing: true,
      applicantAvatarPhotoIds: ['p1'],
      recentApplications: [{ id: '1' }],
    };
    expect(run(loadSit(known), loadSit(whole)).assignments.data.a1).toMatchObject({
      isReviewing: false,
      applicantAvatarPhotoIds: undefined,
      recentApplications: [],
    });
  });

  test('take fields that a shorter form has under other names', () => {
    const known = { ...sit, isReviewing: true, applicationsCount: 2, newMessagesCount: 2 };
    const open = { type: api.loadOpenAssignments.SUCCESS, data: { results: [known] } };
    const short = { id: 'a1', reviewing: false, numberOfApplicants: 5, applicantsNewMessagesCount: 0 };
    const load = { type: api.loadListing.SUCCESS, data: { ...listing, assignments: [short] } };
    expect(run(open, load).assignments.data.a1).toMatchObject({
      isReviewing: false,
      applicationsCount: 5,
      newMessagesCount: 0,
    });
  });

  test('lose the fields about their sitter when they are unconfirmed', () => {
    const unconfirmed = {
      type: api.unconfirmConfirmedAssignment.SUCCESS,
      data: { ...sit, isConfirmed: false },
    };
    const state = run(loadSit(confirmedSit), unconfirmed);
    expect(lists(state)).toMatchObject({ open: ['a1'], upcoming: [], confirmed: { upcoming: [] } });
    expect(state.assignments.data.a1).toMatchObject({ isConfirmed: false, ownerName: 'Olga' });
    expect(state.assignments.data.a1).not.toHaveProperty('profileId');
    expect(state.assignments.data.a1).not.toHaveProperty('sitterName');
  });

  test('count new messages until their scene is opened', () => {
    const { clearAssignmentUnreadNotifications: opened, newAssignmentNotification: arrived } =
      actionsSettings.app.owner;
    const data = { id: 'a1' };
    const state = run(loadSit(sit), { type: arrived.REQUEST, data }, { type: arrived.REQUEST, data });
    expect(state.assignments.data.a1.newMessagesCount).toBe(2);
    const read = reduce(state, { type: opened.REQUEST, data });
    expect(read.assignments.data.a1.newMessagesCount).toBe(0);
    expect(reduce(read, { type: opened.REQUEST, data })).toBe(read);
    expect(reduce(read, { type: arrived.REQUEST, data: { id: 'unknown' } })).toBe(read);
  });
});

describe('listings', () => {
  const requestData = { listingId: 'l1' };
  const loaded = {
    type: api.loadListing.SUCCESS,
    data: { ...listing, assignments: [{ ...sit, listing: undefined }] },
  };

  test('keep data from other requests when they are loaded or saved again', () => {
    const attached = [
      { type: api.loadWelcomeGuide.SUCCESS, data: { transportDetails: { busDetails: '7' } }, requestData },
      { type: api.loadListingPlacesOfInterest.SUCCESS, data: [{ id: 'x', category: 'cafe' }], requestData },
      { type: api.loadListingOpenAssignments.SUCCESS, data: { results: [sit] }, requestData },
    ];
    const reloads = [
      loaded,
      { type: api.loadListings.SUCCESS, data: [listing] },
      { type: api.updateListing.SUCCESS, data: listing },
    ];
    for (const reload of reloads) {
      expect(run(...attached, reload).listings.data.l1).toMatchObject({
        title: 'Mill',
        welcomeGuide: { transportDetails: { busDetails: '7' } },
        placesOfInterest: { favouriteCafes: [{ id: 'x' }] },
        openAssignments: ['a1'],
      });
    }
    expect(run(loaded, { type: api.loadListings.SUCCESS, data: [] }).listings.data).toEqual({});
  });

  test.each([
    [{ published: '2030-06-15' }, '2030-06-15'],
    [undefined, '2030-06-01'],
    [{ id: 'l1' }, '2030-06-01'],
  ])('stay published when they are published again, and the reply is %j', (data, publishedDate) => {
    const before = { ...loaded, data: { ...listing, published: '2030-06-01' } };
    const published = { type: api.publishListing.SUCCESS, data, requestData: { id: 'l1' } };
    expect(run(before, published).listings.data.l1).toMatchObject({ publishedDate });
  });

  test('contain the photos of their pets, which are loaded for each pet, also after a reload', () => {
    const load = {
      type: api.loadListing.SUCCESS,
      data: { ...listing, photos: [{ id: 'home' }], pets: [{ id: 'rex' }] },
    };
    const photos = {
      type: api.loadListingPetPhotos.SUCCESS,
      data: [{ id: 'p1' }],
      requestData: { ...requestData, id: 'rex' },
    };
    for (const state of [run(load, photos), run(load, photos, load)]) {
      expect(state.listings.data.l1.photos).toEqual([{ id: 'home' }, { id: 'p1' }]);
    }
  });

  test('contain new dates and photos only once if a load has brought them before the reply to their creation', () => {
    const [dates, photo] = [{ id: 'a1' }, { id: 'm1' }];
    const state = run(
      { ...loaded, data: { ...listing, photos: [photo] } },
      { type: api.loadListingOpenAssignments.SUCCESS, data: { results: [dates] }, requestData },
      { type: api.createListingOpenAssignment.SUCCESS, data: dates, requestData },
      { type: api.createListingPhoto.SUCCESS, data: photo, requestData },
    );
    expect(state.listings.data.l1).toMatchObject({ openAssignments: ['a1'], photos: [photo] });
  });

  test('contain only references to their open sits, without the applicants', () => {
    const applied = { ...sit, recentApplications: [{ id: 'from Gus' }] };
    const { listings, assignments } = run({ ...loaded, data: { ...listing, assignments: [applied] } });
    expect(listings.data.l1.openAssignments).toEqual([{ id: 'a1', startDate: sit.startDate }]);
    expect(JSON.stringify(listings)).not.toContain('from Gus');
    expect(assignments.data.a1.recentApplications).toMatchObject([{ id: 'from Gus' }]);
  });

  test('pass their id and owner on to their sits, and lose removed sits', () => {
    const state = run(loaded);
    expect(state.assignments.data.a1).toMatchObject({ listingId: 'l1', ownerName: 'Olga' });
    const removed = {
      type: api.removeListingOpenAssignment.SUCCESS,
      data: { id: 'a1' },
      requestData: { ...requestData, id: 'a1' },
    };
    const without = reduce(state, removed);
    expect(without.listings.data.l1.openAssignments).toEqual([]);
    expect(without.assignments.data).toEqual({});
    expect(without.deletedAssignments.results).toEqual(['a1']);
  });
});

test("pets change with the replies to their requests, and a photo's description changes in every pet that has it", () => {
  const reply = (type: string, data: unknown, request: object = {}) => ({
    type,
    data,
    requestData: { listingId: 'l1', ...request },
  });
  const state = run(
    // This load brings the third pet before the reply to its creation.
    reply(api.loadListingPets.SUCCESS, [
      { id: '1', photos: [{ id: 'x' }, { id: 'y' }] },
      { id: '2' },
      { id: '3' },
    ]),
    reply(api.createListingPet.SUCCESS, { id: '3' }, { tmpId: 'new' }),
    reply(api.updateListingPet.SUCCESS, { name: 'Rex' }, { petId: '1' }),
    reply(api.removeListingPet.SUCCESS, '', { petId: '2' }),
    reply(api.createListingPetPhoto.SUCCESS, { id: 'x' }, { petId: '3' }),
    reply(api.removeListingPetPhoto.SUCCESS, '', { photoId: 'y' }),
    reply(settings.medias.update.SUCCESS, '', { media: [{ id: 'x', name: 'Asleep' }] }),
  );
  const photos = [{ id: 'x', description: 'Asleep' }];
  expect(state.pets.l1).toEqual([
    { id: '1', name: 'Rex', photos },
    { id: '3', tmpId: 'new', photos },
  ]);
  expect(reduce(state, reply(api.removeListingPet.SUCCESS, '', { petId: '2' }))).toBe(state);
});

test("a sitter's history with the owner combines the replies of several requests", () => {
  const invitation = { id: '4', profileId: 'p1', isInvited: true };
  const batch = {
    type: api.createBatchOpenAssignmentInvitation.SUCCESS,
    data: [invitation, { ...invitation, id: '5' }],
    requestData: { profileId: 'p1' },
  };
  const past = {
    type: api.loadOwnerSitterPastAssignments.SUCCESS,
    data: { results: [sit] },
    requestData: { id: 'p1' },
  };
  expect(run(batch, past, batch).profiles.p1).toEqual({ invitations: ['4', '5'], pastAssignments: [sit] });
});
