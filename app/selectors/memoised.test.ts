import { actionsSettings, settings } from '../actions/actions';
import type { RootState } from '../store/types';
import { outcome, reduceActions, stateAfter, success } from '../testing/stateAfter';
import { createSelector } from './memoised';
import { selectors } from './selectors';

const { owner, search } = settings;

test('a list and its rows are the same objects until one of their own records or conversations changes', () => {
  const application = (id: string) => ({
    id,
    profile: { id: `p${id}`, user: { id: `s${id}` } },
    lastMessage: { id: `m${id}`, sentBy: 'contact', senderId: `s${id}`, sendDate: '2030-01-01' },
  });
  const loaded = (id: string) =>
    success(owner.loadOwnerSitterApplications, { results: [application(id)] }, { id });
  const messageFrom = (senderId: string) => {
    const message = { id: 'new', sentBy: 'contact', senderId, sendDate: '2030-01-02' };
    return success(owner.loadConversations, { results: [message] }, { contactId: senderId });
  };
  const read = (state: RootState) => {
    // Another row uses the same selector.
    selectors.getOwnerSitterApplications(state, '2');
    const list = selectors.getOwnerSitterApplications(state, '1');
    expect(selectors.getOwnerApplication(state, '1')).toBe(list[0]);
    return list;
  };

  const before = stateAfter(loaded('1'), loaded('2'));
  const elsewhere = reduceActions(before, loaded('2'), messageFrom('s2'));
  expect(read(elsewhere)).toBe(read(before));
  const here = reduceActions(elsewhere, messageFrom('s1'));
  expect(read(here)).not.toBe(read(before));
  expect(read(here)).toMatchObject([{ id: '1', lastMessage: { id: 'new' } }]);
});

test('flags about progress are the same object until one of them changes', () => {
  const read = (state: RootState) =>
    selectors.app.requestsStatus(state, {
      listing: [search.loadListing.module, '7'],
      plans: [actionsSettings.api.plans.load.module],
    });
  const before = stateAfter(outcome(search.loadListing, 'REQUESTED', { id: '7' }));
  expect(read(before)).toEqual({ listing: false, plans: false });
  expect(read(reduceActions(before, success(search.loadListing, { id: '8' }, { id: '8' })))).toBe(
    read(before),
  );
  expect(read(reduceActions(before, success(search.loadListing, { id: '7' }, { id: '7' })))).toEqual({
    listing: true,
    plans: false,
  });
});

test('a selector whose input is new on every call fails', () => {
  const unstable = createSelector([(state) => [...state.api.plans]], (plans) => plans.length);
  expect(() => unstable(stateAfter())).toThrow('An input selector returned a different result');
});

test('a selector that only returns its input fails', () => {
  const idle = createSelector([(state) => state.api.account], (account) => account);
  expect(() => idle(stateAfter())).toThrow('The result function returned its own inputs');
});
