import { Asset } from 'expo-asset';
import { AppConfig } from '../../config/AppConfig';
import { Font } from '../tokens';
import { faces, icons } from './fontFiles';

const { Regular, SemiBold, ExtraBold } = Font.Weight;
const WEIGHTS = { 'Poppins-Regular': Regular, 'Poppins-SemiBold': SemiBold, 'Poppins-ExtraBold': ExtraBold };

async function load(family: string, file: number, weight = 'normal') {
  const face = new FontFace(family, `url(${Asset.fromModule(file).uri})`, { weight });
  document.fonts.add(await face.load());
}

/** The families are named as on the phone that the browser stands for. */
export async function loadFonts(): Promise<void> {
  const names = Object.keys(faces) as (keyof typeof faces)[];
  await Promise.all([
    load('kindlewick', icons.kindlewick),
    ...names.map((name) =>
      AppConfig.isIOS ? load('Poppins', faces[name], WEIGHTS[name]) : load(name, faces[name]),
    ),
  ]);
}
