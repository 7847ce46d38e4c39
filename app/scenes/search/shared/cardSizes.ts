import { AppConfig } from '../../../config/AppConfig';
import { Font, Size } from '../../../design/tokens';
import { BORDER_WIDTH } from '../../../widgets/AvatarPhoto';

const { width } = AppConfig.window;
const { Tiny, Small, Base } = Size.Padding;

/** How far the owner's avatar overlaps the picture of a listing's card. */
export const AVATAR_OVERLAP = (Size.Avatar.Small + BORDER_WIDTH) / 2;

const TEXTS_HEIGHT = Font.Body.lineHeight() + Tiny + Font.Title.lineHeight() + Tiny + Size.Icon.Small;

/** The sizes of a listing's card: `big` in a list, `small` on the map. */
export const cardMargin = Base;
export const cardWidth = { big: width - 2 * cardMargin, small: Math.max(200, 0.6 * width) };
export const imageHeight = { big: (cardWidth.big * 2) / 3, small: (cardWidth.small * 2) / 3 };
export const cardHeight = {
  big: imageHeight.big + AVATAR_OVERLAP + TEXTS_HEIGHT,
  small: imageHeight.small + Small + TEXTS_HEIGHT,
};

/** The width of a sitter's card. Two fit side by side. */
export const CARD_WIDTH = (width - (2 * Base + Small)) / 2;
