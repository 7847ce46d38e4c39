/*
 * Checks that a link or a pressed push takes a signed-in sitter to the right scene. Fake
 * subscriptions gather the app's listeners in two sets, through which a test delivers an event to
 * the running app. For an app that starts or mounts again, the test instead queues the link or
 * push as the one that opened it. Each test first enters a new world, because links and pushes
 * carry ids from that world.
 */
import { act } from '@testing-library/react-native/pure';
import * as Notifications from 'expo-notifications';
import { Linking, Platform } from 'react-native';
import { appOnThePhone } from './app';
import { phone } from './phone/phone';
import type { World } from './world';

// Links and pushes that come from native modules, which journeys in a browser can't test.

const linkListeners = new Set<(event: { url: string }) => void>();
const pressListeners = new Set<(press: Notifications.NotificationResponse) => void>();

/**
 * The returned `remove` takes out just this listener, so a component that unsubscribes when it
 * unmounts gets no later events.
 */
function subscribe<Listener>(listeners: Set<Listener>, listener: Listener) {
  listeners.add(listener);
  return { remove: () => void listeners.delete(listener) };
}

jest.mocked(Linking.addEventListener).mockImplementation((_, on) => subscribe(linkListeners, on) as never);
jest
  .mocked(Notifications.addNotificationResponseReceivedListener)
  .mockImplementation((on) => subscribe(pressListeners, on));

const app = appOnThePhone();

const linkToHome = ({ url, listing }: World) =>
  `${url}/house-and-pet-sitting-assignments/l/${listing('owner').id}/`;

const WORDS = 'Biscuit has packed his bag.';

/**
 * Adds the message after the sitter has signed in. The push itself lacks `WORDS`, so the scene can
 * show them only once it has loaded the conversation.
 */
function pressOnMessage({ make, member, pair }: World) {
  make.message(member('owner'), member('sitter'), { by: 'owner', body: WORDS });
  const ids = pair('owner', 'sitter');
  const payload = { type: 'message', userId: ids.ownerId, body: { sentBy: 'owner', ...ids } };
  const title = 'New message';
  // iOS has the payload as an object under the trigger, Android as JSON text in the content's
  // data.
  const request =
    Platform.OS === 'ios'
      ? { content: { title }, trigger: { type: 'push', payload: { payload } } }
      : { content: { title, data: { payload: JSON.stringify(payload) } }, trigger: { type: 'push' } };
  return { notification: { request } } as unknown as Notifications.NotificationResponse;
}

async function notifyListeners<Event>(listeners: Set<(event: Event) => void>, event: Event) {
  await act(() => {
    for (const listener of listeners) listener(event);
  });
  await phone.waitUntilIdle();
}

function expectListing({ listing }: World) {
  expect(app.top()).toMatchObject({ routeName: 'SitterOwnerListing', params: { id: listing('owner').id } });
  phone.sees('Home & location');
}

function expectConversation() {
  expect(app.top().routeName).toBe('Conversation');
  phone.sees(WORDS);
}

test('arrivals/a link opens its listing in the running app', async () => {
  const world = await app.enter('sitter');
  await notifyListeners(linkListeners, { url: linkToHome(world) });
  expectListing(world);
});

test('arrivals/a pressed push opens its conversation in the running app', async () => {
  await notifyListeners(pressListeners, pressOnMessage(await app.enter('sitter')));
  expectConversation();
});

// `restart` goes back to the first loader before it renders, while `remount` keeps the scene that
// the store holds.
for (const start of ['restart', 'remount'] as const) {
  test(`arrivals/a link that makes the app ${start} opens its listing`, async () => {
    const world = await app.enter('sitter');
    // Must follow `enter`, which may render the app itself and could use up this single answer.
    jest.mocked(Linking.getInitialURL).mockResolvedValueOnce(linkToHome(world));
    await app[start]();
    expectListing(world);
  });

  test(`arrivals/a pressed push that makes the app ${start} opens its conversation`, async () => {
    const press = pressOnMessage(await app.enter('sitter'));
    jest.mocked(Notifications.getLastNotificationResponse).mockReturnValueOnce(press);
    await app[start]();
    expectConversation();
  });
}
