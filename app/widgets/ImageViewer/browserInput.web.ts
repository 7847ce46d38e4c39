import type { BrowserInput } from './browserInputTypes';

/** Browsers report a pinch on a trackpad as a slow wheel with the Control key pressed. This factor speeds it up. */
const PINCH = 10;

export const browserInput: BrowserInput = {
  claimGestures(element, listener) {
    const node = element as unknown as HTMLElement;
    node.style.touchAction = 'none';
    // Firefox would drag a picture that a double click has selected.
    node.style.userSelect = 'none';
    const listen = (event: WheelEvent) => {
      event.preventDefault();
      const { left, top, width, height } = node.getBoundingClientRect();
      listener({
        deltaX: event.deltaX,
        deltaY: event.deltaY * (event.ctrlKey ? PINCH : 1),
        focus: { x: event.clientX - left - width / 2, y: event.clientY - top - height / 2 },
      });
    };
    node.addEventListener('wheel', listen, { passive: false });
    return () => node.removeEventListener('wheel', listen);
  },

  listenToArrowKeys(listener) {
    const listen = ({ key }: KeyboardEvent) => {
      if (key === 'ArrowRight') listener(1);
      if (key === 'ArrowLeft') listener(-1);
    };
    window.addEventListener('keydown', listen);
    return () => window.removeEventListener('keydown', listen);
  },
};
