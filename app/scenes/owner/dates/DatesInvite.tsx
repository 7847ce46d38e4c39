import { useScene } from '../../../hooks/useScene';
import type { SceneProps } from '../../../model/navigation/params/index';
import { PrivateDates } from './PrivateDates';

/** Lets an owner invite a sitter to private dates, instead of choosing from the open ones. */
export function DatesInvite({ params }: SceneProps<'DatesInvite'>) {
  const testID = useScene('OwnerDatesInvite');
  const { profileId, listingId, ownerId, sitterId, callerScene } = params;
  const invitation = { profileId, listingId, ownerId, sitterId };

  return <PrivateDates invitation={invitation} callerScene={callerScene} testID={testID()} />;
}
