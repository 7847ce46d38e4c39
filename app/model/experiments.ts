/** The variations that an experiment may show a member; two-way experiments use the first two. */
export const VARIATION_NAMES = {
  control: 'control',
  variation1: 'variation1',
  variation2: 'variation2',
} as const;
export type VariationName = (typeof VARIATION_NAMES)[keyof typeof VARIATION_NAMES];

export interface Experiment {
  /** Also the flag that switches the experiment on. */
  name: string;
  numberOfVariations: 2 | 3;
}

export const createExperiment = ({ name, isABCTest }: { name: string; isABCTest: boolean }): Experiment => ({
  name,
  numberOfVariations: isABCTest ? 3 : 2,
});

/** Evenly spread from 0 to below 1, and always the same for one text (FNV-1a). */
function fractionOf(text: string) {
  let hash = 0x811c9dc5;
  for (let index = 0; index < text.length; index += 1) {
    hash = Math.imul(hash ^ text.charCodeAt(index), 0x01000193);
  }
  return (hash >>> 0) / 2 ** 32;
}

interface Decision {
  experiment: Experiment;
  userId: string;
  /** The service has the experiment on for the member. */
  enabled: boolean;
  experimentOverride?: VariationName | null;
}

/** Everybody sees the control of an experiment that is off; one that is on gives each member always the same. */
export function getVariationForExperimentalFeature(decision: Decision): VariationName {
  const { experiment, userId, enabled, experimentOverride } = decision;
  if (!enabled) return VARIATION_NAMES.control;
  const variations = Object.values(VARIATION_NAMES).slice(0, experiment.numberOfVariations);
  if (experimentOverride && variations.includes(experimentOverride)) return experimentOverride;
  // The hash mixes what comes early best: the name before the id parts members anew for each experiment, the name
  // after it parts neighbouring ids.
  const seed = `${experiment.name}:${userId}:${experiment.name}`;
  return variations[Math.floor(fractionOf(seed) * variations.length)];
}
