import { StyleSheet, View } from 'react-native';
import { Triangle } from '../../design/Triangle';
import { Palette, Size } from '../../design/tokens';
import { uiConstants } from '../../design/uiConstants';
import { writtenText } from '../../model/messagePreview';
import type { Media } from '../../model/records/common';
import type { Message } from '../../model/records/messages';
import { AvatarPhoto } from '../AvatarPhoto';
import { LinkedText } from '../LinkedText';
import { BubbleFrame, type BubbleOptions } from './BubbleFrame';
import { findIfContinuousThread, type ThreadPosition } from './findIfContinuousThread';

export type ConversationTextBubbleProps = BubbleOptions &
  ThreadPosition & {
    /** The text. For an event, the text that was written with it is shown. */
    body?: Message['body'] | null;
    /** The contact's photo. */
    avatarPhoto?: Media | null;
  };

/**
 * A member's text as a chat bubble. In a conversation, whose list is mirrored:
 * `<ConversationTextBubble {...message} nextItem={older} isLastMessage={index === 0} avatarPhoto={photo} />`.
 * Anywhere else: `<ConversationTextBubble body={reply} sentBy="me" rotated={false} showTime={false} />`.
 */
export function ConversationTextBubble({ body, avatarPhoto, ...props }: ConversationTextBubbleProps) {
  const isContinuous = findIfContinuousThread(props);
  const { color, tail } = props.sentBy === 'contact' ? CONTACTS : OWN;
  return (
    <BubbleFrame
      {...props}
      isContinuous={isContinuous}
      avatar={avatarPhoto && <AvatarPhoto smaller photo={avatarPhoto} />}
    >
      <View style={[styles.bubble, { backgroundColor: color }]}>
        <LinkedText darkGrey>{writtenText(body)}</LinkedText>
        {!isContinuous && (
          <Triangle
            direction={tail}
            width={10}
            height={16}
            color={color}
            style={[styles.tail, styles[tail]]}
          />
        )}
      </View>
    </BubbleFrame>
  );
}

const CONTACTS = { color: Palette.Utility.White.color(), tail: 'left' } as const;
const OWN = { color: Palette.Primary.color(300), tail: 'right' } as const;

const styles = StyleSheet.create({
  bubble: {
    flex: 1,
    // At least one line high, so that the tail touches even an empty bubble.
    minHeight: 38,
    paddingHorizontal: Size.Padding.Small,
    paddingVertical: Size.Padding.Tiny,
    borderRadius: uiConstants.BORDER_RADIUS,
    // A shadow, because a white bubble may be on a white page. Android ignores the `shadow…` styles.
    boxShadow: `0 0 6px ${Palette.Utility.Grey.color()}1A`,
  },
  tail: { position: 'absolute', top: 12 },
  left: { left: -Size.Padding.Tiny },
  right: { right: -Size.Padding.Tiny },
});
