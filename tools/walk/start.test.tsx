import { screen } from '@testing-library/react-native/pure';
import { StyleSheet } from 'react-native';
import { Size } from '../../app/design/tokens';
import { appOnThePhone } from './app';
import { BARS } from './phone/window';

// What a phone does with the app while it starts, which no browser does.

const app = appOnThePhone();

test('start/the tabs stand above the bar of the phone', async () => {
  await app.enter('owner');
  const { height } = StyleSheet.flatten(screen.getByTestId('BottomNavigation').props.style);
  expect(height).toBe(Size.BottomNavigation.Height + BARS.bottom);
});
