import { actions } from '../../actions/actions';
import { Button } from '../../design/Button';
import { useAppDispatch } from '../../hooks/useAppDispatch';
import { useProgress } from '../../hooks/useProgress';
import type { Id } from '../../model/records/common';
import { texts } from '../../texts/texts';
import { PinnedFooter } from '../../widgets/PinnedFooter';

/** Hands the guide to the sitter of one sit. */
export function ShareFooter({ assignmentId }: { assignmentId: Id }) {
  const dispatch = useAppDispatch();
  const share = actions.api.owner.shareAssignmentWelcomeGuide({ id: assignmentId, data: { assignmentId } });
  const { isRunning } = useProgress(share);
  return (
    <PinnedFooter>
      <Button
        primaryColor
        isLoading={isRunning}
        text={texts.button.shareWithSitter}
        onPress={() => dispatch(share)}
      />
    </PinnedFooter>
  );
}
