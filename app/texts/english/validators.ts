export const validators = {
  minimumOfEightCharacters: 'must be 8 characters',
  minimumOfEightMaximumOfTwentyCharacters: 'must be between 8 and 20 characters',
  numbersAndLettersOnly: 'contain numbers & letters only',
};
