import { act } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';
import { clientsForTests } from '../../testing/client';
import { showScene } from '../../testing/showScene';

const clients = clientsForTests('quiet');

test('the maintenance page stays until the maintenance has ended and the member returns to the app', async () => {
  let listen: (state: AppStateStatus) => void = () => undefined;
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_type, listener) => {
    listen = listener;
    return { remove: () => undefined };
  });
  const app = await showScene('Maintenance', {}, { clients });
  async function leaveAndReturn() {
    await act(async () => {
      listen('background');
      listen('active');
    });
    await app.settled();
    return app.scene();
  }
  const endMaintenance = clients.control().fail({ path: '/api/v3/version/', effect: 'refuse', status: 503 });
  expect(await leaveAndReturn()).toBe('Maintenance');
  endMaintenance();
  const restoreConnection = clients.control().fail({ path: '/api/v3/version/', effect: 'fail' });
  expect(await leaveAndReturn()).toBe('Maintenance');
  restoreConnection();
  expect(await leaveAndReturn()).toBe('Intro');
});
