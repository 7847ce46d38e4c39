/*
 * Lists the files of the artwork, each with a function that produces its content. Fonts,
 * animations, map data and pictures all take this one form, so a caller can read the names without
 * rendering anything and then make the files it wants. Pictures are drawn as SVG and turned into
 * pixels by sharp.
 */
import sharp from 'sharp';
import { LAST_COARSE_ZOOM } from '../app/platform/map/browserMap/townRow';
import { GAZETTEER } from '../sandbox/marketplace/gazetteer';
import { animations } from './animations/animations';
import { picture } from './drawing/svg';
import { fonts } from './fonts';
import { gazetteer } from './gazetteer';
import { appIcons } from './pictures/appIcon';
import type { Drawing } from './pictures/drawing';
import { fullScreenPictures } from './pictures/fullScreen';
import { markPictures } from './pictures/marks';
import { scenePictures } from './pictures/scenes';
import { townRows } from './towns';

type Work = { file: string; make: () => Promise<Buffer | string> };

function pixels(file: string, { frame, draw }: Drawing, width: number) {
  // The height follows from the frame: one of 200 by 100 at a width of 300 becomes 150 high.
  const height = Math.round((width * frame.height) / frame.width);
  const drawn = sharp(Buffer.from(picture(frame, width, height, draw())));
  // JPEG has no transparency, so the drawing is laid on white first.
  return file.endsWith('.jpg')
    ? drawn
        .flatten({ background: '#FFFFFF' })
        .jpeg({ quality: 86, chromaSubsampling: '4:4:4', mozjpeg: true })
        .toBuffer()
    : drawn.png({ palette: true, quality: 92, effort: 4 }).toBuffer();
}

/**
 * Only `.png` is replaced, so a drawing with `ownSize` needs that ending; otherwise its three
 * densities would share one name.
 */
const withDensity = (file: string, density: number) =>
  density === 1 ? file : file.replace('.png', `@${density}x.png`);

function picturesOf(drawings: Record<string, Drawing>): Work[] {
  return Object.entries(drawings).flatMap(([file, drawing]) =>
    (drawing.ownSize ? [1, 2, 3] : [1]).map((density) => ({
      file: withDensity(file, density),
      make: () => pixels(file, drawing, drawing.pixels * density),
    })),
  );
}

/** Every file of artwork and how it is made. */
export const artwork = (): Work[] => [
  ...fonts(),
  ...Object.entries(animations).map(([name, draw]) => ({
    file: `animations/${name}.json`,
    make: async () => JSON.stringify(draw()),
  })),
  { file: 'map/coarseTowns.json', make: async () => JSON.stringify(townRows(LAST_COARSE_ZOOM)) },
  { file: 'map/fineTowns.json', make: async () => JSON.stringify(townRows()) },
  { file: GAZETTEER, make: async () => gazetteer() },
  ...picturesOf({ ...fullScreenPictures, ...scenePictures, ...markPictures, ...appIcons }),
];
