import { useEffect, useEffectEvent, useRef } from 'react';
import { decodeText } from '../../../design/base/decodeText';
import { useIsFocused } from '../../../hooks/useIsFocused';
import { getNotificationMessage } from '../../../model/messagePreview';
import type { Message } from '../../../model/records/messages';
import { screenReader } from '../../../platform/screenReader';
import { texts } from '../../../texts/texts';

const { title } = texts.scene.notifications;

/** A photo or a video may come without words. */
const spokenTextOf = (message: Message) =>
  decodeText(getNotificationMessage(message)) ||
  title[message.type === 'message-video' ? 'message-video' : 'message-photo'];

/** The newest message of the contact's among those that have come on top of the former ones. */
function findNewMessage(previous: readonly Message[], messages: readonly Message[]) {
  const known = new Set(previous.map(({ id }) => id));
  const end = messages.findIndex(({ id }) => known.has(id));
  const added = end < 0 ? messages : messages.slice(0, end);
  return added.find(({ sentBy }) => sentBy === 'contact');
}

/** Reads out what the contact sends into the thread on screen. One that isn't `there` yet has no news. */
export function useAnnounceNewMessages(messages: readonly Message[], isLoaded: boolean, contactName: string) {
  const isFocused = useIsFocused();
  const previousMessages = useRef<readonly Message[]>(undefined);
  const announceNewMessage = useEffectEvent((current: readonly Message[]) => {
    const newMessage = previousMessages.current && findNewMessage(previousMessages.current, current);
    previousMessages.current = current;
    if (newMessage && isFocused) screenReader.announce(`${contactName}: ${spokenTextOf(newMessage)}`);
  });
  useEffect(() => {
    if (isLoaded) announceNewMessage(messages);
  }, [isLoaded, messages]);
}
