import { palette } from './palette';
import { at, disc, line, oval, type Random, rect, shape } from './svg';

type Coat = { wall: string; roof: string; door: string; trim: string };

export const coats: readonly Coat[] = [
  { wall: '#FFF3D6', roof: '#AD005D', door: '#00857D', trim: '#FFFFFF' },
  { wall: '#FFFFFF', roof: '#25549C', door: '#AD005D', trim: '#DAEEE9' },
  { wall: '#F9DCEB', roof: '#74438F', door: '#006263', trim: '#FFFFFF' },
  { wall: '#DDF3EE', roof: '#006263', door: '#E0A100', trim: '#FFFFFF' },
  { wall: '#FFE5A8', roof: '#8C3A6B', door: '#25549C', trim: '#FFFFFF' },
  { wall: '#E4DAF5', roof: '#3A6BB8', door: '#AD005D', trim: '#FFFFFF' },
];

const GLASS = '#9BE3F2';
const GLOW = '#FFE08A';

function pane(x: number, y: number, width: number, height: number, trim: string, glass = GLASS) {
  return (
    rect(x - 3, y - 3, width + 6, height + 6, trim, 3) +
    rect(x, y, width, height, glass, 1.5) +
    shape(`M${x} ${y + height}L${x + width * 0.7} ${y}H${x}Z`, '#FFFFFF', 0.35) +
    rect(x + width / 2 - 1.25, y, 2.5, height, trim) +
    rect(x, y + height / 2 - 1.25, width, 2.5, trim)
  );
}

const flowerBox = (x: number, y: number, width: number) => {
  let blooms = '';
  for (let i = 4; i < width; i += 7) {
    blooms +=
      disc(x + i, y - 2, 4, i % 2 ? '#2DA88F' : '#56C6A8') +
      disc(x + i, y - 5, 2.6, i % 3 ? '#E05A9B' : '#FFC000');
  }
  return blooms + rect(x, y, width, 7, '#9A6149', 2);
};

const doorway = (x: number, width: number, height: number, coat: Coat) =>
  shape(
    `M${x - 4} 0v${-height}a${width / 2 + 4} ${width / 2 + 4} 0 0 1 ${width + 8} 0v${height}z`,
    coat.trim,
  ) +
  shape(`M${x} 0v${-height}a${width / 2} ${width / 2} 0 0 1 ${width} 0v${height}z`, coat.door) +
  disc(x + width / 2, -height - 1, width * 0.2, GLOW) +
  disc(x + width - 6, -height * 0.45, 2.2, palette.yellow) +
  rect(x - 8, -4, width + 16, 5, '#C9C6D2', 2);

const shadow = (width: number) => oval(0, 0, width, 9, palette.tealDeep, 0.18);

function cottage(coat: Coat) {
  return (
    shadow(112) +
    rect(34, -160, 18, 46, '#C9897A', 2) +
    rect(31, -164, 24, 7, '#A96A5D', 2) +
    shape('M-78 0V-88L0 -150L78 -88V0Z', coat.wall) +
    shape('M0 -150L78 -88V0H0Z', palette.ink, 0.05) +
    line('M-92 -82L0 -154L92 -82', coat.roof, 16) +
    disc(0, -108, 13, coat.trim) +
    disc(0, -108, 9.5, GLOW) +
    pane(-62, -70, 30, 32, coat.trim) +
    flowerBox(-66, -34, 38) +
    pane(32, -70, 30, 32, coat.trim) +
    flowerBox(28, -34, 38) +
    doorway(-14, 28, 42, coat)
  );
}

function farmhouse(coat: Coat) {
  return (
    shadow(138) +
    rect(-84, -138, 16, 36, '#C9897A', 2) +
    rect(-108, -84, 216, 84, coat.wall, 2) +
    shape('M-122 -80L-96 -128H96L122 -80Z', coat.roof) +
    shape('M-96 -128H96L100 -120H-100Z', '#FFFFFF', 0.16) +
    shape('M-30 -84V-112L0 -138L30 -112V-84Z', coat.wall) +
    line('M-38 -106L0 -139L38 -106', coat.roof, 10) +
    pane(-10, -108, 20, 20, coat.trim, GLOW) +
    pane(-92, -62, 26, 30, coat.trim) +
    pane(-54, -62, 22, 30, coat.trim) +
    pane(32, -62, 22, 30, coat.trim) +
    pane(66, -62, 26, 30, coat.trim) +
    flowerBox(-96, -28, 34) +
    flowerBox(62, -28, 34) +
    doorway(-14, 28, 38, coat)
  );
}

function cabin(coat: Coat) {
  let planks = '';
  for (let y = -14; y > -150; y -= 16) {
    const half = 92 * (1 + y / 168);
    planks += line(`M${-half} ${y}H${half}`, '#7A4B3A', 2, 0.35);
  }
  return (
    shadow(116) +
    shape('M-96 0L0 -166L96 0Z', '#B77C5C') +
    planks +
    line('M-104 0L0 -176L104 0', coat.roof, 15) +
    shape('M-30 -70L0 -122L30 -70Z', coat.trim) +
    shape('M-23 -74L0 -113L23 -74Z', GLOW) +
    pane(-56, -48, 24, 26, coat.trim) +
    pane(32, -48, 24, 26, coat.trim) +
    doorway(-14, 28, 38, coat)
  );
}

function villa(coat: Coat) {
  return (
    shadow(130) +
    rect(-104, -88, 208, 88, '#FFFFFF', 4) +
    rect(-30, -142, 116, 58, '#FFFFFF', 4) +
    rect(-38, -148, 132, 10, coat.roof, 4) +
    rect(-112, -94, 78, 10, coat.roof, 4) +
    rect(4, -88, 100, 88, palette.ink, 4, 0.04) +
    pane(-12, -124, 32, 30, coat.trim) +
    pane(38, -124, 32, 30, coat.trim) +
    rect(-90, -66, 44, 40, coat.trim, 3) +
    rect(-87, -63, 38, 34, GLASS, 2) +
    shape('M-87 -29L-60 -63H-87Z', '#FFFFFF', 0.35) +
    pane(42, -66, 42, 36, coat.trim) +
    flowerBox(38, -26, 50) +
    line('M-104 -92V-112M-86 -92V-112M-68 -92V-112M-50 -92V-112M-108 -112H-38', palette.greyLight, 4) +
    doorway(-18, 30, 42, coat)
  );
}

/** A row of three narrow houses, as in an old town. */
function terrace(coat: Coat, random: Random) {
  const row = [random.pick(coats), coat, random.pick(coats)];
  return (
    shadow(136) +
    row
      .map((one, index) => {
        const middle = index === 1;
        const tall = middle ? 150 : 126;
        return at(
          (index - 1) * 82,
          0,
          rect(-40, -tall, 80, tall, one.wall, 2) +
            shape(`M-44 ${-tall + 2}L0 ${-tall - 42}L44 ${-tall + 2}Z`, one.roof) +
            disc(0, -tall - 12, 8, GLOW) +
            pane(-28, -tall + 16, 20, 28, one.trim) +
            pane(8, -tall + 16, 20, 28, one.trim) +
            pane(8, -56, 20, 30, one.trim) +
            flowerBox(4, -22, 28) +
            (middle ? pane(-28, -98, 20, 28, one.trim) + pane(8, -98, 20, 28, one.trim) : '') +
            at(-18, 0, doorway(-11, 22, 38, one)),
        );
      })
      .join('')
  );
}

function apartments(coat: Coat, random: Random) {
  let flats = '';
  for (let floor = 0; floor < 4; floor++) {
    const y = -186 + floor * 36;
    for (const x of [-66, -20, 26]) {
      flats += pane(x, y, 38, 22, coat.trim, random.chance(0.3) ? GLOW : GLASS);
      flats += random.chance(0.5) ? flowerBox(x, y + 24, 38) : '';
    }
  }
  return (
    shadow(112) +
    rect(-84, -200, 168, 200, coat.wall, 4) +
    rect(0, -200, 84, 200, palette.ink, 4, 0.05) +
    rect(-92, -208, 184, 14, coat.roof, 5) +
    rect(24, -228, 34, 22, coat.roof, 3) +
    flats +
    pane(-66, -38, 34, 26, coat.trim) +
    pane(32, -38, 34, 26, coat.trim) +
    doorway(-14, 28, 24, coat)
  );
}

export const houses = { cottage, farmhouse, cabin, villa, terrace, apartments };

export type HouseKind = keyof typeof houses;

/** A house on the ground at (x, y); at scale 1 it is about 200 wide. */
export function house(
  kind: HouseKind,
  x: number,
  y: number,
  random: Random,
  { scale = 1, coat = random.pick(coats) } = {},
) {
  return at(x, y, houses[kind](coat, random), { scale });
}
