/*
 * Lays out a rating page: the member at the top, the question in the middle, then a hint and a bar
 * of links. It holds no state. The caller controls the flow by passing or omitting handlers, and a
 * missing handler removes its link. `onBack` also takes over the back press of the device, so the
 * link and the device do the same thing.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Body } from '../../../design/Body';
import { Filler } from '../../../design/Filler';
import { Link } from '../../../design/Link';
import { Screen } from '../../../design/Screen';
import { Size } from '../../../design/tokens';
import { useBackPress } from '../../../hooks/useBackPress';
import { texts } from '../../../texts/texts';
import { NavigationHeaderView } from '../../../widgets/NavigationHeader';
import { bandStyle, type Member, MemberBand } from './MemberBand';

type RatingPageProps = Member & {
  hint: string;
  /** Each link is shown in the bottom bar only if its handler is given. */
  onBack?: () => void;
  onSkip?: () => void;
  /**
   * The rating page passes this only once the current question has a score, which is what makes an
   * answer compulsory.
   */
  onContinue?: () => void;
  testID?: string;
  children: ReactNode;
};

/** The first page of a review or feedback, around its question. */
export function RatingPage({
  name,
  photo,
  hint,
  onBack,
  onSkip,
  onContinue,
  testID,
  children,
}: RatingPageProps) {
  // The hook is called on every render, as hooks must be, and the second argument switches it on.
  // On the first question there is no `onBack`, so no listener is registered and the back button
  // keeps its usual effect of leaving the page.
  useBackPress(() => onBack?.(), Boolean(onBack));
  const link = (text: string, onPress: () => void) => (
    <Link grey onPress={onPress}>
      {text}
    </Link>
  );
  return (
    <Screen testID={testID}>
      <NavigationHeaderView grey borderOpacity={0} style={bandStyle} testID={testID} />
      <MemberBand name={name} photo={photo} />
      <View style={styles.content}>{children}</View>
      <Body small grey style={styles.hint}>
        {hint}
      </Body>
      <View style={[styles.bar, bandStyle]}>
        {onBack && link(texts.button.back, onBack)}
        <Filler />
        {onSkip && link(texts.button.skip, onSkip)}
        <Filler />
        {onContinue && link(texts.button.continue, onContinue)}
      </View>
    </Screen>
  );
}

/** A question above the icons with which it is answered. */
export const Question = ({ text, children }: { text: string; children: ReactNode }) => (
  <View style={styles.question}>
    <Body center darkGrey style={styles.questionText}>
      {text}
    </Body>
    {children}
  </View>
);

/**
 * `overflow: 'hidden'` on the content cuts off the neighbouring questions, which lie outside the
 * window in the same row.
 */
const styles = StyleSheet.create({
  content: { flex: 1, justifyContent: 'center', overflow: 'hidden' },
  question: { gap: Size.Padding.Base },
  questionText: { paddingHorizontal: Size.Padding.Big },
  hint: { padding: Size.Padding.Base },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: Size.BottomNavigation.AbsoluteHeight,
    paddingHorizontal: Size.Padding.Base,
    paddingBottom: Size.SafeArea.Bottom,
  },
});
