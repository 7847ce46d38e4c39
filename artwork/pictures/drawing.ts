/** An image file: its visible frame, its width in pixels, and the function that draws it. */
export type Drawing = {
  frame: { width: number; height: number };
  pixels: number;
  /** The app shows the image at its own size. So there are versions with one, two and three pixels per point. */
  ownSize?: boolean;
  draw: () => string;
};
