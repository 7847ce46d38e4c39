/*
 * Sums up past sits in one card: large figures with captions at the top, further content from the
 * caller below them, and a button at the foot. The owner's and the sitter's carousels both use it
 * and supply the texts, the height and the press handler.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Body } from '../../../design/Body';
import { Button } from '../../../design/Button';
import { Title } from '../../../design/Title';
import { Size } from '../../../design/tokens';
import { useGuardedPress } from '../../../hooks/useGuardedPress';
import { pad } from '../../../model/strings';
import { CardFrame } from '../CardFrame';

type PastSitsCardProps = {
  /**
   * The captions also serve as React keys, so they must differ within one card.
   */
  totals: readonly { count: number; caption: string }[];
  buttonText: string;
  height: number;
  onPress: () => void;
  /** Shown below the totals. */
  children?: ReactNode;
};

/** One card for all past sits. */
export function PastSitsCard({ totals, buttonText, height, onPress, children }: PastSitsCardProps) {
  // The frame and the button run the same guarded handler, so it makes no difference which one is
  // pressed.
  const open = useGuardedPress(onPress);
  return (
    <CardFrame onPress={open} style={[styles.card, { height }]}>
      <View style={styles.totals}>
        {totals.map(({ count, caption }) => (
          <View key={caption}>
            <Title large darkGrey lines={1}>
              {pad(count)}
            </Title>
            <Body darkGrey>{caption}</Body>
          </View>
        ))}
        {children}
      </View>
      <Button primaryColor icon="chevron-right" text={buttonText} onPress={open} />
    </CardFrame>
  );
}

/**
 * Within the given height, `space-between` keeps the totals at the top and the button at the
 * bottom.
 */
const styles = StyleSheet.create({
  card: { justifyContent: 'space-between', padding: Size.Padding.Base },
  totals: { gap: Size.Padding.Base },
});
