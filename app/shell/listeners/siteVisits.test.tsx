import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore, type UnknownAction } from 'redux';
import { actions, settings } from '../../actions/actions';
import { ACTIONS_CONFIG_CACHE, type ApiAction } from '../../actions/actionTypes';
import { openWebPage } from '../../actions/everyday';
import { useAppSelector } from '../../hooks/useAppSelector';
import { useReturnFromSite } from '../../hooks/useReturnFromSite';
import { RouteContext } from '../../hooks/useRoute';
import { getActiveFlowRoot } from '../../model/navigation/navigationState';
import type { SceneName } from '../../model/navigation/scenes';
import { webPages } from '../../model/webPages';
import type { RootState } from '../../store/types';
import { changed, outcome, stateAfter, success } from '../../testing/stateAfter';
import type { AppStore } from '../configureStore';
import { loadAgainAfterSite } from './siteVisits';

const { owner } = actions.api;
const { back, finish, modalPush, navigate } = actions.app.navigation;

const of = { data: { id: 7, listingId: 7, assignmentId: 7 } };
const LOADS: { [scene in SceneName]?: ApiAction[] } = {
  Dashboard: [owner.loadListings(), owner.loadOpenAssignments({ forceReload: true })],
  OwnerAssignment: [owner.loadAssignment(of), owner.loadWelcomeGuide(of)],
  OwnerWelcomeGuide: [owner.loadWelcomeGuide(of), owner.createAssignmentWelcomeGuide(of)],
};

function Scene({ name }: { name: SceneName }) {
  useReturnFromSite(() => LOADS[name] ?? []);
  return null;
}

const useStack = () => getActiveFlowRoot(useAppSelector(({ navigation }) => navigation)).flowScene.routes;
const Scenes = () =>
  useStack().map((route) => (
    <RouteContext key={route.key} value={route}>
      <Scene name={route.routeName} />
    </RouteContext>
  ));

/** An owner with these scenes open over the home screen; each step gives the loads that it has led to. */
async function open(...scenes: SceneName[]) {
  const asked: UnknownAction[] = [];
  const first = stateAfter(
    navigate({ scene: 'AppOwnerCombinedRoot' }),
    success(settings.account.loadMembership, { membershipType: 'homeowner' }),
  );
  const store = createStore((state: RootState = first, action: UnknownAction) => {
    if (ACTIONS_CONFIG_CACHE.has(String(action.type))) asked.push(action);
    return changed(state, action);
  });
  loadAgainAfterSite(store as unknown as AppStore);
  await render(
    <Provider store={store}>
      <Scenes />
    </Provider>,
  );
  const after = async (action: UnknownAction) => {
    asked.length = 0;
    await act(async () => void store.dispatch(action));
    return [...asked];
  };
  const cover = (scene: SceneName) => after(modalPush({ scene, params: {} } as never));
  for (const scene of scenes) await cover(scene);
  const topKey = () => getActiveFlowRoot(store.getState().navigation).flowScene.routes.at(-1)?.key;
  return { after, cover, topKey };
}

/** The request layer holds back what has come since the return. */
const quietly = (...loads: ApiAction[]) =>
  loads.map((load) => ({ ...load, forceReload: false, shadowUpdate: true }));
const ofMember = [owner.loadListings()];

test('back from the site, what shows is loaded first, and a covered scene once it is uncovered', async () => {
  const { after, cover, topKey } = await open('OwnerAssignment', 'OwnerWelcomeGuide');
  for (const leave of [() => back(), () => finish({ callerScene: topKey() })]) {
    await after(openWebPage(webPages.DASHBOARD));
    expect(await after(leave())).toEqual(quietly(owner.loadWelcomeGuide(of), ...ofMember));
  }
  expect(await after(back())).toEqual(quietly(owner.loadAssignment(of), owner.loadWelcomeGuide(of)));

  await cover('Favourites');
  expect(await after(back())).toEqual([]);
  expect(await after(back())).toEqual(quietly(owner.loadListings(), owner.loadOpenAssignments()));
});

test('what was lost on the way back is asked for again: with the account, when the scene shows again, and after a while', async () => {
  const { after, cover } = await open();
  await after(openWebPage(webPages.DASHBOARD));
  // Both the home screen and the way back ask for the listings.
  expect(await after(back())).toEqual(quietly(owner.loadListings(), owner.loadOpenAssignments()));
  const told = success(settings.account.load, { id: 7, membershipPlan: { membershipType: 'homeowner' } });
  expect(await after(told)).toEqual([]);

  const lost = { ...outcome(settings.owner.loadOpenAssignments, 'ERROR'), action: { shadowUpdate: true } };
  expect(await after(lost)).toEqual([]);
  expect(await after(told)).toEqual(quietly(owner.loadOpenAssignments()));
  await cover('Favourites');
  expect(await after(back())).toEqual(quietly(owner.loadOpenAssignments()));
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 15_000);
  // What the server refuses won't come by itself.
  expect(await after({ ...lost, statusCode: 403 })).toEqual([]);
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 15_000);
  expect(await after(lost)).toEqual(quietly(owner.loadOpenAssignments()));
});

test.each([
  ['it says only what holds for all', webPages.TERMS_AND_CONDITIONS, back()],
  ['the session ended there', webPages.DASHBOARD, actions.app.logout()],
])('nothing is loaded after a page of the site if %s', async (_why, page, leaving) => {
  const { after } = await open('OwnerAssignment');
  await after(openWebPage(page));
  expect([...(await after(leaving)), ...(await after(navigate({ scene: 'SignUpRoot' })))]).toEqual([]);
});
