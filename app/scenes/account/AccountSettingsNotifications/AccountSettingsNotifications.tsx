import { actions } from '../../../actions/actions';
import { WITHOUT_PROGRESS } from '../../../actions/requests/withoutProgress';
import { useLoad } from '../../../hooks/useLoad';
import { useMembership } from '../../../hooks/useMembership';
import { useScene } from '../../../hooks/useScene';
import { texts } from '../../../texts/texts';
import { Page } from '../Page';
import { EmailUpdates } from './EmailUpdates';
import { PushSubscriptions } from './PushSubscriptions';

/**
 * The push notifications and e-mails that the member gets. With an expired membership there are no push notifications to
 * choose from.
 */
export function AccountSettingsNotifications() {
  const testID = useScene('AccountSettingsNotifications');
  const { isActive, isPartialMember } = useMembership();
  // The stored settings are shown until the reply arrives, and stay if the load fails.
  useLoad(actions.api.account.load({ ...WITHOUT_PROGRESS, suppressError: true }));
  return (
    <Page testID={testID()} title={texts.title.notifications}>
      {(isActive || isPartialMember) && <PushSubscriptions isPartialMember={isPartialMember} />}
      <EmailUpdates isActive={isActive} />
    </Page>
  );
}
