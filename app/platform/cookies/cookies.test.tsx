import Library from '@preeternal/react-native-cookie-manager';
import { cookies } from './index';

jest.mock('@preeternal/react-native-cookie-manager', () => ({ clearAllStores: jest.fn() }));

test('on iOS, clearing all cookies also clears those of the web views', async () => {
  await cookies.clearAll();
  expect(Library.clearAllStores).toHaveBeenCalled();
});
