/*
 * Describes motion over time and assembles the final document. `over` collects keyframes, a
 * `Layer` combines a drawing with motions, and `animation` turns each of these into the player's
 * properties and the drawing into shapes. Moments must be given in ascending order of frames,
 * because nothing sorts them.
 */
import { shapesOf } from './shapes';

export const FRAMES_PER_SECOND = 30;

export type Pair = readonly [number, number];
export type Value = number | Pair;
type Moment<V extends Value> = readonly [frame: number, value: V];
/** A fixed value, or keyframes with soft transitions between them. */
export type Motion<V extends Value> = V | { moments: readonly Moment<V>[] };

/**
 * The first two keep numbers and pairs apart for callers; the third accepts values known only as
 * `Value`.
 */
export function over(...moments: readonly Moment<number>[]): Motion<number>;
export function over(...moments: readonly Moment<Pair>[]): Motion<Pair>;
export function over(...moments: readonly Moment<Value>[]): Motion<Value>;
export function over(...moments: readonly Moment<Value>[]): Motion<Value> {
  return { moments };
}

/**
 * A pair is an object too, so the check has to look for `moments`.
 */
const isMotion = (value: unknown): value is { moments: readonly Moment<Value>[] } =>
  typeof value === 'object' && value !== null && 'moments' in value;

const round = (value: number) => Math.round(value * 10) / 10;

const list = (value: Value) => (typeof value === 'number' ? [value] : [...value]).map(round);

/**
 * Each keyframe but the last carries the easing towards the next one, slow at both ends. `over([0,
 * 100], [30, 110])` gives s [100] with easing at t 0, and s [110] without it at t 30.
 */
function property(value: Motion<Value>) {
  if (!isMotion(value)) {
    return { a: 0, k: value };
  }
  const { moments } = value;
  return {
    a: 1,
    k: moments
      .map(([frame, value]) => ({ t: round(frame), s: list(value) }))
      .map((moment, index) =>
        index === moments.length - 1
          ? moment
          : { ...moment, o: { x: [0.4], y: [0] }, i: { x: [0.6], y: [1] } },
      ),
  };
}

export type Layer = {
  art: string;
  /** The position of the drawing's point (0, 0). The layer rotates and scales around it. */
  at?: Motion<Pair>;
  /**
   * In degrees, clockwise; more than a full turn is allowed.
   */
  turn?: Motion<number>;
  /** Width and height in percent. */
  size?: Motion<Pair>;
  opacity?: Motion<number>;
};

/** A document for the vector-animation player; the layers are given from back to front. */
export function animation(width: number, height: number, frames: number, layers: readonly Layer[]) {
  // The player paints the first layer on top, hence the reversal at the end.
  return {
    v: '5.9.0',
    fr: FRAMES_PER_SECOND,
    ip: 0,
    op: frames,
    w: width,
    h: height,
    ddd: 0,
    assets: [],
    layers: layers
      .map(({ art, at = [0, 0], turn = 0, size = [100, 100], opacity = 100 }, index) => ({
        ddd: 0,
        ind: index + 1,
        ty: 4,
        sr: 1,
        ks: {
          o: property(opacity),
          r: property(turn),
          p: property(at),
          a: property([0, 0]),
          s: property(size),
        },
        ao: 0,
        shapes: shapesOf(art),
        ip: 0,
        op: frames,
        st: 0,
        bm: 0,
      }))
      .reverse(),
  };
}
