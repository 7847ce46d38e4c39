/*
 * Builds the titled sections of a pet's page from one record. Candidates are put together in a
 * fixed order and filtered at the end, so the result can be shown as it is.
 */
import type { Pet } from '../../../model/records/listings';
import { texts } from '../../../texts/texts';

export type PetSection = { title: string; pills: readonly string[]; paragraphs: string[] };

/** In UTF-16 code units. */
const LONGEST_GENERAL_INFORMATION = 11184;

/** The owner's texts about a pet, in the order of its page. Sections without content are left out. */
export function petSections(pet: Pet): PetSection[] {
  const { title } = texts.scene.pet;
  // `text || []` makes `flatMap` drop undefined and empty strings alike: no cleaning text beside
  // 'Brush' gives the single paragraph 'Brush'.
  const section = (heading: string, ...written: (string | undefined)[]) => ({
    title: heading,
    pills: [],
    paragraphs: written.flatMap((text) => text || []),
  });
  // The filter adds up pills and paragraphs, so a personality of ['calm'] without any text still
  // keeps its section.
  return [
    section(title.generalInformation, pet.generalInformation?.slice(0, LONGEST_GENERAL_INFORMATION)),
    section(title.healthInformation, pet.healthInformation),
    section(title.feedingInstructions, pet.feedingInstructions),
    section(title.exerciseAndPlay, pet.exerciseAndPlay),
    {
      ...section(title.personality, pet.personalityOther, pet.personalityExtra),
      pills: pet.personality ?? [],
    },
    section(title.cleaning, pet.cleaning, pet.toiletAndGrooming),
    section(title.houseRules, pet.houseRules),
    section(title.likesDislikesInformation, pet.likesDislikesInformation),
    section(title.otherInformation, pet.otherInformation),
  ].filter(({ pills, paragraphs }) => pills.length + paragraphs.length > 0);
}
