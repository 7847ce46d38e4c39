/*
 * Runs the reducer helpers on small listing states and compares the returned states. The load
 * helpers get the same page, in which b is known and c is new, so the results show how each helper
 * treats a repeated id. Where `toBe` is used, the helper must hand back the very same object as a
 * sign that nothing changed. The last group changes values nested in a record, which are found by
 * a dotted path.
 */
import {
  addParentPropertyItem,
  basePaginatedInitialState,
  createdResultReducer,
  deletedResultReducer,
  deleteParentPropertyItem,
  loadedPaginatedResultsReducer,
  loadedResultsItemReducer,
  loadedResultsReducer,
  loadedResultsUniqueListReducer,
  moveParentPropertyItem,
  moveParentPropertyListItem,
  type ResourceSlice,
  setParentPropertyItem,
} from './helpers';

interface Listing {
  id: string;
  title?: string;
}

const empty: ResourceSlice<Listing> = basePaginatedInitialState;
const stored: ResourceSlice<Listing> = {
  ...empty,
  data: { a: { id: 'a' }, b: { id: 'b', title: 'old' } },
  results: ['a', 'b'],
};
/**
 * This b has no title, so a merge into the stored b would keep "old", while a replacement loses
 * it.
 */
const page = { data: { results: [{ id: 'b' }, { id: 'c' }], hasMore: true, count: 9 } };

describe('loaded lists', () => {
  it('append ids, also repeated ones, and replace whole records', () => {
    expect(loadedResultsReducer(stored, page)).toEqual({
      ...stored,
      results: ['a', 'b', 'b', 'c'],
      data: { a: { id: 'a' }, b: { id: 'b' }, c: { id: 'c' } },
    });
    // The tests share `stored`, so a helper that changed it in place would distort the later ones.
    expect(stored.data.b).toEqual({ id: 'b', title: 'old' });
  });

  it('of unique ids are replaced by a first page and continued by the next one', () => {
    expect(loadedResultsUniqueListReducer(stored, page)).toEqual({ results: ['b', 'c'] });
    // The cursor's value isn't compared with the list. Its presence keeps the stored ids: a, b
    // plus b, c becomes a, b, c.
    const further = { ...page, requestData: { startingAfter: 'b' } };
    expect(loadedResultsUniqueListReducer(stored, further)).toEqual({ results: ['a', 'b', 'c'] });
  });

  it('change a paged slice only if the action has `reset`', () => {
    expect(loadedPaginatedResultsReducer(stored, page)).toBe(stored);
    // Starts from `empty` because a reset still appends: from `stored` the ids would be a, b, b,
    // c.
    expect(loadedPaginatedResultsReducer(empty, { ...page, reset: true })).toMatchObject({
      results: ['b', 'c'],
      hasMore: true,
      count: 9,
    });
  });
});

it('lists a created record again even if the list has it already, but not a loaded one', () => {
  const reply = { data: { id: 'a', title: 'new' } };
  expect(loadedResultsItemReducer(stored, reply)).toMatchObject({
    results: ['a', 'b'],
    data: { a: reply.data },
  });
  expect(createdResultReducer(stored, reply).results).toEqual(['a', 'b', 'a']);
});

it('deletes the record whose id is in the request under the given key', () => {
  expect(deletedResultReducer(stored, { requestData: { listingId: 'a' } }, 'listingId')).toEqual({
    ...stored,
    results: ['b'],
    data: { b: stored.data.b },
  });
  // Neither the list nor the records contain z, so both removal steps return their input.
  expect(deletedResultReducer(stored, { requestData: { id: 'z' } })).toBe(stored);
});

describe('properties of a stored record', () => {
  // The repeated 7 tells the removal of one occurrence from the removal of all.
  const state = {
    data: {
      1: { pets: { photos: [7, 8, 7] }, cover: 7 },
      2: { pets: { photos: [] } },
    } as Record<number, object>,
  };

  it.each([
    [
      'appends to a list',
      addParentPropertyItem(state, 'pets.photos', 9, 1),
      { pets: { photos: [7, 8, 7, 9] } },
    ],
    ['replaces a value that is no list', addParentPropertyItem(state, 'cover', 9, 1), { cover: 9 }],
    [
      'removes the first occurrence',
      deleteParentPropertyItem(state, 'pets.photos', 7, 1),
      { pets: { photos: [8, 7] } },
    ],
    ['sets a value that is no list to null', deleteParentPropertyItem(state, 'cover', 7, 1), { cover: null }],
  ])('%s', (_name, next, expected) => expect(next.data[1]).toMatchObject(expected));

  it('returns the same state if the parent, the path or the value is missing', () => {
    expect(addParentPropertyItem(state, 'pets.photos', 9, 3)).toBe(state);
    // A missing part before the last one stops the change. A missing last part doesn't: adding to
    // `cover` of record 2 would set it.
    expect(addParentPropertyItem(state, 'guide.photos', 9, 1)).toBe(state);
    expect(deleteParentPropertyItem(state, 'pets.photos', 99, 1)).toBe(state);
  });

  it('moves a value to another record, which `moveParentPropertyItem` creates if it is missing', () => {
    expect(moveParentPropertyListItem(state, 'pets.photos', 'pets.photos', 8, 1, 2).data).toEqual({
      1: { pets: { photos: [7, 7] }, cover: 7 },
      2: { pets: { photos: [8] } },
    });
    // Record 1 keeps its `cover` key, but with null, as the value is no list.
    expect(moveParentPropertyItem(state, 'cover', 'cover', 7, 1, 3).data[3]).toEqual({ cover: 7 });
    expect(setParentPropertyItem(state, 'cover', 5, 2).data[2]).toEqual({ pets: { photos: [] }, cover: 5 });
  });
});
