import { secondsBetween } from '../../model/dates';
import type { Message } from '../../model/records/messages';

export type ThreadPosition = Pick<Message, 'sentBy' | 'sendDate'> & {
  /** The next older message, which is shown directly above. */
  nextItem?: Pick<Message, 'sentBy' | 'sendDate' | 'type'> | null;
  /** If false, the message never joins the one above. True by default. */
  useContinuousThread?: boolean;
};

const WRITTEN_BY_MEMBERS: readonly Message['type'][] = ['message', 'message-photo', 'message-video'];
const PAUSE_IN_SECONDS = 20 * 60;

/** Whether a message joins the one above: what one side writes without a long pause is shown as one block. */
export function findIfContinuousThread({
  sentBy,
  sendDate,
  nextItem,
  useContinuousThread = true,
}: ThreadPosition) {
  if (!useContinuousThread || !nextItem) return false;
  return (
    nextItem.sentBy === sentBy &&
    WRITTEN_BY_MEMBERS.includes(nextItem.type) &&
    secondsBetween(nextItem.sendDate, sendDate) < PAUSE_IN_SECONDS
  );
}
