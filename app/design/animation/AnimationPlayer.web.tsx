import type { AnimationItem } from 'lottie-web';
import lottie from 'lottie-web/build/player/lottie_light';
import { type Ref, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type { AnimationPlayerHandle, AnimationPlayerProps } from './types';

/** The phones' package loads its browser player from the internet, so the browser has a player of its own. */
export function AnimationPlayer({
  ref,
  source,
  loop,
  width,
  height,
}: AnimationPlayerProps & { ref?: Ref<AnimationPlayerHandle> }) {
  const box = useRef<View>(null);
  const player = useRef<AnimationItem>(null);
  const isPlaying = useRef(false);

  // Before the box is painted, so that it never shows empty.
  useLayoutEffect(() => {
    player.current = lottie.loadAnimation({
      container: box.current as unknown as Element,
      animationData: source,
      loop,
      autoplay: isPlaying.current,
    });
    return () => player.current?.destroy();
  }, [source, loop]);

  useImperativeHandle(
    ref,
    () => ({
      play() {
        isPlaying.current = true;
        player.current?.play();
      },
    }),
    [],
  );

  return <View ref={box} aria-hidden style={{ width, height }} />;
}
