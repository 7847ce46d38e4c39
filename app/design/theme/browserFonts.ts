/** The font weights that the app uses, by their font names on phones. */
export const WEIGHTS = { 'Poppins-Regular': '400', 'Poppins-SemiBold': '600', 'Poppins-ExtraBold': '800' };

/**
 * Browsers load each weight as two files, one for each range of characters; artwork/ creates them. The start waits for
 * `latin`, and `other` is loaded with the first text that needs it.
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

/** Path below `public/`. */
export const textFontFile = (weight: string, range: Range) => `fonts/poppins-${weight}-${range}.woff2`;
export const ICON_FONT_FILE = 'fonts/kindlewick.woff2';
