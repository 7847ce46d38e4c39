import { getProfileName, isCouple } from '../../model/profiles';
import type { Profile } from '../../model/records/profiles';

/** The values of a text that speaks of a sitter, or in the plural of a couple. */
export const namesOf = (profile: Partial<Profile>) => ({
  count: isCouple(profile) ? 2 : 1,
  name: getProfileName(profile),
});
