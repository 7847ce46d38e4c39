import { AppConfig } from '../../../config/AppConfig';
import { Size } from '../../../design/tokens';

const { width } = AppConfig.window;

/** The sizes of the cards for sits and dates. The next card is partly visible at the window's edge. */
export const CARD_WIDTH = Math.trunc(width * 0.829);
export const CARD_MARGIN = Math.trunc((width - CARD_WIDTH - Size.Padding.Base) / 4);
export const START_AND_END_CARD_MARGIN = CARD_MARGIN + Size.Padding.Base;
export const PAGE_WIDTH = CARD_WIDTH + 2 * CARD_MARGIN;

export const IMAGE_HEIGHT = Math.trunc(CARD_WIDTH * 0.617);
export const SITTER_CARD_HEIGHT = IMAGE_HEIGHT + 180;
export const OWNER_CARD_HEIGHT = 372;

/** On a narrower window, a card has no room for a countdown beside its title. */
export const SHOW_COUNTDOWN = width >= 375;
