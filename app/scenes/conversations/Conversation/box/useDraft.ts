import { useEffect, useEffectEvent, useRef } from 'react';
import { useStore } from 'react-redux';
import { actions } from '../../../../actions/actions';
import { useAppDispatch } from '../../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../../hooks/useAppSelector';
import { type Conversation, partiesOf } from '../../../../model/conversations';
import { selectors } from '../../../../selectors/selectors';
import type { RootState } from '../../../../store/types';

const { keepText, sendMessage, takeReturnedTexts } = actions.app.messages;

const joined = (...texts: string[]) => texts.filter(Boolean).join('\n');

/** What the message box holds. The store keeps it, and texts that could not be sent come back into it. */
export function useDraft(conversation: Conversation) {
  const store = useStore<RootState>();
  const dispatch = useAppDispatch();
  const { side, contactId } = partiesOf(conversation);
  const text = useAppSelector(selectors.app.getMessageDraft, conversation);
  const returned = useAppSelector(selectors.app.getReturnedTexts, side, contactId);
  const write = (body: string) => dispatch(keepText({ data: { ...conversation, body } }));
  // Not `text`: a second press, or a second scene of this conversation, may come before the next drawing.
  const latest = () => selectors.app.getMessageDraft(store.getState(), conversation);

  /** Texts fail one after the other: each goes behind those that came back before it, and in front of what was typed since. */
  const cameBack = useRef('');
  const takeBack = useEffectEvent(() => {
    const texts = selectors.app.getReturnedTexts(store.getState(), side, contactId);
    const held = latest();
    const isUntouched = `${held}\n`.startsWith(`${cameBack.current}\n`);
    const earlier = isUntouched ? cameBack.current : '';
    cameBack.current = joined(earlier, ...texts.map(({ body }) => body));
    write(joined(cameBack.current, earlier ? held.slice(earlier.length + 1) : held));
    dispatch(takeReturnedTexts({ data: { texts } }));
  });
  useEffect(() => {
    if (returned.length) takeBack();
  }, [returned]);

  /** False when there was nothing to send. */
  function send() {
    const body = latest();
    if (!body) return false;
    cameBack.current = '';
    write('');
    dispatch(sendMessage({ data: { ...conversation, body } }));
    return true;
  }

  return { text, write, send };
}
