import { put, select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import type { ActionOptions } from '../../../actions/actionTypes';
import { showToast } from '../../../actions/everyday';
import { EVENT_TYPES } from '../../../model/analytics/events';
import {
  getLastRouteInActiveFlowScene,
  getRouteInActiveFlowSceneWithParams,
  type PageGroup,
} from '../../../model/navigation/navigationState';
import type { PairParams } from '../../../model/navigation/params/common';
import type { Side } from '../../../model/records/common';
import { selectors } from '../../../selectors/selectors';
import type { RootState } from '../../../store/types';
import { texts } from '../../../texts/texts';
import { closePageGroup } from '../../changes/pageGroup';
import { markInboxStale } from '../inbox';
import { refreshShownThread } from '../loads/shownThread';
import { addToMessageBox } from './messageBox';
import type { SentApplications } from './sendApplication';
import { trackApplication } from './steps';

const bySide = {
  owner: {
    toast: texts.toast.invitationSent,
    earlierToast: texts.toast.invitationSentEarlier,
    event: EVENT_TYPES.OWNER_CREATED_INVITATION,
    contactType: 'sitter',
  },
  sitter: {
    toast: texts.toast.applicationSent,
    earlierToast: texts.toast.applicationSentEarlier,
    event: EVENT_TYPES.SITTER_CREATED_APPLICATION,
    contactType: 'owner',
  },
} as const;

export interface SendContext<Action = PageGroup & Pick<ActionOptions, 'suppressToastMessage'>> {
  /** The action that sent the application or invitation. Its `callerScene` names the pages on which that was written. */
  action: Action;
  /**
   * Returns a draft only if the member has begun another one on these pages, because the draft that was sent is
   * deleted.
   */
  getDraft(state: RootState): unknown;
  unsentText?: string;
}

/**
 * Runs once an application or invitation has arrived. Closes the pages on which it was written, and opens the
 * conversation unless that is already on top. If the member has begun another draft on these pages, they stay open. If
 * `unsentText` is given, it didn't reach the server, and goes into the message box.
 */
export function* openConversationAfterSending(
  side: Side,
  sent: SentApplications | null,
  parties: PairParams,
  { action, getDraft, unsentText }: SendContext,
) {
  const { toast, earlierToast, event, contactType } = bySide[side];
  const params = { contactType, ...parties };
  if (unsentText !== undefined) yield* addToMessageBox(params, unsentText);
  yield* markInboxStale();
  // The pages below the conversation may show who has applied for a sit, or how many have.
  yield* put(actions.app.reloadAll());
  if (!action.suppressToastMessage) yield* put(showToast(unsentText === undefined ? toast : earlierToast));
  for (const data of [sent ?? []].flat()) yield* trackApplication(event)({ data });
  const navigation = yield* select(selectors.app.getNavigation);
  const contactId = parties[`${contactType}Id`];
  const match = { contactType, [`${contactType}Id`]: contactId };
  const openRoute = getRouteInActiveFlowSceneWithParams(navigation, 'Conversation', match);
  const isOnTop = openRoute && openRoute === getLastRouteInActiveFlowScene(navigation);
  if (!(yield* select(getDraft)))
    yield* closePageGroup(action, isOnTop ? undefined : { scene: 'Conversation', params });
  yield* refreshShownThread(side, contactId);
}
