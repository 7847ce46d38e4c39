import { actions } from '../../actions/actions';
import { Button } from '../../design/Button';
import { useSend } from '../../hooks/useSend';
import type { Id } from '../../model/records/common';
import { texts } from '../../texts/texts';
import { PinnedFooter } from '../../widgets/PinnedFooter';

/** Shares the welcome guide with the sitter of one sit. */
export function ShareFooter({ assignmentId }: { assignmentId: Id }) {
  const share = actions.api.owner.shareAssignmentWelcomeGuide({ data: { assignmentId } });
  return (
    <PinnedFooter>
      <Button primaryColor text={texts.button.shareWithSitter} {...useSend(share)} />
    </PinnedFooter>
  );
}
