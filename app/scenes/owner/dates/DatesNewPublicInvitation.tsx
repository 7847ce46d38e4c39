import { useRoute } from '../../../hooks/useRoute';
import { useScene } from '../../../hooks/useScene';
import type { SceneProps } from '../../../model/navigation/params/index';
import { texts } from '../../../texts/texts';
import { PublicDates } from './PublicDates';

/** An owner publishes more dates while inviting a sitter; a fresh date chooser then takes the place of the old one. */
export function DatesNewPublicInvitation({ params }: SceneProps<'DatesNewPublicInvitation'>) {
  const testID = useScene('OwnerDatesNewPublicInvitation');
  const { key } = useRoute();
  const { profileId, listingId, callerScene = key } = params;

  return (
    <PublicDates
      listingId={listingId}
      title={texts.title.addingMoreDates}
      description={texts.text.addMoresDatesSelectDates}
      wayOn={{
        navigateReset: 'InvitationAssignmentsSelect',
        navigateResetParams: { params: { profileId, listingId }, key: callerScene },
      }}
      testID={testID()}
    />
  );
}
