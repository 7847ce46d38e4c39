/** A vector animation in the format of the Lottie player. */
export type AnimationDocument = {
  v: string;
  fr: number;
  ip: number;
  op: number;
  w: number;
  h: number;
  layers: object[];
};

/**
 * Each document is loaded when it is first played. Only the players may import this table, because in a browser the
 * documents become part of the script that imports it.
 */
export const animations = {
  get loaderPawGrey(): AnimationDocument {
    return require('../assets/generated/animations/loaderPawGrey.json');
  },
  get loaderPawPink(): AnimationDocument {
    return require('../assets/generated/animations/loaderPawPink.json');
  },
  get complicationSitter(): AnimationDocument {
    return require('../assets/generated/animations/complicationSitter.json');
  },
  get datesOwner(): AnimationDocument {
    return require('../assets/generated/animations/datesOwner.json');
  },
  get feedback(): AnimationDocument {
    return require('../assets/generated/animations/feedback.json');
  },
  get noDatesOwner(): AnimationDocument {
    return require('../assets/generated/animations/noDatesOwner.json');
  },
  get ownerUnApprovedListing(): AnimationDocument {
    return require('../assets/generated/animations/ownerUnApprovedListing.json');
  },
  get review(): AnimationDocument {
    return require('../assets/generated/animations/review.json');
  },
  get successOwner(): AnimationDocument {
    return require('../assets/generated/animations/successOwner.json');
  },
  get successSitterFinished(): AnimationDocument {
    return require('../assets/generated/animations/successSitterFinished.json');
  },
  get successSitterSecured(): AnimationDocument {
    return require('../assets/generated/animations/successSitterSecured.json');
  },
  get unsuccessfulOwner(): AnimationDocument {
    return require('../assets/generated/animations/unsuccessfulOwner.json');
  },
  get unsuccessfulSitter(): AnimationDocument {
    return require('../assets/generated/animations/unsuccessfulSitter.json');
  },
  get welcomeGuide(): AnimationDocument {
    return require('../assets/generated/animations/welcomeGuide.json');
  },
  get surprise(): AnimationDocument {
    return require('../assets/generated/animations/surprise.json');
  },
} as const;

export type AnimationName = keyof typeof animations;
