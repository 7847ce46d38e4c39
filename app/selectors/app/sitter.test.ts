import { settings } from '../../actions/actions';
import { stateAfter, success } from '../../testing/stateAfter';
import { selectors } from '../selectors';

const { sitter } = settings;
const idsOf = (records: readonly { id?: string }[]) => records.map(({ id }) => id);

afterEach(() => jest.useRealTimers());

test('upcoming sits are sorted with the earliest first, past sits with the last to end first', () => {
  const sit = (id: string, startDate: string, endDate: string, stars?: number) => ({
    id,
    startDate,
    endDate,
    feedback: stars && { recommended: stars },
  });
  const results = [
    sit('short', '2024-05-02', '2024-05-03', 5),
    sit('long', '2024-04-01', '2024-05-10', 4),
    sit('early', '2024-04-20', '2024-05-01'),
  ];
  const state = stateAfter(
    success(sitter.loadUpcomingAssignments, { results }),
    success(sitter.loadPastAssignments, { results }),
  );
  expect(idsOf(selectors.getSitterProfileUpcomingAssignments(state))).toEqual(['long', 'early', 'short']);
  expect(idsOf(selectors.getSitterProfilePastAssignments(state))).toEqual(['long', 'short', 'early']);
  expect([state, stateAfter()].map((loaded) => selectors.app.getSitterAverageFeedbackScore(loaded))).toEqual([
    4.5,
    null,
  ]);
});

test('applications that may still lead to a sit exclude closed, confirmed and past ones', () => {
  jest.useFakeTimers({ now: new Date(2024, 4, 10, 23, 59) });
  const assignment = { id: 'a1', startDate: '2024-05-11' };
  const state = stateAfter(
    success(sitter.loadApplications, {
      results: [
        { id: 'today', assignment: { ...assignment, startDate: '2024-05-10' } },
        { id: 'accepted', assignment, isInvited: true, isInvitationAcknowledged: true },
        { id: 'unanswered', assignment, isInvited: true },
        { id: 'confirmed', assignment, isConfirmed: true },
        { id: 'withdrawn', assignment, hasSitterCancelled: true },
        { id: 'deleted', assignment: { ...assignment, isDeleted: true } },
        { id: 'without its sit', startDate: '2024-05-11' },
      ],
    }),
  );
  const live = () => idsOf(selectors.app.getSitterApplicationsActiveNotCancelledDeclinedDeleted(state));
  expect(live()).toEqual(['today', 'accepted']);
  jest.setSystemTime(new Date(2024, 4, 11));
  expect(live()).toEqual(['accepted']);
  expect(selectors.app.getSitterNumberOfTimesInvited(state)).toBe(1);
});

test("an owner's listing that isn't loaded yet is an empty object", () => {
  const results = ['7', '8'].map((listingId) => ({ id: `for ${listingId}`, listingId }));
  const state = stateAfter(
    success(sitter.loadSitterOwnerApplications, { results }, { id: 'o1' }),
    success(settings.search.loadListing, { id: '8' }),
  );
  expect(idsOf(selectors.app.getSitterOwnerListings(state, 'o1'))).toEqual([undefined, '8']);
});
