import { readFile } from 'node:fs/promises';
import subsetFont from 'subset-font';
import { glyphs } from '../app/design/icon/glyphs';
import { ICON_FONT_FILE, RANGES, type Range, textFontFile, WEIGHTS } from '../app/design/theme/browserFonts';
import { buildIconFont } from './icons/font';

const charactersOf = (range: Range) =>
  RANGES[range]
    .flatMap(([from, to]) =>
      Array.from({ length: to - from + 1 }, (_, at) => String.fromCodePoint(from + at)),
    )
    .join('');

async function cutTextFont(name: string, weight: string, range: Range) {
  const face = `${weight}${name.replace('Poppins-', '')}`;
  const whole = await readFile(require.resolve(`@expo-google-fonts/poppins/${face}/Poppins_${face}.ttf`));
  return subsetFont(whole, charactersOf(range), { targetFormat: 'woff2' });
}

/** The icon font of the phones, and all fonts of the browser. */
export function fonts() {
  let built: Promise<Buffer> | undefined;
  const icons = () => {
    built ??= buildIconFont();
    return built;
  };
  return [
    { file: 'fonts/kindlewick.ttf', make: icons },
    {
      file: `public/${ICON_FONT_FILE}`,
      make: async () =>
        subsetFont(await icons(), String.fromCodePoint(...Object.values(glyphs)), { targetFormat: 'woff2' }),
    },
    ...Object.entries(WEIGHTS).flatMap(([name, weight]) =>
      (Object.keys(RANGES) as Range[]).map((range) => ({
        file: `public/${textFontFile(weight, range)}`,
        make: () => cutTextFont(name, weight, range),
      })),
    ),
  ];
}
