const ASCII_LETTERS_AND_DIGITS = /^[a-zA-Z\d]+$/;

/** Loose on purpose: only the server knows whether an address exists. */
export const emailValidatorHelper = (value: string): boolean =>
  value.split('@').length === 2 && /.+@.+\..+$/.test(value);

export const passwordValidatorHelper = (value: string): boolean =>
  minimumCharactersLongValidatorHelper(value, 7);

export const toBeTruthyValidatorHelper = (value: unknown): boolean => Boolean(value);

export const alphanumericValidatorHelper = (value: string): boolean => ASCII_LETTERS_AND_DIGITS.test(value);

export const exactlyCharactersLongValidatorHelper = (value: string, length: number): boolean =>
  value.length === length;

export const minimumCharactersLongValidatorHelper = (value: string, length: number): boolean =>
  value.length >= length;

export const maximumCharactersLongValidatorHelper = (value: string, length: number): boolean =>
  value.length <= length;

/** @public */
export const alphanumericEightValidatorHelper = (value: string): boolean =>
  alphanumericValidatorHelper(value) && exactlyCharactersLongValidatorHelper(value, 8);

export const alphanumericEightToTwentyValidatorHelper = (value: string): boolean =>
  alphanumericValidatorHelper(value) &&
  minimumCharactersLongValidatorHelper(value, 8) &&
  maximumCharactersLongValidatorHelper(value, 20);
