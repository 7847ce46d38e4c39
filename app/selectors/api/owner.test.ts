import { settings } from '../../actions/actions';
import { stateAfter, success } from '../../testing/stateAfter';
import { selectors } from '../selectors';

const { owner } = settings;
const idsOf = (records: readonly { id?: string }[]) => records.map(({ id }) => id);

test('open sits are sorted with the earliest first, other sits with the latest first', () => {
  const sits = ['2024-03-01', '2024-05-01', '2024-04-01'].map((startDate) => ({ id: startDate, startDate }));
  const state = stateAfter(
    success(owner.loadOpenAssignments, { results: sits }),
    success(owner.loadPastAssignments, { results: sits }),
  );
  const latestFirst = ['2024-05-01', '2024-04-01', '2024-03-01'];
  expect(idsOf(selectors.getOwnerPastAssignments(state))).toEqual(latestFirst);
  expect(idsOf(selectors.getOwnerOpenAssignmentsByIds(state, latestFirst))).toEqual(latestFirst);
  expect(idsOf(selectors.getOwnerOpenAssignments(state))).toEqual([...latestFirst].reverse());
});

test("the owner's score is the mean over the reviewed sits", () => {
  const results = [
    { id: '1', review: { tidy: 5, reliable: 4 } },
    { id: '2', review: { tidy: 3 } },
    { id: '3' },
  ];
  const { getOwnerAverageReviewScore } = selectors.app;
  expect(getOwnerAverageReviewScore(stateAfter(success(owner.loadPastAssignments, { results })))).toBe(3.75);
  expect(getOwnerAverageReviewScore(stateAfter())).toBeNull();
});

describe('the applicants of a sit', () => {
  const application = (id: string, sitterId: string, flags: object = {}) => ({
    id,
    assignment: { id: 'a1' },
    profile: { id: `p-${sitterId}`, user: { id: sitterId } },
    ...flags,
  });
  const agreed = { isConfirmed: true, hasOwnerConfirmed: true, hasSitterConfirmed: true };
  const load = (...results: object[]) => [
    success(owner.loadOpenAssignments, { results: [{ id: 'a1' }] }),
    success(owner.loadOpenAssignmentApplications, { results }, { assignmentId: 'a1' }),
  ];
  const archive = (contactId: string) => success(owner.archiveConversations, {}, { contactId });

  test('are sorted with the confirmed one first, and without archived conversations', () => {
    const state = stateAfter(
      ...load(application('1', 'anna'), application('2', 'ben'), application('3', 'cleo', agreed)),
      archive('ben'),
      archive('cleo'),
    );
    expect(idsOf(selectors.getOwnerOpenAssignmentApplicationsConfirmedActive(state, 'a1'))).toEqual([
      '3',
      '1',
    ]);
  });

  test('are listed once, with their newest open application', () => {
    const state = stateAfter(
      ...load(
        application('95', 'anna'),
        application('120', 'anna'),
        application('110', 'ben', { isInvited: true }),
        application('130', 'ben', { hasOwnerDeclined: true }),
      ),
    );
    const { unfilteredApplications, uniqueApplications } =
      selectors.app.getActiveApplicationsWithoutDuplicates(state, 'a1');
    expect(idsOf(unfilteredApplications)).toEqual(['130', '120', '110', '95']);
    expect(uniqueApplications).toMatchObject({
      uniqueRecentApplications: [{ id: '120' }],
      uniqueRecentInvitations: [{ id: '110' }],
      uniqueApplicationsCount: 1,
    });
  });

  test('are always loaded from the first page, because the lists that their loaders continue are always empty', () => {
    const state = stateAfter(...load(application('1', 'anna'), application('2', 'ben', { isInvited: true })));
    expect(selectors.getOwnerOpenAssignmentUnsortedApplications(state, 'a1')).toEqual([]);
    expect(selectors.getOwnerOpenAssignmentUnsortedInvitations(state, 'a1')).toEqual([]);
  });

  test('are sorted by their latest message, those without one first', () => {
    const wrote = (senderId: string, sendDate: string) => ({ lastMessage: { senderId, sendDate } });
    const state = stateAfter(
      ...load(
        application('1', 'anna', wrote('anna', '2024-05-02')),
        application('2', 'ben', wrote('ben', '2024-05-03')),
        application('3', 'nobody', { ...wrote('nobody', '2024-05-01'), profile: undefined }),
      ),
    );
    expect(
      selectors.getOwnerOpenAssignmentApplicationsConfirmedAndSortedByLastMessage(state, 'a1'),
    ).toMatchObject([{ id: '3', lastMessage: null }, { id: '2' }, { id: '1' }]);
  });

  test('are grouped in a fixed order, the shortlisted ones twice', () => {
    const state = stateAfter(
      ...load(
        application('1', 'anna', { hasOwnerDeclined: true }),
        application('2', 'ben', { isShortlisted: true }),
        application('3', 'cleo', agreed),
      ),
    );
    expect(idsOf(selectors.getOwnerOpenAssignmentSortedApplications(state, 'a1'))).toEqual([
      '3',
      '2',
      '2',
      '1',
    ]);
    const some = selectors.getOwnerOpenAssignmentSortedApplications(state, 'a1', ['declined', 'confirmed']);
    expect(idsOf(some)).toEqual(['3', '1']);
  });
});

test.each([
  [['2023-01-05', undefined, '2023-01-05'], '1'],
  [[undefined, undefined], '2'],
  [['2023-01-05', '2023-02-01'], '2'],
  [[], undefined],
])('of listings published at %j the last updated one is %s', (dates, id) => {
  const listings = dates.map((publishedDate, index) => ({ id: String(index + 1), publishedDate }));
  const state = stateAfter(success(owner.loadListings, listings.reverse()));
  expect(selectors.getOwnerLastUpdatedListings(state)?.id).toBe(id);
});

test('owners see the phone numbers for their first listing, sitters those for their profile', () => {
  const account = (membershipType: string) =>
    success(settings.account.load, { membershipPlan: { membershipType } });
  const listing = (id: string, countryName: string) => ({ id, location: { countryName } });
  const loaded = [
    success(owner.loadListings, [listing('7', 'Canada'), listing('3', 'Ireland')]),
    success(settings.sitter.loadProfile, { id: 'p1', location: { countryName: 'France' } }),
  ];
  const countryOf = (membershipType: string) =>
    selectors.app.getRegionalPhoneNumbers(stateAfter(...loaded, account(membershipType))).country;
  expect(['combined', 'housesitter'].map(countryOf)).toEqual(['Ireland', 'France']);
  expect(selectors.app.getRegionalPhoneNumbers(stateAfter()).country).toBe('UK');
});
