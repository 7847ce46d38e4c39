/** Removes the items that the condition doesn't need: first halves, then ever smaller parts, finally single items. */
export async function shorten<Item>(
  items: readonly Item[],
  stillHolds: (fewer: readonly Item[]) => Promise<boolean>,
): Promise<readonly Item[]> {
  let kept = items;
  for (let size = Math.ceil(items.length / 2); size >= 1; size = size === 1 ? 0 : Math.ceil(size / 2)) {
    for (let from = kept.length - size; from > -size; from -= size) {
      const fewer = kept.filter((_, at) => at < from || at >= from + size);
      if (fewer.length < kept.length && (await stillHolds(fewer))) kept = fewer;
    }
  }
  return kept;
}
