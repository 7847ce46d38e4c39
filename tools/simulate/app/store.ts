import type { UnknownAction } from 'redux';
import { actions, actionsSettings } from '../../../app/actions/actions';
import type { ApiAction, AppAction } from '../../../app/actions/actionTypes';
import { getMembershipType } from '../../../app/model/membership';
import {
  getLastRouteInActiveFlowScene,
  mayOpenMemberScene,
} from '../../../app/model/navigation/navigationState';
import type { SceneTarget } from '../../../app/model/navigation/params';
import type { TrackedAction } from '../../../app/selectors/app/progress';
import { selectors } from '../../../app/selectors/selectors';
import { configureStore } from '../../../app/shell/configureStore';
import type { RootState } from '../../../app/store/types';
import type { EffectCheck, Outcome, Person } from '../types';
import { expectOutcome, recordEnd, recordToast } from './outcomes';

declare const people: readonly Person[];
declare const onToast: (text: string) => void;
declare const onUnsentPhoto: (words: string) => void;

const SHOW_POPUP = actions.app.showAcknowledgeMessage({ data: { title: '', message: '' } }).type;
const SHOW_TOAST = actions.app.showToastMessage({ data: { message: '' } }).type;

const REMOVALS: unknown[] = [actionsSettings.app.owner, actionsSettings.app.sitter].map(
  ({ removeLocalPhoto }) => removeLocalPhoto.REQUEST,
);
const isRemoval = (action?: UnknownAction): action is AppAction<{ fileId: string }> =>
  REMOVALS.includes(action?.type);

/** The id that a photo has on the phone that sends it. */
export const idOfPhoto = (words: string) => `local ${words}`;
export const reportUnsentPhoto = (id: string) => onUnsentPhoto(id.replace(idOfPhoto(''), ''));

/** All actions since the start of the app, oldest first. */
export const dispatched: UnknownAction[] = [];

export const store = configureStore({
  middlewares: [
    () => (next) => (action) => {
      const previous = dispatched.findLast((one) => !one.type.startsWith('persist/'));
      dispatched.push(action as UnknownAction);
      const { type, data } = action as AppAction<{ message: string }>;
      if (type === SHOW_POPUP) recordToast(data.message);
      if (type === SHOW_TOAST) {
        onToast(data.message);
        recordToast(data.message);
        // The app removes an unsent photo from its thread, and right after that shows the reason in a toast.
        if (isRemoval(previous)) reportUnsentPhoto(previous.data.fileId);
      }
      recordEnd(action as object);
      return next(action);
    },
  ],
});

export const state = () => store.getState() as RootState;

export const topScene = () => getLastRouteInActiveFlowScene(state().navigation);

/** The signed-in member, unless the app still shows pages that ask for consent. */
export const signedInMember = () =>
  mayOpenMemberScene(state().navigation)
    ? people.find(({ id }) => id === selectors.getAccountId(state()))
    : undefined;

export const isActive = () => getMembershipType(selectors.getAccountCurrentMembershipPlan(state())).isActive;

/** The members who have conversations and sits with each other. */
export const members = () => people.filter(({ hasNoContacts }) => !hasNoContacts);

export const contactsOf = ({ side }: Person) => members().filter((person) => person.side !== side);

/** The outcomes of the latest changes, until `run.ts` takes them out. */
export const outcomes: Outcome[] = [];

/** Sends a change as a button does, with the key of the page that success closes. */
export function press(change: ApiAction | AppAction<object>, hasEffect?: EffectCheck) {
  const page = topScene();
  if (hasEffect) outcomes.push(expectOutcome(change, hasEffect));
  store.dispatch({ callerScene: page?.params.callerScene ?? page?.key, ...change });
}

export const isRunning = (...changes: TrackedAction[]) =>
  changes.some((change) => selectors.app.getProgress(state(), change).isRunning);

/** Like `press`, for a button that is disabled while its change is in flight. Returns false if it was disabled. */
export function pressIfEnabled(change: ApiAction | AppAction<object>, hasEffect?: EffectCheck) {
  if (isRunning(change)) return false;
  press(change, hasEffect);
  return true;
}

/** Opens a scene and sends its loads, unless it is on screen already. Returns the scene's key. */
export function open(target: SceneTarget, ...loads: (ApiAction | AppAction<object>)[]) {
  const { scene, params = {} } = target as { scene: string; params?: object };
  const top = topScene();
  const isShown =
    top?.routeName === scene &&
    Object.entries(params).every(([name, value]) => top.params[name as 'id'] === value);
  if (!isShown) {
    store.dispatch(actions.app.navigation.modalNavigate(target));
    for (const load of loads) store.dispatch(load);
  }
  return topScene()?.key ?? '';
}
