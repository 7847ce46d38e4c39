import { useScene } from '../../../hooks/useScene';
import type { SceneProps } from '../../../model/navigation/params/index';
import { texts } from '../../../texts/texts';
import { PublicDates } from './PublicDates';

/** Lets an owner publish more dates while inviting a sitter. The step in which the dates are chosen then opens anew. */
export function DatesNewPublicInvitation({ params }: SceneProps<'DatesNewPublicInvitation'>) {
  const testID = useScene('OwnerDatesNewPublicInvitation');
  const { profileId, listingId } = params;

  return (
    <PublicDates
      listingId={listingId}
      title={texts.title.addingMoreDates}
      description={texts.text.addMoresDatesSelectDates}
      next={{ scene: 'InvitationAssignmentsSelect', params: { profileId, listingId } }}
      testID={testID()}
    />
  );
}
