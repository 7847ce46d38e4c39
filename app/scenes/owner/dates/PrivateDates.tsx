import { useState } from 'react';
import { actions } from '../../../actions/actions';
import { Button } from '../../../design/Button';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useLoad } from '../../../hooks/useLoad';
import { useRoute } from '../../../hooks/useRoute';
import type { InvitationParams } from '../../../model/navigation/params/common';
import type { Id } from '../../../model/records/common';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { PinnedFooter } from '../../../widgets/PinnedFooter';
import { AddEditDates } from './AddEditDates';
import type { ChosenDates } from './chosenDates';

type Props = {
  invitation: InvitationParams;
  callerScene?: string;
  /** The listing's id, if it is to be stored in the draft with the dates, and later sent with them. */
  extra?: { id: Id };
  testID?: string;
};

/**
 * Dates that only the invited sitter sees. They are stored in the invitation's draft, and reach the server when that is
 * sent.
 */
export function PrivateDates({ invitation, callerScene, extra, testID }: Props) {
  const dispatch = useAppDispatch();
  const { key } = useRoute();
  const { profileId, listingId } = invitation;
  // If the server has rejected the invitation, its new dates exist already. The calendar must not cross them out, because the
  // next attempt changes them.
  const draft = useAppSelector(selectors.app.getOwnerProfileInvitation, profileId, listingId);
  useLoad(actions.api.search.loadProfile({ data: { id: profileId } }));
  const [dates, setDates] = useState<ChosenDates | null>(null);

  function goToInvitationMessage(chosen: ChosenDates) {
    const data = { ...invitation, assignments: [], newAssignment: { ...extra, ...chosen } };
    dispatch(actions.app.owner.updateInvitation({ data }));
    const params = { ...invitation, callerScene: callerScene ?? key };
    dispatch(actions.app.navigation.modalNavigate({ scene: 'InvitationMessage', params }));
  }

  return (
    <AddEditDates
      privateDates
      assignmentId={draft?.createdAssignment}
      title={texts.title.privateInviteFor}
      description={texts.text.privateInvitationNotification}
      dates={dates}
      onDatesChange={setDates}
      testID={testID}
    >
      {dates && (
        <PinnedFooter>
          <Button accentColor text={texts.button.continue} onPress={() => goToInvitationMessage(dates)} />
        </PinnedFooter>
      )}
    </AddEditDates>
  );
}
