import { texts } from '../../texts/texts';
import { ConfirmationModal } from '../ConfirmationModal';

export type RequestReviewModalProps = {
  visible: boolean;
  /** The owner's. */
  name?: string;
  onClose: () => void;
  /** Closes the modal and sends the request, whose success brings the toast. */
  onRequested: () => void;
};

/**
 * Reminds a sitter to ask the owner for a review.
 * `<RequestReviewModal visible={isAsking} name={sit.ownerName} onClose={close} onRequested={request} />`
 */
export function RequestReviewModal({ visible, name, onClose, onRequested }: RequestReviewModalProps) {
  const { title, message, button } = texts.popup.requestReview;
  return (
    <ConfirmationModal
      visible={visible}
      animation="review"
      title={texts.format(title, name)}
      text={message}
      buttonText={button}
      buttonProps={{ darkPrimaryColor: true }}
      onClose={onClose}
      onSuccess={onRequested}
    />
  );
}
