/*
 * Checks the artwork without writing files: that the app's registry, icon codes and map agree with
 * what is generated, that animations loop without a jump, and that seeded drawings are repeatable
 * and varied. Drawings are compared as text or data, not as rendered images.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { ANIMATIONS_ASPECT_RATIO } from '../app/design/animation/aspectRatios';
import { glyphs } from '../app/design/icon/glyphs';
import { kilometresBetween, towns } from '../sandbox/marketplace/places';
import { animations } from './animations/animations';
import { artwork } from './artwork';
import { backdropOf, lookOf } from './drawing/people';
import { pets } from './drawing/pets';
import { photo, photoKinds } from './photos';
import { townRows } from './towns';

const registry = ['assets.ts', 'animations.ts']
  .map((file) => readFileSync(join(__dirname, '../app/texts', file), 'utf8'))
  .join();

test('every file in the registry is drawn', () => {
  const named = [...registry.matchAll(/assets\/generated\/([^']+)'/g)].map(([, file]) => file);
  // Without this, a pattern that matches nothing would let the test pass on an empty list.
  expect(named).not.toEqual([]);
  // Only the file names are read; no `make` runs, so nothing is rendered.
  const drawn = new Set(artwork().map(({ file }) => file));
  expect(named.filter((file) => !drawn.has(file))).toEqual([]);
});

test('every glyph has its own code in the private use area', () => {
  const codes = Object.values(glyphs);
  expect(new Set(codes).size).toBe(codes.length);
  expect(codes.every((code) => code >= 0xe900 && code <= 0xf8ff)).toBe(true);
});

test('the map shows the name of every town of the sandbox once, already at the zoom of a search', () => {
  const rows = townRows(9);
  for (const { name, coordinates } of towns) {
    // The distance tells towns of the same name apart.
    const here = rows.filter(
      ([named, lat, lon]) => named === name && kilometresBetween({ lat, lon }, coordinates) < 30,
    );
    // The name is part of both sides so that a failure says which town it was.
    expect([name, here.length]).toEqual([name, 1]);
  }
});

/**
 * `k` has this form only where `a` is 1, so tracks are filtered by `a` before their moments are
 * read.
 */
type Track = { a: 0 | 1; k: { t: number; s: number[] }[] };
type Document = { w: number; h: number; op: number; layers: { ks: Record<'o' | 'p' | 'r' | 's', Track> }[] };

test.each(Object.entries(ANIMATIONS_ASPECT_RATIO))('%s ends on the picture it began with', (name, ratio) => {
  const { w, h, op, layers } = animations[name]() as Document;
  expect(w / h).toBeCloseTo(ratio);
  for (const { ks } of layers) {
    const ends = (track: Track) => [track.k[0], track.k[track.k.length - 1]];
    // A layer that is invisible at both ends, such as a piece of confetti, may end anywhere.
    const unseenAtEnds = ks.o.a === 1 && ends(ks.o).every(({ s }) => s[0] === 0);
    for (const track of Object.values(ks).filter(({ a }) => a === 1)) {
      const [first, last] = ends(track);
      expect(last.t).toBeLessThanOrEqual(op);
      if (!unseenAtEnds) {
        // The remainder lets a full turn count as no turn: 360 equals 0.
        expect(last.s.map((value) => value % 360)).toEqual(first.s.map((value) => value % 360));
      }
    }
  }
});

test.each(photoKinds)(
  'photos of the kind "%s" contain no NaN or undefined, and are the same for the same seed',
  (kind) => {
    const drawn = (seed: string, details: string[] = []) => photo({ kind, seed, details }, 300, 200);
    for (const look of Object.keys(pets)) {
      expect(drawn(look, [look, 'grey-cat', 'goldfish', 'hen', 'parrot'])).not.toMatch(/NaN|undefined/);
    }
    expect(drawn('a')).toBe(drawn('a'));
    expect(drawn('a')).not.toBe(drawn('b'));
  },
);

test('neighbours in a crowd share neither hair, clothes nor background', () => {
  const looks = Array.from({ length: 200 }, (_, nth) => {
    const { hair, cloth, garment } = lookOf(nth % 3 ? 'woman' : 'man', [], `${nth}`);
    return [hair, `${cloth} ${garment}`, ...backdropOf([], `${nth}`)];
  });
  // Clothes are compared as cloth and garment together, so neighbours may share one of the two.
  // The last look has no neighbour, hence the `?.`.
  const shared = looks.flatMap((look, nth) => look.filter((part) => looks[nth + 1]?.includes(part)));
  expect(shared).toEqual([]);
});
