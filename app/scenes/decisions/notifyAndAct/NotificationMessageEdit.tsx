import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useScene } from '../../../hooks/useScene';
import { texts } from '../../../texts/texts';
import { MessageEditor } from '../../../widgets/MessageEditor';
import { addressOf, type Flow, type FlowParams } from './flow';
import { useDecision } from './useDecision';

/** The second page of a flow: the words that go with the decision. */
export function NotificationMessageEdit({ flow, params }: { flow: Flow; params: FlowParams }) {
  const { placeholder, mayBeEmpty, saveDraft, getDraft, Popup } = flow.editor;
  useScene(`${flow.screenName}Message`);
  const dispatch = useAppDispatch();
  const { id: applicationId, ...sit } = addressOf(params);
  const draft = useAppSelector((state) => getDraft?.(state, applicationId)?.message);
  const { canDecide, isSending, ask, popup } = useDecision(flow, params);

  function submit(message: string) {
    if (saveDraft) dispatch(saveDraft({ data: { applicationId, ...sit, message } }));
    ask({ message });
  }

  return (
    <>
      <MessageEditor
        initialMessage={draft ?? params.message}
        placeholder={placeholder ?? texts.placeholder.writeYourMessage}
        buttonText={texts.button.send}
        mayBeEmpty={mayBeEmpty}
        disabled={!canDecide}
        isLoading={isSending}
        onSubmit={submit}
      />
      <Popup {...popup} />
    </>
  );
}
