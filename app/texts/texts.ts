import { AppConfig } from '../config/AppConfig';
import { device } from '../platform/device';
import { englishTexts, LANGUAGE_CODE } from './english/englishTexts';
import { Localization } from './Localization';

export type Texts = Localization & typeof englishTexts;

/**
 * The texts that members read, by key, such as `texts.toast.linkCopied`. `docs/add-a-text.md` explains how to use them.
 */
export const texts = new Localization(
  { [LANGUAGE_CODE]: englishTexts },
  AppConfig.defaultLocale,
  device.locale,
) as Texts;
