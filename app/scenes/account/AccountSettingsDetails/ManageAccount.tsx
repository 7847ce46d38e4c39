import { Border } from '../../../design/Border';
import { buildSetting } from '../../../platform/buildSettings';
import { openLink } from '../../../platform/links/open';
import { texts } from '../../../texts/texts';
import { Block } from '../Block';
import { SectionRow } from '../SectionRow';

const DELETE_ACCOUNT_AND_DATA_FORM_URL =
  buildSetting('DELETE_ACCOUNT_AND_DATA_FORM_URL') || 'https://support.kindlewick.example/delete-account/';

/** Opens the form, outside the app, with which a member requests the deletion of their account and data. */
export const ManageAccount = () => (
  <>
    <Block title={texts.title.manageAccount}>
      <Border lightestGrey />
    </Block>
    <SectionRow
      bold
      label={texts.title.deleteAccountAndData}
      onPress={() => openLink(DELETE_ACCOUNT_AND_DATA_FORM_URL)}
      testID="delete-account-button"
    />
  </>
);
