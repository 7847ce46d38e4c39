import { actions } from '../../../actions/actions';
import { WITHOUT_PROGRESS } from '../../../actions/requests/withoutProgress';
import { useLoad } from '../../../hooks/useLoad';
import { useMembership } from '../../../hooks/useMembership';
import { useScene } from '../../../hooks/useScene';
import { texts } from '../../../texts/texts';
import { Page } from '../Page';
import { EmailUpdates } from './EmailUpdates';
import { PushSubscriptions } from './PushSubscriptions';

/** Which pushes and e-mails the member gets. A membership that has ended brings no pushes to choose from. */
export function AccountSettingsNotifications() {
  const testID = useScene('AccountSettingsNotifications');
  const { isActive, isPartialMember } = useMembership();
  // What is held shows until the answer comes, and stays without one.
  useLoad(actions.api.account.load({ ...WITHOUT_PROGRESS, suppressError: true }));
  return (
    <Page testID={testID()} title={texts.title.notifications}>
      {(isActive || isPartialMember) && <PushSubscriptions isPartialMember={isPartialMember} />}
      <EmailUpdates isActive={isActive} />
    </Page>
  );
}
