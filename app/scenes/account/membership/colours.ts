/*
 * Gives each membership type a colour; a type without an entry fails to compile.
 */
import { Palette } from '../../../design/tokens';
import type { MembershipType } from '../../../model/enums';

export const COLOURS: Record<MembershipType, string> = {
  homeowner: Palette.Primary.color(),
  housesitter: Palette.Primary.color(),
  combined: Palette.Quaternary.color(),
};
