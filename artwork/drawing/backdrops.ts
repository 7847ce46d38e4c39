import { disc, line, rect, repeat, shape } from './svg';

/** Backgrounds for portraits. They have only two tones of one colour, so that the faces stand out. */

export const grounds = {
  mint: ['#DAEEE9', '#BFE2DA'],
  sun: ['#FFF1CC', '#FFE2A0'],
  lilac: ['#E9DDF8', '#D5C2F0'],
  sky: ['#DDF1FA', '#BBE1F2'],
  rose: ['#FBE0EE', '#F4C6DE'],
  peach: ['#FFE6D6', '#FBCDB3'],
} as const;

export type Ground = keyof typeof grounds;

export const motifs = {
  plain: (tone) =>
    disc(56, 108, 120, tone, 0.6) +
    disc(350, 250, 150, tone, 0.6) +
    disc(-170, 330, 150, tone, 0.4) +
    disc(560, 60, 130, tone, 0.4),
  hills: (tone) =>
    disc(318, 92, 34, '#FFFFFF', 0.7) +
    shape('M-900 250Q-300 150 0 214T300 196T1300 210V1300H-900Z', tone, 0.6) +
    shape('M-900 300Q-100 330 120 268T500 262T1300 300V1300H-900Z', tone),
  peaks: (tone) =>
    repeat(
      -480,
      900,
      230,
      (x) =>
        shape(`M${x - 170} 300L${x} 96L${x + 170} 300Z`, tone) +
        shape(`M${x} 96L${x + 47} 152L${x + 18} 144L${x} 162L${x - 18} 144L${x - 47} 152Z`, '#FFFFFF', 0.85),
    ) + rect(-900, 292, 2200, 1200, tone),
  sea: (tone) =>
    disc(70, 96, 34, '#FFFFFF', 0.75) +
    rect(-900, 196, 2200, 1300, tone) +
    line(
      'M-40 226H30M60 252H108M330 222H398M296 250H330M-300 240H-220M470 236H560M640 260H700',
      '#FFFFFF',
      6,
      0.6,
    ) +
    shape('M322 190V104L372 178H336V190ZM316 190V124L286 178H316Z', '#FFFFFF', 0.9) +
    shape('M280 188H384L368 212H298Z', '#FFFFFF', 0.9),
  town: (tone) =>
    repeat(-500, 900, 62, (x, nth) => {
      const top = 110 + ((nth * 53) % 90);
      return (
        rect(x, top, 56, 1200, tone, 4) +
        [0, 1, 2]
          .map(
            (row) =>
              rect(x + 11, top + 16 + row * 30, 11, 15, '#FFFFFF', 2, 0.6) +
              rect(x + 33, top + 16 + row * 30, 11, 15, '#FFFFFF', 2, 0.6),
          )
          .join('')
      );
    }),
  leaves: (tone) =>
    [
      [30, 120, -24],
      [92, 40, -8],
      [372, 110, 26],
      [318, 36, 8],
      [16, 260, -40],
      [390, 250, 40],
      [-90, 150, -20],
      [490, 150, 20],
    ]
      .map(
        ([x, y, turn]) =>
          `<g transform="translate(${x} ${y}) rotate(${turn})">${line('M0 70V-46', tone, 7)}${[-30, 0, 30].map((at) => shape(`M0 ${at + 10}Q-40 ${at + 2} -44 ${at - 30}Q-8 ${at - 26} 0 ${at + 10}ZM0 ${at + 10}Q40 ${at + 2} 44 ${at - 30}Q8 ${at - 26} 0 ${at + 10}Z`, tone)).join('')}</g>`,
      )
      .join(''),
  shelves: (tone) =>
    [112, 222, 332]
      .map(
        (y) =>
          repeat(-500, 900, 21, (x, nth) =>
            (nth * 7 + y) % 11 < 9
              ? rect(
                  x,
                  y - 52 - ((nth * 37) % 29),
                  17,
                  52 + ((nth * 37) % 29),
                  nth % 3 ? tone : '#FFFFFF',
                  3,
                  nth % 3 ? 1 : 0.6,
                )
              : '',
          ) + rect(-900, y, 2200, 9, '#FFFFFF', 0, 0.9),
      )
      .join(''),
  window: (tone) =>
    rect(24, 30, 150, 200, '#FFFFFF', 10) +
    rect(34, 40, 130, 180, tone, 5) +
    disc(130, 84, 17, '#FFFFFF', 0.8) +
    shape('M34 176Q84 140 164 180V215Q164 220 159 220H39Q34 220 34 215Z', '#FFFFFF', 0.5) +
    rect(96, 36, 7, 188, '#FFFFFF') +
    rect(300, 60, 76, 92, '#FFFFFF', 6) +
    rect(309, 69, 58, 74, tone, 3),
} satisfies Record<string, (tone: string) => string>;

export type Motif = keyof typeof motifs;

export type Backdrop = readonly [Ground, Motif];

export const backdrop = ([ground, motif]: Backdrop) => {
  const [light, tone] = grounds[ground];
  return rect(-900, -900, 2200, 2200, light) + motifs[motif](tone);
};
