import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text, TextInput } from 'react-native';
import { actions } from '../actions/actions';
import { showToast } from '../actions/everyday';
import { InStore } from '../testing/InStore';
import { texts } from '../texts/texts';
import { MessageEditor, type MessageEditorProps } from './MessageEditor';

const mockDispatch = jest.fn();
jest.mock('../hooks/useAppDispatch', () => ({ useAppDispatch: () => mockDispatch }));
jest.useFakeTimers();

const onSubmit = jest.fn();
const draft = {
  read: () => undefined,
  save: (message: string) => actions.app.owner.updateReviewMessage({ data: { assignmentId: 1, message } }),
};
const editor = (props: Partial<MessageEditorProps>) => (
  <InStore openedBy="fadeSlide">
    <MessageEditor
      draft={draft}
      buttonText="Send"
      onSubmit={onSubmit}
      renderToolbar={(clear) => <Text onPress={clear}>Clear all</Text>}
      {...props}
    />
  </InStore>
);
const press = (caption: string) => fireEvent.press(screen.getByText(caption));

beforeEach(() => jest.clearAllMocks());

test('the text is submitted exactly as typed, even if `initialMessage` changes meanwhile', async () => {
  const { rerender } = await render(editor({ initialMessage: 'Dear Ann' }));
  await fireEvent.changeText(screen.getByDisplayValue('Dear Ann'), ' ');
  await rerender(editor({ initialMessage: 'Another draft' }));
  await press('Send');
  expect(onSubmit.mock.calls).toEqual([[' ']]);
});

test('a focused field is submitted with the correction that an iPhone makes while its keyboard closes', async () => {
  await render(editor({ initialMessage: 'Dear An' }));
  jest.mocked(TextInput.prototype as unknown as TextInput).isFocused.mockReturnValueOnce(true);
  await press('Send');
  await fireEvent.changeText(screen.getByDisplayValue('Dear An'), 'Dear Ann');
  await fireEvent(screen.getByDisplayValue('Dear Ann'), 'blur');
  await act(() => jest.runOnlyPendingTimers());
  expect(onSubmit.mock.calls).toEqual([['Dear Ann']]);
});

test('a dictated text is saved and submitted without the mark of the dictation', async () => {
  const save = jest.fn(draft.save);
  await render(editor({ initialMessage: 'Dear', draft: { ...draft, save } }));
  await fireEvent.changeText(screen.getByDisplayValue('Dear'), 'Dear Ann\uFFFC');
  await press('Send');
  expect([save.mock.calls, onSubmit.mock.calls]).toEqual([[['Dear Ann']], [['Dear Ann']]]);
});

test('an empty text is rejected with a toast, unless `mayBeEmpty` is set', async () => {
  const { rerender } = await render(editor({ initialMessage: 'Dear Ann' }));
  await press('Clear all');
  await press('Send');
  await rerender(editor({ mayBeEmpty: true }));
  await press('Send');
  expect(mockDispatch.mock.calls).toEqual([[showToast(texts.toast.messageCanNotBeEmpty)]]);
  expect(onSubmit.mock.calls).toEqual([['']]);
});
