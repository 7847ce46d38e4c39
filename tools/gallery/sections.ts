import { buttons } from './examples/buttons';
import { colors } from './examples/colors';
import { forms } from './examples/forms';
import { headers } from './examples/headers';
import { icons } from './examples/icons';
import { layout } from './examples/layout';
import { listRows } from './examples/listRows';
import { motion } from './examples/motion';
import { texts } from './examples/texts';
import type { Examples } from './examples/types';

/** Everything that the gallery shows: title → examples. A new widget gets a file in examples/ and a row here. */
export const sections: Record<string, Examples> = {
  Colours: colors,
  Texts: texts,
  Layout: layout,
  Icons: icons,
  Buttons: buttons,
  'List rows': listRows,
  Motion: motion,
  Forms: forms,
  Headers: headers,
};
