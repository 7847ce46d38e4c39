/*
 * Translates SVG text into the shape groups of a vector-animation player. `shapesOf` walks through
 * the tags and keeps the transform and opacity of the open ones on a stack; for each painted
 * element, `outline` gives a path and `curves` turns it into points that already include the whole
 * transform. It reads just the tags and attributes named here, so a drawing that relies on other
 * SVG features loses them.
 */
import svgpath from 'svgpath';

type Matrix = [number, number, number, number, number, number];
type Point = [number, number];

/** A tenth of a unit is less than a pixel of any phone, and keeps the documents small. */
const round = (value: number) => Math.round(value * 10) / 10;

/**
 * The result applies the second matrix first and then the first one: a shift by 10 times a scale
 * of 2 takes x 3 to 3 * 2 + 10 = 16.
 */
const times = ([a, b, c, d, e, f]: Matrix, [g, h, i, j, k, l]: Matrix): Matrix => [
  a * g + c * h,
  b * g + d * h,
  a * i + c * j,
  b * i + d * j,
  a * k + c * l + e,
  b * k + d * l + f,
];

function matrixOf(transform: string): Matrix {
  let matrix: Matrix = [1, 0, 0, 1, 0, 0];
  for (const [, name, list] of transform.matchAll(/(\w+)\(([^)]*)\)/g)) {
    const [a, b = 0, c = 0, ...more] = list.split(/[\s,]+/).map(Number);
    if (name === 'translate') {
      matrix = times(matrix, [1, 0, 0, 1, a, b]);
    } else if (name === 'scale') {
      // With a single number `b` is 0, which would flatten the drawing, so `a` then serves for
      // both directions.
      matrix = times(matrix, [a, 0, 0, list.includes(' ') ? b : a, 0, 0]);
    } else if (name === 'matrix') {
      matrix = times(matrix, [a, b, c, ...more] as Matrix);
    } else if (name === 'rotate') {
      // Moves the centre (b, c) to the origin, turns, and moves back: `rotate(90 10 0)` takes (20,
      // 0) to (10, 10).
      const angle = (a * Math.PI) / 180;
      const turn: Matrix = [Math.cos(angle), Math.sin(angle), -Math.sin(angle), Math.cos(angle), 0, 0];
      matrix = times(times(times(matrix, [1, 0, 0, 1, b, c]), turn), [1, 0, 0, 1, -b, -c]);
    }
  }
  return matrix;
}

function outline(tag: string, attribute: (name: string) => number, path: string): string {
  if (tag === 'path') {
    return path;
  }
  if (tag === 'rect') {
    const [x, y, width, height] = ['x', 'y', 'width', 'height'].map(attribute);
    // A radius is at most half the shorter side: a bar of 9 by 24 can have 4.5, which gives it
    // round ends.
    const r = Math.min(attribute('rx'), width / 2, height / 2);
    return r
      ? `M${x + r} ${y}H${x + width - r}A${r} ${r} 0 0 1 ${x + width} ${y + r}V${y + height - r}A${r} ${r} 0 0 1 ${x + width - r} ${y + height}H${x + r}A${r} ${r} 0 0 1 ${x} ${y + height - r}V${y + r}A${r} ${r} 0 0 1 ${x + r} ${y}Z`
      : `M${x} ${y}H${x + width}V${y + height}H${x}Z`;
  }
  // Any other tag is read as a circle or an ellipse. It takes two half arcs, because an arc that
  // ends where it starts draws nothing.
  const [x, y] = [attribute('cx'), attribute('cy')];
  const rx = attribute('r') || attribute('rx');
  const ry = attribute('r') || attribute('ry');
  return `M${x - rx} ${y}A${rx} ${ry} 0 0 1 ${x + rx} ${y}A${rx} ${ry} 0 0 1 ${x - rx} ${y}Z`;
}

/** The player knows only cubic curves, each point with its two handles relative to it. */
function curves(path: string, matrix: Matrix) {
  const all: { closed: boolean; points: Point[]; before: Point[]; after: Point[] }[] = [];
  let [x, y] = [0, 0];
  // The handle towards the next point stays zero, which makes a straight line, until a following
  // curve overwrites it.
  const add = (before: Point, point: Point) => {
    const curve = all[all.length - 1];
    curve.points.push(point);
    curve.before.push([before[0] - point[0], before[1] - point[1]]);
    curve.after.push([0, 0]);
  };
  // These steps leave only M, L, H, V, C, Q and Z, in absolute coordinates, for the callback to
  // handle.
  svgpath(path)
    .abs()
    .unarc()
    .unshort()
    .matrix(matrix)
    .iterate((segment) => {
      const [command, ...n] = segment as [string, ...number[]];
      const curve = all[all.length - 1];
      if (command === 'M') {
        all.push({ closed: false, points: [], before: [], after: [] });
        add([n[0], n[1]], [n[0], n[1]]);
      } else if (command === 'Z') {
        curve.closed = true;
        // Closing takes the pen back to the first point. The return skips the last line, which
        // would put it on the latest point instead.
        [x, y] = curve.points[0];
        return;
      } else if (command === 'C') {
        curve.after[curve.after.length - 1] = [n[0] - x, n[1] - y];
        add([n[2], n[3]], [n[4], n[5]]);
      } else if (command === 'Q') {
        // A quadratic curve becomes a cubic one with handles two thirds of the way to its control
        // point: from 0 to 60 with the control at 30, they lie at 20 and 40.
        const third = (from: number, to: number) => from + (2 / 3) * (to - from);
        curve.after[curve.after.length - 1] = [third(x, n[0]) - x, third(y, n[1]) - y];
        add([third(n[2], n[0]), third(n[3], n[1])], [n[2], n[3]]);
      } else {
        const point: Point = command === 'H' ? [n[0], y] : command === 'V' ? [x, n[0]] : [n[0], n[1]];
        add(point, point);
      }
      [x, y] = all[all.length - 1].points[all[all.length - 1].points.length - 1];
    });
  const rounded = (points: Point[]) => points.map(([a, b]) => [round(a), round(b)]);
  return all.map((curve) => ({
    ty: 'sh',
    ks: {
      a: 0,
      k: { c: curve.closed, v: rounded(curve.points), i: rounded(curve.before), o: rounded(curve.after) },
    },
  }));
}

/**
 * Doubles the digits of a short colour and scales each channel to 0 to 1, with a fixed alpha of 1:
 * `#E05A9B` becomes 0.878, 0.353, 0.608, 1.
 */
function colorOf(hex: string) {
  const digits = hex.length === 4 ? hex.replace(/[\da-f]/gi, '$&$&') : hex;
  return [1, 3, 5]
    .map((at) => Math.round((Number.parseInt(digits.slice(at, at + 2), 16) / 255) * 1000) / 1000)
    .concat(1);
}

const still = (k: unknown) => ({ a: 0, k });

/**
 * The points already carry their transform, so the group adds none. All groups share this object,
 * so it must not be changed.
 */
const IN_PLACE = {
  ty: 'tr',
  p: still([0, 0]),
  a: still([0, 0]),
  s: still([100, 100]),
  r: still(0),
  o: still(100),
};

/** Turns an SVG drawing into the shapes of one animation layer. */
export function shapesOf(svg: string): object[] {
  const groups: object[] = [];
  const open: { matrix: Matrix; opacity: number }[] = [{ matrix: [1, 0, 0, 1, 0, 0], opacity: 1 }];
  for (const [, closing, tag, attributes, empty] of svg.matchAll(/<(\/?)(\w+)([^>]*?)(\/?)>/g)) {
    if (closing) {
      open.pop();
      continue;
    }
    const text = (name: string) => new RegExp(`(?:^|\\s)${name}="([^"]*)"`).exec(attributes)?.[1] ?? '';
    const outer = open[open.length - 1];
    const matrix = times(outer.matrix, matrixOf(text('transform')));
    const opacity = outer.opacity * Number(text('opacity') || 1);
    // An element with a closing tag is pushed even if it paints nothing, because that closing tag
    // will pop an entry.
    if (!empty) {
      open.push({ matrix, opacity });
    }
    if (tag === 'g') {
      continue;
    }
    const fill = text('fill');
    const stroke = text('stroke');
    const o = still(Math.round(opacity * 100));
    const paint: object[] = [];
    if (stroke.startsWith('#')) {
      // The stroke has to grow with the points: a scale of 2 has the determinant 4, so a width of
      // 5 becomes 10.
      const scale = Math.sqrt(Math.abs(matrix[0] * matrix[3] - matrix[1] * matrix[2]));
      const width = still(round(Number(text('stroke-width') || 1) * scale));
      paint.push({ ty: 'st', c: still(colorOf(stroke)), o, w: width, lc: 2, lj: 2 });
    }
    if (fill.startsWith('#')) {
      paint.push({ ty: 'fl', c: still(colorOf(fill)), o, r: text('fill-rule') === 'evenodd' ? 2 : 1 });
    }
    if (paint.length) {
      const lines = curves(
        outline(tag, (name) => Number(text(name) || 0), text('d')),
        matrix,
      );
      groups.push({ ty: 'gr', it: [...lines, ...paint, IN_PLACE] });
    }
  }
  // The player paints the last shape first.
  return groups.reverse();
}
