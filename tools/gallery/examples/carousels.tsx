import { useRef, useState } from 'react';
import { Animated, Pressable, ScrollView, View } from 'react-native';
import { AppConfig } from '../../../app/config/AppConfig';
import { Body } from '../../../app/design/Body';
import { Button } from '../../../app/design/Button';
import { Spacer } from '../../../app/design/Spacer';
import { Palette } from '../../../app/design/tokens';
import { Carousel, type CarouselHandle } from '../../../app/widgets/Carousel';
import type { CarouselProps } from '../../../app/widgets/Carousel/Carousel';
import { long } from './texts';
import type { Examples } from './types';

const numbers = (length: number) => Array.from({ length }, (_, index) => index + 1);
const card = { height: 100, padding: 16, backgroundColor: Palette.Utility.Grey.color(100) };
const pageWidth = (share: number, gap: number) => Math.trunc(AppConfig.window.width * share) + gap;

/** The text above each card fades out while the card moves away. */
function Cards({ count, ...props }: Partial<CarouselProps<number>> & { count: number }) {
  const carousel = useRef<CarouselHandle>(null);
  const [lastEvent, setLastEvent] = useState('untouched');
  return (
    <>
      <Carousel
        ref={carousel}
        data={numbers(count)}
        label="Sits"
        onSwipeEnd={(page, isAtEnd) => setLastEvent(`rests on page ${page}${isAtEnd ? ', the end' : ''}`)}
        onSwipeStart={() => setLastEvent('moving')}
        renderItem={({ item, index, position }) => (
          <>
            <Animated.View
              style={{
                opacity: position.interpolate({
                  inputRange: [index - 0.6, index, index + 0.6],
                  outputRange: [0, 1, 0],
                  extrapolate: 'clamp',
                }),
              }}
            >
              <Body grey small>{`In ${item} days`}</Body>
            </Animated.View>
            <Pressable onPress={() => setLastEvent(`pressed ${item}`)} role="button" style={card}>
              <Body darkGrey>{`Sit ${item}`}</Body>
            </Pressable>
          </>
        )}
        {...props}
      />
      <Spacer padding={8}>
        <Body darkGrey>{lastEvent}</Body>
        {count > 50 && (
          <Button small primaryColor text="To sit 80" onPress={() => carousel.current?.scrollToPage(79)} />
        )}
      </Spacer>
    </>
  );
}

export const carousels: Examples = {
  'large cards': <Cards count={4} gap={20} inset={34} pageWidth={pageWidth(0.829, 20)} />,
  'a hundred small cards': <Cards count={100} gap={16} inset={24} pageWidth={pageWidth(0.597, 16)} />,
  'one card': <Cards count={1} gap={20} inset={34} pageWidth={pageWidth(0.829, 20)} />,
  'whole pages that scroll on their own': (
    <View style={{ height: 200 }}>
      <Carousel
        fill
        data={numbers(3)}
        renderItem={({ item }) => (
          <ScrollView style={{ flex: 1 }}>
            {numbers(8).map((line) => (
              <Spacer key={line} padding={16}>
                <Body darkGrey>{`${item}.${line} ${long}`}</Body>
              </Spacer>
            ))}
          </ScrollView>
        )}
      />
    </View>
  ),
};
