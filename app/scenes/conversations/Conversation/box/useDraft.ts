import { useEffect, useEffectEvent, useRef } from 'react';
import { useStore } from 'react-redux';
import { actions } from '../../../../actions/actions';
import { showToast } from '../../../../actions/everyday';
import { withoutDictationMark } from '../../../../design/base/withoutDictationMark';
import { useAppDispatch } from '../../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../../hooks/useAppSelector';
import { type Conversation, isText, partiesOf } from '../../../../model/conversations';
import { selectors } from '../../../../selectors/selectors';
import type { RootState } from '../../../../store/types';
import { texts } from '../../../../texts/texts';

const { saveMessageDraft, sendMessage, removeFromOutbox } = actions.app.messages;

const joinLines = (...texts: string[]) => texts.filter(Boolean).join('\n');

const startsWithLines = (text: string, lines: string) => lines !== '' && `${text}\n`.startsWith(`${lines}\n`);

/** Puts `lines` in front of the text. If the text still begins with the `earlier` lines, they are replaced. */
const putInFront = (text: string, lines: string, earlier: string) =>
  joinLines(lines, startsWithLines(text, earlier) ? text.slice(earlier.length + 1) : text);

/** In ms: after its text was replaced, a native field may go on reporting earlier key presses for this long. */
const LATE_INPUT_TIME = 500;
const NOTHING_RETURNED = { lines: '', earlier: '', lateInputUntil: 0 };

/** The draft in the message box. It is persisted, and texts that could not be sent are put back into it. */
export function useDraft(conversation: Conversation) {
  const store = useStore<RootState>();
  const dispatch = useAppDispatch();
  const { side, contactId } = partiesOf(conversation);
  const text = useAppSelector(selectors.app.getMessageDraft, conversation);
  const returned = useAppSelector(selectors.app.getReturnedMessages, side, contactId);
  const storeDraft = (body: string) => dispatch(saveMessageDraft({ data: { ...conversation, body } }));
  // Reads the store instead of `text`: a second press, or a second scene of this conversation, may come before the next
  // render.
  const readDraft = () => selectors.app.getMessageDraft(store.getState(), conversation);

  /**
   * `lines` are the failed texts that were put back at the beginning of the draft. `earlier` is the part of `lines` that was
   * there before the latest failure. The next text to fail is inserted behind `lines`, and in front of what the member has
   * typed since.
   */
  const returnedText = useRef(NOTHING_RETURNED);
  const restoreReturnedMessages = useEffectEvent(() => {
    const messages = selectors.app.getReturnedMessages(store.getState(), side, contactId);
    const bodies = messages.filter(isText).map(({ body }) => body);
    const earlier = startsWithLines(readDraft(), returnedText.current.lines)
      ? returnedText.current.lines
      : '';
    const lines = joinLines(earlier, ...bodies);
    returnedText.current = { lines, earlier, lateInputUntil: Date.now() + LATE_INPUT_TIME };
    storeDraft(putInFront(readDraft(), lines, earlier));
    dispatch(removeFromOutbox({ data: { messages } }));
    if (bodies.length < messages.length) dispatch(showToast(texts.toast.photoNotSent));
  });
  useEffect(() => {
    if (returned.length) restoreReturnedMessages();
  }, [returned]);

  /**
   * If the user types just as failed texts are put back, the native field drops its new value and reports its old one,
   * without those texts. They are then put in front again.
   */
  function write(typed: string) {
    const { lines, earlier, lateInputUntil } = returnedText.current;
    const isLateInput = Date.now() < lateInputUntil && !typed.startsWith(lines);
    if (!isLateInput) returnedText.current = { lines, earlier, lateInputUntil: 0 };
    storeDraft(isLateInput ? putInFront(typed, lines, earlier) : typed);
  }

  /** Returns false if there was nothing to send. */
  function send() {
    const body = withoutDictationMark(readDraft());
    if (!body) return false;
    returnedText.current = NOTHING_RETURNED;
    storeDraft('');
    dispatch(sendMessage({ data: { ...conversation, body } }));
    return true;
  }

  return { text, write, send };
}
