import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Dialog } from '.';

jest.unmock('./useTurn');

const dialog = (title: string, visible: boolean) => (
  <Dialog visible={visible} onRequestClose={jest.fn()}>
    <Text>{title}</Text>
  </Dialog>
);

test('on iOS a dialog waits until the one before it has closed', async () => {
  jest.useFakeTimers();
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
  await act(async () => jest.advanceTimersByTime(500));
  expect(screen.getByText('Second')).toBeOnTheScreen();
  jest.useRealTimers();
});
