import { put } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import { showToast } from '../../../actions/everyday';
import { perform } from '../../../actions/requests/perform';
import { EVENT_TYPES } from '../../../model/analytics/events';
import type { PairParams } from '../../../model/navigation/params/common';
import type { Application } from '../../../model/records/assignments';
import type { Side } from '../../../model/records/common';
import { texts } from '../../../texts/texts';
import { mayLead } from '../../changes/leading';
import { markInboxStale } from '../inbox';
import { sides } from '../sides';
import { hasLeft, trackApplication } from './steps';

/** The answer to a batch is a list. */
export type Sent = Application | readonly Application[];

type Parties = PairParams & { callerScene?: string };

const ofSide = {
  owner: {
    toast: texts.toast.invitationSent,
    event: EVENT_TYPES.OWNER_CREATED_INVITATION,
    contactType: 'sitter',
  },
  sitter: {
    toast: texts.toast.applicationSent,
    event: EVENT_TYPES.SITTER_CREATED_APPLICATION,
    contactType: 'owner',
  },
} as const;

/** An application or an invitation has arrived: the conversation takes the place of the flow that wrote it. */
export function* goOnInConversation(
  side: Side,
  sent: Sent | null,
  { callerScene, ...parties }: Parties,
  action: { sentFrom?: string },
) {
  const { toast, event, contactType } = ofSide[side];
  yield* markInboxStale();
  yield* put(showToast(toast));
  for (const data of [sent ?? []].flat()) yield* trackApplication(event)({ data });
  yield* perform(sides[side].app.loadNewConversation({ data: { contactId: parties[`${contactType}Id`] } }));
  if ((yield* hasLeft(callerScene)) || !(yield* mayLead(action, callerScene))) return;
  const params = { contactType, ...parties };
  yield* put(actions.app.navigation.navigateReset({ scene: 'Conversation', params, key: callerScene }));
}
