import isEqual from 'fast-deep-equal';
import { combineReducers } from 'redux';
import { today } from '../model/dates';
import type { Records } from './helpers';
import type { StoreReducer } from './slice';

/** Record → the midnight, in ms, of the day on which it was stored. */
const storedOn = new WeakMap<object, number>();

/** Keeps the stored record in place of an equal new one, except on a new day. Returns `state` if nothing has changed. */
export function reuseEqual<Entity extends object>(
  state: Records<Entity>,
  next: Records<Entity>,
): Records<Entity> {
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
 * Wraps a slice of records by id. A reloaded record that equals the stored one doesn't replace it, so components that show it
 * don't re-render. On a new day it does replace it, because scenes say in how many days a sit starts. Don't use this for
 * applications, which are shown with a time such as "5 min", nor for a search, whose hundreds of records take longer to compare
 * than to render.
 */
export const reuseEqualRecords =
  <Entity extends object>(slice: StoreReducer<Records<Entity>>): StoreReducer<Records<Entity>> =>
  (state, action) => {
    const next = slice(state, action);
    return state && next !== state ? reuseEqual(state, next) : next;
  };

/** Like `reuseEqualRecords`, for a slice that has its records in `data`. */
export const reuseEqualData = <Entity extends object>(slice: StoreReducer<{ data: Records<Entity> }>) =>
  combineReducers({
    data: reuseEqualRecords<Entity>((data, action) => slice(data && { data }, action).data),
  });
