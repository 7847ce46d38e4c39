import { AppConfig } from '../../config/AppConfig';
import { ICON_FONT_FILE, RANGES, type Range, textFontFile, WEIGHTS } from './browserFonts';

function add(family: string, file: string, descriptors?: FontFaceDescriptors) {
  const face = new FontFace(family, `url(/${file})`, descriptors);
  document.fonts.add(face);
  return face;
}

/** The font families have the same names as on the phone that the browser simulates. */
const addText = (name: string, weight: string, range: Range) =>
  add(AppConfig.isIOS ? 'Poppins' : name, textFontFile(weight, range), {
    weight: AppConfig.isIOS ? weight : 'normal',
    unicodeRange: RANGES[range].map(([from, to]) => `U+${from.toString(16)}-${to.toString(16)}`).join(),
    display: 'swap',
  });

export async function loadFonts(): Promise<void> {
  const awaited = [add('kindlewick', ICON_FONT_FILE)];
  for (const [name, weight] of Object.entries(WEIGHTS)) {
    awaited.push(addText(name, weight, 'latin'));
    addText(name, weight, 'other');
  }
  await Promise.all(awaited.map((face) => face.load()));
}
