import { Palette } from '../tokens';
import {
  activeColorProps,
  backgroundToTextStyleProps,
  colorPropToColor,
  colorPropToGradientSettings,
  colorToBackgroundStyleProps,
  colorToBorderStyleProps,
  sizeStyleProps,
  textStyleProps,
  textStylePropToColor,
} from './colorProps';

const { Primary, Quaternary, Utility } = Palette;

test('the first colour in the fixed order wins, not the one written first', () => {
  expect(backgroundToTextStyleProps({ grey: true, white: true })).toEqual({ color: Utility.White.color() });
  expect(textStyleProps({ facebookBlue: true, whiteText: true })).toEqual({ color: Utility.White.color() });
  expect(backgroundToTextStyleProps({ grey: false })).toBeNull();
});

test('the dark primary is darker as a text style only', () => {
  expect(backgroundToTextStyleProps({ darkPrimaryColor: true })).toEqual({ color: Primary.color(700) });
  expect(textStylePropToColor({ darkPrimaryTextColor: true })).toBe(Primary.color());
});

test('each function leaves out the colours that have no meaning for it', () => {
  expect(backgroundToTextStyleProps({ transparent: true })).toBeNull();
  expect(colorToBorderStyleProps({ transparent: true })).toEqual({ borderColor: 'transparent' });
  expect(colorToBackgroundStyleProps({ lightYellow: true })).toBeNull();
  expect(colorPropToColor({ lightYellow: true })).toBe(Quaternary.color(300));
  expect(activeColorProps({ lightYellow: true, transparent: true, primaryTextColor: true })).toEqual({
    primaryTextColor: true,
  });
});

test('gradients and sizes follow their flags', () => {
  expect(colorPropToGradientSettings({ vertical: true, horizontal: true, primaryColor: true })).toEqual({
    start: { x: 0, y: 0 },
    end: { x: 0, y: 1 },
    locations: [0.35, 1.3],
    colors: [Primary.color(), Primary.color(700)],
  });
  expect(colorPropToGradientSettings()).toMatchObject({ end: { x: 1, y: 0.3 }, locations: [0, 1] });
  expect(sizeStyleProps({ big: true, small: true }, { small: { height: 1 }, big: { height: 2 } })).toEqual({
    height: 1,
  });
  expect(sizeStyleProps({ big: true })).toEqual({});
});
