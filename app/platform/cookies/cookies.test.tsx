import Library from '@preeternal/react-native-cookie-manager';
import { cookies } from './index';

jest.mock('@preeternal/react-native-cookie-manager', () => ({ clearAllStores: jest.fn() }));

test("on iOS a member's session leaves the web views' own store too", async () => {
  await cookies.clearAll();
  expect(Library.clearAllStores).toHaveBeenCalled();
});
