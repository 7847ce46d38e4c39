import type { AnimationItem } from 'lottie-web';
import { type Ref, useEffect, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import { useLazyScript } from '../../platform/lazyScript';
import type { AnimationName } from '../../texts/animations';
import { lazyPlayer } from './lazyPlayer';
import type { AnimationPlayerHandle, AnimationPlayerProps } from './types';

/**
 * How long a loader stays a still picture before the player is downloaded, in ms. Most starts finish sooner, so the
 * download doesn't slow them down.
 */
const PLAYER_LOAD_DELAY = 1000;

/** The first frame of the loader. public/index.html shows it until the app renders its own loader. */
const pagePaws = document.querySelector('#root > svg');
const PAW_COLORS: { [name in AnimationName]?: string } = {
  loaderPawPink: '#ad005d',
  loaderPawGrey: '#82808e',
};

function showStillPaws(box: Element, color: string) {
  const paws = pagePaws?.cloneNode(true) as SVGElement | undefined;
  if (!paws) return;
  Object.assign(paws.style, { width: '100%', height: '100%', fill: color });
  box.append(paws);
  return () => paws.remove();
}

/** Until the player is downloaded, a loader shows a still picture, and any other animation leaves its space empty. */
export function AnimationPlayer({
  ref,
  name,
  loop,
  width,
  height,
}: AnimationPlayerProps & { ref?: Ref<AnimationPlayerHandle> }) {
  const box = useRef<View>(null);
  const player = useRef<AnimationItem>(null);
  const isPlaying = useRef(false);
  const { content: library } = useLazyScript(lazyPlayer);
  const pawColor = PAW_COLORS[name];

  useEffect(() => {
    const timer = setTimeout(lazyPlayer.load, pawColor ? PLAYER_LOAD_DELAY : 0);
    return () => clearTimeout(timer);
  }, [pawColor]);

  // A layout effect, so that the box is never painted empty.
  useLayoutEffect(() => {
    const element = box.current as unknown as Element;
    if (!library) return pawColor ? showStillPaws(element, pawColor) : undefined;
    player.current = library.loadAnimation(element, name, { loop, autoplay: isPlaying.current });
    return () => player.current?.destroy();
  }, [library, name, pawColor, loop]);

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
