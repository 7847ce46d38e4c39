import { addRemoveListItem, removeListItem } from '../../model/lists';

/**
 * The checked ids after a press on the item at `position`. The item at `allPosition`, if there is one, stands for all:
 * a press on it checks or unchecks everything, and it is checked as soon as all other items are.
 */
export function checkedAfterPress<Id>(
  ids: readonly Id[],
  checked: readonly Id[],
  position: number,
  allPosition: number,
): readonly Id[] {
  const all = ids[allPosition];
  if (position === allPosition) {
    return checked.includes(all) ? [] : ids;
  }
  const next = addRemoveListItem(checked, ids[position]);
  if (allPosition < 0) {
    return next;
  }
  return next.length === ids.length - 1 && !next.includes(all) ? [...next, all] : removeListItem(next, all);
}
