import { addRemoveListItem, removeListItem } from '../../model/lists';

/**
 * The checked ids after a press on the item at `position`. The item at `allPosition`, when there is one, stands
 * for all: it checks or unchecks everything, and is itself checked by the last of the others.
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
