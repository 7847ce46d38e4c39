/*
 * Puts together the page for inviting friends: the e-mail form, the row that shares a link, the
 * months earned so far and the terms. The parts read the store themselves and don't talk to one
 * another. The only state held here is a counter that resets the form.
 */
import { useState } from 'react';
import { openWebPage } from '../../../actions/everyday';
import { Body } from '../../../design/Body';
import { Border } from '../../../design/Border';
import { KeyboardScreen } from '../../../design/KeyboardScreen';
import { Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useScene } from '../../../hooks/useScene';
import { webPages } from '../../../model/webPages';
import { images } from '../../../texts/assets';
import { texts } from '../../../texts/texts';
import { PictureHeaderView, pictureHeaderSizes } from '../../../widgets/PictureHeader';
import { Block } from '../Block';
import { SectionRow } from '../SectionRow';
import { SendRAFEmail } from './SendRAFEmail';
import { ShareLinkRow } from './ShareLinkRow';
import { YourFreeMonths } from './YourFreeMonths';

const HEADER_SIZES = pictureHeaderSizes(15, 8);
/**
 * Kept outside the component so that every render passes the same array.
 */
const PHOTOS = [images.accountReferFriendsHeader];

/** Invites friends, by e-mail or with the member's link, and shows the free months that the member has earned by it. */
export function AccountReferFriends() {
  const testID = useScene('AccountReferFriends');
  const dispatch = useAppDispatch();
  // The `key` of the form. It changes after each sent invitation, so that an empty form is mounted.
  const [sentCount, setSentCount] = useState(0);

  const openTerms = () =>
    dispatch(openWebPage(webPages.TERMS_AND_CONDITIONS, { title: texts.title.termsAndConditions }));

  // After the first sent invitation the key goes from 0 to 1. React then discards the old form
  // with its typed address and remembered submission, and mounts a new one. The other rows have no
  // such key, so they stay mounted and `YourFreeMonths` isn't set up again.
  return (
    <KeyboardScreen testID={testID()}>
      <PictureHeaderView
        footerSize={Size.Padding.Big + Size.SafeArea.Bottom}
        photos={PHOTOS}
        sizes={HEADER_SIZES}
      >
        <Block title={texts.title.accountReferFriends}>
          <Body grey>{texts.text.inviteAFriendText}</Body>
        </Block>
        <SendRAFEmail key={sentCount} onSent={() => setSentCount(sentCount + 1)} />
        <Block>
          <Border lightestGrey />
        </Block>
        <ShareLinkRow testID={testID('shareMyCode')} />
        <YourFreeMonths />
        <SectionRow
          label={texts.button.termsAndConditions}
          onPress={openTerms}
          testID={testID('TermsAndConditions')}
        />
      </PictureHeaderView>
    </KeyboardScreen>
  );
}
