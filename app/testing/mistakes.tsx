import { actions, actionsSettings } from '../actions/actions';
import { handleAction } from '../actions/requests/handleAction';
import { useAppDispatch } from '../hooks/useAppDispatch';
import { useProgress } from '../hooks/useProgress';
import {
  getRouteInActiveFlowSceneWithParams,
  type NavigationState,
} from '../model/navigation/navigationState';
import type { SceneProps } from '../model/navigation/params';
import { webPages } from '../model/webPages';
import type { SceneRoutes } from '../scenes/sceneRoutes';
import { selectors } from '../selectors/selectors';
import type { RootState } from '../store/types';
import { NavigationHeaderView } from '../widgets/NavigationHeader';
import { loadListing } from '../workflows/marketplace/loads/listing';

// Tested by the type check, which fails if an expected error doesn't occur. This code never runs.
const { navigate, navigateReset, modalNavigate, modalPush, reset } = actions.app.navigation;
const pageDetails = webPages.DASHBOARD;

export function opening(navigation: NavigationState) {
  modalNavigate({ scene: 'WebView', params: { pageDetails } });
  // @ts-expect-error: no params
  modalNavigate({ scene: 'WebView' });
  // @ts-expect-error: a misspelt param
  modalNavigate({ scene: 'WebView', params: { pageDetails, titel: 'Dashboard' } });
  // @ts-expect-error: a misspelt scene
  navigate({ scene: 'Acount' });
  // @ts-expect-error: a param for a scene that takes none
  navigate({ scene: 'Account', params: { id: 7 } });
  // @ts-expect-error: the params of another scene
  modalPush({ scene: 'SitterOwnerListing', params: { listingId: 7 } });
  // @ts-expect-error: one of two ids
  navigateReset({ scene: 'SitterAssignment', params: { assignmentId: 7 }, key: 'scene-1' });
  // @ts-expect-error: no params
  reset('Listing');
  // @ts-expect-error: no such tab
  reset('Search', { focusedTab: 'sits' });
  // @ts-expect-error: the scene has no such param
  getRouteInActiveFlowSceneWithParams(navigation, 'OwnerSitterProfile', { profileId: 7 });
  // @ts-expect-error: no params
  return <NavigationHeaderView rightScene="Listing" />;
}

export function choosing() {
  const nextScene = 'InvitationAssignmentsSelect';
  navigate({ scene: 'OwnerListingSelect', params: { nextScene, nextSceneParams: { profileId: 7 } } });
  // @ts-expect-error: the next scene needs to know whom to invite
  navigate({ scene: 'OwnerListingSelect', params: { nextScene } });
  // @ts-expect-error: a misnamed param of the next scene
  navigate({ scene: 'OwnerListingSelect', params: { nextScene, nextSceneParams: { id: 7 } } });

  const sceneProps = { showWelcomeMessage: false };
  navigate({ scene: 'Listings', params: { forwardScene: 'OwnerWelcomeGuide', sceneProps } });
  // @ts-expect-error: the params of another scene
  navigate({ scene: 'Listings', params: { forwardScene: 'ListingReminders', sceneProps } });
}

export const Listing = ({ params }: SceneProps<'Listing'>) => params.id;
// @ts-expect-error: a param that is never passed
export const Reminders = ({ params }: SceneProps<'ListingReminders'>) => params.listingId;
// @ts-expect-error: a scene under the name of another
export const swapped: SceneRoutes<'dashboard'> = { Dashboard: () => Listing };
// @ts-expect-error: a family that lacks one of its scenes
export const lacking: SceneRoutes<'dashboard'> = {};

export function binding() {
  handleAction(actions.app.owner.loadListing, () => loadListing);
  // @ts-expect-error: a task that needs other data than its action has
  handleAction(actions.app.owner.loadNewConversation, () => loadListing);
}

export function useSending(state: RootState) {
  const dispatch = useAppDispatch();
  // @ts-expect-error: a change goes through `useSend`
  dispatch(actions.api.owner.createFavourite({ data: { id: '7' } }));
  // @ts-expect-error: so does a task that changes something
  dispatch(actions.app.account.changePassword({ data: { password: 'secret' } }));
  // @ts-expect-error: no id
  actions.api.owner.loadAssignment();
  // @ts-expect-error: a misspelt option
  actions.api.account.load({ forceRelaod: true });
  // @ts-expect-error: misspelt data
  actions.app.showToastMessage({ data: { mesage: 'Saved' } });
  // @ts-expect-error: no such event
  actions.app.trackAnalyticsEvent({ data: { type: 'nonsense' } });
  // @ts-expect-error: a misspelt module
  selectors.app.requestsStatus(state, { account: ['ACOUNT'] });
  // @ts-expect-error: progress takes the action, not the name of its module
  useProgress('ACOUNT');
  // @ts-expect-error: a misspelt action
  useProgress(actionsSettings.app.authentciate);
}
