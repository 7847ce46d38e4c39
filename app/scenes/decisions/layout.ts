import { AppConfig } from '../../config/AppConfig';

/** Free space below centred content, which lifts it above the middle. */
export const FOOTER_SIZE = 200;

/** On the narrowest phones, longer captions fit their buttons in the small size only. */
export const FITTING_TEXT = { smallText: AppConfig.isNarrow };
