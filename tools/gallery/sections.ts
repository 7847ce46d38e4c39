import { buttons } from './examples/buttons';
import { calendar } from './examples/calendar';
import { carousels } from './examples/carousels';
import { choices } from './examples/choices';
import { collapsingHeaders } from './examples/collapsingHeaders';
import { colors } from './examples/colors';
import { dates } from './examples/dates';
import { dialogs } from './examples/dialogs';
import { forms } from './examples/forms';
import { headers } from './examples/headers';
import { icons } from './examples/icons';
import { layout } from './examples/layout';
import { listRows } from './examples/listRows';
import { lists, longList } from './examples/lists';
import { maps } from './examples/maps';
import { messages } from './examples/messages';
import { mosaic } from './examples/mosaic';
import { motion } from './examples/motion';
import { people } from './examples/people';
import { photoViewer } from './examples/photos';
import { pictures } from './examples/pictures';
import { ratings } from './examples/ratings';
import { sits } from './examples/sits';
import { tabBars } from './examples/tabBars';
import { texts } from './examples/texts';
import type { Examples } from './examples/types';
import { writing } from './examples/writing';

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
  'Collapsing headers': collapsingHeaders,
  Pictures: pictures,
  Mosaic: mosaic,
  People: people,
  Ratings: ratings,
  Dialogs: dialogs,
  Writing: writing,
  Messages: messages,
  Choices: choices,
  Dates: dates,
  Sits: sits,
  Lists: lists,
  'Long list': longList,
  Carousels: carousels,
  Calendar: calendar,
  'Tab bars': tabBars,
  'Photo viewer': photoViewer,
  Maps: maps,
};
