import { fork, put, select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import type { ApiDone, RequestData } from '../../../actions/actionTypes';
import { showToast } from '../../../actions/everyday';
import { perform } from '../../../actions/requests/perform';
import type { EventType } from '../../../model/analytics/events';
import { getActiveFlowRoot } from '../../../model/navigation/navigationState';
import type { Application } from '../../../model/records/assignments';
import type { Side } from '../../../model/records/common';
import { selectors } from '../../../selectors/selectors';
import { mayLead } from '../../changes/leading';
import { sides } from '../sides';

const { app } = actions;

/** `callerScene` is the key of the route at which the member's flow began. */
export type Answer<Reply = unknown, Request = object> = Omit<ApiDone, 'data' | 'requestData'> & {
  data: Reply;
  requestData: RequestData & { callerScene?: string } & Request;
};

type Step = (answer: Answer<never, never>) => Generator;

/** What follows a server action's DONE. A failure closes no page: the member tries again where they are. */
export interface AfterEffect {
  success: readonly Step[];
  /** No other member hears of it, so the inbox stays as it is. */
  isPrivate?: true;
}

/** By the type of the DONE. */
export type AfterEffects = Readonly<Record<string, AfterEffect>>;

export const say = (text: string) => () => put(showToast(text));

export const trackApplication =
  (type: EventType) =>
  ({ data }: Pick<Answer<{ id: string }>, 'data'>) =>
    put(app.trackAnalyticsEvent({ data: { type, applicationId: data.id } }));

export const trackSit =
  (type: EventType) =>
  ({ data }: Pick<Answer<{ id: string }>, 'data'>) =>
    put(app.trackAnalyticsEvent({ data: { type, assignmentId: data.id } }));

/** In the data or beside it, where the search's actions have it. */
const callerOf = ({ requestData, action }: Answer) => requestData.callerScene ?? action.callerScene;

/** A step that opens, closes or replaces pages, as soon as it may. Those after it don't wait. */
export const leading = (step: (answer: Answer<never, never>) => Generator): Step =>
  function* (answer) {
    yield* fork(function* () {
      if (yield* mayLead(answer.action, callerOf(answer))) yield* step(answer);
    });
  };

/** Closes the flow's first page and all above it; without a `callerScene`, the page that sent. */
export const goBack = leading((answer: Answer) =>
  put(app.navigation.back(callerOf(answer) ?? answer.action.sentFrom)),
);

/** The member didn't wait for the answer, and is not to be led anywhere by it. */
export function* hasLeft(caller: string | undefined) {
  const { flowScene } = getActiveFlowRoot(yield* select(selectors.app.getNavigation));
  return Boolean(caller) && !flowScene.routes.some(({ key }) => key === caller);
}

export const hasLeftCaller = (answer: Answer) => hasLeft(callerOf(answer));

/** For decisions that are also made on a page that stays. */
export function* goBackToCaller(answer: Answer) {
  if (callerOf(answer)) yield* goBack(answer as Answer<never, never>);
}

/** The thread with the other party of the application. */
export const reloadThread = (side: Side, options?: { shadowUpdate: true }) =>
  function* ({ data: { profile, listing } }: Answer<Application>) {
    const contactId = (side === 'owner' ? profile : listing)?.user?.id;
    if (contactId) yield* perform(sides[side].app.loadNewConversation({ data: { contactId, ...options } }));
  };

export const reply = (toast: string): AfterEffect => ({ success: [say(toast), goBack] });
