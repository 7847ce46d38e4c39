import { useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { AppConfig } from '../../../config/AppConfig';
import { Loader } from '../../../design/Loader';
import type { ScrollEvent } from '../../../design/scrolling/scrollCallbacks';
import { Palette, Size } from '../../../design/tokens';
import type { DragEvent } from '../../../widgets/FlatListWithHeaderView/FlatListWithHeaderView';
import { PULL_TO_REFRESH_OFFSET } from './constants';

/** In ms. Keeps the loader visible after a load, because the reply often comes too quickly for it to be seen. */
const HIDE_DELAY = 2000;

/** How far the finger has moved up the screen. On iOS a mirrored list reports mirrored distances. */
const pullOf = ({ nativeEvent: { translationY } }: DragEvent) =>
  AppConfig.isIOS ? translationY : -translationY;

/** Replaces the phones' own refresh control, which can't be placed at the bottom of a mirrored list. */
export function usePullToRefresh(onRefresh: () => void) {
  const [distance] = useState(() => new Animated.Value(0));
  const isOnBottom = useRef(true);
  const offset = useRef(0);
  const listProps = {
    onGestureEvent: (drag: DragEvent) => distance.setValue(isOnBottom.current ? pullOf(drag) : 0),
    onGestureEnded(drag: DragEvent) {
      if (isOnBottom.current && pullOf(drag) > PULL_TO_REFRESH_OFFSET) onRefresh();
      distance.setValue(0);
    },
    onScroll({ nativeEvent }: ScrollEvent) {
      offset.current = nativeEvent.contentOffset.y;
      if (offset.current > 0) isOnBottom.current = false;
    },
    onMomentumScrollEnd({ nativeEvent }: ScrollEvent) {
      isOnBottom.current = nativeEvent.contentOffset.y <= 0;
    },
  };
  return { distance, offset, listProps };
}

/** A round loader over the bottom of the list. It grows with the pull and stays while the thread loads. */
export function CustomRefreshControl({
  refreshing,
  pulled,
}: {
  refreshing: boolean;
  pulled: Animated.Value;
}) {
  const [isShown, setIsShown] = useState(refreshing);
  useEffect(() => {
    if (refreshing) return setIsShown(true);
    if (!isShown) return;
    const timer = setTimeout(() => setIsShown(false), HIDE_DELAY);
    return () => clearTimeout(timer);
  }, [refreshing, isShown]);

  const [isPulled, setIsPulled] = useState(false);
  useEffect(() => {
    const listener = pulled.addListener(({ value }) => setIsPulled(value > 0));
    return () => pulled.removeListener(listener);
  }, [pulled]);

  if (!isShown && !isPulled) return null;
  const growing = { inputRange: [0, PULL_TO_REFRESH_OFFSET], outputRange: [0, 1] };
  const scale = isShown ? 1 : pulled.interpolate({ ...growing, extrapolate: 'clamp' });
  return (
    <View style={styles.holder}>
      <Animated.View style={[styles.circle, { transform: [{ scale }] }]}>
        <Loader small style={styles.paws} />
      </Animated.View>
    </View>
  );
}

const SIZE = 50;

const styles = StyleSheet.create({
  holder: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: Size.Padding.Small,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  /** The small loader is twice as wide as the circle, so it is scaled down. */
  paws: { transform: [{ scale: 0.45 }] },
  circle: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    backgroundColor: Palette.Utility.White.color(),
    boxShadow: '0 3px 3.05px rgba(0, 0, 0, 0.17)',
  },
});
