import type { ReactNode } from 'react';

/** Holds the weeks of a month. A browser's keyboard moves about in it. */
export function MonthGrid({ children }: { children: ReactNode }) {
  return children;
}
