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

/** Spreads texts evenly from 0 to below 1. The same text always gives the same number (FNV-1a hash). */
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
  /** Whether the experiment is on for the member. */
  enabled: boolean;
  experimentOverride?: VariationName | null;
}

/**
 * The variation that a member sees. If the experiment is off, everybody sees the control. Otherwise a member always
 * sees the same variation.
 */
export function getVariationForExperimentalFeature(decision: Decision): VariationName {
  const { experiment, userId, enabled, experimentOverride } = decision;
  if (!enabled) return VARIATION_NAMES.control;
  const variations = Object.values(VARIATION_NAMES).slice(0, experiment.numberOfVariations);
  if (experimentOverride && variations.includes(experimentOverride)) return experimentOverride;
  // The name is there twice because the hash mixes the beginning of a text best. In front of the id, it spreads the
  // members differently for each experiment. After the id, it separates ids that differ only at their end.
  const seed = `${experiment.name}:${userId}:${experiment.name}`;
  return variations[Math.floor(fractionOf(seed) * variations.length)];
}
