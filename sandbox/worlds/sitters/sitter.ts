import type { Profile, Reference } from '../../marketplace/records';

/** A sitter's own texts and data. */
export interface SitterWords extends Pick<Profile, 'occupation' | 'verificationLevel' | 'animals' | 'title'> {
  age: number;
  partner?: { firstName: string; age: number; occupation: string };
  /** Children who come along, by the age groups of the app, such as "4-7 years". */
  children?: string[];
  town: string;
  introduction: string;
  /** A text about the sitter's reasons for sitting. */
  motivation: string;
  /** A text about earlier experience. */
  experience: string;
  /** The countries in which the sitter would like to sit. */
  countries: readonly string[];
  references: readonly (readonly [firstName: string, type: Reference['type'], words: string])[];
}

/** A sitter of the community. */
export interface Sitter extends SitterWords {
  name: string;
  /** The messages of the sitter's first applications. {owner} and {pets} are replaced by the names. */
  applicationTexts: readonly [string, string];
}
