import type { ReactNode } from 'react';

/** Its header scrolls with the items, and is drawn also when there are none. */
export type Section<Item> = { key: string; header?: ReactNode; data: readonly Item[] };

export type ListContent<Item> = {
  data?: readonly Item[] | null;
  /** In place of `data`. */
  sections?: readonly Section<Item>[];
  /** Without it a row is known by its place. */
  keyExtractor?: (item: Item, index: number) => string;
};

/** `index` counts within the section, `position` through all of them. */
export type ItemRow<Item> = { key: string; item: Item; index: number; position: number; isLast: boolean };
export type Row<Item> = ItemRow<Item> | { key: string; header: ReactNode };

export function rowsOf<Item>({ data, sections, keyExtractor }: ListContent<Item>): Row<Item>[] {
  let position = 0;
  return (sections ?? [{ key: '', data: data ?? [] }]).flatMap(({ key, header, data: items }) => [
    ...(header ? [{ key, header }] : []),
    ...items.map((item, index) => ({
      key: `${key}/${keyExtractor?.(item, index) ?? index}`,
      item,
      index,
      position: position++,
      isLast: index === items.length - 1,
    })),
  ]);
}
