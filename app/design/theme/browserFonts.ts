/** The weights that are drawn, by the name of their face on the phones. */
export const WEIGHTS = { 'Poppins-Regular': '400', 'Poppins-SemiBold': '600', 'Poppins-ExtraBold': '800' };

/**
 * A browser gets each weight in two files, which artwork/ cuts along these ranges of characters. The start waits
 * for the first; the second comes with the first text that needs it.
 */
export const RANGES = {
  latin: [
    [0x20, 0xff],
    [0x2000, 0x2122],
  ],
  other: [
    [0x100, 0x1fff],
    [0x2123, 0x25ff],
  ],
} as const;

export type Range = keyof typeof RANGES;

/** Below `public/`. */
export const textFontFile = (weight: string, range: Range) => `fonts/poppins-${weight}-${range}.woff2`;
export const ICON_FONT_FILE = 'fonts/kindlewick.woff2';
