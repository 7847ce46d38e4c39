export const uiConstants = {
  TRANSPARENT: 'transparent',

  FONT_WEIGHT: '400',
  FONT_WEIGHT_BOLD: '700',

  BORDER_RADIUS: 10,
  BORDER_RADIUS_BIG: 24,
  BORDER_RADIUS_SMALL: 5,

  BUTTON_WIDTH: 200,

  /** The bigger the name, the more transparent the element. */
  OPACITY_TINY: 0.95,
  OPACITY_SMALL: 0.85,
  OPACITY_LESS: 0.75,
  OPACITY: 0.6,
  OPACITY_MID: 0.5,
  OPACITY_MORE: 0.4,
  OPACITY_BIG: 0.35,
  OPACITY_BIGGER: 0.2,
  OPACITY_BIGGEST: 0.1,
} as const;
