import { AppConfig } from '../../../config/AppConfig';
import { Size } from '../../../design/tokens';

export const HEADER_MAX_SIZE = Size.SafeArea.Top + 76;
export const DATES_BAR_HEIGHT = 44;

export const DEFAULT_LINE_HEIGHT = 20.5;
export const MAX_NUM_OF_LINES = AppConfig.window.height >= 640 ? 4.5 : 2;

/** How far the list must be pulled past its newest message to load newer ones. */
export const PULL_TO_REFRESH_OFFSET = 90;
