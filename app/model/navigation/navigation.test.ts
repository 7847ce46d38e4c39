import { SCENES_BY_FLOW } from './flows';
import { getRouteInActiveFlowSceneWithParams } from './navigationState';

test('paying members and registered ones see nearly the same scenes', () => {
  const { AppPartialRoot: partial, AppOwnerCombinedRoot: full } = SCENES_BY_FLOW;
  expect([partial.length, full.length]).toEqual([112, 114]);
  expect(full.filter((scene) => !partial.includes(scene)).sort()).toEqual([
    'ApplicationGuidance',
    'Dashboard',
    'SavedSearch',
  ]);
});

test('a scene is found by its params, whether an id came as a number or as text', () => {
  const route = { key: 'a', routeName: 'Listing' as const, params: { ownerId: '7' } };
  const navigation = { index: 0, routes: [{ routes: [route] }] };
  expect(getRouteInActiveFlowSceneWithParams(navigation, 'Listing', { ownerId: 7 })).toBe(route);
  expect(getRouteInActiveFlowSceneWithParams(navigation, 'Listing', { ownerId: 7, tab: 'past' })).toBeNull();
});
