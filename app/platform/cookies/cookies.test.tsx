import { NativeModules } from 'react-native';
import { cookies } from './index';

test("on iOS a member's session leaves the web views' own store too", async () => {
  const clearAll = jest.fn();
  NativeModules.RNCookieManagerIOS = { clearAll };
  await cookies.clearAll();
  expect(clearAll.mock.calls).toEqual([[false], [true]]);
});
