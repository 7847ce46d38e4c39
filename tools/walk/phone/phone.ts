import { format } from 'node:util';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react-native/pure';
import { createElement, type ReactNode } from 'react';
import { Image, View } from 'react-native';
import { crashReporter } from '../../../app/platform/crashReporter';
import { LEAK } from '../../wander/checks';
import { complain, takeComplaints } from './complaints';
import { exchangeRequests } from './network';
import { WINDOW } from './window';

/** Time moves on in steps. Between them replies arrive, and new views get their size. */
const STEP_MS = 250;
const QUIET_STEPS = 4;
const MOST_STEPS = 100;

/** In ms. It is long because the first test compiles the whole app. */
const TEST_TIMEOUT = 600_000;

/** Prepares the tests of a file. A test fails if there were complaints while it ran. */
export function onThePhone(): void {
  jest.setTimeout(TEST_TIMEOUT);

  beforeAll(() => {
    Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });
    console.error = console.warn = (...parts) => complain(format(...parts));
    crashReporter.captureException = (error) => complain(format(error));
    jest.spyOn(Image, 'getSize').mockImplementation(async (_address, onSize) => onSize?.(320, 240));
    // Time passes only in `waitUntilIdle`, however slow the computer is.
    jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask', 'hrtime'] });
  });

  afterEach(() => {
    // The mocks of native modules record every call, and so keep every view in memory.
    jest.clearAllMocks();
    const complaints = takeComplaints();
    if (complaints.length > 0) throw new Error(complaints.join('\n\n'));
  });

  // The fake timers stay, so that pending ones never run.
  afterAll(cleanup);
}

const measured = new WeakSet<object>();

/** Jest has no layout. So each view with `onLayout` gets the size of the window, once. */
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

function checkTags() {
  for (const { type } of screen.container.queryAll(({ type }) => /^[a-z]/.test(type))) {
    complain(`Only a browser can render <${type}>`);
  }
}

type RenderedView = typeof screen.container;

/** The view's own text, and its labels for screen readers. */
function wordsOf({ props, children }: RenderedView): string[] {
  const text = children.filter((child) => typeof child === 'string').join('');
  return [text, props['aria-label'], props.accessibilityLabel].filter(Boolean).map(String);
}

function checkTexts() {
  for (const words of screen.container.queryAll(() => true).flatMap(wordsOf)) {
    if (LEAK.test(words)) complain(`The screen says "${words}"`);
  }
}

/** All words on screen from top to bottom, without the scenes below the top one. */
const wordsIn = (view: RenderedView): string[] =>
  view.props['aria-hidden']
    ? []
    : [
        ...wordsOf(view),
        ...view.children.flatMap((child) => (typeof child === 'string' ? [] : wordsIn(child))),
      ];

/** Moves time on until the app has sent no request for a second. */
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
  checkTags();
  checkTexts();
}

/** The member's actions. Each waits until the app is idle. */
export const phone = {
  waitUntilIdle,

  async render(element: ReactNode) {
    await cleanup();
    await render(createElement(View, null, element));
    await waitUntilIdle();
  },

  /** Finds the control by its label or text. If there are several, it presses the last one, which is on top. */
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
