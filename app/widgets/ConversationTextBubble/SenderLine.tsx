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
  /** The contact's name for screen readers. */
  contactName?: string;
  /** True by default. If false, empty space replaces the time. */
  showTime?: boolean;
};

/**
 * The time above a message. Its label for screen readers also says who wrote the message, which is otherwise only
 * visible by side and colour, and whether it is still being sent. Each message needs such a label, because Android and
 * browsers read a mirrored list from the newest message on.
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
