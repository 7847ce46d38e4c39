/*
 * Derives one of three states from the sit's guide status: published, requested, or open to a
 * request. The state decides the row's label and colour, what a press does and whether there is a
 * request to send. A press in the open state asks for confirmation first, and confirming then runs
 * the send action that `useSend` has prepared.
 */
import { actions } from '../../../actions/actions';
import { ActionListItem } from '../../../design/ActionListItem';
import { Row } from '../../../design/Row';
import { Palette } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useConfirmation } from '../../../hooks/useConfirmation';
import { useSend } from '../../../hooks/useSend';
import type { Id } from '../../../model/records/common';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { ActionModal } from '../../../widgets/ActionModal';
import type { PartProps } from './parts';

/** Opens the welcome guide once the owner has shared it. Until then the sitter can request it, once. */
export function WelcomeGuideRow({ ids, sit }: PartProps) {
  const dispatch = useAppDispatch();
  const { assignmentId, listingId } = ids;
  // A sit without a status yields two undefined values and so counts as open to a request.
  const { publishedAt, requested } = sit.welcomeGuideStatus ?? {};
  // Publication outranks an earlier request: with both set, this is false, and the row opens the
  // guide instead of being disabled.
  const isRequested = !publishedAt && Boolean(requested);
  // Becomes false if the owner shares the guide while the confirmation is open, which then closes.
  const mayRequest = !publishedAt && !requested;

  const request = actions.api.sitter.requestAssignmentWelcomeGuide({
    data: { assignmentId },
  });
  // Null takes the place of the request once the guide is published or requested, so that a late
  // confirmation has nothing to send.
  const { onPress: send, isLoading } = useSend(mayRequest ? request : null);
  const requesting = useConfirmation(send);

  function onPress() {
    if (publishedAt) {
      const params = { ...ids, ownerId: sit.ownerId };
      dispatch(actions.app.navigation.modal({ scene: 'SitterWelcomeGuide', params }));
    } else if (mayRequest) {
      requesting.ask();
    }
  }

  return (
    <Row>
      <ActionListItem
        buttonProps={{ isLoading, disabled: isRequested }}
        color={Palette.Utility.Grey.color(isRequested ? 500 : 900)}
        iconType="guide"
        label={
          isRequested ? `${texts.button.welcomeGuide} (${texts.text.requested})` : texts.button.welcomeGuide
        }
        onPress={onPress}
      />
      <RequestWelcomeGuideModal
        {...requesting.popup}
        visible={requesting.popup.visible && mayRequest}
        listingId={listingId}
      />
    </Row>
  );
}

type ModalProps = { listingId: Id; visible: boolean; onCancel: () => void; onConfirmation: () => void };

function RequestWelcomeGuideModal({ listingId, visible, onCancel, onConfirmation }: ModalProps) {
  // One pet is enough for the message that mentions pets; an empty list selects the plain one.
  const hasPets = useAppSelector(selectors.getSearchListingPets, listingId).length > 0;
  const { title, message, messageWithPets, button } = texts.modal.welcomeGuideRequest;
  return (
    <ActionModal
      visible={visible}
      title={title}
      text={hasPets ? messageWithPets : message}
      buttonText={button}
      buttonProps={{ primaryColor: true, smallText: true }}
      onClose={onCancel}
      onSuccess={onConfirmation}
    />
  );
}
