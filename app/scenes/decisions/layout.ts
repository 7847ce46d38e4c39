import { AppConfig } from '../../config/AppConfig';

/** Free space below centred content, which lifts it above the middle. */
export const FOOTER_SIZE = 200;

/** On the narrowest phones, longer captions fit their buttons only in small text. */
export const FITTING_TEXT = { smallText: AppConfig.isNarrow };
