import type { Profile, Reference } from '../../marketplace/records';

/** What sitters tell of themselves. */
export interface SitterWords extends Pick<Profile, 'occupation' | 'verificationLevel' | 'animals' | 'title'> {
  age: number;
  partner?: { firstName: string; age: number; occupation: string };
  /** Who else comes along, as the app asks for it: "4-7 years". */
  children?: string[];
  town: string;
  introduction: string;
  /** Why they do it. */
  motivation: string;
  /** What they have done before. */
  experience: string;
  /** Where they would like to go. */
  countries: readonly string[];
  references: readonly (readonly [firstName: string, type: Reference['type'], words: string])[];
}

/** A sitter of the community. */
export interface Sitter extends SitterWords {
  name: string;
  /** What they write to the first homes they apply for; {owner} and {pets} stand for the names. */
  letters: readonly [string, string];
}
