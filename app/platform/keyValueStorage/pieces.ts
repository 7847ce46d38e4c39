import type { AsyncStorageStatic } from '@react-native-async-storage/async-storage';
import type { KeyValueStorage } from './types';

type Entries = Pick<AsyncStorageStatic, 'getItem' | 'getAllKeys' | 'multiSet' | 'multiRemove'>;

/** Android can't read entries of more than 2 MB, and needs up to 3 bytes for each unit of a string's length. */
export const MAX_LENGTH_ON_ANDROID = 600_000;

const MARK = /^pieces:(\d+):\d+;/;

const entryOf = (key: string, piece: number) => (piece ? `${key}#${piece}` : key);
const keyOf = (entry: string) => entry.replace(/#\d+$/, '');

function splitText(text: string, maxLength: number) {
  const pieces: string[] = [];
  let from = 0;
  do {
    // Doesn't split a surrogate pair, such as an emoji, because storing one half alone would lose it.
    const isWhole = !/[\uD800-\uDBFF]/.test(text.charAt(from + maxLength - 1));
    const to = from + maxLength - (isWhole ? 0 : 1);
    pieces.push(text.slice(from, to));
    from = to;
  } while (from < text.length);
  return pieces;
}

/**
 * Splits a text that is too long for one entry into several. All are written in one transaction, so the former text stays
 * until the new one is complete. The pieces of a text begin with the same mark. So a read during the write notices if it
 * has got pieces of both texts.
 */
export function createStorageInPieces(entries: Entries, maxLength: number): KeyValueStorage {
  async function multiRemove(keys: readonly string[]) {
    const all = await entries.getAllKeys();
    await entries.multiRemove(all.filter((entry) => keys.includes(keyOf(entry))));
  }

  return {
    async getItem(key) {
      const first = await entries.getItem(key);
      const [mark, count] = MARK.exec(first ?? '') ?? [];
      if (!first || !mark) return first;
      const others = Array.from({ length: Number(count) - 1 }, (_, index) => entryOf(key, index + 1));
      const pieces = [first, ...(await Promise.all(others.map((entry) => entries.getItem(entry))))];
      if (!pieces.every((piece) => piece?.startsWith(mark))) throw new Error(`${key} is not whole`);
      return pieces.map((piece) => piece?.slice(mark.length)).join('');
    },
    async setItem(key, text) {
      const pieces = splitText(text, maxLength);
      const mark = pieces.length > 1 ? `pieces:${pieces.length}:${Date.now()};` : '';
      await entries.multiSet(pieces.map((piece, index) => [entryOf(key, index), mark + piece]));
    },
    removeItem: (key) => multiRemove([key]),
    getAllKeys: async () => [...new Set((await entries.getAllKeys()).map(keyOf))],
    multiRemove,
  };
}
