import { View } from 'react-native';
import { Body } from '../../../app/design/Body';
import { Row } from '../../../app/design/Row';
import { Spacer } from '../../../app/design/Spacer';
import type { BackgroundColorProps } from '../../../app/design/theme/colorProps';
import { DefaultDropShadowStyle, Palette } from '../../../app/design/tokens';
import type { Examples } from './types';

const scales = { ...Palette.Utility, ...Palette.External, ...Palette };
const levels = [100, 200, 300, 500, 700, 900];

const flags: (keyof BackgroundColorProps)[] = [
  'white',
  'whiteOff',
  'grey',
  'accentColor',
  'primaryColor',
  'yellow',
  'darkGrey',
  'darkPrimaryColor',
  'lightGrey',
  'lightAccentColor',
  'lightPrimaryColor',
  'lightYellow',
  'lightestGrey',
  'lightestPrimaryColor',
];

export const colors: Examples = {
  'Palette, levels 100 to 900': Object.entries(scales).map(([name, scale]) =>
    'color' in scale ? (
      <Row key={name} middle>
        <Body xSmall darkGrey style={{ width: 80, paddingLeft: 8 }}>
          {name}
        </Body>
        {levels.map((level) => (
          <Spacer key={level} flex height={24} background={scale.color(level)} />
        ))}
      </Row>
    ) : null,
  ),
  'Colour flags, as background and as text': flags.map((flag) => (
    <Row key={flag} middle>
      <Spacer width={40} height={24} {...{ [flag]: true }} />
      <Spacer horizontal={8} background="#D5D5D9">
        <Body small bold {...{ [flag]: true }}>
          {flag}
        </Body>
      </Spacer>
    </Row>
  )),
  'Drop shadow': (
    <View
      style={[{ margin: 24, height: 60, borderRadius: 10, backgroundColor: 'white' }, DefaultDropShadowStyle]}
    />
  ),
};
