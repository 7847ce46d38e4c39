/*
 * Checks when dialogs open and close, by rendering them against a simulated iPhone. The tests for
 * iOS change which dialogs are asked for, let fake time pass with `advanceTime` and compare the
 * texts that are visible then. They share one simulated iPhone, so the cleanup after each test
 * must leave it uncovered and reset its fading time. The last test is about touches instead: which
 * spot the page ignores once a dialog has closed.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { touchListeners, useIgnoredSpot } from '../../design/secondTap';
import { iphone } from '../../testing/iphoneDialogs';
import { Dialog } from '.';

// The waiting and the order under test come from the real queue, so a mock must not take its place
// here.
jest.unmock('./useModalQueue');

const dialog = (title: string, visible: boolean) => (
  <Dialog key={title} visible={visible} onRequestClose={jest.fn()}>
    <Text>{title}</Text>
  </Dialog>
);

/**
 * Rendered in reverse, so that a queue in the order of the tree would open "Fourth" before "Third"
 * and fail the test of the order.
 */
const TITLES = ['Fourth', 'Third', 'Second', 'First'];
const renderDialogs = (...titles: string[]) => (
  <>{TITLES.map((title) => dialog(title, titles.includes(title)))}</>
);
const getVisibleTexts = () => screen.queryAllByText(/./).map(({ children }) => children.join());

/**
 * Advances the timers in steps, so that React renders in between. Otherwise the simulated iPhone would see only the last
 * change.
 */
async function advanceTime(time: number) {
  // The time is rounded up to whole steps of 50 ms, and 0 runs no step at all.
  for (let passed = 0; passed < time; passed += 50) await act(async () => jest.advanceTimersByTime(50));
}

beforeEach(() => jest.useFakeTimers());
// The dialogs are unmounted first and then get 5 seconds to fade. This needs the fake timers, so
// the real ones return only afterwards.
afterEach(async () => {
  await cleanup();
  await advanceTime(5000);
  iphone.fadingTime = 400;
  jest.useRealTimers();
  // An invisible dialog that is left over the scenes would block all touches.
  expect(iphone.isCovered()).toBe(false);
});

test.each([400, 900, 2500])(
  'on iOS a dialog opens after another has closed, on a phone that takes %i ms to fade them',
  async (time) => {
    iphone.fadingTime = time;
    const { rerender } = await render(renderDialogs('First'));
    await advanceTime(time);
    expect(getVisibleTexts()).toEqual(['First']);
    await rerender(renderDialogs('Second'));
    // One fading time for "First" to close and one for "Second" to open, with 100 ms to spare: 900
    // ms for a fade of 400.
    await advanceTime(2 * time + 100);
    expect(getVisibleTexts()).toEqual(['Second']);
  },
);

test('on iOS dialogs wait for an open one and then open in order, except those hidden meanwhile', async () => {
  const { rerender } = await render(renderDialogs('First'));
  const shownAfter = async (...titles: string[]) => {
    await rerender(renderDialogs(...titles));
    await advanceTime(900);
    return getVisibleTexts();
  };
  expect(await shownAfter('First', 'Second')).toEqual(['First']);
  expect(await shownAfter('First', 'Second', 'Third')).toEqual(['First']);
  // "Second" is hidden while it waits and must lose its place, so "Third" is next when "First"
  // closes.
  expect(await shownAfter('First', 'Third', 'Fourth')).toEqual(['First']);
  expect(await shownAfter('Third', 'Fourth')).toEqual(['Third']);
  expect(await shownAfter('Fourth')).toEqual(['Fourth']);
});

test.each([0, 20_000])(
  'on iOS a dialog waits for a system sheet that is closed after %i ms',
  async (time) => {
    const closeSheet = iphone.showSheet();
    await advanceTime(50);
    const { rerender } = await render(renderDialogs('First'));
    await advanceTime(time);
    closeSheet();
    await advanceTime(5000);
    expect(getVisibleTexts()).toEqual(['First']);
    await rerender(renderDialogs('Second'));
    await advanceTime(900);
    expect(getVisibleTexts()).toEqual(['Second']);
  },
);

test.each([50, 450, 650])('on iOS a dialog may be hidden and shown again every %i ms', async (time) => {
  const { rerender } = await render(renderDialogs('First'));
  // With 50 ms the changes come in the middle of a fade of 400 ms, with the longer times after it.
  // The last entry asks for "First", so only that may remain.
  for (const titles of [[], ['First'], [], ['First'], ['First', 'Second'], ['Second'], ['First']]) {
    await advanceTime(time);
    await rerender(renderDialogs(...titles));
  }
  await advanceTime(5000);
  expect(getVisibleTexts()).toEqual(['First']);
  await rerender(renderDialogs());
  await advanceTime(500);
  expect(iphone.isCovered()).toBe(false);
});

test.each([0, 100])(
  'on iOS a dialog opens although the one before was unmounted %i ms after it was hidden',
  async (time) => {
    const { rerender } = await render(dialog('First', true));
    await advanceTime(500);
    // With 0 this is skipped, and the other key in the next render unmounts "First" while it is
    // still visible. With 100 it is unmounted during its fade.
    if (time) await rerender(dialog('First', false));
    await advanceTime(time);
    await rerender(dialog('Second', true));
    await advanceTime(1500);
    expect(getVisibleTexts()).toEqual(['Second']);
  },
);

/** Replaces its dialog before that has opened, like a page that starts a reload as soon as it is mounted. */
function DialogReplacedOnMount() {
  const [isLoading, setLoading] = useState(false);
  useEffect(() => setLoading(true), []);
  return isLoading ? dialog('Second', true) : dialog('First', true);
}

test('on iOS a dialog that is unmounted before it has opened doesn’t block the next one', async () => {
  await render(<DialogReplacedOnMount />);
  // Shorter than a fade, so "Second" can't have waited for "First" to open and close.
  await advanceTime(50);
  expect(getVisibleTexts()).toEqual(['Second']);
  await advanceTime(500);
});

test('on iOS a dialog inside an open one opens without waiting for it', async () => {
  const outer = (isAsking: boolean) => (
    <Dialog visible onRequestClose={jest.fn()}>
      {dialog('Inner', isAsking)}
    </Dialog>
  );
  const { rerender } = await render(outer(false));
  await advanceTime(500);
  // The outer dialog stays visible, so an inner one that queued behind it would never open.
  await rerender(outer(true));
  await advanceTime(500);
  expect(getVisibleTexts()).toEqual(['Inner']);
  await rerender(outer(false));
  await advanceTime(500);
});

const reportedSpot = jest.fn();
function Page({ isAsking }: { isAsking: boolean }) {
  reportedSpot(useIgnoredSpot());
  return <View {...touchListeners}>{dialog('Really?', isAsking)}</View>;
}

test('when a dialog closes, the page ignores a second tap at the spot of the last touch', async () => {
  const { rerender } = await render(<Page isAsking />);
  await advanceTime(500);
  await fireEvent(screen.getByText('Really?'), 'touchStart', { nativeEvent: { pageX: 30, pageY: 40 } });
  // The touch alone sets no spot; only closing the dialog does.
  expect(reportedSpot).toHaveBeenLastCalledWith(undefined);
  await rerender(<Page isAsking={false} />);
  expect(reportedSpot).toHaveBeenLastCalledWith(expect.objectContaining({ x: 30, y: 40 }));
});
