/*
 * Chooses the body of the page from `isPartialMember`. A partial member gets `FreeAccount`, which
 * needs the type as a prop. Everybody else, including those whose membership has expired, gets
 * `PaidMembership`, which reads its plan from the store.
 */
import { useMembership } from '../../../hooks/useMembership';
import { useScene } from '../../../hooks/useScene';
import { getOwnType } from '../../../model/membership';
import { texts } from '../../../texts/texts';
import { Page } from '../Page';
import { FreeAccount } from './FreeAccount';
import { PaidMembership } from './PaidMembership';

/** The member's membership or, for a free account, what a membership would add. */
export function AccountSettingsMemberships() {
  const testID = useScene('AccountSettingsMemberships');
  const membership = useMembership();
  return (
    <Page testID={testID()} title={texts.title.myMembership}>
      {membership.isPartialMember ? (
        <FreeAccount membershipType={getOwnType(membership)} />
      ) : (
        <PaidMembership />
      )}
    </Page>
  );
}
