import { useScene } from '../../../hooks/useScene';
import type { SceneProps } from '../../../model/navigation/params/index';
import { texts } from '../../../texts/texts';
import { PublicDates } from './PublicDates';

/** An owner publishes more dates while inviting a sitter; a fresh date chooser then takes the place of the old one. */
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
