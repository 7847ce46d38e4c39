import type { Contact, PlaceOfInterest } from '../../../model/records/welcomeGuide';
import type { Texts } from '../../../texts/texts';

export type TitleKey = keyof Texts['scene']['welcomeGuide']['titles'];

/** A block without a `type` is only a heading for the blocks that follow it. */
export type BlockBody =
  | { type?: undefined }
  | { type: 'text'; data?: string }
  | { type: 'list'; data?: readonly (string | undefined)[] }
  | { type: 'contact'; data?: Contact; renderContactName?: boolean }
  | { type: 'neighbourhood'; data: PlaceOfInterest };

/** Each text is given by its key or, if there is none, as a `…Raw` text that is shown unchanged. */
export type BlockFrame = {
  title?: TitleKey;
  titleRaw?: string;
  subtitle?: TitleKey;
  subtitleRaw?: string;
  /** A small note below the body. */
  label?: TitleKey;
  labelRaw?: string;
  /** The block begins a group, which has a larger gap above it. */
  newSection?: boolean;
  /** The gap below the headings. */
  bottomPadding?: number;
  /** Adds a line below the headings. */
  hasTitleBorder?: boolean;
  /** Adds a gap and a line after the block. */
  hasBorder?: boolean;
  /** Adds only the gap after the block. */
  withBottomSpacer?: boolean;
};

/** Every page of a guide is a column of blocks. */
export type Block = BlockFrame & BlockBody;
