import { actions } from '../../../actions/actions';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useScene } from '../../../hooks/useScene';
import type { SceneProps } from '../../../model/navigation/params';
import { selectors } from '../../../selectors/selectors';
import type { RootState } from '../../../store/types';
import { texts } from '../../../texts/texts';
import { MessageEditor } from '../../../widgets/MessageEditor';

const PAGES = {
  review: {
    screenName: 'OwnerProvideReviewMessage',
    placeholder: texts.placeholder.writeReviewMessagePlaceholder,
    getDraft: selectors.app.getReview,
    keep: actions.app.owner.updateReviewMessage,
    preview: 'ProvideReviewPreview',
  },
  feedback: {
    screenName: 'SitterProvideFeedbackMessage',
    placeholder: texts.placeholder.writeFeedbackMessagePlaceholder,
    getDraft: selectors.app.getFeedback,
    keep: actions.app.sitter.updateFeedbackMessage,
    preview: 'ProvideFeedbackPreview',
  },
} as const;

type MessagePageProps = SceneProps<'ProvideReviewMessage' | 'ProvideFeedbackMessage'>;

/** The text of a review or of feedback. It begins with what an earlier try has left in the draft. */
function MessagePage({ kind, params }: MessagePageProps & { kind: keyof typeof PAGES }) {
  const { assignmentId, listingId, callerScene } = params;
  const { screenName, placeholder, getDraft, keep, preview } = PAGES[kind];
  const testID = useScene(screenName);
  const dispatch = useAppDispatch();
  const kept = useAppSelector((state: RootState) => getDraft(state, assignmentId)?.message);

  function proceed(message: string) {
    dispatch(keep({ data: { assignmentId, message } }));
    dispatch(
      actions.app.navigation.modalNavigate({
        scene: preview,
        params: { assignmentId, listingId, callerScene },
      }),
    );
  }

  return (
    <MessageEditor
      initialMessage={kept}
      placeholder={placeholder}
      buttonText={texts.button.continue}
      onSubmit={proceed}
      testID={testID()}
    />
  );
}

export const ProvideReviewMessage = (props: MessagePageProps) => <MessagePage kind="review" {...props} />;
export const ProvideFeedbackMessage = (props: MessagePageProps) => <MessagePage kind="feedback" {...props} />;
