import { screen } from '@testing-library/react-native/pure';
import { StyleSheet } from 'react-native';
import { Size } from '../../app/design/tokens';
import { texts } from '../../app/texts/texts';
import { appOnThePhone } from './app';
import { phone } from './phone/phone';
import { BARS } from './phone/window';
import { emailOf } from './world';

// Behaviour at the start of the app that a browser doesn't have.

const app = appOnThePhone();

test('start/the tabs are above the system bar', async () => {
  await app.enter('owner');
  const { height } = StyleSheet.flatten(screen.getByTestId('BottomNavigation').props.style);
  expect(height).toBe(Size.BottomNavigation.Height + BARS.bottom);
});

test('start/staff stay logged in as a customer after the app has requested the location', async () => {
  await app.visit('AccountSettingsLoginAsCustomer', {
    as: 'staff',
    async andThen() {
      await phone.type("Member's email", emailOf('owner'));
      await phone.press(texts.button.loginAsCustomer);
      for (let second = 0; second < 5; second += 1) await phone.waitUntilIdle();
      await phone.press('Me');
      phone.sees(/Olivia/);
    },
  });
});
