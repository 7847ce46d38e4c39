import { format } from 'node:util';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react-native/pure';
import { createElement, type ReactNode } from 'react';
import { Image, View } from 'react-native';
import { crashReporter } from '../../../app/platform/crashReporter';
import { LEAK } from '../../wander/checks';
import { complain, takeComplaints } from './complaints';
import { exchangeRequests } from './network';
import { WINDOW } from './window';

/** The app's second passes in steps, between which answers arrive and new views are measured. */
const STEP_MS = 250;
const QUIET_STEPS = 4;
const MOST_STEPS = 100;

/** The first run compiles the whole app. Nothing waits for this time but a test that hangs. */
const PATIENCE_MS = 600_000;

/** Makes the tests of a file run on the phone: each fails on whatever was complained of while it ran. */
export function onThePhone(): void {
  jest.setTimeout(PATIENCE_MS);

  beforeAll(() => {
    Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });
    console.error = console.warn = (...parts) => complain(format(...parts));
    crashReporter.captureException = (error) => complain(format(error));
    jest.spyOn(Image, 'getSize').mockImplementation(async (_address, onSize) => onSize?.(320, 240));
    // Time passes only in `waitUntilIdle`, however slow the computer is.
    jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask', 'hrtime'] });
  });

  afterEach(() => {
    // The native modules' stand-ins remember every call, and with it every view that was ever drawn.
    jest.clearAllMocks();
    const complaints = takeComplaints();
    if (complaints.length > 0) throw new Error(complaints.join('\n\n'));
  });

  // The clock stays stopped, so that what is still to come never does.
  afterAll(cleanup);
}

const measured = new WeakSet<object>();

/** Nothing is laid out here: whatever asks for its size is told that of the window, once. */
async function sendLayoutEvents() {
  const layout = { x: 0, y: 0, width: WINDOW.width, height: WINDOW.height };
  const views = screen.container.queryAll((view) => view.props.onLayout && !measured.has(view));
  if (views.length === 0) return;
  await act(() => {
    for (const view of views) {
      measured.add(view);
      view.props.onLayout({ nativeEvent: { layout }, persist() {} });
    }
  });
}

function findBrowserTags() {
  for (const { type } of screen.container.queryAll(({ type }) => /^[a-z]/.test(type))) {
    complain(`Only a browser can draw <${type}>`);
  }
}

type RenderedView = typeof screen.container;

/** What one view shows by itself, and what is read out in its place. */
function wordsOf({ props, children }: RenderedView): string[] {
  const text = children.filter((child) => typeof child === 'string').join('');
  return [text, props['aria-label'], props.accessibilityLabel].filter(Boolean).map(String);
}

function findLeaks() {
  for (const words of screen.container.queryAll(() => true).flatMap(wordsOf)) {
    if (LEAK.test(words)) complain(`The screen says "${words}"`);
  }
}

/** All that can be read, from the top, without the pages below. */
const wordsIn = (view: RenderedView): string[] =>
  view.props['aria-hidden']
    ? []
    : [
        ...wordsOf(view),
        ...view.children.flatMap((child) => (typeof child === 'string' ? [] : wordsIn(child))),
      ];

/** Goes on until a second has passed in which nothing was asked of the server. */
async function waitUntilIdle(): Promise<void> {
  let quiet = 0;
  for (let step = 0; ; step += 1) {
    if (step === MOST_STEPS) throw new Error('The app sends requests without end');
    await sendLayoutEvents();
    if (await act(exchangeRequests)) {
      quiet = 0;
      continue;
    }
    if (quiet === QUIET_STEPS) break;
    await act(() => jest.advanceTimersByTimeAsync(STEP_MS));
    quiet += 1;
  }
  findBrowserTags();
  findLeaks();
}

/** What a member does; each step ends when the app has come to rest. */
export const phone = {
  waitUntilIdle,

  async render(element: ReactNode) {
    await cleanup();
    await render(createElement(View, null, element));
    await waitUntilIdle();
  },

  /** By its text or its label; of several the last, which lies on top. */
  async press(name: string | RegExp) {
    const labelled = screen.queryAllByLabelText(name);
    await fireEvent.press((labelled.length > 0 ? labelled : screen.getAllByText(name)).reverse()[0]);
    await waitUntilIdle();
  },

  async type(label: string, text: string) {
    await fireEvent.changeText(screen.getByLabelText(label), text);
    await waitUntilIdle();
  },

  sees: (text: string | RegExp) => void screen.getAllByText(text),

  words: () => wordsIn(screen.container),
};

export type Phone = typeof phone;
