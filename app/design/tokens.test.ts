import { hexToRgb, hexToRgbParts, rgbToHex, transparentize } from './theme/colors';
import { Palette } from './theme/Palette';
import { safeArea } from './theme/safeArea';
import { Font, Size } from './tokens';

test('colours, fonts and sizes are found by their level', () => {
  const teal: { color(level?: number): string | undefined } = new Palette('#00A69B', { 100: '#E7FFF4' });
  expect([teal.color(), teal.color(100), teal.color(200)]).toEqual(['#00A69B', '#E7FFF4', undefined]);
  expect([Font.Title.size(600), Font.Title.lineHeight(600), Font.Body.size(300)]).toEqual([24, 36, 14]);
  expect([Size.Padding['2.5'], Size.Padding[12], Size.Padding.Base]).toEqual([20, 96, 24]);
});

test('the colour of a pressed element is lighter than a dark shade, and darker than a light one', () => {
  expect(new Palette('#000000').isDark()).toBe(true);
  expect(new Palette('#000000').pressColor()).toBe('#3d3d3d');
  expect(new Palette('#FFFFFF').pressColor()).toBe('#e0e0e0');
});

test.each([
  // The window is as tall as the screen, so the whole inset remains.
  [{ window: 812, screen: 812, bar: undefined, bottom: 34 }, 34],
  // The window reaches under the status bar and the navigation bar, with the same result.
  [{ window: 812, screen: 812, bar: 24, bottom: 48 }, 48],
  // The navigation bar is below the window, so nothing remains.
  [{ window: 740, screen: 812.5, bar: 24.4, bottom: 48 }, 0],
  [{ window: 740, screen: 812, bar: 24, bottom: 0 }, 0],
])('the bottom safe area of %o is %i', ({ window, screen, bar, bottom }, expected) => {
  const metrics = {
    window: { width: 375, height: window },
    screen: { width: 375, height: screen },
    statusBarHeight: bar,
    insets: { top: 24, bottom },
  };
  expect(safeArea(metrics)).toEqual({ Top: 24, Bottom: expected });
});

test('colours are read in three or six digits, and anything else stays as it is', () => {
  expect(hexToRgb('#fff')).toBe('rgb(255, 255, 255)');
  expect(hexToRgb('red')).toBe('red');
  expect(hexToRgbParts('12345')).toBeNull();
  expect(transparentize('#000000', 0)).toBe('rgba(0, 0, 0, 0)');
  expect(rgbToHex(0, 166, 155)).toBe('#00a69b');
});
