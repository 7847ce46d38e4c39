import { luminance, mix } from './colors';

type State = 'hover' | 'press' | 'disabled';

/** The share of white (on a dark shade) or black (on a light one) that a state mixes in. */
const STATE_WEIGHTS: Record<State, { dark: number; light: number }> = {
  hover: { dark: 0.12, light: 0.06 },
  press: { dark: 0.24, light: 0.12 },
  disabled: { dark: 0.36, light: 0.24 },
};

/** The shades of a colour, by level. 500 is the colour itself. */
export class Palette<Level extends number = never> {
  private readonly shades: Partial<Record<number, string>>;
  private readonly darkness = new Map<number, boolean>();
  private readonly stateColors = new Map<string, string>();

  constructor(base: string, shades?: Record<Level, string>) {
    this.shades = { 500: base, ...shades };
  }

  color(level?: Level | 500): string;
  color(level: number): string | undefined;
  color(level = 500): string | undefined {
    return this.shades[level];
  }

  hoverColor(level = 500) {
    return this.stateColor('hover', level);
  }

  pressColor(level = 500) {
    return this.stateColor('press', level);
  }

  disabledColor(level = 500) {
    return this.stateColor('disabled', level);
  }

  isDark(level = 500): boolean {
    const known = this.darkness.get(level);
    if (known !== undefined) {
      return known;
    }
    const dark = luminance(this.shades[level] ?? '') < 0.5;
    this.darkness.set(level, dark);
    return dark;
  }

  private stateColor(state: State, level: number): string | undefined {
    const color = this.shades[level];
    const key = `${state} ${level}`;
    if (color && !this.stateColors.has(key)) {
      const { dark, light } = STATE_WEIGHTS[state];
      this.stateColors.set(
        key,
        this.isDark(level) ? mix(dark, color, '#ffffff') : mix(light, color, '#000000'),
      );
    }
    return this.stateColors.get(key);
  }
}
