import { StyleSheet, View } from 'react-native';
import { Size } from '../../../design/tokens';
import { uiConstants } from '../../../design/uiConstants';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { partiesOf } from '../../../model/conversations';
import { selectors } from '../../../selectors/selectors';
import { ConversationTextBubble } from '../../../widgets/ConversationTextBubble';
import type { Pair } from './pair';

/** The texts that the server doesn't have yet, below the newest message. */
export function OutgoingTexts({ conversation }: { conversation: Pair }) {
  const { side, contactId } = partiesOf(conversation);
  const outgoing = useAppSelector(selectors.app.getOutgoingTexts, side, contactId);
  if (!outgoing.length) return null;
  return (
    <View aria-busy style={styles.texts}>
      {outgoing.map(({ body }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: nothing else tells equal texts apart
        <ConversationTextBubble key={index} body={body} sentBy="me" rotated={false} showTime={false} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  texts: { gap: Size.Padding.Base, paddingTop: Size.Padding.Base, opacity: uiConstants.OPACITY },
});
