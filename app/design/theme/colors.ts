export type RgbParts = { r: number; g: number; b: number };

/** Null when the text is no 3- or 6-digit hexadecimal colour. */
export function hexToRgbParts(hex: string): RgbParts | null {
  const short = /^#?([\da-f])([\da-f])([\da-f])$/i.exec(hex);
  const digits = short
    ? short.slice(1).map((digit) => digit + digit)
    : /^#?(..)(..)(..)$/.exec(hex)?.slice(1);
  if (!digits?.every((pair) => /^[\da-f]{2}$/i.test(pair))) {
    return null;
  }
  const [r, g, b] = digits.map((pair) => Number.parseInt(pair, 16));
  return { r, g, b };
}

export function hexToRgb(hex: string): string {
  const parts = hexToRgbParts(hex);
  return parts ? `rgb(${parts.r}, ${parts.g}, ${parts.b})` : hex;
}

export function hexToRgba(hex: string, opacity: number): string {
  const parts = hexToRgbParts(hex);
  return parts ? `rgba(${parts.r}, ${parts.g}, ${parts.b}, ${opacity})` : hex;
}

/**
 * `opacity` is the opacity of the result, not the part that is taken away.
 * @alias
 */
export const transparentize = hexToRgba;

export function rgbToHex(r: number, g: number, b: number): string {
  return `#${(0x1000000 + r * 0x10000 + g * 0x100 + b).toString(16).slice(1)}`;
}

/** `weight` is the share of `other` in the result, from 0 to 1. */
export function mix(weight: number, hex: string, other: string): string {
  const from = hexToRgbParts(hex);
  const to = hexToRgbParts(other);
  if (!from || !to) {
    return hex;
  }
  const channel = (name: keyof RgbParts) => Math.round(from[name] + (to[name] - from[name]) * weight);
  return rgbToHex(channel('r'), channel('g'), channel('b'));
}

/** Relative luminance as WCAG defines it: 0 is black, 1 is white. */
export function luminance(hex: string): number {
  const parts = hexToRgbParts(hex);
  if (!parts) {
    return 0;
  }
  const linear = (channel: number) => {
    const share = channel / 255;
    return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  };
  return 0.2126 * linear(parts.r) + 0.7152 * linear(parts.g) + 0.0722 * linear(parts.b);
}
