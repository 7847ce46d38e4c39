import { act, cleanup, fireEvent, render, screen } from '@testing-library/react-native';
import { Text, View } from 'react-native';
import { touchListeners, useHeldSpot } from '../../design/pressedSpot';
import { Dialog } from '.';

jest.unmock('./useTurn');

const dialog = (title: string, visible: boolean) => (
  <Dialog visible={visible} onRequestClose={jest.fn()}>
    <Text>{title}</Text>
  </Dialog>
);

const fade = () => act(async () => jest.advanceTimersByTime(500));

beforeEach(() => jest.useFakeTimers());
afterEach(async () => {
  await cleanup();
  await fade();
  jest.useRealTimers();
});

test('on iOS a dialog waits until the one before it has closed', async () => {
  const questions = (step: number) => (
    <>
      {dialog('Second', step === 2)}
      {dialog('First', step === 1)}
    </>
  );
  const { rerender } = await render(questions(1));
  expect(screen.getByText('First')).toBeOnTheScreen();
  await rerender(questions(2));
  expect(screen.queryByText(/First|Second/)).toBeNull();
  await fade();
  expect(screen.getByText('Second')).toBeOnTheScreen();
});

test('on iOS dialogs wait for an open one, in their order and unless they are called off', async () => {
  const asked = (...titles: string[]) => (
    <>
      {dialog('Fourth', titles.includes('Fourth'))}
      {dialog('Third', titles.includes('Third'))}
      {dialog('Second', titles.includes('Second'))}
      {dialog('First', titles.includes('First'))}
    </>
  );
  const { rerender } = await render(asked('First'));
  const shownAfter = async (...titles: string[]) => {
    await rerender(asked(...titles));
    await fade();
    return screen.queryAllByText(/./).map(({ children }) => children.join());
  };
  expect(await shownAfter('First', 'Second')).toEqual(['First']);
  expect(await shownAfter('First', 'Second', 'Third')).toEqual(['First']);
  expect(await shownAfter('First', 'Third', 'Fourth')).toEqual(['First']);
  expect(await shownAfter('Third', 'Fourth')).toEqual(['Third']);
  expect(await shownAfter('Fourth')).toEqual(['Fourth']);
});

test('a dialog that is drawn inside an open one passes', async () => {
  await render(
    <Dialog visible onRequestClose={jest.fn()}>
      {dialog('Inner', true)}
    </Dialog>,
  );
  expect(screen.getByText('Inner')).toBeOnTheScreen();
});

const held = jest.fn();
function Page({ isAsking }: { isAsking: boolean }) {
  held(useHeldSpot());
  return <View {...touchListeners}>{dialog('Really?', isAsking)}</View>;
}

test('whatever closes a dialog, the spot of the last touch is held on the page', async () => {
  const { rerender } = await render(<Page isAsking />);
  await fireEvent(screen.getByText('Really?'), 'touchStart', { nativeEvent: { pageX: 30, pageY: 40 } });
  expect(held).toHaveBeenLastCalledWith(undefined);
  await rerender(<Page isAsking={false} />);
  expect(held).toHaveBeenLastCalledWith(expect.objectContaining({ x: 30, y: 40 }));
});
