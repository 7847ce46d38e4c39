import { type RefObject, useEffect, useEffectEvent, useRef } from 'react';
import { showToast } from '../../../actions/everyday';
import { decodeText } from '../../../design/base/decodeText';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useIsFocused } from '../../../hooks/useIsFocused';
import { getNotificationMessage } from '../../../model/messagePreview';
import type { Message } from '../../../model/records/messages';
import { screenReader } from '../../../platform/screenReader';
import { texts } from '../../../texts/texts';
import { FOLLOWED_DISTANCE } from '../../../widgets/FlatListWithHeaderView';

const { title } = texts.scene.notifications;

/** A photo or a video may come without a text. */
const spokenTextOf = (message: Message) =>
  decodeText(getNotificationMessage(message)) ||
  title[message.type === 'message-video' ? 'message-video' : 'message-photo'];

/**
 * Both lists begin with the newest message. So only messages in front of the previous ones are new: those behind them are
 * older ones that have just loaded. Returns the contact's newest.
 */
function findNewMessage(previous: readonly Message[], messages: readonly Message[]) {
  const known = new Set(previous.map(({ id }) => id));
  const end = messages.findIndex(({ id }) => known.has(id));
  const added = end < 0 ? messages : messages.slice(0, end);
  return added.find(({ sentBy }) => sentBy === 'contact');
}

/**
 * Announces the contact's new messages to screen readers while the thread is on screen. If the thread is scrolled up so far
 * that they stay out of view, a toast announces them too. Until the thread has loaded, nothing counts as new. `offset` is the
 * scroll offset, with the newest message at 0.
 */
export function useAnnounceNewMessages(
  messages: readonly Message[],
  isLoaded: boolean,
  contactName: string,
  offset: Readonly<RefObject<number>>,
) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const previousMessages = useRef<readonly Message[]>(undefined);
  const announceNewMessage = useEffectEvent((current: readonly Message[]) => {
    const newMessage = previousMessages.current && findNewMessage(previousMessages.current, current);
    previousMessages.current = current;
    if (!newMessage || !isFocused) return;
    screenReader.announce(`${contactName}: ${spokenTextOf(newMessage)}`);
    if (offset.current > FOLLOWED_DISTANCE) dispatch(showToast(title.message));
  });
  useEffect(() => {
    if (isLoaded) announceNewMessage(messages);
  }, [isLoaded, messages]);
}
