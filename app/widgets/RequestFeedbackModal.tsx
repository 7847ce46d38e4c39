import { texts } from '../texts/texts';
import { ConfirmationModal } from './ConfirmationModal';

export type RequestFeedbackModalProps = {
  visible: boolean;
  /** The sitter's name. */
  profileName?: string;
  onCancel: () => void;
  /** Has to send the request. A toast appears when that has succeeded. */
  onConfirmation: () => void;
};

/**
 * Reminds an owner to ask the sitter for feedback.
 * `<RequestFeedbackModal {...asking.popup} profileName={sit.profileName} />`, with `useConfirmation`.
 */
export function RequestFeedbackModal({
  visible,
  profileName,
  onCancel,
  onConfirmation,
}: RequestFeedbackModalProps) {
  const { title, message, button } = texts.popup.requestFeedback;
  return (
    <ConfirmationModal
      visible={visible}
      animation="feedback"
      title={texts.format(title, profileName)}
      text={message}
      buttonText={button}
      onClose={onCancel}
      onSuccess={onConfirmation}
    />
  );
}
