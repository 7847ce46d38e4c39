/*
 * Feeds a profile reply through the store and checks the timeline of reviews and references that
 * the selector builds from it.
 */
import { settings } from '../../actions/actions';
import { stateAfter, success } from '../../testing/stateAfter';
import { selectors } from '../selectors';

const { search } = settings;

test("a sitter's reviews come before the references, both sorted with the latest first", () => {
  // `a2` has no review, so it must be missing from the timeline.
  const assignments = [
    { id: 'a1', startDate: '2023-01-10', review: { id: 'r1', tidy: 5 } },
    { id: 'a2', startDate: '2023-03-01' },
    { id: 'a3', startDate: '2023-06-01', review: { id: 'r3', tidy: 5 } },
  ];
  // `empty` has the latest `sentAt`, yet its blank text keeps it out. `never sent` has no date and
  // must come last.
  const references = [
    { id: 'never sent', reference: 'Kind' },
    { id: 'empty', reference: '', sentAt: '2024-01-01' },
    { id: 'older', reference: 'Calm', sentAt: '2022-05-01' },
    { id: 'newer', reference: 'Neat', sentAt: '2022-06-01T08:00:00Z' },
  ];
  const state = stateAfter(success(search.loadProfile, { id: 'p1', assignments, references }, { id: 'p1' }));
  const timeline = selectors.getSearchProfileReviewsAndReferences(state, 'p1');
  expect(timeline.map(({ id }) => id)).toEqual(['a3', 'a1', 'newer', 'older', 'never sent']);
  // Null `references` and absent `assignments` must give an empty list rather than throw.
  const newcomer = stateAfter(success(search.loadProfile, { id: 'p2', references: null }, { id: 'p2' }));
  expect(selectors.getSearchProfileReviewsAndReferences(newcomer, 'p2')).toEqual([]);
});
