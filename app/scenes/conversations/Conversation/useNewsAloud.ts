import { useEffect, useEffectEvent, useRef } from 'react';
import { decodeText } from '../../../design/base/decodeText';
import { useIsFocused } from '../../../hooks/useIsFocused';
import { getNotificationMessage } from '../../../model/messagePreview';
import type { Message } from '../../../model/records/messages';
import { screenReader } from '../../../platform/screenReader';
import { texts } from '../../../texts/texts';

const { title } = texts.scene.notifications;

/** A photo or a video may come without words. */
const wordsOf = (news: Message) =>
  decodeText(getNotificationMessage(news)) ||
  title[news.type === 'message-video' ? 'message-video' : 'message-photo'];

/** The newest message of the contact's among those that have come on top of the former ones. */
function newsSince(former: readonly Message[], messages: readonly Message[]) {
  const known = new Set(former.map(({ id }) => id));
  const end = messages.findIndex(({ id }) => known.has(id));
  const added = end < 0 ? messages : messages.slice(0, end);
  return added.find(({ sentBy }) => sentBy === 'contact');
}

/** Reads out what the contact sends into the thread on screen. One that isn't `there` yet has no news. */
export function useNewsAloud(messages: readonly Message[], isThere: boolean, contactName: string) {
  const isFocused = useIsFocused();
  const heard = useRef<readonly Message[]>(undefined);
  const tell = useEffectEvent((present: readonly Message[]) => {
    const news = heard.current && newsSince(heard.current, present);
    heard.current = present;
    if (news && isFocused) screenReader.announce(`${contactName}: ${wordsOf(news)}`);
  });
  useEffect(() => {
    if (isThere) tell(messages);
  }, [isThere, messages]);
}
