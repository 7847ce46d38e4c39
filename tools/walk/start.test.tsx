import { act, screen } from '@testing-library/react-native/pure';
import { Platform, StyleSheet } from 'react-native';
import { Size } from '../../app/design/tokens';
import { texts } from '../../app/texts/texts';
import { appOnThePhone } from './app';
import { phone } from './phone/phone';
import { BARS } from './phone/window';
import { allVisits } from './visits/all';
import { emailOf } from './world';

// Behaviour of the app's outermost views, and at its start, that a browser doesn't have.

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

if (Platform.OS === 'ios') {
  test('start/VoiceOver’s gesture for "back" does what Android’s back button does', async () => {
    /** Calls the nearest handler above the text, as iOS does. `fireEvent` would take the gesture for a touch. */
    async function goBackFrom(text: string) {
      let view = screen.getByText(text);
      while (view.parent && !view.props.onAccessibilityEscape) view = view.parent;
      await act(() => view.props.onAccessibilityEscape());
      await phone.waitUntilIdle();
    }
    const isAsked = () => screen.queryByText('Discard your application?') !== null;

    await app.visit('ApplicationMessage', {
      ...allVisits.applications.ApplicationMessage[0],
      async andThen() {
        await goBackFrom('Write your application');
        expect(isAsked()).toBe(true);
        await goBackFrom('Discard your application?');
        expect([isAsked(), app.top().routeName]).toEqual([false, 'ApplicationMessage']);
      },
    });
    await app.visit('AccountSettings', {
      as: 'owner',
      async andThen() {
        await goBackFrom('Logout');
        expect(app.top().routeName).toBe('Dashboard');
      },
    });
  });
}
