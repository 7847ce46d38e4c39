import { useState } from 'react';
import { View } from 'react-native';
import { Body } from '../../../app/design/Body';
import { Button, type ButtonProps } from '../../../app/design/Button';
import { IconButton, type IconButtonProps } from '../../../app/design/IconButton';
import { Row } from '../../../app/design/Row';
import { Spacer } from '../../../app/design/Spacer';
import { Palette } from '../../../app/design/tokens';
import { long } from './texts';
import type { Examples } from './types';

/** Counts its presses, to show the guard against double presses. */
function Counted(props: Partial<ButtonProps>) {
  const [count, setCount] = useState(0);
  return (
    <Spacer horizontal={24}>
      <Button text={`Pressed ${count}`} onPress={() => setCount(count + 1)} testID="example" {...props} />
    </Spacer>
  );
}

const button = (props: Partial<ButtonProps>) => <Counted text="Send message" {...props} />;

const iconButton = (props: IconButtonProps) => (
  <IconButton key={JSON.stringify(props)} icon="favourite" onPress={() => {}} {...props} />
);

export const buttons: Examples = {
  'primary, counting': <Counted primaryColor />,
  secondary: button({ secondary: true, primaryColor: true }),
  'secondary without border': button({ secondary: true, noBorder: true, accentColor: true }),
  'opacityStyle, a selected chip': button({
    opacityStyle: true,
    color: Palette.Primary.color(700),
    style: { borderColor: Palette.Primary.color() },
  }),
  'small, big, bigger': (
    <>
      {button({ small: true, darkGrey: true })}
      <Spacer top={8} />
      {button({ big: true, darkGrey: true })}
      <Spacer top={8} />
      {button({ bigger: true, darkGrey: true })}
    </>
  ),
  'fixed width, in a column': (
    <Spacer center>
      <Button primaryColor width={260} text="Confirm" onPress={() => {}} />
    </Spacer>
  ),
  'two side by side': (
    <Row>
      <Button primaryColor text="Accept" onPress={() => {}} />
      <Spacer left={8} />
      <Button
        secondary
        accentColor
        text="Decline this application"
        lines={1}
        ellipsize="tail"
        onPress={() => {}}
      />
    </Row>
  ),
  'glyph after the label': button({ secondary: true, darkGrey: true, icon: 'chevron-right' }),
  'glyph before the label, centred': button({
    facebookBlue: true,
    whiteText: true,
    icon: 'facebookLetter',
    leftIcon: true,
    iconSpace: 8,
    spaceBetweenChildren: false,
    centered: true,
  }),
  'tag after the label': button({ secondary: true, darkGrey: true, textTag: 'NEW', icon: 'chevron-right' }),
  'long label': button({ primaryColor: true, text: long }),
  'long label, one line': button({ primaryColor: true, text: long, lines: 1, ellipsize: 'tail' }),
  loading: button({ primaryColor: true, isLoading: true }),
  'loading, secondary': button({ secondary: true, primaryColor: true, isLoading: true }),
  disabled: button({ primaryColor: true, disabled: true }),
  'disabled, fainter': button({ primaryColor: true, disabled: true, disabledStyle: { opacity: 0.35 } }),
  'children only': button({
    lightestGrey: true,
    text: '',
    children: <Body darkGrey>Children without a label</Body>,
  }),
  'sticky, big': (
    <View style={{ height: 80 }}>
      <Button sticky square big primaryColor text="Apply" onPress={() => {}} />
    </View>
  ),
  'IconButton: filled, outlined, plain': (
    <Row middle spaceAround>
      {iconButton({ primaryColor: true })}
      {iconButton({ secondary: true, primaryColor: true })}
      {iconButton({ secondary: true, grey: true, lightGreyBorder: true })}
      {iconButton({ secondary: true, noBorder: true, accentColor: true })}
      {iconButton({ square: true, darkGrey: true })}
    </Row>
  ),
  'IconButton: small, base, big, bigger, size 24, empty': (
    <Row middle spaceAround>
      {iconButton({ accentColor: true, small: true })}
      {iconButton({ accentColor: true })}
      {iconButton({ accentColor: true, big: true })}
      {iconButton({ accentColor: true, bigger: true })}
      {iconButton({ accentColor: true, size: 24, iconSize: 16 })}
      {iconButton({ accentColor: true, icon: null })}
    </Row>
  ),
};
