import Library from '@react-native-cookies/cookies';
import { cookies } from './index';

jest.mock('@react-native-cookies/cookies', () => ({ clearAll: jest.fn() }));

test("on iOS a member's session leaves the web views' own store too", async () => {
  await cookies.clearAll();
  expect(jest.mocked(Library.clearAll).mock.calls).toEqual([[false], [true]]);
});
