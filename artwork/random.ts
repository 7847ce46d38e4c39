/** Numbers between 0 and 1 that are the same in every run for one seed. */
export function randomFrom(seed: string | number) {
  let state = 0x811c9dc5;
  // `String` makes the seeds 3 and '3' equal. The order of the letters counts.
  for (const letter of String(seed)) {
    state = Math.imul(state ^ letter.charCodeAt(0), 0x01000193);
  }
  const next = () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), state | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    // `>>> 0` removes the sign, so the result can be 0 but never reaches 1.
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 0x100000000;
  };
  return {
    between: (low: number, high: number) => low + next() * (high - low),
    // The index therefore stays in range, but an empty list gives undefined.
    pick: <Item>(items: readonly Item[]): Item => items[Math.floor(next() * items.length)],
    chance: (share: number) => next() < share,
  };
}

export type Random = ReturnType<typeof randomFrom>;
