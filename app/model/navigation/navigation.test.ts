import { type FlowName, SCENES_BY_FLOW } from './flows';
import { getRouteInActiveFlowSceneWithParams, mayOpenMemberScene } from './navigationState';
import type { SceneName } from './scenes';

test('members who have never paid lack only three of the scenes', () => {
  const { AppPartialRoot: partial, AppOwnerCombinedRoot: full } = SCENES_BY_FLOW;
  expect(full.filter((scene) => !partial.includes(scene)).sort()).toEqual([
    'ApplicationGuidance',
    'Dashboard',
    'SavedSearch',
  ]);
});

test('a scene is found by its params, whether an id is a number or a text', () => {
  const route = { key: 'a', routeName: 'ListingDetails' as const, params: { id: '7' } };
  const navigation = { index: 0, routes: [{ routes: [route] }] };
  expect(getRouteInActiveFlowSceneWithParams(navigation, 'ListingDetails', { id: 7 })).toBe(route);
  expect(
    getRouteInActiveFlowSceneWithParams(navigation, 'ListingDetails', { id: 7, responsibilities: true }),
  ).toBeNull();
});

test.each<[FlowName, SceneName[], boolean]>([
  ['AppSitterRoot', ['SitterSearchListings', 'WebView'], true],
  ['AppSitterRoot', ['SitterSearchListings', 'CodeOfConduct'], false],
  ['AppPartialRoot', ['Search', 'PoliciesAgreements', 'WebView'], false],
  ['PoliciesAgreementRoot', ['Blank'], false],
  ['MaintenanceModeRoot', ['Maintenance'], false],
])('in %s with %j a notification may open a scene: %s', (flow, names, may) => {
  const routes = names.map((routeName) => ({ key: routeName, routeName, params: {} }));
  const navigation = { index: 0, routes: [{ key: flow, routeName: flow, index: routes.length - 1, routes }] };
  expect(mayOpenMemberScene(navigation)).toBe(may);
});
