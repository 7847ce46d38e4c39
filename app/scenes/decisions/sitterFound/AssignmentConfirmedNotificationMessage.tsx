/*
 * Connects the general message editor to the draft of the notice for one assignment. The editor
 * reads and saves the draft through the store, and submitting merely goes back, because the
 * preview picks the text up from there.
 */
import { actions } from '../../../actions/actions';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useRoute } from '../../../hooks/useRoute';
import { useScene } from '../../../hooks/useScene';
import type { SceneProps } from '../../../model/navigation/params';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { MessageEditor } from '../../../widgets/MessageEditor';

/** Lets the owner edit the notice to the other applicants. */
export function AssignmentConfirmedNotificationMessage({
  params,
}: SceneProps<'AssignmentConfirmedNotificationMessage'>) {
  useScene('OwnerAssignmentConfirmedNotificationMessage');
  const dispatch = useAppDispatch();
  const { key } = useRoute();
  // `params.message` is the text as it was when the preview opened this scene, and later changes
  // to the draft don't alter it.
  const { assignmentId, listingId } = params;

  return (
    <MessageEditor
      mayBeEmpty
      draft={{
        // Gives undefined while no draft exists, which differs from a draft that was saved empty.
        read: (state) => selectors.app.getDeclinedAssignmentApplication(state, assignmentId)?.message,
        // Must write the draft that `read` selects, for the preview sends that one.
        save: (message) =>
          actions.app.owner.updateDeclineApplicationsMessage({ data: { assignmentId, listingId, message } }),
      }}
      initialMessage={params.message}
      placeholder={texts.placeholder.writeYourMessage}
      buttonText={texts.button.save}
      onSubmit={() => dispatch(actions.app.navigation.back(key))}
    />
  );
}
