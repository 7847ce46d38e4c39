import { StyleSheet, View } from 'react-native';
import { Body } from '../../../design/Body';
import { Border } from '../../../design/Border';
import { Button, type ButtonProps } from '../../../design/Button';
import { Size } from '../../../design/tokens';
import type { Media } from '../../../model/records/common';
import type { Ratings } from '../../../model/records/reviews';
import { ConversationTextBubble } from '../../../widgets/ConversationTextBubble';
import { ScoreRows } from '../ScoreRows';

// The parts of the timelines' cards. The page adds the gaps between them, and a part without content renders nothing.

/** The text that a member wrote. */
export const WrittenText = ({ text }: { text?: string }) =>
  text ? (
    <Body darkGrey style={styles.inset}>
      {text}
    </Body>
  ) : null;

/** A text by the app, in place of a member's text or of a button. */
export const Note = ({ text }: { text: string }) => (
  <Body small grey center style={styles.inset}>
    {text}
  </Body>
);

type ScoresProps = { ratings: Ratings & { sentAt?: string }; kind?: 'review' | 'reference' };

/** Hidden until the review or reference has been sent. */
export const Scores = ({ ratings, kind }: ScoresProps) =>
  ratings.sentAt ? (
    <View style={styles.inset}>
      <ScoreRows scores={ratings} kind={kind} />
    </View>
  ) : null;

export const Divider = () => <Border lightestGrey style={styles.divider} />;

type BubbleProps = { text?: string; sentBy: 'me' | 'contact'; avatarPhoto?: Media };

/** A reply, or the text that came with a request. */
export const Bubble = ({ text, ...sender }: BubbleProps) =>
  text ? <ConversationTextBubble body={text} {...sender} rotated={false} showTime={false} /> : null;

export const Action = (props: ButtonProps) => (
  <Button secondary primaryColor width={Size.ButtonWidth.Wide} style={styles.action} {...props} />
);

const styles = StyleSheet.create({
  inset: { paddingHorizontal: Size.Padding.Base },
  divider: { marginHorizontal: Size.Padding.Base },
  action: { alignSelf: 'center' },
});
