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

function swipe(press: MouseEvent) {
  const scroller = press.button === 0 ? scrollerAround(press.target) : null;
  if (!scroller) return;
  const { scrollLeft: start, clientWidth: page, style } = scroller;
  const isPaged = getComputedStyle(scroller).scrollSnapType !== 'none';
  const pressed = new AbortController();
  let isSwipe = false;

  const move = ({ clientX }: MouseEvent) => {
    const distance = press.clientX - clientX;
    isSwipe ||= Math.abs(distance) > SWIPE;
    if (!isSwipe) return;
    getSelection()?.removeAllRanges();
    // A paged one would jump from page to page.
    style.scrollSnapType = 'none';
    scroller.scrollLeft = start + distance;
  };

  const turnPage = () => {
    const dragged = (scroller.scrollLeft - start) / page;
    const turned = Math.abs(dragged) > TURN ? Math.sign(dragged) : 0;
    const left = Math.round(start / page + turned) * page;
    const letSnap = () => {
      style.scrollSnapType = '';
    };
    if (left === scroller.scrollLeft) return letSnap();
    scroller.addEventListener('scrollend', letSnap, { once: true });
    scroller.scroll({ left, behavior: 'smooth' });
  };

  const release = () => {
    pressed.abort();
    if (!isSwipe) return;
    const click = new AbortController();
    addEventListener('click', (event) => event.stopPropagation(), { capture: true, signal: click.signal });
    setTimeout(() => click.abort());
    if (isPaged) turnPage();
  };

  addEventListener('mousemove', move, { signal: pressed.signal });
  addEventListener('mouseup', release, { signal: pressed.signal });
}

// Fingers are the browser's own affair, but most mice can't scroll sideways.
addEventListener('mousedown', swipe);
