import { settings } from '../../actions/actions';
import { stateAfter, success } from '../../testing/stateAfter';
import { selectors } from '../selectors';

const { search } = settings;

test('a listing that comes again on a later page is marked, not dropped', () => {
  const page = (ids: string[], startingAfter?: string) =>
    success(search.loadListings, { results: ids.map((id) => ({ id })), total: 3 }, { startingAfter });
  const listings = selectors.getSearchListings(stateAfter(page(['7', '9']), page(['7'], '9')));
  expect(listings).toMatchObject([{ id: '7' }, { id: '9' }, { id: '7', isDuplicated: true }]);
  expect(listings[0]).not.toHaveProperty('isDuplicated');
});

test("a sitter's reviews come before the references, each the latest first", () => {
  const assignments = [
    { id: 'a1', startDate: '2023-01-10', review: { id: 'r1' } },
    { id: 'a2', startDate: '2023-03-01' },
    { id: 'a3', startDate: '2023-06-01', review: { id: 'r3' } },
  ];
  const references = [
    { id: 'never sent', reference: 'Kind' },
    { id: 'empty', reference: '', sentAt: '2024-01-01' },
    { id: 'older', reference: 'Calm', sentAt: '2022-05-01' },
    { id: 'newer', reference: 'Neat', sentAt: '2022-06-01T08:00:00Z' },
  ];
  const state = stateAfter(success(search.loadProfile, { id: 'p1', assignments, references }, { id: 'p1' }));
  const timeline = selectors.getSearchProfileReviewsAndReferences(state, 'p1');
  expect(timeline.map(({ id }) => id)).toEqual(['a3', 'a1', 'newer', 'older', 'never sent']);
  const newcomer = stateAfter(success(search.loadProfile, { id: 'p2', references: null }, { id: 'p2' }));
  expect(selectors.getSearchProfileReviewsAndReferences(newcomer, 'p2')).toEqual([]);
});
