import * as Library from 'expo-notifications';
import { pushNotifications } from './index';
import { pushEvents } from './types';

jest.mock('expo-notifications', () => ({
  addNotificationReceivedListener: jest.fn(),
  addNotificationResponseReceivedListener: jest.fn(),
  getLastNotificationResponse: jest.fn(),
  clearLastNotificationResponse: jest.fn(),
}));

const library = jest.mocked(Library);
const payload = { type: 'message', body: { id: 3 }, userId: 9 };

/** A push as iOS delivers it if it wasn't sent by Expo's own service. */
const press = {
  notification: {
    request: { content: { title: 'Ada wrote' }, trigger: { type: 'push', payload: { aps: {}, payload } } },
  },
} as unknown as Library.NotificationResponse;

beforeEach(() => {
  library.getLastNotificationResponse.mockReturnValue(press);
  library.clearLastNotificationResponse.mockImplementation(() => {
    library.getLastNotificationResponse.mockReturnValue(null);
  });
});

test('the push that started the app is returned once', () => {
  expect(pushNotifications.takeLaunchNotification()).toEqual({ payload, state: 'background' });
  expect(pushNotifications.takeLaunchNotification()).toBeNull();
});

test('a push that is pressed while the app runs reaches the listener, and isn’t returned at the next start', () => {
  const listener = jest.fn();
  pushNotifications.addListener(pushEvents.REMOTE_NOTIFICATION, listener);
  library.addNotificationResponseReceivedListener.mock.lastCall?.[0](press);
  expect(listener.mock.calls).toEqual([[{ payload, state: 'background' }]]);
  expect(pushNotifications.takeLaunchNotification()).toBeNull();
});
