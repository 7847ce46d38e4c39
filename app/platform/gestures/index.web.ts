/** A pressed mouse that moves further than this swipes, and no longer clicks. In CSS pixels. */
const SWIPE_DISTANCE = 6;
/** The share of a page's width that must be dragged to turn the page. */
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

/** Ends the current page animation at once, on the page that it is heading for. */
let finishAnimation: (() => void) | undefined;

/**
 * Animates frame by frame. The browser's own smooth scrolling would go on during the next swipe, and might then end on the
 * former page.
 */
function animateTo(pager: HTMLElement, offset: number) {
  const from = pager.scrollLeft;
  const to = Math.max(0, Math.min(offset, pager.scrollWidth - pager.clientWidth));
  const began = performance.now();
  let frame = requestAnimationFrame(step);

  function step() {
    const remaining = 1 - (performance.now() - began) / PAGE_ANIMATION_TIME;
    if (remaining <= 0) return finishAnimation?.();
    pager.scrollLeft = to + (from - to) * remaining ** 3;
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
  // The pages of a carousel may be narrower than the carousel.
  const pageWidth = Number(scroller.dataset.pageWidth) || scroller.clientWidth;
  const page = Math.round(scroller.scrollLeft / pageWidth);
  const pressed = new AbortController();
  /** The scroll offset at which the press became a swipe. */
  let start: number | undefined;

  const move = ({ clientX }: MouseEvent) => {
    const distance = press.clientX - clientX;
    if (start === undefined && Math.abs(distance) <= SWIPE_DISTANCE) return;
    start ??= scroller.scrollLeft;
    getSelection()?.removeAllRanges();
    // With scroll snapping, the pages would jump instead of following the mouse.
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

// Only for the mouse, because most mice can't scroll sideways. Browsers handle touches themselves.
addEventListener('mousedown', swipe);
