import { Body } from '../../design/Body';
import { Spacer } from '../../design/Spacer';
import { Size } from '../../design/tokens';
import type { Message } from '../../model/records/messages';
import { texts } from '../../texts/texts';

export type ReadMarkProps = Pick<Message, 'sentBy' | 'isRead'> & {
  /** Whether it is the newest message of its conversation. */
  isLastMessage?: boolean;
};

/**
 * "Read" or "Unread" under a bubble or a card. Shown only under the newest message, and only if the member has sent it.
 * `<ReadMark {...message} isLastMessage={index === 0} />`
 */
export function ReadMark({ sentBy, isRead, isLastMessage }: ReadMarkProps) {
  if (!isLastMessage || sentBy === 'contact') return null;
  return (
    <Spacer horizontal={Size.Padding.Base} top={Size.Padding.Tiny}>
      <Body xSmall right primaryColor={isRead} grey={!isRead}>
        {isRead ? texts.button.read : texts.button.unread}
      </Body>
    </Spacer>
  );
}
