import { screen } from '@testing-library/react-native/pure';
import { StyleSheet } from 'react-native';
import { Size } from '../../app/design/tokens';
import { texts } from '../../app/texts/texts';
import { appOnThePhone } from './app';
import { phone } from './phone/phone';
import { BARS } from './phone/window';
import { emailOf } from './world';

// What a phone does with the app while it starts, which no browser does.

const app = appOnThePhone();

test('start/the tabs stand above the bar of the phone', async () => {
  await app.enter('owner');
  const { height } = StyleSheet.flatten(screen.getByTestId('BottomNavigation').props.style);
  expect(height).toBe(Size.BottomNavigation.Height + BARS.bottom);
});

test('start/staff go on working as a customer when the app has asked where the phone is', async () => {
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
