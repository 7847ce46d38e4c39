import { fireEvent, render, screen } from '@testing-library/react-native';
import { glyphs } from '../design/icon/glyphs';
import { Palette } from '../design/tokens';
import { ActionModal } from './ActionModal';
import { ConfirmationModal } from './ConfirmationModal';

const chevron = () =>
  screen.getByText(String.fromCodePoint(glyphs['chevron-right']), { includeHiddenElements: true });

test.each([ActionModal, ConfirmationModal])(
  'the button of %p has colours for a white page, unless `buttonProps` are given',
  async (Modal) => {
    const modal = { visible: true, buttonText: 'Go on', onClose: jest.fn() };
    const { rerender } = await render(<Modal {...modal} />);
    expect(screen.getByText('Go on')).toHaveStyle({ color: Palette.Primary.color() });
    expect(chevron()).toHaveStyle({ color: Palette.Primary.color() });
    await rerender(<Modal {...modal} buttonProps={{ primaryColor: true }} />);
    expect(screen.getByText('Go on')).toHaveStyle({ color: Palette.Utility.White.color() });
    expect(chevron()).toHaveStyle({ color: Palette.Utility.White.color() });
  },
);

test('a button of the list reports its id, the single one nothing', async () => {
  const [onSuccess, onClose] = [jest.fn(), jest.fn()];
  await render(
    <ConfirmationModal
      visible
      buttonText="Go on"
      buttons={[{ id: 'later', text: 'Not now' }]}
      buttonsProps={[{ primaryColor: true }]}
      {...{ onSuccess, onClose }}
    />,
  );
  for (const name of [/Go on/, /Not now/, /close/]) {
    await fireEvent.press(screen.getByRole('button', { name }));
  }
  expect([onSuccess.mock.calls, onClose.mock.calls]).toEqual([[[], ['later']], [[]]]);
});
