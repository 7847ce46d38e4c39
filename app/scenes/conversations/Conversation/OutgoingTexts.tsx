import { StyleSheet, View } from 'react-native';
import { uiConstants } from '../../../design/uiConstants';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { partiesOf } from '../../../model/conversations';
import { selectors } from '../../../selectors/selectors';
import { ConversationTextBubble } from '../../../widgets/ConversationTextBubble';
import type { ConversationIds } from './conversationIds';

const OUTGOING_BUBBLE = { uploading: true, sentBy: 'me', rotated: false, showTime: false } as const;

/** Texts that were sent but aren't in the loaded thread yet, below its newest message. The server may already have them. */
export function OutgoingTexts({ conversation }: { conversation: ConversationIds }) {
  const { side, contactId } = partiesOf(conversation);
  const outgoing = useAppSelector(selectors.app.getOutgoingTexts, side, contactId);
  if (!outgoing.length) return null;
  return (
    <View style={styles.texts}>
      {outgoing.map(({ body }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: nothing else tells equal texts apart
        <ConversationTextBubble key={index} {...OUTGOING_BUBBLE} body={body} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ texts: { opacity: uiConstants.OPACITY } });
