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
/** In ms. A message that replaces another one is shown for at least this time before it fades. */
const MIN_READING_TIME = 1000;

/** The toast grows slightly past its full size while it fades in. */
const GROWTH = { inputRange: [0, 0.3, 1], outputRange: [0, 1.04, 1] };

/**
 * A short message that disappears by itself. A new message replaces its text, and is shown for the full time only if the
 * remaining time would be too short to read it. The toast is rendered over `children`. Open dialogs would cover it, so each of
 * them renders it once more (`OverlayContext`).
 */
export function Toast({ children }: { children?: ReactNode }) {
  // A copy, because a logout empties the record while its message is still visible.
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
  // A visible message keeps its place when the keyboard closes, because the member may be reading it.
  const belongsAtTop = isTyping || (isAtTop && isVisible);
  if (isAtTop !== belongsAtTop) setIsAtTop(belongsAtTop);

  useNewRecord(selectors.app.getToast, (toast) => {
    if (!toast.message) return;
    setMessage(toast.message);
    const timeLeft = shownAt + FADING_TIME + AppConfig.toastTimeout - Date.now();
    if (!isVisible || timeLeft < MIN_READING_TIME) setShownAt(Date.now());
  });

  // iOS has no live regions. An effect, so that the same message from several failed loads is announced only once.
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

  // Always mounted, because screen readers announce changes only in a live region that already exists.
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
  /** Above the button "Add dates" of the owner's home screen. */
  aboveAddDates: {
    bottom: Size.BottomNavigation.AbsoluteHeight + Size.ButtonHeight.Base + 2 * Size.Padding.Small,
  },
  /** While the keyboard is open: it covers the usual place, and the field that the member is writing in is just above it. */
  overHeader: { top: Size.SafeArea.Top + Size.Padding[0.5], bottom: 'auto' },
  /** `SearchPlace` has its text field in the header. */
  belowSearchField: { top: Size.TopNavigation.TotalHeight + Size.Padding.Small },
  bubble: {
    paddingVertical: Size.Padding.Tiny,
    paddingHorizontal: Size.Padding.Small,
    borderRadius: uiConstants.BORDER_RADIUS_BIG,
    // With more transparency, the text of the scene would shine through.
    backgroundColor: transparentize(Palette.Utility.Grey.color(900), uiConstants.OPACITY_TINY),
  },
});
