import { useScene } from '../../../hooks/useScene';
import { texts } from '../../../texts/texts';
import { MessageEditor } from '../../../widgets/MessageEditor';
import type { Flow, FlowParams } from './flow';
import { useDecision } from './useDecision';

/** The second page of a flow: the words that go with the decision. */
export function NotificationMessageEdit({ flow, params }: { flow: Flow; params: FlowParams }) {
  const { placeholder, mayBeEmpty, saveDraft, getDraft, Popup } = flow.editor;
  useScene(`${flow.screenName}Message`);
  const { assignmentId, listingId } = params;
  const applicationId = params.applicationId ?? assignmentId;
  const { canDecide, isSending, ask, popup } = useDecision(flow, params);

  return (
    <>
      <MessageEditor
        draft={{
          read: (state) => getDraft(state, applicationId, assignmentId)?.message,
          keep: (message) => saveDraft({ data: { applicationId, assignmentId, listingId, message } }),
        }}
        initialMessage={params.message}
        placeholder={placeholder ?? texts.placeholder.writeYourMessage}
        buttonText={texts.button.send}
        mayBeEmpty={mayBeEmpty}
        disabled={!canDecide}
        isLoading={isSending}
        onSubmit={(message) => ask({ message })}
      />
      <Popup {...popup} />
    </>
  );
}
