/*
 * Shows two pop-ups that depend on the sit's phase: one for a confirmed sit that is not past, the
 * other for a past one without feedback. `isPastAssignment` must be false for the first and true
 * for the second, so the two are never due for the same sit at once. `useSitPrompt` takes the due
 * condition and returns the props that are spread into the modal.
 */
import { openFeedbackForm } from '../../../actions/opinions';
import { Spacer } from '../../../design/Spacer';
import { Title } from '../../../design/Title';
import { Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { isConfirmedAssignment, isPastAssignment } from '../../../model/assignments';
import { locationName } from '../../../model/places';
import { texts } from '../../../texts/texts';
import { ConfirmationModal } from '../../../widgets/ConfirmationModal';
import { DateRange } from '../../../widgets/DateRange';
import { useSitPrompt } from '../../../widgets/SitPage';
import type { PartProps } from './parts';

const PRIMARY = { primaryColor: true };

/** Congratulates the sitter once, between the agreement and the sit's last day. */
export function SitAgreedSitterModal({ ids, sit }: PartProps) {
  const isDue = isConfirmedAssignment(sit) && !isPastAssignment(sit);
  // The two prompts use different keys for the same assignment, so that closing this one doesn't
  // use up the one that follows the sit.
  const prompt = useSitPrompt(ids.assignmentId, 'sitAgreedClosed', isDue);
  const { title, button } = texts.popup.sitAgreed;
  // Serves both as the modal's label and as its visible title, which keeps the two the same.
  const heading = texts.format(title, locationName(sit.listingLocation, true));

  return (
    <ConfirmationModal
      {...prompt}
      animation="successSitterSecured"
      buttonProps={PRIMARY}
      buttonText={button}
      label={heading}
      header={
        <>
          <Title center darkGrey>
            {heading}
          </Title>
          <Spacer center top={Size.Padding.Base}>
            <DateRange big dayNames={false} from={sit.startDate} to={sit.endDate} />
          </Spacer>
        </>
      }
    />
  );
}

/** Asks once for the sitter's feedback on a finished sit. */
export function SitCompletedSitterModal({ ids, sit }: PartProps) {
  const dispatch = useAppDispatch();
  const isDue = isPastAssignment(sit) && !sit.feedback;
  // The last argument opens the feedback form. The prompt above passes none, since it leads
  // nowhere further.
  const prompt = useSitPrompt(ids.assignmentId, 'sitCompletedClosed', isDue, () =>
    dispatch(openFeedbackForm(ids)),
  );
  const { title, message, button } = texts.popup.sitCompleted;

  return (
    <ConfirmationModal
      {...prompt}
      animation="successSitterFinished"
      title={title}
      text={texts.format(message, sit.ownerName)}
      buttonProps={PRIMARY}
      buttonText={button}
    />
  );
}
