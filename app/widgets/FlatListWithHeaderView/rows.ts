import type { ReactNode } from 'react';

/** `header` scrolls with the items, and is shown even if there are none. */
export type Section<Item> = { key: string; header?: ReactNode; data: readonly Item[] };

export type ListContent<Item> = {
  data?: readonly Item[] | null;
  /** In place of `data`. */
  sections?: readonly Section<Item>[];
  /** Without it, the index serves as key. */
  keyExtractor?: (item: Item, index: number) => string;
};

/**
 * `index` counts within the section, `position` through all sections. This is a class because React Native searches plain
 * objects for animated values at each render, here every message of a thread with its content. It skips class instances.
 */
export class ItemRow<Item> {
  constructor(
    readonly key: string,
    readonly item: Item,
    readonly index: number,
    readonly position: number,
    readonly isLast: boolean,
  ) {}
}
export type Row<Item> = ItemRow<Item> | { key: string; header: ReactNode };

export function rowsOf<Item>({ data, sections, keyExtractor }: ListContent<Item>): Row<Item>[] {
  let position = 0;
  return (sections ?? [{ key: '', data: data ?? [] }]).flatMap(({ key, header, data: items }) => [
    ...(header ? [{ key, header }] : []),
    ...items.map((item, index) => {
      const name = `${key}/${keyExtractor?.(item, index) ?? index}`;
      return new ItemRow(name, item, index, position++, index === items.length - 1);
    }),
  ]);
}
