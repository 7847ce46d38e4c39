import LottieView, { type AnimationObject } from 'lottie-react-native';
import { type Ref, useImperativeHandle, useRef } from 'react';
import { animations } from '../../texts/animations';
import type { AnimationPlayerHandle, AnimationPlayerProps } from './types';

export function AnimationPlayer({
  ref,
  name,
  loop,
  width,
  height,
}: AnimationPlayerProps & { ref?: Ref<AnimationPlayerHandle> }) {
  const player = useRef<LottieView>(null);
  useImperativeHandle(ref, () => ({ play: () => player.current?.play() }), []);
  return (
    <LottieView
      ref={player}
      source={animations[name] as AnimationObject}
      loop={loop}
      autoPlay={false}
      style={{ width, height }}
    />
  );
}
