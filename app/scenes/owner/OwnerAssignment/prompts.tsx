/*
 * Provides the two dialogs that the owner's sit page raises by itself, one for an agreed sit and
 * one for a finished sit. Each works out from the dates and the sitter's state whether it is due,
 * and passes that to `useSitPrompt` with the sit's id and a key of its own. The hook's result is
 * spread into a `ConfirmationModal`, so the components hold no state themselves.
 */
import { openReviewForm } from '../../../actions/opinions';
import { Body } from '../../../design/Body';
import { Spacer } from '../../../design/Spacer';
import { Title } from '../../../design/Title';
import { Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { isCurrentAssignment, isPastAssignment, isUpcomingAssignment } from '../../../model/assignments';
import { texts } from '../../../texts/texts';
import { AvatarWithVerification } from '../../../widgets/AvatarWithVerification';
import { ConfirmationModal } from '../../../widgets/ConfirmationModal';
import { DateRange } from '../../../widgets/DateRange';
import { useSitPrompt } from '../../../widgets/SitPage';
import type { PartProps } from './parts';

/**
 * Neither dialog takes a `testID`, so the page does not pass one.
 */
type Props = Omit<PartProps, 'testID'>;

/** Congratulates the owner once, between the agreement and the sit's last day, unless the sitter has left the marketplace. */
export function SitAgreedOwnerModal({ ids, sit }: Props) {
  // Includes the running sit, so an owner who first opens the page after the start still gets the
  // message.
  const isDue = (isUpcomingAssignment(sit) || isCurrentAssignment(sit)) && !sit.sitterIsRedacted;
  const prompt = useSitPrompt(ids.assignmentId, 'sitAgreedOwnerClosed', isDue);
  const { title, button } = texts.popup.sitConfirmed;

  // The title is drawn inside `header`, above the avatar and dates, and is passed again as
  // `label`.
  return (
    <ConfirmationModal
      {...prompt}
      buttonText={button}
      label={title}
      header={
        <>
          <Title center darkGrey>
            {title}
          </Title>
          <Spacer center top={Size.Padding.Big}>
            <AvatarWithVerification
              big
              noFlex
              photo={sit.sitterAvatarPhoto}
              verificationLevel={sit.profileVerificationLevel}
            />
            <Body center darkGrey>
              {sit.profileName}
            </Body>
            <Spacer top={Size.Padding.Base} />
            <DateRange big dayNames={false} from={sit.startDate} to={sit.endDate} />
          </Spacer>
        </>
      }
    />
  );
}

/** Welcomes the owner home once, unless they have already reviewed the sitter or the sitter has left the marketplace. */
export function SitCompletedOwnerModal({ ids, sit }: Props) {
  const dispatch = useAppDispatch();
  // A review that arrives with a later load makes this false, as it is recalculated on every
  // render.
  const isDue = isPastAssignment(sit) && !sit.review && !sit.sitterIsRedacted;
  // Unlike the first dialog, this one hands over an action: it opens the review form for the same
  // sit.
  const prompt = useSitPrompt(ids.assignmentId, 'sitCompletedOwnerClosed', isDue, () =>
    dispatch(openReviewForm(ids, sit)),
  );
  const { title, message, button } = texts.popup.provideReview;

  return (
    <ConfirmationModal
      {...prompt}
      animation="successSitterSecured"
      title={texts.format(title, sit.ownerName)}
      text={texts.format(message, sit.profileName)}
      buttonText={button}
    />
  );
}
