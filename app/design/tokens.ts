import type { TextStyle, ViewStyle } from 'react-native';
import { AppConfig } from '../config/AppConfig';
import { device } from '../platform/device';
import { Font as TypeScale } from './theme/Font';
import { Palette as ColorScale } from './theme/Palette';
import { safeArea } from './theme/safeArea';

/**
 * These colours are repeated in `artwork/drawing/palette.ts`, `app.config.ts`, `public/index.html`,
 * `animation/AnimationPlayer.web.tsx` and `platform/map/`: change them there too.
 */
export const Palette = {
  Primary: new ColorScale('#00A69B', { 900: '#003F49', 700: '#006263', 300: '#DAEEE9', 100: '#E7FFF4' }),
  Secondary: new ColorScale('#74438F', { 300: '#DCC8FF' }),
  Tertiary: new ColorScale('#25549C', { 300: '#78E7FF' }),
  Quaternary: new ColorScale('#FFC000', { 300: '#FFF8E2' }),
  Accent: new ColorScale('#AD005D', { 300: '#FFDAFF' }),
  Utility: {
    Grey: new ColorScale('#82808E', {
      900: '#2E2C42',
      700: '#585668',
      300: '#D5D5D9',
      200: '#EAEAEC',
      100: '#F5F5F6',
    }),
    Black: new ColorScale('#000000'),
    White: new ColorScale('#FFFFFF'),
    Error: new ColorScale('#B00020'),
    Focus: new ColorScale('#2CB0DC'),
    Highlight: new ColorScale('#29D3C5'),
  },
  External: {
    Facebook: new ColorScale('#3557B3'),
  },
};

/** `true` means semi-bold. Without a value, or with false, the text is regular. */
export type TypeFace = 'extraBold' | 'semiBold' | boolean | null;

/** On iOS all weights belong to one font family. On Android each weight is a family of its own. */
function GetPlatformFontFamilyAndWeight(weight?: TypeFace): Pick<TextStyle, 'fontFamily' | 'fontWeight'> {
  const face = weight === 'extraBold' ? 'ExtraBold' : weight ? 'SemiBold' : 'Regular';
  if (AppConfig.platformOS !== 'ios') {
    return { fontFamily: `Poppins-${face}` };
  }
  return face === 'Regular'
    ? { fontFamily: 'Poppins' }
    : { fontFamily: 'Poppins', fontWeight: Font.Weight[face] };
}

export const Font = {
  Weight: { Regular: '400', SemiBold: '600', ExtraBold: '800' } as const,
  Title: new TypeScale(20, 30, { 600: 24, 700: 40 }, { 600: 36, 700: 48 }),
  Body: new TypeScale(16, 28, { 200: 10, 300: 14 }, { 200: 16, 300: 24 }),
  GetPlatformFontFamilyAndWeight,
};

const SafeArea = safeArea(device);

const TOP_NAVIGATION_HEIGHT = 44;
const BOTTOM_NAVIGATION_HEIGHT = 48;

/** All in layout points. */
export const Size = {
  Avatar: { Smaller: 40, Small: 48, Base: 64, Medium: 96, Double: 128, Big: 164 },
  ButtonHeight: { Smaller: 40, Small: 44, Base: 48, Big: 56, Bigger: 64 },
  ButtonWidth: { Smallest: 100, Tiny: 120, Smaller: 140, Small: 150, Base: 200, Wide: 260 },
  InputHeight: { Base: 48 },
  Icon: { Tiny: 12, Smaller: 16, Small: 20, Base: 24, Big: 28, Bigger: 32, Badge: 40 },
  /** Spacing in units of 8 points, and names for the common sizes. */
  Padding: {
    0: 0,
    0.25: 2,
    0.5: 4,
    1: 8,
    1.5: 12,
    2: 16,
    2.5: 20,
    3: 24,
    3.5: 28,
    4: 32,
    5: 40,
    6: 48,
    7: 56,
    8: 64,
    9: 72,
    10: 80,
    11: 88,
    12: 96,
    Tiny: 8,
    Small: 16,
    Base: 24,
    Big: 32,
  },
  SafeArea,
  TopNavigation: {
    Height: TOP_NAVIGATION_HEIGHT,
    TotalHeight: TOP_NAVIGATION_HEIGHT + SafeArea.Top,
  },
  BottomNavigation: {
    Height: BOTTOM_NAVIGATION_HEIGHT,
    /** Includes the safe area, on Android too: there the app may reach under the system's navigation bar. */
    AbsoluteHeight: BOTTOM_NAVIGATION_HEIGHT + SafeArea.Bottom,
  },
};

export const DefaultDropShadowStyle: ViewStyle = {
  shadowColor: '#737373',
  shadowOffset: { width: 0, height: 7 },
  shadowOpacity: 0.21,
  shadowRadius: 7.68,
  elevation: 10,
};
