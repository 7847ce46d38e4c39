import { addRow, emptyPagedList, mergePage, type PagedList, pageOf, removeRows } from './pagedList';

/** "after c: de…" continues behind "c"; without the dots the list ends there. */
function page(text: string) {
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

test.each([
  ['pages follow each other', ['after f: ghi…'], 'abcdefghi i…'],
  ['a page that comes twice changes nothing', ['after c: def…'], 'abcdef f…'],
  ['a page behind a place that the list has not got is dropped', ['after x: yz…'], 'abcdef f…'],
  ['a first page keeps those behind it', ['xab…'], 'xabcdef f…'],
  ['a first page takes out what the server no longer lists in its span', ['ace…'], 'acef f…'],
  ['a first page that is all there is ends the list', ['ab'], 'ab b'],
  ['a list that had ended goes on where the server counts more', ['after f: gh', 'abc…'], 'abcdefgh h…'],
  ['an empty list is empty', [''], ' undefined'],
  ['what a first page of news alone leaves out comes with the next', ['xyz…'], 'xyzabcdef z…'],
  ['… and joins the rows that were kept', ['xyz…', 'after z: wab…'], 'xyzwabcdef b…'],
  ['… while a page behind the former end is dropped', ['xyz…', 'after f: ghi…'], 'xyzabcdef z…'],
])('%s', (_what, pages, expected) => {
  expect(state(load(stored, ...pages))).toBe(expected);
});

test('a single record stands behind the pages and moves no cursor', () => {
  const joined = addRow(addRow(stored, 'h'), 'b');
  expect(state(joined)).toBe('abcdefh f…');
  expect(state(load(joined, 'after f: ghi…'))).toBe('abcdefghi i…');
  expect(state(load(joined, 'after f: gi'))).toBe('abcdefgi i');
});

test('one that came while the last page was on its way stays, which an older one does not', () => {
  jest.spyOn(Date, 'now').mockReturnValue(5);
  const joined = addRow(stored, 'h');
  const lastPage = (requestedAt: number) => rowsOf(mergePage(joined, { ...page('ab'), requestedAt }));
  expect([lastPage(4), lastPage(6)]).toEqual(['abh', 'ab']);
  jest.restoreAllMocks();
});

test('a row that leaves takes no place in the pages, and the one on its way still follows it', () => {
  const left = removeRows(stored, (id) => ['c', 'f'].includes(String(id)));
  expect(state(left)).toBe('abde f…');
  expect(state(load(left, 'after f: ghi…'))).toBe('abdeghi i…');
  expect(removeRows(stored, (id) => id === 'x')).toBe(stored);
});

test('the first page of a run replaces what an earlier one has left', () => {
  expect(state(load({ ...emptyPagedList, results: ['x', 'y', 'b'] }, 'abc…'))).toBe('abc c…');
});
