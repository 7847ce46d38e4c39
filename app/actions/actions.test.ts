import { cache } from '../config/cache';
import { actions, actionsSettings } from './actions';
import type { ApiActionRow } from './generateApiAction';

const serverRows = Object.values(actionsSettings.api).flatMap((resource) => Object.values(resource));

it('gives every action a type of its own', () => {
  const { loadMembership, ...account } = actionsSettings.api.account;
  // The same request under two names.
  expect(loadMembership.REQUEST).toBe(account.loadMembershipPlans.REQUEST);
  const rows = Object.values({ ...actionsSettings.api, account }).flatMap((resource) =>
    Object.values(resource),
  );
  const types = rows.map(({ REQUEST }) => REQUEST);
  expect(types.filter((type, place) => types.indexOf(type) !== place)).toEqual([]);
  expect(actionsSettings.api.owner.loadListing.REQUEST).toBe('@KWK_API/OWNER_LISTING/LOAD/$REQUEST$');
  expect(actionsSettings.app.logout.DONE).toBe('@KWK_APP/APP/LOGOUT/$DONE$');
});

it('has cache times only for modules that exist', () => {
  const modules = new Set<string>(serverRows.map(({ module }) => module));
  expect(Object.keys(cache).filter((module) => !modules.has(module))).toEqual([]);
});

it('gives each optional field a bit by its position', () => {
  const { fields, fieldsEnums } = actionsSettings.api.owner.loadOpenAssignments;
  expect(fields).toMatchObject({ startDate: 1, endDate: 2, applicationsCount: 512 });
  expect(fieldsEnums[512]).toBe('applicationsCount');
});

it('lets nothing misspelt compile, as `npm run check:types` proves', () => {
  const { loadListing, updateListing } = actionsSettings.api.owner;
  const misspelt = [
    // @ts-expect-error: no such server action
    actions.api.owner.loadListng,
    // @ts-expect-error: no such app action
    actions.app.owner.createInvitaton,
    // @ts-expect-error: no such status
    loadListing.SUCESS,
    // @ts-expect-error: only server actions have this status
    actionsSettings.app.logout.FAILURE,
    // @ts-expect-error: no such field
    loadListing.fields.pet,
    // @ts-expect-error: the field of another row
    updateListing.fields.pets,
  ];
  expect(misspelt.filter(Boolean)).toEqual([]);
  expect(loadListing.fields.pets).toBe(1);
  // @ts-expect-error: any action except LOAD, CREATE, UPDATE and REMOVE needs a verb
  ['OWNER_LISTING', 'PUBLISH', 'owner/listings/'] satisfies ApiActionRow;
});

it("overrides the caller's data with forced data, and default data with the caller's", () => {
  const { acknowledgeNotification } = actions.api.notifications;
  const { shareAssignmentWelcomeGuide } = actions.api.owner;
  expect(
    // @ts-expect-error: callers can't set the type
    acknowledgeNotification({ data: { id: 7, isRead: false }, type: 'x', callerScene: 'Inbox' }),
  ).toEqual({
    type: actionsSettings.api.notifications.acknowledgeNotification.REQUEST,
    data: { id: 7, isRead: true },
    isServerChange: true,
    callerScene: 'Inbox',
  });
  expect(shareAssignmentWelcomeGuide({ data: { assignmentId: 3 } }).data).toEqual({
    assignmentId: 3,
    share: true,
  });
  expect(shareAssignmentWelcomeGuide({ data: { assignmentId: 3, share: false } }).data).toEqual({
    assignmentId: 3,
    share: false,
  });
});

it('gives an app action its statuses and a copy of its data', () => {
  const data = { message: 'Saved' };
  const action = actions.app.showToastMessage({ data, forceReload: true });
  data.message = 'changed';
  const { REQUEST, REQUESTED, SUCCESS, ERROR, DONE } = actionsSettings.app.showToastMessage;
  expect(action).toEqual({
    type: REQUEST,
    statuses: { REQUEST, REQUESTED, SUCCESS, ERROR, DONE },
    module: 'APP',
    action: 'SHOW_TOAST',
    forceReload: true,
    data: { message: 'Saved' },
  });
});

it('stores statuses of listing searches by type, and of lists of posts by data and filters', () => {
  const { loadListings } = actionsSettings.api.search;
  const key = (filters?: object) =>
    loadListings.keyGenerator?.(actions.api.search.loadListings({ filters }), loadListings, 'beach');
  expect([key(), key({ searchType: 'default' }), key({ searchType: 'favourite' })]).toEqual([
    'beach',
    'beach',
    'favourite',
  ]);
  const { loadBlogAreaPosts } = actionsSettings.api.content;
  const contentKeys = [undefined, { page: 1 }, { page: 2 }].map((filters) =>
    loadBlogAreaPosts.keyGenerator?.(
      actions.api.content.loadBlogAreaPosts({ data: { areaSlug: 'travel' }, filters }),
      loadBlogAreaPosts,
      undefined,
    ),
  );
  expect(new Set(contentKeys).size).toBe(3);
});
