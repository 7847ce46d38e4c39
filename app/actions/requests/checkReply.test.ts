/*
 * Checks what the rest of the app gets from `checkReply` for the many forms that a reply may take.
 * `read` wraps data and a status as a request result, passes it through the check, and reduces the
 * outcome to the parsed data or one of two marker texts. The tables compare that value for replies
 * of each kind, for the end of paged lists, and for error statuses. The last test goes one step
 * further and hands the parsed lists to the store.
 */
import { stateAfter, success } from '../../testing/stateAfter';
import { actionsSettings } from '../actions';
import type { ApiActionSettings } from '../actionTypes';
import { checkReply } from './checkReply';

const { account, messages, notifications, owner, plans, sitter } = actionsSettings.api;
const webPage = '<!doctype html><title>Welcome to the hotel</title>';
/**
 * It counts as a problem report only because `title` is a text and `status` equals the HTTP
 * status. The rows below therefore send it with 403.
 */
const firewallError = { type: 'about:blank', title: 'Access denied', status: 403 };
/**
 * This can't be mistaken for data, because `readReply` never passes on a bare text: it gives
 * `undefined` or refuses it.
 */
const UNUSABLE = 'no reply';

/** The data that the rest of the app gets from a reply. */
function read(settings: ApiActionSettings, data: unknown, status = 200, startingAfter?: string) {
  const reply = { data, status };
  // A result has either `response` or `error`. Statuses from 300 on go into `error`, where
  // `checkReply` looks for a refusal.
  const result = status < 300 ? { response: reply } : { error: { message: '', response: reply } };
  // Without a cursor, `startingAfter` is `undefined`, which `hasMorePages` takes for the first
  // page.
  const { response, error } = checkReply(result, settings, { type: '', data: { startingAfter } });
  if (response) return response.data;
  // An error that still has its `response` is the server's own, or stands for a missing record.
  // Without one, the reply counts as never received.
  return error.response ? 'error reply' : UNUSABLE;
}

const loads = Object.values(actionsSettings.api)
  .flatMap((rows) => Object.values<ApiActionSettings>(rows))
  .filter(({ verb }) => verb === 'GET');

it('accepts no reply of a proxy or a broken server, whatever was loaded', () => {
  const findAcceptingModules = (data: unknown) =>
    loads.filter((settings) => read(settings, data) !== UNUSABLE).map(({ module }) => module);
  // Even a load that accepts anything refuses the page, because `isFromIntermediary` overrules
  // whatever `readReply` has made of it.
  expect(findAcceptingModules(webPage)).toEqual([]);
  // A `null` row spoils a list, and a record may not have `results`, so only a reply of the kind
  // "anything" gets through.
  expect(findAcceptingModules({ results: [null] })).toEqual(['VERSION']);
});

const row = { id: '7' };
const phases = { current: [row], upcoming: [], past: [] };

// Every reply in the last column must give the value in the third. For example, `{ current: [{ id:
// 7 }], past: null }` gets the text id "7" and two empty groups. The invitations are refused when
// empty, even as "OK", because `readReply` tests for a bare list before it lets a change be
// silent. The plan keeps the number 7, since its module is one whose ids stay as they came.
it.each<[string, ApiActionSettings, unknown, unknown[]]>([
  ['a record', owner.loadListing, row, [row, { id: 7 }]],
  [
    'something else than a record',
    owner.loadListing,
    UNUSABLE,
    ['', null, {}, webPage, [row], { results: [] }],
  ],
  ['something else than the account', account.load, UNUSABLE, ['', webPage, {}, { results: [] }]],
  ['an optional record that is missing', sitter.loadProfile, null, ['', null, {}]],
  ['a list', messages.load, { results: [row], hasMore: false }, [{ results: [{ id: 7 }], hasMore: false }]],
  ['an empty list', messages.load, { results: [], hasMore: false }, [[], '', null, {}, { results: null }]],
  [
    'something else than a list',
    messages.load,
    UNUSABLE,
    [webPage, row, { error: 'Down' }, [null], { results: [null] }],
  ],
  ['a bare list', sitter.loadAvailabilities, [row], [[row], { results: [row] }]],
  ['an empty bare list', plans.load, [], [[], '', null, {}, { results: null }]],
  ['ids', owner.loadFavourites, ['7'], [['7'], [7], { results: [7] }]],
  ['sits by phase', sitter.loadConfirmedAssignments, phases, [phases, { current: [{ id: 7 }], past: null }]],
  ['no sits', owner.loadConfirmedAssignments, { ...phases, current: [] }, ['', null, {}, { past: [] }]],
  ['the record of a change', owner.updateListing, row, [row]],
  ['a change without a record', owner.updateListing, undefined, ['', null, {}, 'OK']],
  ['several invitations', owner.createBatchOpenAssignmentInvitation, [row], [[row], { results: [row] }]],
  [
    'no invitations',
    owner.createBatchOpenAssignmentInvitation,
    UNUSABLE,
    [[], '', null, {}, { results: [] }, 'OK'],
  ],
  ['a plan, whose id stays a number', account.loadMembership, { id: 7 }, [{ id: 7 }]],
])('reads %s in the same way in each form', (_name, settings, expected, replies) => {
  expect(replies.map((reply) => read(settings, reply))).toEqual(replies.map(() => expected));
});

/**
 * Ten rows are just enough not to be short, and 99 exceeds them, so `hasMore: false` is in doubt
 * where `count` is trusted. With fewer rows, it would be believed.
 */
const unlikelyEnd = { results: Array(10).fill(row), hasMore: false, count: 99 };

// The columns are the title, the expected `hasMore`, the page, the cursor, and the settings if not
// those of the inbox. With the cursor "6", `count` can't be compared, and the last id "7" differs
// from it, so pages follow. With the cursor "7", the same page is a repetition and ends the list.
it.each<[string, boolean, object, string | undefined, ApiActionSettings?]>([
  ['has `hasMore: true`', true, { hasMore: true, count: 1 }, undefined],
  ['has `hasMore: false`, and is short', false, { hasMore: false, count: 9 }, undefined],
  ['has `hasMore: false`, but a higher `count`', true, unlikelyEnd, undefined],
  [
    'is in the archive, and has `hasMore: false`, but a higher `count`',
    true,
    unlikelyEnd,
    undefined,
    messages.loadArchived,
  ],
  [
    'is in the notifications, and has `hasMore: false`, but a higher `count`',
    false,
    unlikelyEnd,
    undefined,
    notifications.load,
  ],
  ['is not the first, and has `hasMore: false`, but a higher `count`', true, unlikelyEnd, '6'],
  ['is a repetition, and has `hasMore: false`, but a higher `count`', false, unlikelyEnd, '7'],
  ['has a `count` above its length', true, { count: 2 }, undefined],
  ['has a `count` equal to its length', false, { count: 1 }, undefined],
  ['has neither field, and is short', false, {}, undefined],
  ['has `null` in both fields, and is short', false, { hasMore: null, count: null }, undefined],
  ['has neither field, and is long', true, { results: Array(10).fill(row) }, undefined],
  ['is not the first, and has a `count`', true, { count: 2 }, '6'],
  ['is a repetition, because the server ignores cursors', false, { results: Array(10).fill(row) }, '7'],
  ['is empty', false, { results: [], hasMore: true, count: 9 }, '6'],
])('whether more pages follow one that %s: %p', (_name, hasMore, page, after, load = messages.load) => {
  // The page is spread last, so its own `results` replace the single row. Other fields such as
  // `count` stay in the reply, hence the partial match.
  expect(read(load, { results: [row], ...page }, 200, after)).toMatchObject({ hasMore });
});

// An intermediary's reply is unusable even where a 403 or 404 could mean a missing record, as for
// the welcome guide. An empty 204 for one assignment turns into a 404 error, while an empty 200
// may have been cut short and is unusable. For the places of interest, 404 gives an empty list,
// but 403 gives `null`, which leaves the stored list alone.
it.each<[ApiActionSettings, number, unknown, unknown]>([
  [owner.loadListing, 403, webPage, UNUSABLE],
  [owner.loadListing, 404, webPage, UNUSABLE],
  [owner.loadListing, 403, firewallError, UNUSABLE],
  [owner.updateListing, 400, { title: ['Too long.'], status: ['Unknown.'] }, 'error reply'],
  [owner.loadListing, 404, { detail: 'Not found.' }, 'error reply'],
  [owner.loadListing, 404, '', 'error reply'],
  // The server itself sends such a page during maintenance.
  [owner.loadListing, 503, webPage, 'error reply'],
  [owner.loadWelcomeGuide, 404, webPage, UNUSABLE],
  [owner.loadWelcomeGuide, 403, firewallError, UNUSABLE],
  [owner.loadWelcomeGuide, 404, { detail: 'Not found.' }, null],
  [owner.loadWelcomeGuide, 403, '', null],
  [owner.loadWelcomeGuide, 400, ['No guide.'], null],
  [owner.loadWelcomeGuide, 204, '', null],
  [owner.loadWelcomeGuide, 500, '', 'error reply'],
  [owner.loadAssignment, 204, '', 'error reply'],
  [owner.loadAssignment, 200, '', UNUSABLE],
  [owner.loadListingPlacesOfInterest, 404, '', []],
  [owner.loadListingPlacesOfInterest, 403, '', null],
])('reads error replies and empty replies, case %#', (settings, status, data, expected) => {
  expect(read(settings, data, status)).toEqual(expected);
});

it('gives every list to the store in a form that the reducers can read', () => {
  // `status` is left out here and below, because a change in it alone would otherwise look like a
  // stored record.
  const { status: _status, ...initialRecords } = stateAfter().api;
  const listed = [{ id: '7', listingId: '7', category: 'cafe' }];
  const isStored = (settings: ApiActionSettings, data: unknown) => {
    try {
      const { api } = stateAfter(success(settings, data, { id: '7', listingId: '7', contactId: '7' }));
      const { status: _changed, ...records } = api;
      // The comparison is by content, so a reducer that merely returns a new but equal object has
      // stored nothing.
      return JSON.stringify(records) !== JSON.stringify(initialRecords);
    } catch {
      // A reducer that throws hasn't stored the list. For a raw form this drops the load from the
      // comparison, but for the parsed form it makes the load a lost one.
      return false;
    }
  };
  /** Whether the store can read the list as the server sends it, but not as `checkReply` returns it. */
  const isLost = (settings: ApiActionSettings) =>
    [listed, { results: listed }].some((data) => isStored(settings, data)) &&
    !isStored(settings, read(settings, listed));
  // A load that stores neither raw form isn't listed, since there is nothing that `checkReply`
  // could have lost.
  expect(loads.filter(isLost).map(({ endpoint }) => endpoint)).toEqual([]);
});
