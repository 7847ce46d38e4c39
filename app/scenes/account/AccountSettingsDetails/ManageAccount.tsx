import { Border } from '../../../design/Border';
import { buildSetting } from '../../../platform/buildSettings';
import { openLink } from '../../../platform/links/open';
import { texts } from '../../../texts/texts';
import { Block } from '../Block';
import { SectionRow } from '../SectionRow';

const DELETE_ACCOUNT_AND_DATA_FORM_URL =
  buildSetting('DELETE_ACCOUNT_AND_DATA_FORM_URL') || 'https://support.kindlewick.example/delete-account/';

/** The way to the form, outside the app, on which a member asks to be forgotten. */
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
