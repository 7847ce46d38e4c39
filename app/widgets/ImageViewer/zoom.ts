export type Point = { x: number; y: number };
/** The centre of the content, in points from the centre of the area, and the scale. */
export type Zoom = Point & { scale: number };
export type Sizes = { cropWidth: number; cropHeight: number; imageWidth: number; imageHeight: number };

export const MAX_SCALE = 5;
/** The scale of a double tap. */
export const DOUBLE_TAP_SCALE = 2.5;
export const UNZOOMED: Zoom = { x: 0, y: 0, scale: 1 };

const clamp = (value: number, limit: number) => Math.max(-limit, Math.min(value, limit));

/** How far the content can be panned either way until its edge is reached. */
export const getPanLimits = (
  { cropWidth, cropHeight, imageWidth, imageHeight }: Sizes,
  scale: number,
): Point => ({
  x: Math.max(0, (imageWidth * scale - cropWidth) / 2),
  y: Math.max(0, (imageHeight * scale - cropHeight) / 2),
});

/** Limits scale and position. Content that is larger than the area then covers it, and smaller content is centred. */
export function withinLimits(zoom: Zoom, sizes: Sizes): Zoom {
  const scale = Math.max(1, Math.min(zoom.scale, MAX_SCALE));
  const { x, y } = getPanLimits(sizes, scale);
  return { scale, x: clamp(zoom.x, x), y: clamp(zoom.y, y) };
}

/** Changes the scale so that the content at `focus`, in points from the centre of the area, stays where it is. */
export function zoomedAt(zoom: Zoom, focus: Point, scale: number): Zoom {
  const growth = scale / zoom.scale;
  return {
    scale,
    x: focus.x + (zoom.x - focus.x) * growth,
    y: focus.y + (zoom.y - focus.y) * growth,
  };
}
