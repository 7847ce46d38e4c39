/*
 * Carries out one move inside the page by sending synthetic events or by changing scroll positions
 * and the store directly. `make` picks a helper by the move's kind, and presses and typing first
 * scroll the control into reach. Taps and swipes go to whatever element lies at a point, so
 * something that covers a control gets the tap in its place. Double taps also put markers into the
 * shared `events`, between the requests recorded there, so the order of pushing and tapping
 * matters.
 */
import type { Move } from '../types';
import { all, topLayer } from './screen';
import { nextFrame, pause } from './time';
import { events, isSending, readStore } from './watch';

/** In ms. On a busy computer the second tap may come later, and then isn't part of a double tap. */
const DOUBLE_TAP_TIME = 300;

type Point = { clientX: number; clientY: number };

const scrolls = (element: Element, overflow: 'overflowX' | 'overflowY') =>
  /auto|scroll/.test(getComputedStyle(element)[overflow]);

function middleOf(element: Element): Point {
  const { left, top, width, height } = element.getBoundingClientRect();
  return { clientX: left + width / 2, clientY: top + height / 2 };
}

function elementAt({ clientX, clientY }: Point) {
  const element = document.elementFromPoint(clientX, clientY);
  // For content in a shadow tree the document returns only the host, so this looks one level
  // deeper. Without an open shadow root the outer element stands.
  return element?.shadowRoot?.elementFromPoint(clientX, clientY) ?? element;
}

function mouse(target: Element | null, type: string, point: Point) {
  // A held button is reported for down and move events, but not for `mouseup` or `click`.
  const buttons = /down|move/.test(type) ? 1 : 0;
  const init = { ...point, buttons, bubbles: true, cancelable: true, composed: true, view: window };
  target?.dispatchEvent(new (type.startsWith('pointer') ? PointerEvent : MouseEvent)(type, init));
}

/** Taps the topmost element at the point. Like a touchscreen, it sends touch events besides the pointer and mouse events. */
function tap(point: Point) {
  // Found once, so all events of the tap go to the same element even if a handler changes the page
  // midway.
  const target = elementAt(point) ?? document.body;
  const changedTouches = [new Touch({ identifier: 1, target, ...point })];
  const touch = { bubbles: true, cancelable: true, composed: true, changedTouches };
  mouse(target, 'pointerdown', point);
  target.dispatchEvent(new TouchEvent('touchstart', { ...touch, touches: changedTouches }));
  target.dispatchEvent(new TouchEvent('touchend', touch));
  for (const type of ['mousedown', 'mouseup', 'click']) mouse(target, type, point);
}

/**
 * A hit on a child, such as an icon, counts too. A covered middle or one outside the viewport
 * doesn't, as `contains(null)` is false.
 */
const isWithinReach = (element: Element) => element.contains(elementAt(middleOf(element)));

/** Scrolls to the element. Unlike `scrollIntoView` it only scrolls containers that a member can scroll. */
async function reach(element: Element) {
  if (isWithinReach(element)) return;
  for (let around = element.parentElement; around; around = around.parentElement) {
    // Measured anew for each container, because scrolling an inner one has moved the element. With
    // middles at 300 and 700, `scrollTop` grows by 400, and outer containers make up for what the
    // browser cuts off.
    const [from, to] = [middleOf(around), middleOf(element)];
    if (scrolls(around, 'overflowX')) around.scrollLeft += to.clientX - from.clientX;
    if (scrolls(around, 'overflowY')) around.scrollTop += to.clientY - from.clientY;
  }
  await nextFrame();
}

async function press(element: HTMLElement, againAfter?: number) {
  // A button in a frame has coordinates of its own document, so a tap at its middle would miss it.
  if (element.ownerDocument !== document) return element.click();
  await reach(element);
  const point = middleOf(element);
  const began = performance.now();
  // Read before the first tap, which may itself start a request.
  const wasSending = isSending();
  tap(point);
  if (againAfter === undefined) return;
  await pause(againAfter);
  // Includes the time that the first tap's handlers took: with `againAfter` 250 and 80 ms of
  // handlers, 330 is over the limit and no second tap follows.
  if (performance.now() - began > DOUBLE_TAP_TIME) return;
  events.push({ kind: 'tapped again' });
  tap(point);
  // Requests from before the double tap may lead to more requests, or enable a button between the taps. So don't check it.
  if (wasSending) return;
  // Lets the tap send its requests first.
  await pause(0);
  events.push({ kind: 'tap over' });
}

async function type(field: HTMLElement, text: string, submits: boolean) {
  await reach(field);
  field.focus({ preventScroll: true });
  if (field instanceof HTMLSelectElement) {
    // The text's length picks the option: 7 characters and 3 options give index 1. Setting the
    // index fires no event, hence the one below.
    field.selectedIndex = text.length % field.length;
    field.dispatchEvent(new Event('change', { bubbles: true }));
    return;
  }
  (field as HTMLInputElement).select();
  // Replaces the selection and fires input events as typing does, which assigning `value`
  // wouldn't.
  document.execCommand(text ? 'insertText' : 'delete', false, text);
  if (!submits) return;
  await nextFrame();
  field.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', bubbles: true, cancelable: true }));
}

function scroll(at: number, by: number) {
  const lists = all(topLayer(), 'div').filter(
    (element) => element.scrollHeight > element.clientHeight && scrolls(element, 'overflowY'),
  );
  // With 3 lists, 0.5 gives index 1. Without lists this is undefined, and nothing scrolls.
  const list = lists[Math.floor(at * lists.length)];
  if (list) list.scrollTop += by * list.scrollHeight;
}

async function swipe(at: number, by: number) {
  // At a width of 400 and `by` 1, the swipe runs from 20 to 380. A negative `by` reverses it.
  const along = (part: number) => ({ clientX: innerWidth * (0.5 + by * part), clientY: innerHeight * at });
  const target = elementAt(along(-0.45));
  mouse(target, 'mousedown', along(-0.45));
  for (const part of [-0.3, 0, 0.45]) mouse(target, 'mousemove', along(part));
  await nextFrame();
  mouse(target, 'mouseup', along(0.45));
}

function back() {
  const layer = topLayer();
  if (layer instanceof HTMLDialogElement) layer.close();
  else dispatchEvent(new PopStateEvent('popstate'));
}

/** Disables the browser's history and new windows, so that nothing leaves the app. */
export function stayInApp(): void {
  const nothing = () => null;
  Object.assign(history, { back: nothing, forward: nothing, pushState: nothing });
  window.open = nothing;
}

export async function make(move: Move, targets: HTMLElement[]): Promise<void> {
  // The element may have left the page since the snapshot. The move is then dropped.
  if ('target' in move && !targets[move.target]?.isConnected) return;
  switch (move.kind) {
    case 'press':
      return press(targets[move.target], move.againAfter);
    case 'type':
      return type(targets[move.target], move.text, move.submits);
    case 'scroll':
      return scroll(move.at, move.by);
    case 'swipe':
      return swipe(move.at, move.by);
    case 'back':
      return back();
    case 'jump':
      for (const action of move.actions) {
        readStore()?.dispatch(action);
        await nextFrame();
      }
      return;
    // The notification is sent from outside the page before this call, so here both kinds just
    // wait.
    case 'push':
    case 'wait':
      await pause(100);
  }
}
