/*
 * Passes the listing's id to `PrivateDates` as `extra`, so the draft's new dates take the form {
 * id, startDate, endDate }.
 */
import { actions } from '../../../actions/actions';
import { useLoad } from '../../../hooks/useLoad';
import { useScene } from '../../../hooks/useScene';
import type { SceneProps } from '../../../model/navigation/params/index';
import { PrivateDates } from './PrivateDates';

/** Lets an owner who has no open dates invite a sitter to private ones. */
export function DatesNewPrivateInvitation({ params }: SceneProps<'DatesNewPrivateInvitation'>) {
  const testID = useScene('OwnerDatesNewPrivateInvitation');
  const { profileId, listingId, callerScene } = params;
  // The load state is ignored, so the dates can be chosen before the listing has arrived.
  useLoad(actions.api.owner.loadListing({ data: { id: listingId } }));

  return (
    <PrivateDates
      invitation={{ profileId, listingId }}
      callerScene={callerScene}
      extra={{ id: listingId }}
      testID={testID()}
    />
  );
}
