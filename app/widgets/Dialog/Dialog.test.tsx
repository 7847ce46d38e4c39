import { act, cleanup, fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { touchListeners, useHeldSpot } from '../../design/pressedSpot';
import { iphone } from '../../testing/iphoneDialogs';
import { Dialog } from '.';

jest.unmock('./useTurn');

const dialog = (title: string, visible: boolean) => (
  <Dialog key={title} visible={visible} onRequestClose={jest.fn()}>
    <Text>{title}</Text>
  </Dialog>
);

const TITLES = ['Fourth', 'Third', 'Second', 'First'];
const asked = (...titles: string[]) => <>{TITLES.map((title) => dialog(title, titles.includes(title)))}</>;
const seen = () => screen.queryAllByText(/./).map(({ children }) => children.join());

/** In steps, because the phone hears of each drawing by itself. */
async function pass(time: number) {
  for (let passed = 0; passed < time; passed += 50) await act(async () => jest.advanceTimersByTime(50));
}

beforeEach(() => jest.useFakeTimers());
afterEach(async () => {
  await cleanup();
  await pass(5000);
  iphone.fadingTime = 400;
  jest.useRealTimers();
  // Nobody is left in front of a dialog that they can't see.
  expect(iphone.isCovered()).toBe(false);
});

test.each([400, 900, 2500])(
  'on iOS one dialog follows another on a phone that takes %i ms to fade them',
  async (time) => {
    iphone.fadingTime = time;
    const { rerender } = await render(asked('First'));
    await pass(time);
    expect(seen()).toEqual(['First']);
    await rerender(asked('Second'));
    await pass(2 * time + 100);
    expect(seen()).toEqual(['Second']);
  },
);

test('on iOS dialogs wait for an open one, in their order and unless they are called off', async () => {
  const { rerender } = await render(asked('First'));
  const shownAfter = async (...titles: string[]) => {
    await rerender(asked(...titles));
    await pass(900);
    return seen();
  };
  expect(await shownAfter('First', 'Second')).toEqual(['First']);
  expect(await shownAfter('First', 'Second', 'Third')).toEqual(['First']);
  expect(await shownAfter('First', 'Third', 'Fourth')).toEqual(['First']);
  expect(await shownAfter('Third', 'Fourth')).toEqual(['Third']);
  expect(await shownAfter('Fourth')).toEqual(['Fourth']);
});

test.each([0, 20_000])('on iOS dialogs come after a sheet that is closed after %i ms', async (time) => {
  const closeSheet = iphone.showSheet();
  await pass(50);
  const { rerender } = await render(asked('First'));
  await pass(time);
  closeSheet();
  await pass(5000);
  expect(seen()).toEqual(['First']);
  await rerender(asked('Second'));
  await pass(900);
  expect(seen()).toEqual(['Second']);
});

test.each([50, 450, 650])('on iOS a dialog may be called off and asked for every %i ms', async (time) => {
  const { rerender } = await render(asked('First'));
  for (const titles of [[], ['First'], [], ['First'], ['First', 'Second'], ['Second'], ['First']]) {
    await pass(time);
    await rerender(asked(...titles));
  }
  await pass(5000);
  expect(seen()).toEqual(['First']);
  await rerender(asked());
  await pass(500);
  expect(iphone.isCovered()).toBe(false);
});

test.each([0, 100])(
  'on iOS a dialog follows one that is no longer drawn, %i ms after it was closed',
  async (time) => {
    const { rerender } = await render(dialog('First', true));
    await pass(500);
    if (time) await rerender(dialog('First', false));
    await pass(time);
    await rerender(dialog('Second', true));
    await pass(1500);
    expect(seen()).toEqual(['Second']);
  },
);

/** As a page does that asks again for what it holds: it turns to its loader before anything was drawn. */
function Hasty() {
  const [isLoading, setLoading] = useState(false);
  useEffect(() => setLoading(true), []);
  return isLoading ? dialog('Second', true) : dialog('First', true);
}

test('on iOS a dialog that goes before it was drawn holds up no other', async () => {
  await render(<Hasty />);
  await pass(50);
  expect(seen()).toEqual(['Second']);
  await pass(500);
});

test('a dialog that is drawn inside an open one passes', async () => {
  const outer = (isAsking: boolean) => (
    <Dialog visible onRequestClose={jest.fn()}>
      {dialog('Inner', isAsking)}
    </Dialog>
  );
  const { rerender } = await render(outer(false));
  await pass(500);
  await rerender(outer(true));
  await pass(500);
  expect(seen()).toEqual(['Inner']);
  await rerender(outer(false));
  await pass(500);
});

const held = jest.fn();
function Page({ isAsking }: { isAsking: boolean }) {
  held(useHeldSpot());
  return <View {...touchListeners}>{dialog('Really?', isAsking)}</View>;
}

test('whatever closes a dialog, the spot of the last touch is held on the page', async () => {
  const { rerender } = await render(<Page isAsking />);
  await pass(500);
  await fireEvent(screen.getByText('Really?'), 'touchStart', { nativeEvent: { pageX: 30, pageY: 40 } });
  expect(held).toHaveBeenLastCalledWith(undefined);
  await rerender(<Page isAsking={false} />);
  expect(held).toHaveBeenLastCalledWith(expect.objectContaining({ x: 30, y: 40 }));
});
