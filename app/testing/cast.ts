import type { Control } from '../../sandbox/server/control';

/** The owner and the sitter of the quiet world, with open dates and a sit that they have behind them. */
export function castOf({ make, marketplace }: Control) {
  const [owner, sitter] = ['owner', 'sitter'].map((side) => marketplace.memberByEmail(`${side}@example.com`));
  const profile = sitter && marketplace.profileOf(sitter.id);
  if (!owner || !sitter || !profile) throw new Error('This world has no owner and no sitter.');
  const [home] = marketplace.listingsOf(owner.id);
  const sit = make.sit(home, { from: 10, to: 17 });
  const past = make.sit(home, { from: -20, to: -13, sitter });
  return { make, owner, sitter, profile, home, sit, past };
}

export type Cast = ReturnType<typeof castOf>;
