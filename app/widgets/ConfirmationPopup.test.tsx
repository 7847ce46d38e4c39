import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { useConfirmation } from '../hooks/useConfirmation';
import { confirmationPopup } from './ConfirmationPopup';

jest.useFakeTimers();

const press = (caption: string) => fireEvent.press(screen.getByText(caption));

const ClosingApplicationPopup = confirmationPopup('closingApplication', 'small');
const SubmitReviewPopup = confirmationPopup('submitReview', 'plain');

function Drafts({ discard }: { discard: (id: number) => void }) {
  const discarding = useConfirmation(discard);
  return (
    <>
      {[1, 2].map((id) => (
        <Text key={id} onPress={() => discarding.ask(id)}>{`Draft ${id}`}</Text>
      ))}
      <ClosingApplicationPopup {...discarding.popup} />
    </>
  );
}

test('either answer closes the popup, and only a yes runs the action, with the latest arguments', async () => {
  const discard = jest.fn();
  await render(<Drafts discard={discard} />);
  for (const [draft, answer] of [
    ['Draft 1', 'No thanks'],
    ['Draft 2', 'Discard'],
  ]) {
    await press(draft);
    expect(screen.getByText('Discard your application?')).toBeOnTheScreen();
    await press(answer);
    expect(screen.queryByText('Discard your application?')).toBeNull();
  }
  expect(discard.mock.calls).toEqual([[2]]);
});

test('a popup fills the placeholders of its message', async () => {
  await render(
    <SubmitReviewPopup visible values={['Ann']} onCancel={jest.fn()} onConfirmation={jest.fn()} />,
  );
  expect(screen.getByText(/^Your review will be visible on Ann’s profile/)).toBeOnTheScreen();
});
