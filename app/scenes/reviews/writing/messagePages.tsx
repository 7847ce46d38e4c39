/*
 * Provides the text page for both reviews and feedback. The two differ only in their entry in
 * `PAGES`, which names the draft, the action that saves it and the scene that follows. The text
 * reaches the preview through the stored draft, while navigation carries just the ids and
 * `callerScene`.
 */
import { actions } from '../../../actions/actions';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useScene } from '../../../hooks/useScene';
import type { SceneProps } from '../../../model/navigation/params';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { MessageEditor } from '../../../widgets/MessageEditor';

/**
 * `as const` keeps the scene names as literal types, so that `preview` can be passed to the typed
 * navigation action. A plain object would widen them to `string`.
 */
const PAGES = {
  review: {
    screenName: 'OwnerProvideReviewMessage',
    placeholder: texts.placeholder.writeReviewMessagePlaceholder,
    getDraft: selectors.app.getReview,
    saveDraft: actions.app.owner.updateReviewMessage,
    preview: 'ProvideReviewPreview',
  },
  feedback: {
    screenName: 'SitterProvideFeedbackMessage',
    placeholder: texts.placeholder.writeFeedbackMessagePlaceholder,
    getDraft: selectors.app.getFeedback,
    saveDraft: actions.app.sitter.updateFeedbackMessage,
    preview: 'ProvideFeedbackPreview',
  },
} as const;

type MessagePageProps = SceneProps<'ProvideReviewMessage' | 'ProvideFeedbackMessage'>;

/** The page for the text of a review or feedback. */
function MessagePage({ kind, params }: MessagePageProps & { kind: keyof typeof PAGES }) {
  const { assignmentId, listingId, callerScene } = params;
  const { screenName, placeholder, getDraft, saveDraft, preview } = PAGES[kind];
  const testID = useScene(screenName);
  const dispatch = useAppDispatch();
  // `callerScene` is handed on unchanged. It still names the rating page, from which the whole
  // sequence can be closed.
  const proceed = () =>
    dispatch(
      actions.app.navigation.modalNavigate({
        scene: preview,
        params: { assignmentId, listingId, callerScene },
      }),
    );

  return (
    <MessageEditor
      draft={{
        // There may be no draft for this assignment yet, in which case the result is undefined.
        read: (state) => getDraft(state, assignmentId)?.message,
        // Returns the action and leaves dispatching it to the editor.
        save: (message) => saveDraft({ data: { assignmentId, message } }),
      }}
      placeholder={placeholder}
      buttonText={texts.button.continue}
      onSubmit={proceed}
      testID={testID()}
    />
  );
}

export const ProvideReviewMessage = (props: MessagePageProps) => <MessagePage kind="review" {...props} />;
export const ProvideFeedbackMessage = (props: MessagePageProps) => <MessagePage kind="feedback" {...props} />;
