import { put, select } from 'typed-redux-saga';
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
import { finish } from '../../changes/leading';
import { markInboxStale } from '../inbox';
import { refreshShownThread } from '../loads/shownThread';
import { putIntoBox } from './messageBox';
import type { Sent } from './sendLetter';
import { trackApplication } from './steps';

const ofSide = {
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

export interface Writing<Action = PageGroup & Pick<ActionOptions, 'suppressToastMessage'>> {
  /** What sent it, from the pages that wrote it. */
  action: Action;
  /** Its draft, which has gone unless another one has been begun there. */
  read(state: RootState): unknown;
  newWords?: string;
}

/**
 * An application or an invitation has arrived: the conversation takes the place of the pages that wrote it, unless the
 * member has opened it meanwhile, or writes for other dates there by now. If an earlier one stands for the dates, the new
 * words wait in the conversation.
 */
export function* goOnInConversation(
  side: Side,
  sent: Sent | null,
  parties: PairParams,
  { action, read, newWords }: Writing,
) {
  const { toast, earlierToast, event, contactType } = ofSide[side];
  const params = { contactType, ...parties };
  if (newWords !== undefined) yield* putIntoBox(params, newWords);
  yield* markInboxStale();
  if (!action.suppressToastMessage) yield* put(showToast(newWords === undefined ? toast : earlierToast));
  for (const data of [sent ?? []].flat()) yield* trackApplication(event)({ data });
  const navigation = yield* select(selectors.app.getNavigation);
  const contactId = parties[`${contactType}Id`];
  const match = { contactType, [`${contactType}Id`]: contactId };
  const open = getRouteInActiveFlowSceneWithParams(navigation, 'Conversation', match);
  const isOpen = open && open === getLastRouteInActiveFlowScene(navigation);
  if (!(yield* select(read))) yield* finish(action, isOpen ? undefined : { scene: 'Conversation', params });
  yield* refreshShownThread(side, contactId);
}
