import { keyValueStorage } from '../keyValueStorage';
import { device } from './index';

test('the device keeps its id when a logout empties the storage', async () => {
  const id = await device.getUniqueId();
  await keyValueStorage.setItem('persist:kwk_app', '{}');
  const keys = await keyValueStorage.getAllKeys();
  expect(keys).toEqual(['persist:kwk_app']);
  await keyValueStorage.multiRemove(keys);
  expect(id).not.toBe('');
  expect(await device.getUniqueId()).toBe(id);
});
