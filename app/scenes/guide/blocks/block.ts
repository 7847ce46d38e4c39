import type { Contact, PlaceOfInterest } from '../../../model/records/welcomeGuide';
import type { Texts } from '../../../texts/texts';

export type TitleKey = keyof Texts['scene']['welcomeGuide']['titles'];

/** A block without a `type` only heads those that follow it. */
export type BlockBody =
  | { type?: undefined }
  | { type: 'text'; data?: string }
  | { type: 'list'; data?: readonly (string | undefined)[] }
  | { type: 'contact'; data?: Contact; renderContactName?: boolean }
  | { type: 'neighbourhood'; data: PlaceOfInterest };

/** A `…Raw` text is shown as it is, where no key is given. */
export type BlockFrame = {
  title?: TitleKey;
  titleRaw?: string;
  subtitle?: TitleKey;
  subtitleRaw?: string;
  /** A small note under the body. */
  label?: TitleKey;
  labelRaw?: string;
  /** It opens a group, with a larger gap above. */
  newSection?: boolean;
  /** The gap under the headings. */
  bottomPadding?: number;
  /** A line under the headings. */
  hasTitleBorder?: boolean;
  /** A gap and a line after the block. */
  hasBorder?: boolean;
  /** The gap without the line. */
  withBottomSpacer?: boolean;
};

/** Every page of a guide is a column of these. */
export type Block = BlockFrame & BlockBody;
