import { put, select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import { showToast } from '../../../actions/everyday';
import { perform } from '../../../actions/requests/perform';
import { EVENT_TYPES } from '../../../model/analytics/events';
import type { Conversation } from '../../../model/conversations';
import type { PairParams } from '../../../model/navigation/params/common';
import type { Side } from '../../../model/records/common';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { mayLead } from '../../changes/leading';
import { markInboxStale } from '../inbox';
import { sides } from '../sides';
import type { Sent } from './sendLetter';
import { hasLeft, trackApplication } from './steps';

type Parties = PairParams & { callerScene?: string };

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

/** Behind what the box holds already. */
function* putIntoBox(conversation: Conversation, words: string) {
  const held = yield* select(selectors.app.getMessageDraft, conversation);
  const body = [held, words].filter(Boolean).join('\n\n');
  yield* put(actions.app.messages.keepText({ data: { ...conversation, body } }));
}

/**
 * An application or an invitation has arrived: the conversation takes the place of the flow that wrote it. If an earlier
 * one stands for the dates, the new words wait there.
 */
export function* goOnInConversation(
  side: Side,
  sent: Sent | null,
  { callerScene, ...parties }: Parties,
  action: { sentFrom?: string },
  newWords?: string,
) {
  const { toast, earlierToast, event, contactType } = ofSide[side];
  const params = { contactType, ...parties };
  if (newWords !== undefined) yield* putIntoBox(params, newWords);
  yield* markInboxStale();
  yield* put(showToast(newWords === undefined ? toast : earlierToast));
  for (const data of [sent ?? []].flat()) yield* trackApplication(event)({ data });
  yield* perform(sides[side].app.loadNewConversation({ data: { contactId: parties[`${contactType}Id`] } }));
  if ((yield* hasLeft(callerScene)) || !(yield* mayLead(action, callerScene))) return;
  yield* put(actions.app.navigation.navigateReset({ scene: 'Conversation', params, key: callerScene }));
}
