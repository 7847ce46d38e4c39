import { StyleSheet } from 'react-native';
import { Body } from '../../../../design/Body';
import { Spacer } from '../../../../design/Spacer';
import { Size } from '../../../../design/tokens';
import { uiConstants } from '../../../../design/uiConstants';
import { getNotificationMessage, writtenText } from '../../../../model/messagePreview';
import type { Message } from '../../../../model/records/messages';
import { ConversationTextBubble } from '../../../../widgets/ConversationTextBubble';
import { CardFrame, type CardProps } from './CardFrame';

function pillStyleOf({ type, sentBy }: Message) {
  if (type === 'assignment-confirmed' || type === 'assignment-unconfirmed') {
    return { pill: { primaryColor: true }, text: { white: true } };
  }
  return sentBy === 'contact'
    ? { pill: { lightGrey: true }, text: { darkGrey: true } }
    : { pill: { white: true }, text: { grey: true } };
}

/** One line that says what happened to a closed application, with the text that was sent along. */
export function ConversationNotification(props: CardProps) {
  const { body, sentBy } = props.message;
  const { pill, text } = pillStyleOf(props.message);
  return (
    <CardFrame {...props}>
      <Spacer {...pill} padding={Size.Padding[0.5]} style={styles.pill}>
        <Body {...text} xSmall center>
          {getNotificationMessage(props.message)}
        </Body>
      </Spacer>
      {writtenText(body) ? (
        <Spacer top={Size.Padding.Small}>
          <ConversationTextBubble body={body} sentBy={sentBy} rotated={false} showTime={false} />
        </Spacer>
      ) : null}
    </CardFrame>
  );
}

const styles = StyleSheet.create({
  pill: { marginHorizontal: Size.Padding.Base, borderRadius: uiConstants.BORDER_RADIUS_BIG },
});
