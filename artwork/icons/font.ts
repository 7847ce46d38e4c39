import { mkdir, mkdtemp, readFile, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { glyphs } from '../../app/design/icon/glyphs';
import { outlines } from './outlines';
import { ownOutlines } from './ownOutlines';

const FAMILY = 'kindlewick';
const EM = 1024;

async function outlineDrawing(outline: string) {
  const [weight, name] = outline.split('/');
  if (weight === 'own') {
    return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 32 32"><path d="${ownOutlines[name]}"/></svg>`;
  }
  const file = weight === 'regular' ? name : `${name}-${weight}`;
  return readFile(require.resolve(`@phosphor-icons/core/assets/${weight}/${file}.svg`), 'utf8');
}

/** Builds the icon font as a TrueType file. The same tables and outlines always give the same bytes. */
export async function buildIconFont(): Promise<Buffer> {
  const work = await mkdtemp(join(tmpdir(), 'kindlewick-font-'));
  try {
    const src = join(work, 'src');
    await mkdir(src);
    await Promise.all(
      Object.entries(outlines).map(async ([name, outline]) =>
        writeFile(join(src, `${name}.svg`), await outlineDrawing(outline)),
      ),
    );
    const codes: Record<string, number> = glyphs;
    const { default: svgtofont } = await import('svgtofont');
    await svgtofont({
      src,
      dist: join(work, 'dist'),
      fontName: FAMILY,
      css: false,
      log: false,
      excludeFormat: ['eot', 'woff', 'woff2', 'symbol.svg'],
      getIconUnicode: (name, _unicode, start) => [String.fromCodePoint(codes[name]), start],
      svgicons2svgfont: { fontHeight: EM, descent: EM / 16, normalize: true },
      svg2ttf: { ts: 0 },
    });
    return await readFile(join(work, 'dist', `${FAMILY}.ttf`));
  } finally {
    await rm(work, { recursive: true, force: true });
  }
}
