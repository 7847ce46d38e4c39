import { useState } from 'react';
import { actions } from '../../actions/actions';
import type { SitPrompt } from '../../actions/app/settings';
import { useAppDispatch } from '../../hooks/useAppDispatch';
import { useAppSelector } from '../../hooks/useAppSelector';
import { useGuardedPress } from '../../hooks/useGuardedPress';
import { useRoute } from '../../hooks/useRoute';
import type { Id } from '../../model/records/common';
import { selectors } from '../../selectors/selectors';

/** Whether the prompt was answered for the sit on this phone, and a function that stores that it has been. */
function useAnswered(id: Id, flag: SitPrompt) {
  const dispatch = useAppDispatch();
  const isAnswered = Boolean(useAppSelector(selectors.app.getAssignmentStatus, id)[flag]);
  const markAnswered = () =>
    dispatch(actions.app.settings.updateAssignmentStatus({ data: { id, [flag]: true } }));
  return [isAnswered, markAnswered] as const;
}

/** Props for a `ConfirmationModal` that opens by itself while `isDue` is true, until the member has answered it once. */
export function useSitPrompt(assignmentId: Id, flag: SitPrompt, isDue: boolean, onConfirmed?: () => void) {
  const [isAnswered, markAnswered] = useAnswered(assignmentId, flag);
  const onSuccess = useGuardedPress(() => {
    markAnswered();
    onConfirmed?.();
  });
  return { visible: isDue && !isAnswered, onClose: markAnswered, onSuccess };
}

/**
 * When the member leaves a sit's page by its header, reminds them once to request the other member's review or
 * feedback. Either answer closes the page.
 */
export function useLeaveReminder(assignmentId: Id, flag: SitPrompt, isDue: boolean, request: () => void) {
  const dispatch = useAppDispatch();
  const { key } = useRoute();
  const [isLeaving, setLeaving] = useState(false);
  const [isAnswered, markAnswered] = useAnswered(assignmentId, flag);
  const goBack = () => dispatch(actions.app.navigation.back(key));
  // The review or feedback may arrive while the reminder is open, which then closes.
  const isAsking = isLeaving && isDue && !isAnswered;

  function answer(act?: () => void) {
    // The dialog's buttons can still be pressed while it fades out.
    if (!isAsking) return;
    act?.();
    markAnswered();
    goBack();
  }

  return {
    leave: () => (isDue && !isAnswered ? setLeaving(true) : goBack()),
    reminder: {
      visible: isAsking,
      onCancel: () => answer(),
      onConfirmation: () => answer(request),
    },
  };
}
