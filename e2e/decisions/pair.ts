import type { Sandbox } from '../../sandbox/start';
import type { Phone } from '../phone';

/** The quiet world's owner and sitter, who have had nothing to do with each other yet. */
export function pairOf({ control: { marketplace, make, clock } }: Sandbox) {
  const [owner, sitter] = ['owner', 'sitter'].map((side) => marketplace.memberByEmail(`${side}@example.com`));
  const profile = sitter && marketplace.profileOf(sitter.id);
  if (!owner || !sitter || !profile) throw new Error('This world has no owner and no sitter.');
  const [home] = marketplace.listingsOf(owner.id);
  return { marketplace, make, clock, owner, sitter, profile, home };
}

export async function agree(phone: Phone, question: string) {
  await phone.sees(question);
  await phone.press('OK');
}
