import { type ReactNode, useEffect, useRef } from 'react';
import { View } from 'react-native';

const DAYS = '[data-month] [role="button"]:not([aria-disabled="true"])';

/** Where each arrow key moves the focus: to the previous or next day, or to the same weekday of another week. */
const DIRECTIONS: Record<string, { step: 1 | -1; isInColumn: boolean }> = {
  ArrowLeft: { step: -1, isInColumn: false },
  ArrowRight: { step: 1, isInColumn: false },
  ArrowUp: { step: -1, isInColumn: true },
  ArrowDown: { step: 1, isInColumn: true },
};

const leftOf = (element: Element) => Math.round(element.getBoundingClientRect().left);

const topOf = (element: Element) => Math.round(element.getBoundingClientRect().top);

function moveFocus(event: KeyboardEvent) {
  const direction = DIRECTIONS[event.key];
  const current = document.activeElement;
  if (!direction || !current?.matches(DAYS)) return;
  event.preventDefault();
  // The list recycles its months, so their order in the document is not the one on the screen.
  const days = [...document.querySelectorAll<HTMLElement>(DAYS)].sort((a, b) => topOf(a) - topOf(b));
  const ahead = direction.step > 0 ? days : days.reverse();
  ahead
    .slice(ahead.indexOf(current as HTMLElement) + 1)
    .find((day) => !direction.isInColumn || leftOf(day) === leftOf(current))
    ?.focus();
}

/** The tab key stops once in each month, at the selected day or else at the first. Arrow keys move on from there. */
export function MonthGrid({ children }: { children: ReactNode }) {
  const grid = useRef<View>(null);

  useEffect(() => {
    const node = grid.current as unknown as HTMLElement;
    node.addEventListener('keydown', moveFocus);
    return () => node.removeEventListener('keydown', moveFocus);
  }, []);

  useEffect(() => {
    const days = [...(grid.current as unknown as HTMLElement).querySelectorAll<HTMLElement>(DAYS)];
    const stop = days.find((day) => day.ariaPressed === 'true') ?? days[0];
    for (const day of days) day.tabIndex = day === stop ? 0 : -1;
  });

  return (
    <View ref={grid} {...{ dataSet: { month: true } }}>
      {children}
    </View>
  );
}
