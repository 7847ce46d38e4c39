import { type ColorValue, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { Palette } from '../tokens';
import { uiConstants } from '../uiConstants';

const { Primary, Accent, Quaternary, Utility, External } = Palette;

/**
 * The colour flags in their three forms: for a background, a text and a border. If several flags are set, the
 * first row here wins.
 */
const colorFlags = [
  { background: 'white', text: 'whiteText', border: 'whiteBorder', color: Utility.White.color() },
  { background: 'whiteOff', text: 'whiteOffText', border: 'whiteOffBorder', color: Utility.Grey.color(100) },
  { background: 'transparent', text: null, border: 'transparentBorder', color: uiConstants.TRANSPARENT },
  { background: 'grey', text: 'greyText', border: 'greyBorder', color: Utility.Grey.color() },
  {
    background: 'accentColor',
    text: 'accentTextColor',
    border: 'accentBorderColor',
    color: Accent.color(),
  },
  {
    background: 'primaryColor',
    text: 'primaryTextColor',
    border: 'primaryBorderColor',
    color: Primary.color(),
  },
  { background: 'yellow', text: 'yellowText', border: 'yellowBorder', color: Quaternary.color() },
  { background: 'darkGrey', text: 'darkGreyText', border: 'darkGreyBorder', color: Utility.Grey.color(900) },
  {
    background: 'darkPrimaryColor',
    text: 'darkPrimaryTextColor',
    border: 'darkPrimaryBorderColor',
    color: Primary.color(),
  },
  {
    background: 'lightGrey',
    text: 'lightGreyText',
    border: 'lightGreyBorder',
    color: Utility.Grey.color(300),
  },
  {
    background: 'lightAccentColor',
    text: 'lightAccentTextColor',
    border: 'lightAccentBorderColor',
    color: Accent.color(),
  },
  {
    background: 'lightPrimaryColor',
    text: 'lightPrimaryTextColor',
    border: 'lightPrimaryBorderColor',
    color: Primary.color(300),
  },
  {
    background: 'lightYellow',
    text: 'lightYellowText',
    border: 'lightYellowBorder',
    color: Quaternary.color(300),
  },
  {
    background: 'lightestGrey',
    text: 'lightestGreyText',
    border: 'lightestGreyBorder',
    color: Utility.Grey.color(200),
  },
  {
    background: 'lightestPrimaryColor',
    text: 'lightestPrimaryTextColor',
    border: 'lightestPrimaryBorderColor',
    color: Primary.color(100),
  },
  { background: 'facebookBlue', text: null, border: null, color: External.Facebook.color() },
] as const;

type ColorFlag = (typeof colorFlags)[number];
type Name = ColorFlag['background'];
type Flags<Names extends string> = { [name in Names]?: boolean };

export type BackgroundColorProps = Flags<Exclude<Name, 'facebookBlue'>>;
export type TextColorProps = Flags<NonNullable<ColorFlag['text']>>;
export type BorderColorProps = Flags<NonNullable<ColorFlag['border']>>;
/** The background colours of buttons, which also include Facebook's blue. */
export type ButtonColorProps = BackgroundColorProps & { facebookBlue?: boolean };
export type ColorProps = ButtonColorProps & TextColorProps & BorderColorProps;

export type SizeFlag = 'smaller' | 'small' | 'medium' | 'big' | 'bigger';
export type SizeProps = Flags<SizeFlag | 'fullWidth'>;

const perColorFlag = <Value>(value: (colorFlag: ColorFlag) => Value) =>
  Object.fromEntries(colorFlags.map((colorFlag) => [colorFlag.background, value(colorFlag)])) as Record<
    Name,
    Value
  >;

const backgroundStyles: Record<Name, ViewStyle> = StyleSheet.create(
  perColorFlag((colorFlag) => ({ backgroundColor: colorFlag.color })),
);
const borderStyles: Record<Name, ViewStyle> = StyleSheet.create(
  perColorFlag((colorFlag) => ({ borderColor: colorFlag.color })),
);
/** `darkPrimaryColor` differs from `primaryColor` only as a text colour. */
const textStyles: Record<Name, TextStyle> = StyleSheet.create(
  perColorFlag((colorFlag) => ({
    color: colorFlag.background === 'darkPrimaryColor' ? Primary.color(700) : colorFlag.color,
  })),
);

type Target = 'background' | 'text' | 'border';
type Props = ColorProps | null | undefined;

/** The first row whose flag for the target is set. */
function firstSet(props: Props, target: Target, excluded: readonly Name[]): ColorFlag | undefined {
  if (!props) {
    return undefined;
  }
  return colorFlags.find((colorFlag) => {
    const flag = colorFlag[target];
    return flag !== null && props[flag] && !excluded.includes(colorFlag.background);
  });
}

const styleOf =
  <Style>(styles: Record<Name, Style>, target: Target, excluded: readonly Name[] = []) =>
  (props: Props): Style | null => {
    const colorFlag = firstSet(props, target, excluded);
    return colorFlag ? styles[colorFlag.background] : null;
  };

const colorOf =
  (target: Target, excluded: readonly Name[]) =>
  (props: Props): string | null =>
    firstSet(props, target, excluded)?.color ?? null;

export const backgroundToTextStyleProps = styleOf(textStyles, 'background', ['transparent']);
export const colorToBackgroundStyleProps = styleOf(backgroundStyles, 'background', [
  'lightAccentColor',
  'lightYellow',
]);
export const backgroundStyleProps = styleOf(backgroundStyles, 'background', [
  'lightAccentColor',
  'lightYellow',
  'facebookBlue',
]);
/** @public */
export const colorToTextStyleProps = styleOf(textStyles, 'background', ['transparent', 'facebookBlue']);
export const colorToBorderStyleProps = styleOf(borderStyles, 'background');
export const borderStyleProps = styleOf(borderStyles, 'border');

/** The style for the text colour flag that is set. Without one, `facebookBlue` also colours the text. */
export function textStyleProps(props: Props): TextStyle | null {
  const colorFlag = firstSet(props, 'text', []);
  return colorFlag ? textStyles[colorFlag.background] : props?.facebookBlue ? textStyles.facebookBlue : null;
}

/** @public */
export function colourBackgroundPropsToWhiteText(props: Props): TextStyle | null {
  const colorFlag = firstSet(props, 'background', ['white', 'whiteOff', 'transparent', 'facebookBlue']);
  return colorFlag ? textStyles.white : null;
}

export const colorPropToColor = colorOf('background', ['transparent']);
export const backgroundStylePropToColor = colorOf('background', ['transparent', 'facebookBlue']);
export const textStylePropToColor = colorOf('text', []);
/** @public */
export const borderStylePropToColor = colorOf('border', ['transparent']);

/** The colour flags that a widget passes on, so that its child has the same colours. */
export function activeColorProps(props: Props): ColorProps {
  const active: ColorProps = {};
  const excluded: readonly Name[] = ['transparent', 'lightAccentColor', 'lightYellow', 'facebookBlue'];
  for (const target of ['background', 'text', 'border'] as const) {
    for (const colorFlag of colorFlags) {
      const flag = colorFlag[target];
      if (flag !== null && props?.[flag] && !excluded.includes(colorFlag.background)) {
        active[flag] = true;
      }
    }
  }
  return active;
}

/** @public */
export const hasBorderStyleProps = (props: ColorProps): boolean => Boolean(borderStyleProps(props));

const LIGHT_BACKGROUNDS = [
  'white',
  'whiteOff',
  'lightGrey',
  'lightAccentColor',
  'lightPrimaryColor',
  'lightYellow',
  'lightestGrey',
  'lightestPrimaryColor',
] as const;

/** @public */
export const isDarkBackgroundStyleProps = (props: ColorProps): boolean =>
  !LIGHT_BACKGROUNDS.some((flag) => props[flag]);

/**
 * Has an entry for each colour flag, undefined if the flag isn't set. For use in a list of styles.
 * @public
 */
export const backgroundToBorderStyleProps = (props: ColorProps): (ViewStyle | undefined)[] =>
  colorFlags
    .filter((colorFlag) => colorFlag.background !== 'facebookBlue')
    .map((colorFlag) => (props[colorFlag.background] ? borderStyles[colorFlag.background] : undefined));

type Point = { x: number; y: number };
export type GradientSettings = {
  start: Point;
  end: Point;
  locations: readonly [number, number];
  colors: readonly [ColorValue, ColorValue];
};

const gradients = [
  { flag: 'accentColor', colors: [Accent.color(300), Accent.color()] },
  { flag: 'primaryColor', colors: [Primary.color(), Primary.color(700)] },
  { flag: 'yellow', colors: [Quaternary.color(300), Quaternary.color()] },
] as const;

export function colorPropToGradientSettings(
  props?: (ColorProps & { vertical?: boolean; horizontal?: boolean }) | null,
): GradientSettings {
  const gradient = gradients.find(({ flag }) => props?.[flag]);
  const start = { x: 0, y: 0 };
  if (!gradient) {
    const white = Utility.White.color();
    return { start, end: { x: 1, y: 0.3 }, locations: [0, 1], colors: [white, white] };
  }
  const end = props?.vertical ? { x: 0, y: 1 } : { x: 1, y: props?.horizontal ? 0 : 0.3 };
  // The gradient ends before it has fully reached the second colour.
  return { start, end, locations: [0.35, 1.3], colors: gradient.colors };
}

const SIZE_FLAGS: readonly SizeFlag[] = ['smaller', 'small', 'medium', 'big', 'bigger'];

export function sizeStyleProps<Style extends object>(
  props?: SizeProps | null,
  styles?: { [flag in SizeFlag]?: Style } | null,
): Style | Record<string, never> {
  const flag = SIZE_FLAGS.find((name) => props?.[name]);
  return (flag && styles?.[flag]) ?? {};
}
