/*
 * Replaces the action sheet of iOS with a mock that never answers by itself. The test answers
 * through the callback of the latest call, and so decides when and how each sheet closes.
 */
import { act, render } from '@testing-library/react-native';
// biome-ignore lint/correctness/useReactNativePlatformComponents: it is only called on iOS
import { ActionSheetIOS } from 'react-native';
import { DestructiveChoice } from './DestructiveChoice';

test('on iOS each opening shows the sheet once, and only the red button confirms', async () => {
  const show = jest.spyOn(ActionSheetIOS, 'showActionSheetWithOptions').mockImplementation(() => undefined);
  const answers: string[] = [];
  const choice = (visible: boolean) => (
    <DestructiveChoice
      question="deleteSavedSearchFilter"
      visible={visible}
      onCancel={() => answers.push('no')}
      onConfirmation={() => answers.push('yes')}
    />
  );
  const choose = (caption: string) => {
    const [{ options }, answer] = show.mock.lastCall!;
    return act(async () => answer(options.indexOf(caption)));
  };

  const { rerender, unmount } = await render(choice(false));
  for (const caption of ['Cancel', 'Delete']) {
    await rerender(choice(true));
    // The callbacks are new functions in each render, yet this must not show a second sheet: two
    // rounds give two calls.
    await rerender(choice(true));
    await choose(caption);
    await rerender(choice(false));
  }
  expect(show).toHaveBeenCalledTimes(2);
  const [{ options, destructiveButtonIndex }] = show.mock.lastCall!;
  expect(options[destructiveButtonIndex as number]).toBe('Delete');

  // An answer that comes after unmounting must reach neither callback, so `answers` keeps one
  // entry per round.
  await rerender(choice(true));
  await unmount();
  await choose('Delete');
  expect(answers).toEqual(['no', 'yes']);
});
