import { stateAfter, success } from '../../testing/stateAfter';
import { actionsSettings } from '../actions';
import type { ApiActionSettings } from '../actionTypes';
import { checkReply } from './checkReply';

const { account, messages, owner, plans, sitter } = actionsSettings.api;
const webPage = '<!doctype html><title>Welcome to the hotel</title>';
const NO_REPLY_ERROR = 'no answer';

/** What everybody behind reads of a reply. */
function read(settings: ApiActionSettings, data: unknown, status = 200, startingAfter?: string) {
  const reply = { data, status };
  const result = status < 300 ? { response: reply } : { error: { message: '', response: reply } };
  const { response, error } = checkReply(result, settings, { type: '', data: { startingAfter } });
  if (response) return response.data;
  return error.response ? 'refused' : NO_REPLY_ERROR;
}

const loads = Object.values(actionsSettings.api)
  .flatMap((rows) => Object.values<ApiActionSettings>(rows))
  .filter(({ verb }) => verb === 'GET');

it('takes for the answer to no load what a proxy or a broken server may say in its place', () => {
  const findAcceptingModules = (data: unknown) =>
    loads.filter((settings) => read(settings, data) !== NO_REPLY_ERROR).map(({ module }) => module);
  expect(findAcceptingModules(webPage)).toEqual([]);
  expect(findAcceptingModules({ results: [null] })).toEqual(['VERSION']);
});

const row = { id: '7' };
const phases = { current: [row], upcoming: [], past: [] };

it.each<[string, ApiActionSettings, unknown, unknown[]]>([
  ['a record', owner.loadListing, row, [row, { id: 7 }]],
  [
    'a record that there must be',
    owner.loadListing,
    NO_REPLY_ERROR,
    ['', null, {}, webPage, [row], { results: [] }],
  ],
  ['an account', account.load, NO_REPLY_ERROR, ['', webPage, {}, { results: [] }]],
  ['a record that one may do without', sitter.loadProfile, null, ['', null, {}]],
  ['a list', messages.load, { results: [row], hasMore: false }, [{ results: [{ id: 7 }], hasMore: false }]],
  ['an empty list', messages.load, { results: [], hasMore: false }, [[], '', null, {}, { results: null }]],
  ['no list', messages.load, NO_REPLY_ERROR, [webPage, row, { error: 'Down' }, [null], { results: [null] }]],
  ['the rows alone', sitter.loadAvailabilities, [row], [[row], { results: [row] }]],
  ['no rows', plans.load, [], [[], '', null, {}, { results: null }]],
  ['ids', owner.loadFavourites, ['7'], [['7'], [7], { results: [7] }]],
  ['sits by phase', sitter.loadConfirmedAssignments, phases, [phases, { current: [{ id: 7 }], past: null }]],
  ['no sits', owner.loadConfirmedAssignments, { ...phases, current: [] }, ['', null, {}, { past: [] }]],
  ['a change', owner.updateListing, row, [row]],
  ['a change without an answer', owner.updateListing, undefined, ['', null, {}, 'OK']],
  ['several invitations', owner.createBatchOpenAssignmentInvitation, [row], [[row], { results: [row] }]],
  ['a plan, whose id goes back as it came', account.loadMembership, { id: 7 }, [{ id: 7 }]],
])('reads %s in one form', (_name, settings, expected, answers) => {
  expect(answers.map((answer) => read(settings, answer))).toEqual(answers.map(() => expected));
});

it.each<[string, boolean, object, string | undefined]>([
  ['says so', true, { hasMore: true, count: 1 }, undefined],
  ['says no', false, { hasMore: false, count: 9 }, undefined],
  ['counts more', true, { count: 2 }, undefined],
  ['counts no more', false, { count: 1 }, undefined],
  ['says nothing, and is short', false, {}, undefined],
  ['leaves both empty, and is short', false, { hasMore: null, count: null }, undefined],
  ['says nothing, and is long', true, { results: Array(10).fill(row) }, undefined],
  ['follows another, and counts all', true, { count: 2 }, '6'],
  ['comes again, as the server knows no cursor', false, { results: Array(10).fill(row) }, '7'],
  ['is empty', false, { results: [], hasMore: true, count: 9 }, '6'],
])('a page that %s is followed by more: %p', (_name, hasMore, page, after) => {
  expect(read(messages.load, { results: [row], ...page }, 200, after)).toMatchObject({ hasMore });
});

it.each<[ApiActionSettings, number, unknown, unknown]>([
  [owner.loadListing, 403, webPage, NO_REPLY_ERROR],
  [owner.loadListing, 404, webPage, NO_REPLY_ERROR],
  [owner.loadListing, 404, { detail: 'Not found.' }, 'refused'],
  [owner.loadListing, 404, '', 'refused'],
  // Under maintenance.
  [owner.loadListing, 503, webPage, 'refused'],
  [owner.loadWelcomeGuide, 404, webPage, NO_REPLY_ERROR],
  [owner.loadWelcomeGuide, 404, { detail: 'Not found.' }, null],
  [owner.loadWelcomeGuide, 403, '', null],
  [owner.loadWelcomeGuide, 400, ['No guide.'], null],
  [owner.loadWelcomeGuide, 204, '', null],
  [owner.loadWelcomeGuide, 500, '', 'refused'],
  [owner.loadAssignment, 204, '', 'refused'],
  [owner.loadAssignment, 200, '', NO_REPLY_ERROR],
  [owner.loadListingPlacesOfInterest, 404, '', []],
  [owner.loadListingPlacesOfInterest, 403, '', null],
])('reads refusals and nothing, case %#', (settings, status, data, answer) => {
  expect(read(settings, data, status)).toEqual(answer);
});

it('gives each list to the store in the form that its readers take', () => {
  const { status: _status, ...none } = stateAfter().api;
  const listed = [{ id: '7', listingId: '7', category: 'cafe' }];
  const isStored = (settings: ApiActionSettings, data: unknown) => {
    try {
      const { api } = stateAfter(success(settings, data, { id: '7', listingId: '7', contactId: '7' }));
      const { status: _changed, ...held } = api;
      return JSON.stringify(held) !== JSON.stringify(none);
    } catch {
      return false;
    }
  };
  const isLost = (settings: ApiActionSettings) =>
    [listed, { results: listed }].some((data) => isStored(settings, data)) &&
    !isStored(settings, read(settings, listed));
  expect(loads.filter(isLost).map(({ endpoint }) => endpoint)).toEqual([]);
});
