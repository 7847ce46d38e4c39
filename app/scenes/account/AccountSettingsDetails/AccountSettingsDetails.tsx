import { Body } from '../../../design/Body';
import { KeyboardScreen } from '../../../design/KeyboardScreen';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useScene } from '../../../hooks/useScene';
import { OPTIMIZELY_FEATURE_NAMES } from '../../../model/featureFlags';
import { experiments } from '../../../platform/experiments';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { Block } from '../Block';
import { Page } from '../Page';
import { ChangePassword } from './ChangePassword';
import { Details } from './Details';
import { ManageAccount } from './ManageAccount';

/** The member's user id, personal details and password. */
export function AccountSettingsDetails() {
  const testID = useScene('AccountSettingsDetails');
  const accountId = useAppSelector(selectors.getAccountId);
  return (
    <KeyboardScreen testID={testID()}>
      <Page title={texts.title.accountDetails}>
        <Block title={texts.title.yourUserID}>
          <Body grey selectable>
            {accountId}
          </Body>
        </Block>
        {/* Fields read their initial text only when they mount. The new `key` mounts them again if the account loads later. */}
        <Details key={accountId} />
        <ChangePassword />
        {/* Both app stores demand that members can delete their account. So this is also shown if an ad blocker keeps the
            feature flags from loading. */}
        {experiments.isFeatureEnabled(OPTIMIZELY_FEATURE_NAMES.APP_DELETE_ACCOUNT_AND_DATA, true) && (
          <ManageAccount />
        )}
      </Page>
    </KeyboardScreen>
  );
}
