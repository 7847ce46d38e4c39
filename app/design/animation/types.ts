import type { AnimationName } from '../../texts/animations';

export type AnimationPlayerProps = {
  name: AnimationName;
  loop: boolean;
  width: number;
  height: number;
};

/** A player shows the first frame until it is told to play. */
export type AnimationPlayerHandle = { play(): void };
