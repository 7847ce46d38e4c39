/** Bit flags for the state of a day, which are added together. */
export const DAY_STATUS = {
  NORMAL: 1,
  DIMMED: 2,
  DISABLED: 4,
  ACTIVE: 8,
  PREV_ACTIVE: 16,
  NEXT_ACTIVE: 32,
  INACTIVE: 64,
  TODAY: 128,
  SELECTED: 256,
  PREV_SELECTED: 512,
  NEXT_SELECTED: 1024,
} as const;
