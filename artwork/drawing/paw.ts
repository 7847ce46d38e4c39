import { palette } from './palette';
import { at, shape } from './svg';
import { wordmark } from './wordmark';

/** The paw of the logo, in a box of 200 by 212. Its pad holds the flame of a candle in the window. */
export const PAW = { width: 200, height: 212 };

const toe = (x: number, y: number, rx: number, ry: number, turn: number, color: string) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" transform="rotate(${turn} ${x} ${y})" fill="${color}"/>`;

export const pad =
  'M100 92C124 92 138 108 152 126C172 148 184 164 180 184C176 204 156 212 136 208C122 205 112 202 100 202C88 202 78 205 64 208C44 212 24 204 20 184C16 164 28 148 48 126C62 108 76 92 100 92Z';

const flame =
  'M102 112C104 126 124 138 124 160C124 175 114 186 100 186C86 186 76 175 76 160C76 150 82 144 86 136C89 142 92 144 95 144C99 136 97 122 102 112Z';

export const paw = (color: string, light: string) =>
  toe(68, 42, 23, 34, -8, color) +
  toe(132, 42, 23, 34, 8, color) +
  toe(24, 92, 20, 29, -22, color) +
  toe(176, 92, 20, 29, 22, color) +
  shape(pad, color) +
  shape(flame, light);

/** The logo with the paw next to the name. The paw is a little higher than the letters. */
export const LOGO = { width: 676, height: 94 };

export const logo = (pawColor: string, textColor: string, light: string) =>
  at(0, 1, paw(pawColor, light), { scale: 92 / PAW.height }) +
  at(LOGO.width - wordmark.width - wordmark.left, 88, shape(wordmark.path, textColor));

/** Paw above the name, in a box of 600 by 330. */
export const stackedLogo = (pawColor: string, textColor: string, light: string) =>
  at(200, 0, paw(pawColor, light), { scale: 1 }) +
  at((600 - wordmark.width) / 2 - wordmark.left, 320, shape(wordmark.path, textColor));

export const brand = { pawColor: palette.teal, textColor: palette.tealDeep, light: palette.yellow };
