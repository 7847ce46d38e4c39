/** From here on a pressed mouse swipes and no longer clicks, in CSS pixels. */
const SWIPE_DISTANCE = 6;
/** How much of a page must be dragged to turn it. */
const PAGE_THRESHOLD = 0.15;
const PAGE_ANIMATION_TIME = 300;

const scrollsSideways = (element: Element) =>
  element.scrollWidth > element.clientWidth && /auto|scroll/.test(getComputedStyle(element).overflowX);

function scrollerAround(target: EventTarget | null): HTMLElement | null {
  let element = target instanceof HTMLElement ? target : null;
  if (element?.matches('input, textarea')) return null;
  while (element && !scrollsSideways(element)) element = element.parentElement;
  return element;
}

/** Brings the pager that is on its way to a page there at once. */
let finishAnimation: (() => void) | undefined;

/** Frame by frame: the browser's own smooth scroll outlives the next swipe, and may then end on the former page. */
function animateTo(pager: HTMLElement, offset: number) {
  const from = pager.scrollLeft;
  const to = Math.max(0, Math.min(offset, pager.scrollWidth - pager.clientWidth));
  const began = performance.now();
  let frame = requestAnimationFrame(step);

  function step() {
    const left = 1 - (performance.now() - began) / PAGE_ANIMATION_TIME;
    if (left <= 0) return finishAnimation?.();
    pager.scrollLeft = to + (from - to) * left ** 3;
    frame = requestAnimationFrame(step);
  }

  finishAnimation = () => {
    finishAnimation = undefined;
    cancelAnimationFrame(frame);
    pager.scrollLeft = to;
    pager.style.scrollSnapType = '';
  };
}

function swallowClick() {
  const click = new AbortController();
  addEventListener('click', (event) => event.stopPropagation(), { capture: true, signal: click.signal });
  setTimeout(() => click.abort());
}

function swipe(press: MouseEvent) {
  finishAnimation?.();
  const scroller = press.button === 0 ? scrollerAround(press.target) : null;
  if (!scroller) return;
  const isPaged = getComputedStyle(scroller).scrollSnapType !== 'none';
  // A carousel's pages may be narrower than itself.
  const pageWidth = Number(scroller.dataset.pageWidth) || scroller.clientWidth;
  const page = Math.round(scroller.scrollLeft / pageWidth);
  const pressed = new AbortController();
  /** The offset at which the press became a swipe. */
  let start: number | undefined;

  const move = ({ clientX }: MouseEvent) => {
    const distance = press.clientX - clientX;
    if (start === undefined && Math.abs(distance) <= SWIPE_DISTANCE) return;
    start ??= scroller.scrollLeft;
    getSelection()?.removeAllRanges();
    // A paged one would jump from page to page.
    if (isPaged) scroller.style.scrollSnapType = 'none';
    scroller.scrollLeft = start + distance;
  };

  const release = ({ clientX }: MouseEvent) => {
    pressed.abort();
    if (start === undefined) return;
    swallowClick();
    const dragged = (press.clientX - clientX) / pageWidth;
    const turned = Math.sign(dragged) * Math.ceil(Math.abs(dragged) - PAGE_THRESHOLD);
    if (isPaged) animateTo(scroller, (page + turned) * pageWidth);
  };

  addEventListener('mousemove', move, { signal: pressed.signal });
  addEventListener('mouseup', release, { signal: pressed.signal });
}

// Fingers are the browser's own affair, but most mice can't scroll sideways.
addEventListener('mousedown', swipe);
