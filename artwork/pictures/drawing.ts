/** One picture file: what is seen of it, how many pixels wide it is made, and the shapes in it. */
export type Drawing = {
  frame: { width: number; height: number };
  pixels: number;
  /** Shown at its own size: made in one, two and three pixels for each point. */
  ownSize?: boolean;
  draw: () => string;
};
