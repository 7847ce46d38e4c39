import type { AnimationName } from '../../texts/animations';

const PAW = 4 / 3;
const ILLUSTRATION = 5 / 6;

/** Width divided by height. If several animations are set, `Animation` plays the last one in this table. */
export const ANIMATIONS_ASPECT_RATIO: Readonly<Record<AnimationName, number>> = {
  loaderPawGrey: PAW,
  loaderPawPink: PAW,
  complicationSitter: ILLUSTRATION,
  datesOwner: ILLUSTRATION,
  feedback: ILLUSTRATION,
  review: ILLUSTRATION,
  noDatesOwner: ILLUSTRATION,
  ownerUnApprovedListing: ILLUSTRATION,
  successOwner: ILLUSTRATION,
  successSitterFinished: ILLUSTRATION,
  successSitterSecured: ILLUSTRATION,
  unsuccessfulOwner: ILLUSTRATION,
  unsuccessfulSitter: ILLUSTRATION,
  welcomeGuide: ILLUSTRATION,
  surprise: 1,
};
