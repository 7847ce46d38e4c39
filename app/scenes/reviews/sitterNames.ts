import { getProfileName, isCouple } from '../../model/profiles';
import type { Profile } from '../../model/records/profiles';

/** The values for a text about a sitter, which uses the plural for a couple. */
export const namesOf = (profile: Partial<Profile>) => ({
  count: isCouple(profile) ? 2 : 1,
  name: getProfileName(profile),
});
