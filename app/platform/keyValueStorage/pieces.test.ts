import { androidStorage } from '../../testing/androidStorage';
import { createStorageInPieces } from './pieces';

const entries = androidStorage();
const storage = createStorageInPieces(entries, 4);

test.each(['', 'abcd', 'abcde', 'abc😀de😀', 'abcdefghijklm', 'abcdef', 'ab'])(
  '%j is read as it was written',
  async (text) => {
    await storage.setItem('other', 'abcdefgh');
    await storage.setItem('key', text);
    expect(await storage.getItem('key')).toBe(text);
    expect([...(await storage.getAllKeys())].sort()).toEqual(['key', 'other']);
    for (const [key, entry] of entries.getEntries())
      if (key.startsWith('key')) expect(entry.isWellFormed()).toBe(true);
  },
);

test('removing a text removes all its pieces, also those left by a longer text before it', async () => {
  for (const text of ['abcdefghijklm', 'abcdef']) await storage.setItem('key', text);
  await storage.setItem('other', 'abcdefgh');
  await storage.removeItem('key');
  expect([await storage.getItem('key'), await storage.getItem('other')]).toEqual([null, 'abcdefgh']);
  await storage.multiRemove(['other']);
  expect(await entries.getAllKeys()).toEqual([]);
});

test('pieces of two different texts are never joined', async () => {
  await storage.setItem('key', 'abcdefgh');
  const former = new Map(entries.getEntries());
  jest.spyOn(Date, 'now').mockReturnValue(7);
  await storage.setItem('key', 'ijklmnop');
  await entries.multiSet([['key#1', former.get('key#1') ?? '']]);
  await expect(storage.getItem('key')).rejects.toThrow('key is not whole');
  await entries.multiRemove(['key#1']);
  await expect(storage.getItem('key')).rejects.toThrow('key is not whole');
});
