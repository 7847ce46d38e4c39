import { texts } from '../../texts/texts';
import { ConfirmationModal } from '../ConfirmationModal';

export type RequestFeedbackModalProps = {
  visible: boolean;
  /** The sitter's. */
  profileName?: string;
  onClose: () => void;
  /** Closes the modal and sends the request, whose success brings the toast. */
  onRequested: () => void;
};

/**
 * Reminds an owner to ask the sitter for feedback.
 * `<RequestFeedbackModal visible={isAsking} profileName={sit.profileName} onClose={close} onRequested={request} />`
 */
export function RequestFeedbackModal({
  visible,
  profileName,
  onClose,
  onRequested,
}: RequestFeedbackModalProps) {
  const { title, message, button } = texts.popup.requestFeedback;
  return (
    <ConfirmationModal
      visible={visible}
      animation="feedback"
      title={texts.format(title, profileName)}
      text={message}
      buttonText={button}
      onClose={onClose}
      onSuccess={onRequested}
    />
  );
}
