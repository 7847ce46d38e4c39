/*
 * Plays page loads, additions and removals on a paged list and compares the outcome as short text.
 * Rows are single letters: `page` parses a page from a string, `load` merges such pages in order,
 * and `state` prints the rows, the cursor and dots if more may follow. Except for the last test,
 * all start from `stored`, with the rows a to f and the cursor f.
 */
import { addRow, emptyPagedList, mergePage, type PagedList, pageOf, removeRows } from './pagedList';

/** Parses "after c: de…" as a page with the rows d and e that was requested after c. Without the dots it is the last page. */
function page(text: string) {
  // Reversing puts the rows first, so that `startingAfter` is undefined if the text has no "after"
  // part.
  const [rows, startingAfter] = text.replace('…', '').split(': ').reverse();
  const results = [...rows].map((id) => ({ id }));
  return pageOf({
    data: { results, hasMore: text.endsWith('…'), count: 9 },
    requestData: { startingAfter: startingAfter?.at(-1) },
  });
}

const load = (list: PagedList, ...pages: string[]) =>
  pages.reduce((stored, text) => mergePage(stored, page(text)), list);
const rowsOf = ({ results }: PagedList) => results.join('');
const state = (list: PagedList) => `${rowsOf(list)} ${list.pages?.cursor}${list.hasMore ? '…' : ''}`;

const stored = load(emptyPagedList, 'abc…', 'after c: def…');

// For "ace…", the overlap with abcdef ends at e. So b and d go, f stays as the rest, and the
// cursor remains f. The fixed count of 9 lets the ended list of 8 rows continue.
test.each([
  ['pages follow each other', ['after f: ghi…'], 'abcdefghi i…'],
  ['a page that is loaded twice changes nothing', ['after c: def…'], 'abcdef f…'],
  ['a page requested after a row that is not in the list is ignored', ['after x: yz…'], 'abcdef f…'],
  ['a reloaded first page keeps the rows behind it', ['xab…'], 'xabcdef f…'],
  ['a reloaded first page removes rows that the server no longer lists there', ['ace…'], 'acef f…'],
  ['a first page that is also the last one ends the list', ['ab'], 'ab b'],
  ['a list that had ended continues if the server counts more rows', ['after f: gh', 'abc…'], 'abcdefgh h…'],
  ['an empty first page empties the list', [''], ' undefined'],
  ['after a first page of only new rows, the next page is requested behind these', ['xyz…'], 'xyzabcdef z…'],
  [
    'after a first page of only new rows, the next page connects these to the former rows',
    ['xyz…', 'after z: wab…'],
    'xyzwabcdef b…',
  ],
  [
    'after a first page of only new rows, a page requested after the former end is ignored',
    ['xyz…', 'after f: ghi…'],
    'xyzabcdef z…',
  ],
])('%s', (_what, pages, expected) => {
  expect(state(load(stored, ...pages))).toBe(expected);
});

test('a single record is added behind the pages and does not move the cursor', () => {
  const withSingleRecord = addRow(addRow(stored, 'h'), 'b');
  expect(state(withSingleRecord)).toBe('abcdefh f…');
  expect(state(load(withSingleRecord, 'after f: ghi…'))).toBe('abcdefghi i…');
  // Without `requestedAt`, a page counts as requested after every addition, so this last page
  // drops h.
  expect(state(load(withSingleRecord, 'after f: gi'))).toBe('abcdefgi i');
});

test('the last page keeps a single record that was added after its request, but no older one', () => {
  // Gives h the time 5, between the two request times 4 and 6. The rows c to f have no time, count
  // as 0 and go in both cases.
  jest.spyOn(Date, 'now').mockReturnValue(5);
  const withSingleRecord = addRow(stored, 'h');
  const lastPage = (requestedAt: number) =>
    rowsOf(mergePage(withSingleRecord, { ...page('ab'), requestedAt }));
  expect([lastPage(4), lastPage(6)]).toEqual(['abh', 'ab']);
  jest.restoreAllMocks();
});

test('after rows were removed, a next page in flight still continues the list', () => {
  // The paged length shrinks from 6 to 4, but the cursor stays f although that row is gone. A page
  // requested after f therefore still fits behind e.
  const left = removeRows(stored, (id) => ['c', 'f'].includes(String(id)));
  expect(state(left)).toBe('abde f…');
  expect(state(load(left, 'after f: ghi…'))).toBe('abdeghi i…');
  expect(removeRows(stored, (id) => id === 'x')).toBe(stored);
});

test('the first page after a restart replaces the restored rows', () => {
  // Without `pages`, no restored row counts as loaded, so x and y go. The b stays because the page
  // lists it.
  expect(state(load({ ...emptyPagedList, results: ['x', 'y', 'b'] }, 'abc…'))).toBe('abc c…');
});
