import { actions, settings as api } from '../actions/actions';
import { createSettingsReducer, initialState } from './settings';

const reduce = createSettingsReducer(true);
const { settings: app } = actions.app;

test('new flags of a sit are merged into its former ones', () => {
  const closed = reduce(
    initialState,
    app.updateAssignmentStatus({ data: { id: '5', sitAgreedOwnerClosed: true } }),
  );
  const notified = reduce(closed, {
    type: api.owner.notifyConfirmedAssignmentUnconfirmedApplicants.SUCCESS,
    requestData: { id: '5' },
  });
  expect(notified.assignmentStatus).toEqual({
    5: { id: '5', sitAgreedOwnerClosed: true, notifiedOtherApplicants: true },
  });
});

test('when a sit loses its sitter, the flags of the prompts about their agreement are removed', () => {
  const flags = { sitAgreedOwnerClosed: true, sitAgreedClosed: true, notifiedOtherApplicants: true };
  const stored = reduce(
    initialState,
    app.updateAssignmentStatus({ data: { id: '5', ...flags, requestReviewClosed: true } }),
  );
  for (const lost of [
    { type: api.owner.unconfirmConfirmedAssignment.SUCCESS, requestData: { id: '5' } },
    { type: api.owner.loadOpenAssignments.SUCCESS, data: { results: [{ id: '5' }] } },
    actions.app.sitter.unconfirmApplication({ data: { assignmentId: '5' } }),
  ]) {
    expect(reduce(stored, lost).assignmentStatus).toEqual({ 5: { id: '5', requestReviewClosed: true } });
  }
});

test.each([
  ['savedSearch', undefined],
  ['beach', undefined],
  ['savedSearch12-durationInDays', undefined],
  ['savedSearch1234', '1234'],
  ['savedSearch12345', '12345'],
])('a search of type "%s" counts the new results of saved search %s', (searchType, id) => {
  const counted = reduce(initialState, {
    type: api.search.loadListings.SUCCESS,
    data: { total: 2 },
    requestData: { searchType },
  });
  expect(counted.savedSearch).toEqual(id ? { [id]: { total: 2, time: expect.any(Number) } } : {});
});

test('the counts of saved searches that no longer exist are removed', () => {
  const stored = { ...initialState, savedSearch: { 1: { total: 1 }, 2: { total: 2 }, 3: { total: 3 } } };
  const listed = reduce(stored, {
    type: api.search.loadListingsSavedSearch.SUCCESS,
    data: { results: [{ id: 2 }, { id: 3 }] },
  });
  expect(Object.keys(listed.savedSearch)).toEqual(['2', '3']);
  const deleted = reduce(listed, {
    type: api.search.deleteListingsSavedSearch.SUCCESS,
    requestData: { id: 3 },
  });
  expect(Object.keys(deleted.savedSearch)).toEqual(['2']);
});
