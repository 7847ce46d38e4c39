/*
 * Checks the reducer that stores the last status of each request, by status key and then by kind
 * of action such as `LOAD` or `UPDATE`. `outcome` builds the action for one stage of a request,
 * and the tests pass it to `status` directly. They cover plain transitions, loads without progress
 * that must not disturb a stored result, and lists whose replies also count as loads of their
 * records.
 */
import { actions, actionsSettings } from '../../actions/actions';
import type { ApiActionSettings } from '../../actions/actionTypes';
import { initialState, status } from './status';

const { account, owner, sitter } = actionsSettings.api;

function outcome(
  apiAction: ApiActionSettings,
  statusName: 'REQUESTED' | 'SUCCESS' | 'FAILURE' | 'ERROR' | 'DONE',
  more = {},
) {
  // All outcomes of one module share this key, so consecutive calls meet the same entry. `more` is
  // spread last and can replace any field.
  const actionKey = `${apiAction.module}:1:0`;
  return { type: apiAction[statusName], apiAction, actionKey, action: { type: '', data: {} }, ...more };
}

it('keeps the last status of each action with the same key', () => {
  let state = status(initialState, outcome(account.loadSettings, 'SUCCESS', { statusCode: 200 }));
  state = status(state, outcome(account.updateSettings, 'REQUESTED', { statusCode: 0 }));
  // DONE isn't a stored status, so the state must be the same object. The status code 0 of the
  // previous step is stored as null.
  expect(status(state, outcome(account.updateSettings, 'DONE'))).toBe(state);
  expect(state['ACCOUNT_SETTINGS:1:0']).toEqual({
    LOAD: {
      status: 'SUCCESS',
      statusCode: 200,
      timestamp: expect.any(Number),
      requestedAt: expect.any(Number),
      isLoaded: true,
      hasEnded: true,
      order: 0,
    },
    UPDATE: {
      status: 'REQUESTED',
      statusCode: null,
      timestamp: expect.any(Number),
      requestedAt: expect.any(Number),
      isLoaded: false,
      hasEnded: false,
      order: 0,
    },
  });
  // The start of a load without progress only notes the time of the reload in the entry, so the
  // SUCCESS stays visible.
  const shadow = outcome(account.loadSettings, 'REQUESTED', { action: { data: {}, shadowUpdate: true } });
  expect(status(state, shadow)['ACCOUNT_SETTINGS:1:0'].LOAD.status).toBe('SUCCESS');
  expect(status(state, actions.app.logout())).toEqual({});
});

it.each([
  ['SUCCESS', 'ERROR', null, { status: 'SUCCESS', staleSince: expect.any(Number) }],
  ['SUCCESS', 'FAILURE', 502, { status: 'SUCCESS', staleSince: expect.any(Number) }],
  ['SUCCESS', 'FAILURE', 404, { status: 'FAILURE', statusCode: 404 }],
  ['REQUESTED', 'ERROR', null, { status: 'REQUESTED' }],
  ['ERROR', 'ERROR', null, { status: 'ERROR' }],
] as const)(
  'after a %s, a load without progress that ends with %s %s leads to %p',
  (before, statusName, statusCode, expected) => {
    // A success survives an ERROR or a 502 and is marked as stale, but a 404 is final and replaces
    // it. A load still in flight keeps its entry, because it reports its own end.
    const withoutProgress = { statusCode, action: { type: '', data: {}, shadowUpdate: true } };
    const state = status(initialState, outcome(owner.loadListings, before));
    const { LOAD } = status(state, outcome(owner.loadListings, statusName, withoutProgress))[
      'OWNER_LISTINGS:1:0'
    ];
    expect(LOAD).toMatchObject(expected);
  },
);

it.each([
  [account.load, {}, ['ACCOUNT_DETAILS::0', 'ACCOUNT_SETTINGS::0']],
  [owner.loadListings, { data: [{ id: 12 }] }, ['OWNER_LISTING:12:1']],
  [
    owner.loadOpenAssignments,
    { data: { results: [{ id: 12 }, { id: 15 }] } },
    ['OWNER_ASSIGNMENT:12:1', 'OWNER_ASSIGNMENT:15:1'],
  ],
  [
    sitter.loadConfirmedAssignments,
    { data: { current: [{ id: 1 }], upcoming: [{ id: 2 }], past: [{ id: 3 }] } },
    ['SITTER_ASSIGNMENT:1:1', 'SITTER_ASSIGNMENT:2:1', 'SITTER_ASSIGNMENT:3:1', 'SITTER_PAST_ASSIGNMENTS::0'],
  ],
  [owner.createConversation, { requestData: { contactId: 7 } }, ['OWNER_CONVERSATION:7:0']],
  [sitter.loadInvitations, { data: null }, []],
])('counts the records in the reply to $module as loaded', (settings, reply, keys) => {
  // The requested field gives the keys of listed records their final 1. Keys generated without
  // fields end in 0.
  const action = { type: '', data: {}, fields: [1] };
  // Removes the entry of the request itself, so that only the derived ones remain.
  const { [`${settings.module}:1:0`]: _own, ...derived } = status(
    initialState,
    outcome(settings, 'SUCCESS', { action, ...reply }),
  );
  expect(Object.keys(derived)).toEqual(keys);
  for (const key of keys) expect(derived[key].LOAD.status).toBe('SUCCESS');
});
