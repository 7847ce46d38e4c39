import type { Sandbox } from '../sandbox/start';

/** The owner and the sitter of the quiet world. They have no conversation or sit yet. */
export function pairOf({ control }: Sandbox) {
  const { marketplace, make, clock } = control;
  const [owner, sitter] = ['owner', 'sitter'].map((side) => control.member(side));
  const profile = marketplace.profileOf(sitter.id);
  if (!profile) throw new Error('The sitter has no profile.');
  const [home] = marketplace.listingsOf(owner.id);
  return { marketplace, make, clock, owner, sitter, profile, home };
}
