/*
 * Offers the action that fits the time of the sit and opens the scene for it. The sit's dates
 * choose the button, and the handlers gather the ids which the next scene needs from the route,
 * the sit and the sitter's applications. During the sit neither button is shown.
 */
import { actions } from '../../../actions/actions';
import { Button } from '../../../design/Button';
import { Spacer } from '../../../design/Spacer';
import { Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useRoute } from '../../../hooks/useRoute';
import { isPastAssignment, isUpcomingAssignment } from '../../../model/assignments';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import type { PartProps } from './parts';

/** Before the sit the owner can call it off. After the sit they can invite the sitter again. */
export function Footer({ ids, sit, testID }: PartProps) {
  const dispatch = useAppDispatch();
  const { key } = useRoute();
  // The defaults apply when the sit has no such field. The listing then comes from the route,
  // which knows it before the sit has loaded.
  const { profileId = '', listingId = ids.listingId } = sit;
  const { allApplications } = useAppSelector(selectors.app.getOwnerSitterApplicationsByCategories, profileId);
  const look = { secondary: true, primaryColor: true, width: Size.ButtonWidth.Base };

  // The sit doesn't name its application here, so it is looked up among the sitter's applications
  // by the id of the sit. If none matches, for example because they haven't loaded, the scene
  // opens with null. `callerScene` lets that scene lead back to this very page.
  function unconfirm() {
    const applicationId = allApplications.find(({ assignmentId }) => assignmentId === sit.id)?.id ?? null;
    const params = { ...ids, applicationId, callerScene: key };
    dispatch(actions.app.navigation.modal({ scene: 'AssignmentUnconfirm', params }));
  }

  function inviteBack() {
    const params = { profileId, listingId };
    dispatch(actions.app.navigation.modalNavigate({ scene: 'InvitationAssignmentsSelect', params }));
  }

  // Inviting again also needs an active sitter, so a past sit can have no button.
  return (
    <Spacer center top={Size.Padding.Tiny} bottom={Size.Padding.Big}>
      {isUpcomingAssignment(sit) && (
        <Button
          {...look}
          text={texts.button.unconfirmSitter}
          onPress={unconfirm}
          testID={testID('UnconfirmSitter')}
        />
      )}
      {isPastAssignment(sit) && sit.sitterIsActive && (
        <Button {...look} text={texts.button.inviteBack} onPress={inviteBack} testID={testID('InviteBack')} />
      )}
    </Spacer>
  );
}
