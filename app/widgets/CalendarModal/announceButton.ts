import { screenReader } from '../../platform/screenReader';
import { texts } from '../../texts/texts';

/**
 * Announces the button that appears in the footer after a selection. A screen reader wouldn't mention it, and the
 * member would have to swipe through a year of days to find it.
 */
export const announceButton = (name: string) =>
  screenReader.announce(texts.format(texts.label.lastButton, name));
