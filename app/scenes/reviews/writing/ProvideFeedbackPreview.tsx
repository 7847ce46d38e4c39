/*
 * Shows the sitter's draft of feedback about a home and sends it after a confirmation. The draft
 * is read from the store by assignment id, and the sit is loaded for the owner's name, picture,
 * place and dates. Pressing submit opens the popup, and confirming it starts the request and
 * leaves the page.
 */
import { actions } from '../../../actions/actions';
import { sendFeedback } from '../../../actions/opinions';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useConfirmation } from '../../../hooks/useConfirmation';
import { useLoad } from '../../../hooks/useLoad';
import { useScene } from '../../../hooks/useScene';
import { useSend } from '../../../hooks/useSend';
import type { SceneProps } from '../../../model/navigation/params';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { confirmationPopup } from '../../../widgets/ConfirmationPopup';
import { InventoryLoadingState } from '../../../widgets/InventoryLoadingState';
import { Score } from '../../../widgets/StarRating';
import { NoDraft, PreviewPage } from './PreviewPage';

/**
 * Created once, outside the component. A new component type on each render would make React
 * unmount and remount the popup.
 */
const SubmitFeedbackPopup = confirmationPopup('submitFeedback', 'plain', { button: texts.button.OK });

/**
 * Lets a sitter check the feedback and send it. The pages on which it was written close without waiting for the reply. The
 * draft is kept until the server has accepted the feedback.
 */
export function ProvideFeedbackPreview({ params }: SceneProps<'ProvideFeedbackPreview'>) {
  // The callerScene is the route key of the page where the rating was given, passed along from
  // page to page.
  const { assignmentId, listingId, callerScene } = params;
  const testID = useScene('SitterProvideFeedbackPreview');
  const dispatch = useAppDispatch();
  const sit = useAppSelector(selectors.getSitterAssignment, assignmentId);
  const loadState = useLoad(actions.api.sitter.loadAssignment({ data: { id: assignmentId } }), sit);
  const draft = useAppSelector(selectors.app.getFeedback, assignmentId);

  // The hooks below run before the check for a draft, so both fields may be undefined here. The
  // draft's message is sent as the description and its rating as recommended.
  const feedback = { description: draft?.message, recommended: draft?.rating };
  const { onPress: send, isLoading } = useSend(sendFeedback({ assignmentId, listingId }, feedback));
  // Runs on confirmation, not on the press of submit. Going back to callerScene, rather than one
  // step, closes the pages in between as well.
  const { ask, popup } = useConfirmation(() => {
    send();
    dispatch(actions.app.navigation.back(callerScene));
  });

  // Tested before the load state, so that a page whose draft has gone shows the plain header
  // whether or not the sit is loaded.
  if (!draft) return <NoDraft />;
  if (loadState !== 'ready' || !sit) return <InventoryLoadingState loadState={loadState} />;
  return (
    <>
      <PreviewPage
        sit={sit}
        name={sit.ownerName}
        photo={sit.ownerAvatarPhoto}
        score={<Score kind="feedback" rating={draft.rating} />}
        message={draft.message}
        submitButton={{
          primaryColor: true,
          small: true,
          isLoading,
          text: texts.button.submitFeedback,
          onPress: ask,
        }}
        testID={testID()}
      />
      <SubmitFeedbackPopup {...popup} values={[sit.ownerName]} />
    </>
  );
}
