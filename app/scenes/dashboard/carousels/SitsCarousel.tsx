import { type ReactNode, startTransition, useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Body } from '../../../design/Body';
import { Spacer } from '../../../design/Spacer';
import { Title } from '../../../design/Title';
import { Palette, Size } from '../../../design/tokens';
import { Carousel } from '../../../widgets/Carousel';
import { CARD_MARGIN, PAGE_WIDTH, SHOW_COUNTDOWN, START_AND_END_CARD_MARGIN } from '../shared/cardGeometry';

export type SitEntry = {
  key: string;
  title: string;
  countdown?: string;
  countdownColor?: string;
  card: ReactNode;
};

type SitsCarouselProps = {
  title: string;
  /** Shows the title in large capitals, as in the owner's carousels. */
  capitals?: boolean;
  entries: readonly SitEntry[];
};

/** In pages: the distance from its own page at which a card's title line has faded out. */
const FADE = 0.6;

const opacityAt = (position: Animated.AnimatedDivision<number>, page: number) =>
  position.interpolate({
    inputRange: [page - FADE, page, page + FADE],
    outputRange: [0, 1, 0],
    extrapolate: 'clamp',
  });

/** Cards of sits or dates, one at a time. Each has a title line that fades in when the card moves into place. */
export function SitsCarousel({ title, capitals, entries }: SitsCarouselProps) {
  // The cards beyond the screen's edge are rendered later, so that the home screen shows without waiting for them.
  const [isFirstCardShown, setFirstCardShown] = useState(false);
  useEffect(() => startTransition(() => setFirstCardShown(true)), []);

  return (
    <View>
      <Spacer horizontal={Size.Padding.Base}>
        <Title darkGrey standard={capitals}>
          {capitals ? title.toUpperCase() : title}
        </Title>
      </Spacer>
      <Carousel
        data={isFirstCardShown ? entries : entries.slice(0, 1)}
        keyExtractor={({ key }) => key}
        pageWidth={PAGE_WIDTH}
        gap={2 * CARD_MARGIN}
        inset={START_AND_END_CARD_MARGIN}
        label={title}
        renderItem={({ item, index, position }) => (
          <>
            <Animated.View style={[styles.titleLine, { opacity: opacityAt(position, index) }]}>
              <Body darkGrey flex lines={1}>
                {item.title}
              </Body>
              {SHOW_COUNTDOWN && item.countdown ? (
                <Body color={item.countdownColor ?? Palette.Primary.color()}>{item.countdown}</Body>
              ) : null}
            </Animated.View>
            {item.card}
          </>
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  titleLine: { flexDirection: 'row', paddingVertical: Size.Padding.Small },
});
