import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Platform, StyleSheet, View } from 'react-native';
import { AppConfig } from '../config/AppConfig';
import { useNativeDriver } from '../design/animation/animatable';
import { Body } from '../design/Body';
import { transparentize } from '../design/theme/colors';
import { Palette, Size } from '../design/tokens';
import { uiConstants } from '../design/uiConstants';
import { useAppSelector } from '../hooks/useAppSelector';
import { useKeyboardHeight } from '../hooks/useKeyboardHeight';
import { useMembership } from '../hooks/useMembership';
import { getLastRouteInActiveFlowScene } from '../model/navigation/navigationState';
import { screenReader } from '../platform/screenReader';
import { selectors } from '../selectors/selectors';
import { OverlayContext } from '../widgets/Dialog/Dialog';
import { useNewRecord } from './useNewRecord';

const FADING_TIME = 700;
/** The least time for which a message stands before it fades, in ms. */
const MIN_READING_TIME = 1000;

/** Grows slightly past its full size while it fades in. */
const GROWTH = { inputRange: [0, 0.3, 1], outputRange: [0, 1.04, 1] };

/**
 * A short message that leaves by itself. One that comes meanwhile takes the place of the text, and more time only if
 * what is left is too short to read it.
 * It shows over its children; their open dialogs lie over it, so each draws it once more.
 */
export function Toast({ children }: { children?: ReactNode }) {
  // A copy, because a logout empties the record while its message is still on show.
  const [message, setMessage] = useState('');
  const [shownAt, setShownAt] = useState(0);
  const [opacity] = useState(() => new Animated.Value(1));
  const isVisible = message !== '';
  const { isOwner } = useMembership();
  const scene = useAppSelector(
    (state) => getLastRouteInActiveFlowScene(selectors.app.getNavigation(state))?.routeName,
  );
  const isTyping = useKeyboardHeight() > 0;
  const [isAtTop, setIsAtTop] = useState(false);
  // What somebody reads stays where it is when the keyboard leaves.
  const belongsAtTop = isTyping || (isAtTop && isVisible);
  if (isAtTop !== belongsAtTop) setIsAtTop(belongsAtTop);

  useNewRecord(selectors.app.getToast, (toast) => {
    if (!toast.message) return;
    setMessage(toast.message);
    const timeLeft = shownAt + FADING_TIME + AppConfig.toastTimeout - Date.now();
    if (!isVisible || timeLeft < MIN_READING_TIME) setShownAt(Date.now());
  });

  // The one without live regions. Of several loads that fail at once each tells the same: it is read once.
  useEffect(() => {
    if (Platform.OS === 'ios' && message) screenReader.announce(message);
  }, [message]);

  useEffect(() => {
    if (!shownAt) return;
    const fade = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration: FADING_TIME, useNativeDriver });
    const animation = Animated.sequence([fade(1), Animated.delay(AppConfig.toastTimeout), fade(0)]);
    animation.start(({ finished }) => finished && setMessage(''));
    return () => animation.stop();
  }, [shownAt, opacity]);

  // Screen readers tell only of changes in a live region that was there before.
  const toast = (
    <View
      accessibilityLiveRegion="polite"
      style={[
        styles.container,
        isOwner && scene === 'Dashboard' && styles.aboveAddDates,
        isAtTop && styles.overHeader,
        isAtTop && scene === 'SearchPlace' && styles.belowSearchField,
      ]}
    >
      {isVisible && (
        <Animated.View
          style={[styles.bubble, { opacity, transform: [{ scale: opacity.interpolate(GROWTH) }] }]}
        >
          <Body small center>
            {message}
          </Body>
        </Animated.View>
      )}
    </View>
  );
  return (
    <>
      <OverlayContext value={toast}>{children}</OverlayContext>
      {toast}
    </>
  );
}

export const styles = StyleSheet.create({
  container: {
    position: 'absolute',
    zIndex: 10,
    left: 0,
    right: 0,
    bottom: Size.BottomNavigation.AbsoluteHeight + Size.Padding.Base,
    alignItems: 'center',
    paddingHorizontal: Size.Padding.Base,
    pointerEvents: 'none',
  },
  /** The owner's button on the home screen. */
  aboveAddDates: {
    bottom: Size.BottomNavigation.AbsoluteHeight + Size.ButtonHeight.Base + 2 * Size.Padding.Small,
  },
  /** The keyboard covers the usual place, and just above it stands what is being written. */
  overHeader: { top: Size.SafeArea.Top + Size.Padding[0.5], bottom: 'auto' },
  /** The one scene whose header is the field. */
  belowSearchField: { top: Size.TopNavigation.TotalHeight + Size.Padding.Small },
  bubble: {
    paddingVertical: Size.Padding.Tiny,
    paddingHorizontal: Size.Padding.Small,
    borderRadius: uiConstants.BORDER_RADIUS_BIG,
    // Any clearer, and the scene's own text shows through the message.
    backgroundColor: transparentize(Palette.Utility.Grey.color(900), uiConstants.OPACITY_TINY),
  },
});
