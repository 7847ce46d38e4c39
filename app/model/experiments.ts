/** The variations that an experiment may show a member; two-way experiments use the first two. */
export const VARIATION_NAMES = {
  control: 'control',
  variation1: 'variation1',
  variation2: 'variation2',
} as const;
export type VariationName = (typeof VARIATION_NAMES)[keyof typeof VARIATION_NAMES];
