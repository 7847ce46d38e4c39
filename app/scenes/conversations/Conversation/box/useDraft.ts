import { useEffect, useEffectEvent, useRef } from 'react';
import { useStore } from 'react-redux';
import { actions } from '../../../../actions/actions';
import { showToast } from '../../../../actions/everyday';
import { useAppDispatch } from '../../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../../hooks/useAppSelector';
import { type Conversation, isText, partiesOf } from '../../../../model/conversations';
import { selectors } from '../../../../selectors/selectors';
import type { RootState } from '../../../../store/types';
import { texts } from '../../../../texts/texts';

const { keepText, sendMessage, dropMessages } = actions.app.messages;

const joined = (...texts: string[]) => texts.filter(Boolean).join('\n');

const beginsWith = (text: string, lines: string) => lines !== '' && `${text}\n`.startsWith(`${lines}\n`);

/** The text with `lines` in front, in place of the `earlier` ones if it still begins with those. */
const withFront = (text: string, lines: string, earlier: string) =>
  joined(lines, beginsWith(text, earlier) ? text.slice(earlier.length + 1) : text);

/** In ms: how long a phone's field may go on telling of key presses that were made before it was given a new text. */
const CROSSING = 500;
const NOTHING_BACK = { lines: '', earlier: '', mayCrossUntil: 0 };

/** What the message box holds. The store keeps it, and texts that could not be sent come back into it. */
export function useDraft(conversation: Conversation) {
  const store = useStore<RootState>();
  const dispatch = useAppDispatch();
  const { side, contactId } = partiesOf(conversation);
  const text = useAppSelector(selectors.app.getMessageDraft, conversation);
  const returned = useAppSelector(selectors.app.getReturnedMessages, side, contactId);
  const keep = (body: string) => dispatch(keepText({ data: { ...conversation, body } }));
  // Not `text`: a second press, or a second scene of this conversation, may come before the next drawing.
  const latest = () => selectors.app.getMessageDraft(store.getState(), conversation);

  /** Texts fail one after the other: each goes behind those that came back before it, and in front of what was typed since. */
  const cameBack = useRef(NOTHING_BACK);
  const takeBack = useEffectEvent(() => {
    const messages = selectors.app.getReturnedMessages(store.getState(), side, contactId);
    const bodies = messages.filter(isText).map(({ body }) => body);
    const earlier = beginsWith(latest(), cameBack.current.lines) ? cameBack.current.lines : '';
    const lines = joined(earlier, ...bodies);
    cameBack.current = { lines, earlier, mayCrossUntil: Date.now() + CROSSING };
    keep(withFront(latest(), lines, earlier));
    dispatch(dropMessages({ data: { messages } }));
    if (bodies.length < messages.length) dispatch(showToast(texts.toast.photoNotSent));
  });
  useEffect(() => {
    if (returned.length) takeBack();
  }, [returned]);

  /** A field with a key press on its way refuses a new text, and tells of its own, which lacks what came back. */
  function write(typed: string) {
    const { lines, earlier, mayCrossUntil } = cameBack.current;
    const hasCrossed = Date.now() < mayCrossUntil && !typed.startsWith(lines);
    if (!hasCrossed) cameBack.current = { lines, earlier, mayCrossUntil: 0 };
    keep(hasCrossed ? withFront(typed, lines, earlier) : typed);
  }

  /** False when there was nothing to send. */
  function send() {
    const body = latest();
    if (!body) return false;
    cameBack.current = NOTHING_BACK;
    keep('');
    dispatch(sendMessage({ data: { ...conversation, body } }));
    return true;
  }

  return { text, write, send };
}
