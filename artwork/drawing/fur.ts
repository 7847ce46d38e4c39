/** The original drawings of dogs and cats use these three browns. A coat replaces them by other colours. */
const coat = (main: string, dark: string, light: string): Record<string, string> => ({
  '#f3ad61': main,
  '#d3883e': dark,
  '#ffdea7': light,
});

export const fur = {
  ginger: coat('#F3AD61', '#D3883E', '#FFDEA7'),
  chestnut: coat('#B9744A', '#8F5335', '#F2D2B0'),
  black: coat('#5A4A55', '#3C313A', '#C9B8B4'),
  white: coat('#F4ECE3', '#D3C5B8', '#FFFFFF'),
  silver: coat('#A9A6B4', '#7F7C8D', '#E6E4EC'),
  sand: coat('#E9C58F', '#C99A5B', '#FFF3DC'),
};
