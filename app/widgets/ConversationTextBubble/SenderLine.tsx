import { View } from 'react-native';
import { labelledGroupProps } from '../../design/base/labelledGroupProps';
import { Spacer } from '../../design/Spacer';
import { Size } from '../../design/tokens';
import type { Message } from '../../model/records/messages';
import { relativeTime } from '../../model/relativeTime';
import { capitalize } from '../../model/strings';
import { texts } from '../../texts/texts';
import { Meta } from '../Meta';

export type SenderLineProps = Pick<Message, 'sentBy' | 'sendDate' | 'uploading'> & {
  /** What screen readers call the contact. */
  contactName?: string;
  /** On unless switched off, which leaves a gap. */
  showTime?: boolean;
};

/**
 * The time above a message. Screen readers also hear who wrote it, which side and colour tell, and whether it is on its
 * way. Android and browsers read a mirrored list from its newest message on, so each message needs a line of its own.
 */
export function SenderLine({
  sentBy,
  sendDate,
  uploading,
  contactName = texts.label.contact,
  showTime = true,
}: SenderLineProps) {
  const time = showTime ? relativeTime(sendDate) : '';
  const writer = sentBy === 'contact' ? contactName : texts.label.me;
  const words = [writer, time, uploading && texts.label.sending];
  return (
    <View {...labelledGroupProps(words.filter(Boolean).join(', '))}>
      {showTime ? (
        <Spacer vertical={Size.Padding.Base}>
          <Meta grey center>
            {capitalize(time)}
          </Meta>
        </Spacer>
      ) : (
        <Spacer height={Size.Padding.Base} />
      )}
    </View>
  );
}
