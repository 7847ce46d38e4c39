/*
 * Feeds finished loads to `watchNews` and messages to `watchMessages`, and checks which reloads
 * they dispatch. What counts as news depends on a row's `sendDate`, its type and sender, and on
 * how recently loads were invalidated. The tests therefore control both the minute in each row and
 * the clock behind `requestedAt`.
 */
import { actions, settings } from '../../../actions/actions';
import { invalidateLoads } from '../../../actions/requests/invalidation';
import { startWatcher } from '../../../testing/client';
import { watchMessages, watchNews } from './news';

const { messages, notifications, owner } = settings;
const { loadMissing, reloadAfterMessage } = actions.app;

type Row = { type?: string; sentBy?: 'me' | 'contact' };

/** The end of a load that has brought one row, sent at 12:`minute`. */
const loaded = (apiAction: typeof messages.load, minute: number, row: Row = {}) => ({
  type: apiAction.DONE,
  apiAction,
  data: { results: [{ id: '1', sendDate: `2026-05-01T12:${minute}:00Z`, ...row }] },
  requestedAt: Date.now(),
});

let ahead = 0;
beforeEach(() => {
  // The previous test may have just made everything out of date. Then nothing is news for a second.
  ahead += 60_000;
  // Freezes the clock at the real time plus `ahead`, which grows by a minute per test. Restoring
  // the mocks after each test keeps this sum based on the real time.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + ahead);
});
afterEach(() => jest.restoreAllMocks());

const TEXT = { type: 'message', sentBy: 'contact' } as const;
const DECISION = { type: 'application-confirmed', sentBy: 'contact' } as const;

// The first replies reach up to 12:30, so a row of 12:31 can be news. One of 12:29 can't, even as
// a notification, although the newest notification until then is of 12:10.
test.each([
  ['a decision in the inbox is news', loaded(messages.load, 31, DECISION), [loadMissing]],
  ['a text in the inbox may hide a decision', loaded(messages.load, 31, TEXT), [reloadAfterMessage]],
  ['a newly opened conversation brings news', loaded(owner.loadConversations, 31, DECISION), [loadMissing]],
  ['a notification is news', loaded(notifications.load, 31, { type: 'review-received' }), [loadMissing]],
  ['a notification older than the first replies is not news', loaded(notifications.load, 29), []],
  ["a text older than the member's own is not news", loaded(owner.loadConversations, 29, TEXT), []],
  ["the member's own decision is not news", loaded(messages.load, 31, { ...DECISION, sentBy: 'me' }), []],
  ['a suggestion is not news', loaded(notifications.load, 31, { type: 'new-sits-today' }), []],
])('%s', (_what, latest, reloads) => {
  const client = startWatcher(watchNews);
  const atStart = [loaded(notifications.load, 10), loaded(messages.load, 30, { ...TEXT, sentBy: 'me' })];
  // The table is built before `beforeEach` moves the clock, so its loads need a new `requestedAt`.
  const later = { ...latest, requestedAt: Date.now() };
  for (const action of [...atStart, later, later]) client.store.dispatch(action);
  // Tells which reloads were dispatched, not how often.
  const dispatched = [loadMissing, reloadAfterMessage].filter((create) => client.dispatched(create).length);
  expect(dispatched).toEqual(reloads);
});

test('right after a push about a message, another message is not news, but an earlier decision is', () => {
  const client = startWatcher(watchNews);
  invalidateLoads('message');
  client.store.dispatch(loaded(messages.load, 30, TEXT));
  client.store.dispatch(loaded(messages.load, 32, TEXT));
  expect(client.dispatched(reloadAfterMessage)).toEqual([]);
  // 12:31 is before the text of 12:32, yet the decision must still count. A text that is passed
  // over must not hide it.
  client.store.dispatch(loaded(owner.loadConversations, 31, DECISION));
  expect(client.dispatched(loadMissing)).toHaveLength(1);
});

test('what a load brings right after everything became out of date is known from then on', () => {
  const client = startWatcher(watchNews);
  invalidateLoads('other');
  client.store.dispatch(loaded(owner.loadConversations, 30, TEXT));
  // Five seconds later the pause after the invalidation is over. The rows of 12:29 are now ignored
  // because the first load already reached 12:30.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 5000);
  for (const row of [TEXT, DECISION]) client.store.dispatch(loaded(owner.loadConversations, 29, row));
  expect([loadMissing, reloadAfterMessage].flatMap((create) => client.dispatched(create))).toEqual([]);
});

test('the scene on top reloads at the first message, and for later ones once none has come for ten seconds', async () => {
  jest.useFakeTimers();
  const client = startWatcher(watchMessages);
  const counts: number[] = [];
  // Messages come at 0, 5, 14, 23, 34 and 64 s. The first reloads at once, and those up to 23 s
  // share a reload at 33 s, so the count is 2 at 34 s. That message waits until 44 s, and the one
  // at 64 s reloads at once again, which makes 4.
  for (const pause of [0, 5, 9, 9, 11, 30]) {
    await jest.advanceTimersByTimeAsync(pause * 1000);
    client.store.dispatch(reloadAfterMessage());
    counts.push(client.dispatched(loadMissing).length);
  }
  // Comes before the check, so that a failing one doesn't leave the fake timers on.
  jest.useRealTimers();
  expect(counts).toEqual([1, 1, 1, 1, 2, 4]);
});
