import { hang, stand } from '../drawing/figure';
import { fur } from '../drawing/fur';
import { palette } from '../drawing/palette';
import { brand, LOGO, logo, PAW, paw, stackedLogo } from '../drawing/paw';
import { bust, lookOf } from '../drawing/people';
import { at, disc, line, oval, rect, shape } from '../drawing/svg';
import type { Drawing } from './drawing';
import companyLogos from './marks.json';

const SPOT = { width: 128, height: 128 };

/** A small image on a soft round background. `pixels` is three times the width in points at which the app shows it. */
const spot = (ground: string, content: () => string, pixels = 384): Drawing => ({
  frame: SPOT,
  pixels,
  draw: () => disc(64, 64, 62, ground) + content(),
});

const grounds = { teal: '#DAEEE9', lilac: '#EADFFA', cream: '#FFEFC2', sky: '#D6F2FA', blush: '#FBE0EE' };

const sign = (x: number, y: number, size: number, color: string, mark = 'M-9 0L-3 7L9 -6') =>
  at(x, y, disc(0, 0, 17, '#FFFFFF') + disc(0, 0, 14.5, color) + line(mark, '#FFFFFF', 4), {
    scale: size / 30,
  });

const page = (x: number, y: number, turn: number, content: string) =>
  at(x, y, rect(-28, -36, 56, 72, '#FFFFFF', 6) + content, { turn });

const writing = (y: number, width: number, color = palette.greyLight) => rect(-20, y, width, 5, color, 2.5);

const spots: Record<string, Drawing> = {
  'img/icons/welcome-guide-shared.png': spot(
    grounds.teal,
    () =>
      hang('open-book', 60, 70, 92) + hang('house-with-garden', 62, 42, 46) + sign(102, 98, 34, palette.teal),
  ),
  'img/icons/reminders.png': spot(
    grounds.cream,
    () => hang('alarm-clock', 60, 64, 90) + stand('cat', 98, 118, 50, { colors: fur.silver }),
  ),
  'img/icons/security.png': spot(
    grounds.sky,
    () => stand('house', 56, 108, 94) + hang('key', 98, 84, 52, { turn: 20 }),
  ),
  'img/empty-state/empty.png': spot(
    grounds.teal,
    () =>
      oval(72, 103, 34, 5, palette.tealDeep, 0.14) +
      stand('dog', 76, 104, 78, { colors: fur.ginger }) +
      hang('magnifying-glass-tilted-right', 27, 52, 36, { turn: -14 }),
  ),
  'img/empty-state/notyet_cat.png': spot(
    grounds.blush,
    () =>
      oval(64, 96, 46, 5, palette.tealDeep, 0.14) +
      stand('cat', 46, 96, 72, { flip: true, colors: fur.ginger }) +
      stand('hourglass-not-done', 97, 96, 42),
  ),
  'img/empty-state/notyet_dog.png': spot(
    grounds.lilac,
    () =>
      oval(64, 96, 46, 5, palette.tealDeep, 0.14) +
      stand('dog', 46, 96, 72, { flip: true, colors: fur.chestnut }) +
      stand('hourglass-not-done', 97, 96, 42),
  ),
  'img/app-feedback/leave-review.png': spot(
    grounds.cream,
    () =>
      at(64, 48, rect(-46, -28, 92, 48, '#FFFFFF', 14) + shape('M-14 18L-4 34L10 18Z', '#FFFFFF')) +
      [0, 1, 2, 3, 4].map((n) => hang('star', 31 + n * 16.5, 44, 18)).join('') +
      stand('dog-face', 64, 124, 54),
  ),
  'img/app-feedback/leave-feedback.png': spot(
    grounds.sky,
    () =>
      at(
        64,
        50,
        rect(-42, -30, 84, 52, '#FFFFFF', 14) +
          shape('M-14 20L-4 36L10 20Z', '#FFFFFF') +
          rect(-28, -16, 56, 6, palette.greyLight, 3) +
          rect(-28, -3, 38, 6, palette.greyLight, 3),
      ) + hang('pencil', 98, 84, 52),
  ),
  'img/app-feedback/app-enjoy.png': spot(
    grounds.blush,
    () =>
      rect(38, 18, 52, 92, palette.ink, 10) +
      rect(42, 24, 44, 80, '#FFFFFF', 6) +
      at(51, 48, paw(palette.magenta, '#FFFFFF'), { scale: 0.13 }) +
      hang('red-heart', 98, 34, 30, { turn: 12 }) +
      hang('red-heart', 28, 78, 20, { turn: -14 }),
  ),
};

const GUIDANCE_PIXELS = 192;

const guidance: Record<string, Drawing> = {
  References: spot(
    grounds.cream,
    () => page(56, 62, -6, writing(-20, 40) + writing(-8, 30) + writing(4, 36)) + hang('star', 92, 88, 54),
    GUIDANCE_PIXELS,
  ),
  Profile: spot(
    grounds.teal,
    () =>
      `<clipPath id="round"><circle cx="64" cy="64" r="62"/></clipPath><g clip-path="url(#round)">${bust(64, 122, lookOf('woman', ['olive', 'brown-bob', 'magenta-tee'], 'guidance'), { scale: 0.34 })}</g>`,
    GUIDANCE_PIXELS,
  ),
  Pets: spot(
    grounds.blush,
    () => stand('dog-face', 46, 104, 68) + stand('cat-face', 90, 110, 56),
    GUIDANCE_PIXELS,
  ),
  Connect: spot(
    grounds.sky,
    () => stand('house', 50, 106, 82) + hang('handshake', 92, 84, 58),
    GUIDANCE_PIXELS,
  ),
  Experience: spot(grounds.lilac, () => hang('sports-medal', 64, 62, 88), GUIDANCE_PIXELS),
  Plan: spot(
    grounds.teal,
    () => hang('world-map', 58, 66, 82) + hang('round-pushpin', 86, 44, 50),
    GUIDANCE_PIXELS,
  ),
};

const shield =
  'M0 -50C16 -39 32 -35 44 -35V4C44 30 24 46 0 56C-24 46 -44 30 -44 4V-35C-32 -35 -16 -39 0 -50Z';

const verification = (color: string, light: string, stars: number): Drawing => ({
  frame: SPOT,
  pixels: 256,
  draw: () =>
    at(
      64,
      62,
      shape(shield, light) +
        at(0, 1, shape(shield, color), { scale: 0.84 }) +
        line('M-18 -2L-5 12L20 -14', '#FFFFFF', 9) +
        Array.from({ length: stars }, (_, n) => hang('star', (n - (stars - 1) / 2) * 16, 31, 15)).join(''),
      { scale: 1.1 },
    ),
});

const own = (width: number, height: number, pixels: number, draw: () => string): Drawing => ({
  frame: { width, height },
  pixels,
  draw,
});

const PIN = { width: 40, height: 48 };
const drop = 'M20 46C18 42 3 31 3 19A17 17 0 0 1 37 19C37 31 22 42 20 46Z';

const pin = (fill: string, edge: string, inner: string, light: string): Drawing => ({
  frame: PIN,
  pixels: 40,
  ownSize: true,
  draw: () =>
    `<path d="${drop}" fill="${fill}" stroke="${edge}" stroke-width="2.5"/>` +
    at(10.6, 8.6, paw(inner, light), { scale: 0.094 }),
});

const star = 'M48 9L60 34L87 38L67 57L72 85L48 71L24 85L29 57L9 38L36 34Z';

const outlined = (path: string, fill: string, stroke: string) =>
  `<path d="${path}" fill="${fill}" stroke="${stroke}" stroke-width="6" stroke-linejoin="round"/>`;

type Company = keyof typeof companyLogos;

/** The logo of another company, as large as fits into the box. */
function mark(name: Company, x: number, y: number, width: number, height: number) {
  const { body, width: wide, height: high } = companyLogos[name];
  const scale = Math.min(width / wide, height / high);
  return `<g transform="translate(${x + (width - wide * scale) / 2} ${y + (height - high * scale) / 2}) scale(${scale})">${body}</g>`;
}

const paymentCard = (name: Company, fill = '#FFFFFF', height = 48): Drawing =>
  own(
    120,
    76,
    240,
    () =>
      rect(1, 1, 118, 74, palette.greyLight, 9) +
      rect(2.5, 2.5, 115, 71, fill, 8) +
      mark(name, 18, 38 - height / 2, 84, height),
  );

export const markPictures: Record<string, Drawing> = {
  ...spots,
  ...Object.fromEntries(
    Object.entries(guidance).map(([name, drawing]) => [`img/application-guidance/${name}.png`, drawing]),
  ),
  'img/verification-badges/basic.png': verification(palette.blue, '#CFE0F7', 1),
  'img/verification-badges/standard.png': verification(palette.teal, '#C9EBE5', 2),
  'img/verification-badges/enhanced.png': verification(palette.purple, palette.lilac, 3),
  'img/logo/logo-paw.png': own(PAW.width, PAW.height, 256, () => paw(brand.pawColor, brand.light)),
  'img/logo/logo-paw--white.png': own(PAW.width, PAW.height, 256, () => paw('#FFFFFF', brand.light)),
  'img/logo/logo_horizontal.png': own(LOGO.width, LOGO.height, 1080, () =>
    logo(brand.pawColor, brand.textColor, brand.light),
  ),
  'logo/logo_intro.png': own(600, 330, 720, () => stackedLogo(brand.pawColor, brand.textColor, brand.light)),
  'img/icons/stars/select_star.png': own(96, 96, 96, () => outlined(star, palette.yellow, palette.yellow)),
  'img/icons/stars/unselect_star.png': own(96, 96, 96, () => outlined(star, '#FFFFFF', palette.greyLight)),
  'img/icons/ticks/select_tick.png': own(
    96,
    96,
    96,
    () => disc(48, 48, 44, palette.teal) + line('M28 50L42 64L69 35', '#FFFFFF', 9),
  ),
  'img/icons/ticks/unselect_tick.png': own(
    96,
    96,
    96,
    () =>
      disc(48, 48, 44, palette.greyLight) +
      disc(48, 48, 38, '#FFFFFF') +
      line('M28 50L42 64L69 35', palette.greyLight, 9),
  ),
  'img/icons/map/map-pin-unselected.png': pin('#FFFFFF', palette.teal, palette.teal, '#FFFFFF'),
  'img/icons/map/map-pin-selected.png': pin(palette.magenta, '#FFFFFF', '#FFFFFF', palette.yellow),
  // The app writes the number of listings five points above the middle of the image.
  'img/icons/map/map-cluster-pin.png': {
    frame: { width: 48, height: 48 },
    pixels: 48,
    ownSize: true,
    draw: () =>
      `<path d="M24 45C21 41 6 32 6 19A18 18 0 0 1 42 19C42 32 27 41 24 45Z" fill="${palette.tealDark}" stroke="#FFFFFF" stroke-width="2.5"/>` +
      disc(24, 19, 13.5, palette.teal, 0.55),
  },
  'img/icons/google.png': own(24, 24, 96, () => mark('google', 1, 1, 22, 22)),
  'img/3rd-party/Apple_Pay_Mark.png': paymentCard('applePay'),
  'img/3rd-party/Google_Pay_Mark.png': paymentCard('googlePay'),
  'img/cards/card_amex.png': paymentCard('amex', '#006FCF', 70),
  'img/cards/card_mastercard.png': paymentCard('mastercard'),
  'img/cards/card_visa.png': paymentCard('visa'),
};
