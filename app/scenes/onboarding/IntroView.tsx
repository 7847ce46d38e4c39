/*
 * Lays a pager of texts over a stack of pictures, with dots and two buttons on top. A single
 * animated value follows the scroll position and sets the opacity of both the pictures and the
 * dots, so they change together with the finger and without a render. The buttons open the scenes
 * to register and to sign in as modals.
 */
import { useState } from 'react';
import { Animated, Image, StyleSheet, View } from 'react-native';
import { actions } from '../../actions/actions';
import { AppConfig } from '../../config/AppConfig';
import { useNativeDriver } from '../../design/animation/animatable';
import { Body } from '../../design/Body';
import { Button } from '../../design/Button';
import { TAB_STOP } from '../../design/base/keyPressProps';
import { useViewTestID } from '../../design/base/useTestID';
import { Title } from '../../design/Title';
import { Palette, Size } from '../../design/tokens';
import { useAppDispatch } from '../../hooks/useAppDispatch';
import { images } from '../../texts/assets';
import { texts } from '../../texts/texts';

const { modal } = actions.app.navigation;
/**
 * Read once, when the module runs. The slides and the fades both build on this width, so a page
 * and its fade only line up while they use the same value.
 */
const { width, height } = AppConfig.window;

const { slide1, slide2, slide3 } = texts.scene.intro.slides;
/**
 * The position in this list is the page number that the fades are computed from. The titles also
 * serve as keys, so they must differ.
 */
const slides = [
  { picture: images.intro1, ...slide1 },
  { picture: images.intro2, ...slide2 },
  { picture: images.intro3, ...slide3 },
];

/** Fades each slide in while it is scrolled into view. */
function createSlideAnimation() {
  // The horizontal offset of the pager, which starts at the first slide.
  const scrollX = new Animated.Value(0);
  // With a width of 400, the second slide has the input range 0, 400, 800. At an offset of 200 the
  // first and second slides both have an opacity of 0.5, and at 400 only the second is visible.
  // Clamping keeps a slide at 0 beyond its neighbours, where the first would otherwise reach -1 at
  // 800.
  return {
    onScroll: Animated.event([{ nativeEvent: { contentOffset: { x: scrollX } } }], { useNativeDriver }),
    fadeStyles: slides.map((_slide, index) => ({
      opacity: scrollX.interpolate({
        inputRange: [index - 1, index, index + 1].map((page) => page * width),
        outputRange: [0, 1, 0],
        extrapolate: 'clamp',
      }),
    })),
  };
}

/** Three slides to swipe through. The pictures stay in place and fade into each other. Only the texts move. */
export function IntroView() {
  const testID = useViewTestID('Intro');
  const dispatch = useAppDispatch();
  // Passing the function itself makes React call it only for the first render. A new value on each
  // render would start at 0 again and lose the scroll position.
  const [{ onScroll, fadeStyles }] = useState(createSlideAnimation);

  const register = () => dispatch(modal({ scene: 'Register' }));
  const signIn = () => dispatch(modal({ scene: 'SignIn' }));

  // Later siblings are drawn on top, so the pictures must come first, then the pager that takes
  // the swipes, then the bar.
  return (
    <>
      {slides.map(({ picture, title }, index) => (
        <Animated.View key={title} style={[styles.backdrop, fadeStyles[index]]}>
          <Image source={picture} resizeMode="cover" style={styles.picture} />
        </Animated.View>
      ))}
      <Animated.ScrollView
        horizontal
        pagingEnabled
        {...TAB_STOP}
        onScroll={onScroll}
        scrollEventThrottle={1}
        showsHorizontalScrollIndicator={false}
        testID={testID('Slides', 'ScrollView')}
      >
        {slides.map(({ title, description }) => (
          <View key={title} style={styles.slide}>
            <Title darkGrey>{title}</Title>
            <Body darkGrey>{description}</Body>
          </View>
        ))}
      </Animated.ScrollView>
      <View style={styles.bar}>
        <View style={styles.dots}>
          {slides.map(({ title }, index) => (
            <View key={title} style={styles.dot}>
              <Animated.View style={[styles.dotFill, fadeStyles[index]]} />
            </View>
          ))}
        </View>
        <Button accentColor icon="chevron-right" text={texts.button.createAnAccount} onPress={register} />
        <View style={styles.gap} />
        <Button
          secondary
          noBorder
          darkGrey
          icon="chevron-right"
          text={texts.button.alreadyHaveAnAccount}
          onPress={signIn}
        />
      </View>
    </>
  );
}

/**
 * Half of this is the radius, which makes the dot a circle. The dot clips its square fill to that
 * shape.
 */
const DOT = 12;
/** An iPhone's home indicator fits below the buttons. Android's navigation bar may need more room. */
const BOTTOM = AppConfig.isIOS
  ? Size.Padding.Big
  : Math.max(Size.Padding.Big, Size.SafeArea.Bottom + Size.Padding.Tiny);
/**
 * Added to the safe area above the title of each slide.
 */
const textTop = AppConfig.isIPhone5 ? Size.Padding.Small : 36;

const styles = StyleSheet.create({
  backdrop: { position: 'absolute', top: 0, left: 0 },
  picture: { width, height: height + Size.SafeArea.Top },
  slide: {
    width,
    height,
    gap: Size.Padding.Small,
    paddingTop: Size.SafeArea.Top + textTop,
    paddingHorizontal: Size.Padding.Base,
  },
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingHorizontal: Size.Padding.Base,
    paddingBottom: BOTTOM,
    // Lets touches between the buttons reach the slides.
    pointerEvents: 'box-none',
  },
  dots: { flexDirection: 'row', marginBottom: Size.Padding.Big, pointerEvents: 'none' },
  dot: {
    width: DOT,
    height: DOT,
    marginHorizontal: 5,
    borderWidth: 1,
    borderRadius: DOT / 2,
    borderColor: Palette.Utility.Black.color(),
    overflow: 'hidden',
  },
  dotFill: { flex: 1, backgroundColor: Palette.Utility.Black.color() },
  gap: { height: Size.Padding.Base },
});
