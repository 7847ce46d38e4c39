/*
 * Draws the parts that landscapes are made of, from the sky to single flowers, each returned as a
 * string of SVG. Wide parts run from -`FAR` to at least `FAR` + 600, while plants are drawn at a
 * fixed size around their foot and then moved and scaled by `at`. Irregular shapes take their
 * variation from the `random` they are given, so the result depends on the order of the calls.
 * Colours come from the caller, often out of a `Mood`. Nothing here knows what lies behind or
 * before it: the caller has to join the parts from far to near.
 */
import type { Random } from '../random';
import { palette } from './palette';
import { at, disc, line, oval, rect, shape } from './svg';

/** Landscapes continue this far beyond the frame, so that they fill a picture of any shape. */
const FAR = 900;

export type Mood = {
  sky: [top: string, bottom: string];
  light: string;
  /**
   * Settings that use the first two together paint the first one and then the second over it.
   */
  hills: [string, string, string];
  ground: string;
};

/**
 * `satisfies` checks every entry against `Mood` but keeps the four names as the type's keys, which
 * an annotation would widen to any string.
 */
export const moods = {
  day: {
    sky: ['#A5E6F2', '#F3FFFB'],
    light: palette.yellow,
    hills: ['#BFE8DC', '#7FD1BB', '#3DB59F'],
    ground: '#1FA08E',
  },
  morning: {
    sky: ['#A8E3E2', '#FFF3D2'],
    light: '#FFD45C',
    hills: ['#D3EBD9', '#9FD9BF', '#56BFA5'],
    ground: '#2CA893',
  },
  evening: {
    sky: ['#CDB9F2', '#FFE3E6'],
    light: '#FFB85C',
    hills: ['#CDB6E6', '#8FB3CF', '#3E9E9C'],
    ground: '#1C8582',
  },
  autumn: {
    sky: ['#BFE6EE', '#FFF3D6'],
    light: palette.yellow,
    hills: ['#EBDDA6', '#DDBE62', '#9DB36A'],
    ground: '#6E9F68',
  },
} satisfies Record<string, Mood>;

/**
 * `height` is the y at which the gradient ends, not the size of the area. Above 0 and below
 * `height` the two end colours simply go on. The id is fixed, so a picture can contain only one
 * sky.
 */
export function sky([top, bottom]: readonly string[], height: number) {
  return `<defs><linearGradient id="sky" x1="0" y1="0" x2="0" y2="${height}" gradientUnits="userSpaceOnUse"><stop stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient></defs>${rect(-FAR, -FAR, 2 * FAR + 600, 2 * FAR + 900, 'url(#sky)')}`;
}

/**
 * The halos are painted from the largest inwards. A sun of radius 24 gets them at 50.4 and 36, and
 * where they overlap, the white adds up to a brighter ring.
 */
export const sun = (x: number, y: number, radius: number, color: string) =>
  disc(x, y, radius * 2.1, '#FFFFFF', 0.22) +
  disc(x, y, radius * 1.5, '#FFFFFF', 0.3) +
  disc(x, y, radius, color);

/**
 * `y` is the middle, not the base: the flat underside lies 16 units below it, times `scale`.
 */
export const cloud = (x: number, y: number, scale: number, opacity = 0.85) =>
  at(
    x,
    y,
    shape(
      'M-52 16a16 16 0 0 1 2-32 26 26 0 0 1 48-11 20 20 0 0 1 34 11 17 17 0 0 1 12 32z',
      '#FFFFFF',
      opacity,
    ),
    { scale },
  );

/**
 * The sun with a cloud on one side of a house, and a cloud on the other. They are below the upper third of the photo, which the
 * app darkens. `x` is the position of the sun.
 */
export const weather = (x: number, light: string, random: Random) =>
  sun(x, random.between(134, 144), 25, light) +
  cloud(x + random.between(26, 44), random.between(156, 166), 0.56, 0.95) +
  cloud(92 + random.between(-30, 10), random.between(130, 150), random.between(0.72, 0.9), 0.95);

/** A soft ridge from edge to edge; `top` is its mean height. */
export function hill(top: number, swing: number, color: string, random: Random, step = 220) {
  let x = -FAR;
  let y = top + random.between(-swing, swing);
  let path = `M${x} ${y}`;
  // Goes on until the ridge has passed the right edge: a step of 220 takes 11 pieces and ends at
  // 1520. `step` must be positive.
  while (x < FAR + 600) {
    const next = top + random.between(-swing, swing);
    // Both control points sit halfway along the step, one at the old height and one at the new.
    // The curve is therefore level at each joint, so pieces meet without a kink and never leave
    // the range between their two ends.
    path += ` C${x + step / 2} ${y} ${x + step / 2} ${next} ${x + step} ${next}`;
    x += step;
    y = next;
  }
  // Closes the ridge far below the frame, so it also serves as the ground and covers all that was
  // painted there before.
  return shape(`${path} V${FAR + 900} H${-FAR}Z`, color);
}

export function mountains(base: number, height: number, color: string, random: Random) {
  let peaks = '';
  // The stride is 0.75 to 1.15 heights and half a mountain is 0.55 to 1.21 heights wide, so
  // neighbours overlap or at worst barely part. `height` must be above zero, or the loop would not
  // advance.
  for (let x = -FAR; x < FAR + 600; x += random.between(height * 0.75, height * 1.15)) {
    const tall = height * random.between(0.65, 1.1);
    const wide = tall * random.between(0.85, 1.1);
    // Share of the slope under snow. As it scales width and height alike, the cap's corners lie
    // exactly on the slopes: for 100 tall and 90 wide they are at x ±27, y -70.
    const snow = 0.3;
    peaks += at(
      x,
      base,
      shape(`M${-wide} 0L0 ${-tall}L${wide} 0Z`, color) +
        shape(`M0 ${-tall}L${wide} 0H${wide * 0.2}Z`, palette.purple, 0.12) +
        shape(
          `M0 ${-tall}L${wide * snow} ${-tall * (1 - snow)}L${wide * 0.12} ${-tall * 0.78}L0 ${-tall * 0.68}L${-wide * 0.13} ${-tall * 0.78}L${-wide * snow} ${-tall * (1 - snow)}Z`,
          '#FFFFFF',
          0.9,
        ),
    );
  }
  return peaks;
}

export function sea(top: number, color: string, random: Random) {
  let waves = '';
  for (let i = 0; i < 26; i++) {
    const x = random.between(-FAR / 2, FAR / 2 + 600);
    // The 26 waves are spread evenly in depth, from `top` + 12 to `top` + 137; only their place
    // and length across are random.
    const y = top + 12 + i * 5;
    waves += line(`M${x} ${y}h${random.between(20, 60)}`, '#FFFFFF', 3, 0.45);
  }
  return rect(-FAR, top, 2 * FAR + 600, FAR, color) + waves;
}

export function skyline(base: number, height: number, color: string, random: Random) {
  let towers = '';
  // The header has no step because it depends on the width of the tower just drawn; it is added at
  // the end of the body.
  for (let x = -FAR; x < FAR + 600; ) {
    const wide = random.between(34, 64);
    const tall = height * random.between(0.35, 1);
    // The foot reaches 20 below `base`, so an uneven ridge in front can dip that far without a
    // gap.
    towers += rect(x, base - tall, wide, tall + 20, color, 3);
    for (let y = base - tall + 12; y < base - 14; y += 18) {
      // The limit keeps 5 units of wall to the right of a window that is 7 wide. A tower 34 wide
      // gets one column, one 64 wide gets four.
      for (let w = x + 9; w < x + wide - 12; w += 14) {
        towers += random.chance(0.75) ? rect(w, y, 7, 9, '#FFFFFF', 1.5, 0.45) : '';
      }
    }
    // A negative gap makes two towers overlap slightly.
    x += wide + random.between(-4, 8);
  }
  return towers;
}

/**
 * Pairs of a dark crown and its lighter side.
 */
const leaves = [
  ['#1B9484', '#2FB49F'],
  ['#2DA88F', '#56C6A8'],
  ['#0F7E78', '#1F9C8E'],
];

/** `size` is the height of the whole tree. */
export function tree(x: number, y: number, size: number, random: Random, colors = random.pick(leaves)) {
  // `colors` is picked only if the caller leaves it out; with given colours a tree takes nothing
  // from `random`.
  const [dark, light] = colors;
  // At scale 1 the crown's top is at -120, hence the division of `size` by 120.
  return at(
    x,
    y,
    oval(0, 0, 34, 6, palette.tealDeep, 0.16) +
      rect(-5, -48, 10, 48, '#8A5A4A', 3) +
      oval(0, -78, 36, 42, dark) +
      oval(-8, -86, 24, 29, light),
    { scale: size / 120 },
  );
}

export function pine(x: number, y: number, size: number, random: Random, colors = random.pick(leaves)) {
  const [dark, light] = colors;
  const tier = (top: number, wide: number, tall: number) =>
    shape(`M0 ${top}L${wide} ${top + tall}Q0 ${top + tall + 9} ${-wide} ${top + tall}Z`, dark) +
    shape(
      `M0 ${top}L${-wide} ${top + tall}Q${-wide / 2} ${top + tall + 5} ${-wide * 0.15} ${top + tall + 4}Z`,
      light,
    );
  // The tiers go from the lowest to the highest, so each overlaps the one below, like real
  // branches.
  return at(
    x,
    y,
    oval(0, 0, 26, 5, palette.tealDeep, 0.16) +
      rect(-4.5, -20, 9, 20, '#8A5A4A', 2) +
      tier(-66, 32, 50) +
      tier(-92, 26, 44) +
      tier(-118, 19, 40),
    { scale: size / 120 },
  );
}

export function bush(x: number, y: number, size: number, color = '#2DA88F') {
  // Here `size` is roughly the width, not the height as for a tree: a bush of 60 is 38 high.
  return at(
    x,
    y,
    disc(-16, -12, 15, color) +
      disc(4, -18, 20, color) +
      disc(22, -11, 14, color) +
      rect(-28, -12, 60, 12, color, 6),
    { scale: size / 60 },
  );
}

const petals = ['#FFFFFF', palette.yellow, '#F2A7D0', palette.lilac];

/** Flowers scattered over a strip of meadow. */
export function flowers(x: number, y: number, width: number, height: number, count: number, random: Random) {
  let all = '';
  for (let i = 0; i < count; i++) {
    const color = random.pick(petals);
    const size = random.between(2.4, 4.2);
    const center = color === palette.yellow ? '#FFFFFF' : palette.yellow;
    // Five petals, as 1.257 is about a fifth of a full turn in radians. They leave a hole in the
    // middle, which the centre disc covers.
    const petal = [0, 1, 2, 3, 4]
      .map((n) => disc(Math.cos(n * 1.257) * size, Math.sin(n * 1.257) * size, size * 0.72, color))
      .join('');
    all += at(
      x + random.between(0, width),
      y + random.between(0, height),
      petal + disc(0, 0, size * 0.62, center),
    );
  }
  return all;
}

export function fence(x: number, y: number, posts: number, gap = 22) {
  // There is one gap fewer than posts: 56 posts with gaps of 22 span 1210 units.
  const width = (posts - 1) * gap;
  let all =
    rect(x - 6, y - 26, width + 12, 5, '#FFFFFF', 2) + rect(x - 6, y - 13, width + 12, 5, '#FFFFFF', 2);
  for (let i = 0; i < posts; i++) {
    all += shape(`M${x + i * gap - 4} ${y}v-30l4-6 4 6v30z`, '#FFFFFF');
  }
  return all;
}
