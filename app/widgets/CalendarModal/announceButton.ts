import { screenReader } from '../../platform/screenReader';
import { texts } from '../../texts/texts';

/** For a screen reader, the button that a choice brings into the footer comes without a word, behind a year of days. */
export const announceButton = (name: string) =>
  screenReader.announce(texts.format(texts.label.lastButton, name));
