import type { AnimationDocument } from '../../texts/assets';

export type AnimationPlayerProps = {
  source: AnimationDocument;
  loop: boolean;
  width: number;
  height: number;
};

/** A player shows the first frame until it is told to play. */
export type AnimationPlayerHandle = { play(): void };
