/**
 * Holds the hint beside a tick box that marks dates as approximate.
 */
export const editDates = {
  isApproximateDates: 'Only rough dates? Just tick the box.',
};
