/*
 * Takes the first step of writing feedback: the sitter picks a rating, which is stored in the
 * draft before the page for the message opens. The rating lives in local state while it is being
 * changed and reaches the store only on continuing, so leaving the page earlier keeps the draft as
 * it was.
 */
import { useState } from 'react';
import { actions } from '../../../actions/actions';
import { Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useLoad } from '../../../hooks/useLoad';
import { useRoute } from '../../../hooks/useRoute';
import { useScene } from '../../../hooks/useScene';
import type { SceneProps } from '../../../model/navigation/params';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { InventoryLoadingState } from '../../../widgets/InventoryLoadingState';
import { Score } from '../../../widgets/StarRating';
import { Question, RatingPage } from './RatingPage';

/** Lets a sitter rate a home. */
export function ProvideFeedbackRating({
  params: { assignmentId, listingId },
}: SceneProps<'ProvideFeedbackRating'>) {
  const testID = useScene('SitterProvideFeedbackRating');
  const dispatch = useAppDispatch();
  // The key identifies this very page in the navigation. It travels on as callerScene, so that the
  // preview can return here and close what was opened since.
  const { key: callerScene } = useRoute();
  const sit = useAppSelector(selectors.getSitterAssignment, assignmentId);
  const loadState = useLoad(actions.api.sitter.loadAssignment({ data: { id: assignmentId } }), sit);
  const draft = useAppSelector(selectors.app.getFeedback, assignmentId);
  // The draft is read only on the first render. A draft with a rating of 3 makes the page start at
  // 3, and without one it starts at 0, which stands for not rated and leaves the page without a
  // handler for continuing.
  const [rating, setRating] = useState(draft?.rating ?? 0);

  // The draft is updated first, so that the next page finds the rating in the store. Only the ids
  // and callerScene go through the params.
  function proceed() {
    dispatch(actions.app.sitter.updateFeedback({ data: { assignmentId, rating } }));
    dispatch(
      actions.app.navigation.modalNavigate({
        scene: 'ProvideFeedbackMessage',
        params: { callerScene, assignmentId, listingId },
      }),
    );
  }

  // The rating state above is set up even while the sit is loading, as the hooks have to run
  // before this return.
  if (loadState !== 'ready' || !sit) return <InventoryLoadingState loadState={loadState} />;
  return (
    <RatingPage
      name={sit.ownerName}
      photo={sit.ownerAvatarPhoto}
      hint={texts.text.highAndLowThumbs}
      onContinue={rating ? proceed : undefined}
      testID={testID()}
    >
      <Question text={texts.scene.provideFeedback.message}>
        <Score
          kind="feedback"
          interactive
          rating={rating}
          starSize={Size.ButtonHeight.Small}
          interItemSpacing={Size.Padding[0.25]}
          valueChanged={setRating}
        />
      </Question>
    </RatingPage>
  );
}
