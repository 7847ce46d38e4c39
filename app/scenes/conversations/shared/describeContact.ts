import { isUnreadMessage } from '../../../model/conversations';
import { getNotificationMessage } from '../../../model/messagePreview';
import type { Media } from '../../../model/records/common';
import type { Message } from '../../../model/records/messages';
import { relativeTime } from '../../../model/relativeTime';
import { texts } from '../../../texts/texts';

type Contact = { name?: string; photo?: Media; isActive?: boolean; isRedacted?: boolean };
type LatestMessage = Pick<Message, 'type' | 'body' | 'sendDate' | 'sentBy' | 'isRead'>;

/**
 * The texts of a list's row for a contact and the latest message exchanged with them. A contact who has left the
 * marketplace is shown as a former member, without a photo.
 */
export function describeContact(
  { name, photo, isActive, isRedacted }: Contact,
  latest?: LatestMessage | null,
) {
  const preview = latest
    ? getNotificationMessage({ ...latest, isInactive: !isActive, isDeleted: isRedacted })
    : '';
  if (isRedacted)
    return { name: texts.title.formerMember, photo: undefined, preview, time: '', isUnread: false };
  const isUnread = isUnreadMessage(latest);
  return { name, photo, preview, time: relativeTime(latest?.sendDate), isUnread };
}
