import { texts } from '../texts/texts';
import { ConfirmationModal } from './ConfirmationModal';

export type RequestReviewModalProps = {
  visible: boolean;
  /** The owner's name. */
  name?: string;
  onCancel: () => void;
  /** Has to send the request. A toast appears when that has succeeded. */
  onConfirmation: () => void;
};

/**
 * Reminds a sitter to ask the owner for a review.
 * `<RequestReviewModal {...asking.popup} name={sit.ownerName} />`, with `useConfirmation`.
 */
export function RequestReviewModal({ visible, name, onCancel, onConfirmation }: RequestReviewModalProps) {
  const { title, message, button } = texts.popup.requestReview;
  return (
    <ConfirmationModal
      visible={visible}
      animation="review"
      title={texts.format(title, name)}
      text={message}
      buttonText={button}
      buttonProps={{ darkPrimaryColor: true }}
      onClose={onCancel}
      onSuccess={onConfirmation}
    />
  );
}
