/** From here on a pressed mouse swipes and no longer clicks, in CSS pixels. */
const SWIPE = 6;
/** How much of a page must be dragged to turn it. */
const TURN = 0.15;

const scrollsSideways = (element: Element) =>
  element.scrollWidth > element.clientWidth && /auto|scroll/.test(getComputedStyle(element).overflowX);

function scrollerAround(target: EventTarget | null): HTMLElement | null {
  let element = target instanceof HTMLElement ? target : null;
  if (element?.matches('input, textarea')) return null;
  while (element && !scrollsSideways(element)) element = element.parentElement;
  return element;
}

/** Pagers on their way to a page, with their snapping still off. */
const turns = new WeakMap<HTMLElement, { page: number; watch: AbortController }>();

function turnTo(pager: HTMLElement, wanted: number) {
  const width = pager.clientWidth;
  const page = Math.max(0, Math.min(wanted, Math.round(pager.scrollWidth / width) - 1));
  const watch = new AbortController();
  // The drag's own last scroll may end after the release, so an end between two pages is none.
  const settle = () => {
    const position = pager.scrollLeft / width;
    if (Math.abs(position - Math.round(position)) * width >= 1) {
      pager.scrollBy({ left: page * width - pager.scrollLeft, behavior: 'smooth' });
      return;
    }
    watch.abort();
    turns.delete(pager);
    pager.style.scrollSnapType = '';
  };
  turns.set(pager, { page, watch });
  pager.addEventListener('scrollend', settle, { signal: watch.signal });
  settle();
}

function swallowClick() {
  const click = new AbortController();
  addEventListener('click', (event) => event.stopPropagation(), { capture: true, signal: click.signal });
  setTimeout(() => click.abort());
}

function swipe(press: MouseEvent) {
  const scroller = press.button === 0 ? scrollerAround(press.target) : null;
  if (!scroller) return;
  const turn = turns.get(scroller);
  const isPaged = Boolean(turn) || getComputedStyle(scroller).scrollSnapType !== 'none';
  const page = turn?.page ?? Math.round(scroller.scrollLeft / scroller.clientWidth);
  const pressed = new AbortController();
  /** The offset at which the press became a swipe. */
  let start: number | undefined;

  const move = ({ clientX }: MouseEvent) => {
    const distance = press.clientX - clientX;
    if (start === undefined && Math.abs(distance) <= SWIPE) return;
    start ??= scroller.scrollLeft;
    turn?.watch.abort();
    getSelection()?.removeAllRanges();
    // A paged one would jump from page to page.
    if (isPaged) scroller.style.scrollSnapType = 'none';
    scroller.scrollLeft = start + distance;
  };

  const release = ({ clientX }: MouseEvent) => {
    pressed.abort();
    if (start === undefined) return;
    swallowClick();
    const dragged = (press.clientX - clientX) / scroller.clientWidth;
    if (isPaged) turnTo(scroller, page + (Math.abs(dragged) > TURN ? Math.sign(dragged) : 0));
  };

  addEventListener('mousemove', move, { signal: pressed.signal });
  addEventListener('mouseup', release, { signal: pressed.signal });
}

// Fingers are the browser's own affair, but most mice can't scroll sideways.
addEventListener('mousedown', swipe);
