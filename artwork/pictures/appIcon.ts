import { palette } from '../drawing/palette';
import { PAW, paw } from '../drawing/paw';
import { at, disc, rect } from '../drawing/svg';
import type { Drawing } from './drawing';

const SQUARE = { width: 512, height: 512 };

const ground =
  rect(0, 0, 512, 512, palette.teal) +
  disc(420, 80, 190, palette.turquoise, 0.35) +
  disc(70, 470, 210, palette.tealDark, 0.3);

const pawInTheMiddle = (size: number) =>
  at((512 - size) / 2, 256 - (size * PAW.height) / PAW.width / 2, paw('#FFFFFF', palette.yellow), {
    scale: size / PAW.width,
  });

export const appIcons: Record<string, Drawing> = {
  'app/icon.png': { frame: SQUARE, pixels: 1024, draw: () => ground + pawInTheMiddle(310) },
  // Launchers cut a circle or another shape out of the middle two thirds.
  'app/adaptive-foreground.png': { frame: SQUARE, pixels: 1024, draw: () => pawInTheMiddle(230) },
  'app/favicon.png': {
    frame: SQUARE,
    pixels: 64,
    draw: () =>
      `<clipPath id="corners"><rect width="512" height="512" rx="112"/></clipPath><g clip-path="url(#corners)">${ground}${pawInTheMiddle(370)}</g>`,
  },
  // Android shows only a circle of the splash image, so it has the paw without the name. Notifications on Android use the image
  // too. It is square, because Expo would crop their icon to a square.
  'app/splash.png': { frame: SQUARE, pixels: 512, draw: () => pawInTheMiddle(480) },
};
