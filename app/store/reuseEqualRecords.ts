import isEqual from 'fast-deep-equal';
import { combineReducers } from 'redux';
import { today } from '../model/dates';
import type { Records } from './helpers';
import type { StoreReducer } from './slice';

/** The day on which each record came, by the midnight that began it. */
const storedOn = new WeakMap<object, number>();

function reuseEqual<Entity extends object>(state: Records<Entity>, next: Records<Entity>): Records<Entity> {
  const day = today().getTime();
  const records = Object.entries(next).map(([id, record]): [string, Entity] => {
    const known = state[id];
    if (record === known || (storedOn.get(known) === day && isEqual(known, record))) return [id, known];
    storedOn.set(record, day);
    return [id, record];
  });
  const isSame =
    records.length === Object.keys(state).length && records.every(([id, record]) => record === state[id]);
  return isSame ? state : Object.fromEntries(records);
}

/**
 * For a slice of records by id: one that comes again as it was stays the object that is held, and what shows it isn't drawn
 * again. A new day does draw it, for scenes say how far off a sit is. Not for applications, beside which the minutes are
 * told, nor for a search, whose hundreds of records cost more to compare than to draw.
 */
export const reuseEqualRecords =
  <Entity extends object>(slice: StoreReducer<Records<Entity>>): StoreReducer<Records<Entity>> =>
  (state, action) => {
    const next = slice(state, action);
    return state && next !== state ? reuseEqual(state, next) : next;
  };

/** For a slice that holds such records as its `data`. */
export const reuseEqualData = <Entity extends object>(slice: StoreReducer<{ data: Records<Entity> }>) =>
  combineReducers({
    data: reuseEqualRecords<Entity>((data, action) => slice(data && { data }, action).data),
  });
