import { useScene } from '../../../hooks/useScene';
import { texts } from '../../../texts/texts';
import { MessageEditor } from '../../../widgets/MessageEditor';
import type { DecisionConfig, DecisionParams } from './decisionConfig';
import { useDecision } from './useDecision';

/** The second page of a decision: the editor for its message. */
export function NotificationMessageEdit({
  config,
  params,
}: {
  config: DecisionConfig;
  params: DecisionParams;
}) {
  const { placeholder, mayBeEmpty, saveDraft, getDraft, Popup } = config.editor;
  useScene(`${config.screenName}Message`);
  const { assignmentId, listingId } = params;
  const applicationId = params.applicationId ?? assignmentId;
  const { canDecide, isSending, ask, popup } = useDecision(config, params);

  return (
    <>
      <MessageEditor
        draft={{
          read: (state) => getDraft(state, applicationId, assignmentId)?.message,
          save: (message) => saveDraft({ data: { applicationId, assignmentId, listingId, message } }),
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
