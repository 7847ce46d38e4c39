import type { AnimationName } from '../../texts/animations';

export type AnimationPlayerProps = {
  name: AnimationName;
  loop: boolean;
  width: number;
  height: number;
};

/** Shows the first frame until `play` is called. */
export type AnimationPlayerHandle = { play(): void };
