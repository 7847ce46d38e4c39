import { useState } from 'react';
import { actions } from '../../../actions/actions';
import { openWebPage, trackTap } from '../../../actions/everyday';
import { Body } from '../../../design/Body';
import { Border } from '../../../design/Border';
import { KeyboardScreen } from '../../../design/KeyboardScreen';
import { Size } from '../../../design/tokens';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useScene } from '../../../hooks/useScene';
import { useSend } from '../../../hooks/useSend';
import { webPages } from '../../../model/webPages';
import { images } from '../../../texts/assets';
import { texts } from '../../../texts/texts';
import { PictureHeaderView, pictureHeaderSizes } from '../../../widgets/PictureHeader';
import { Block } from '../Block';
import type { Address } from '../emailField';
import { SectionRow } from '../SectionRow';
import { SendRAFEmail } from './SendRAFEmail';
import { ShareLinkRow } from './ShareLinkRow';
import { YourFreeMonths } from './YourFreeMonths';

const HEADER_SIZES = pictureHeaderSizes(15, 8);
const PHOTOS = [images.accountReferFriendsHeader];

/** Invites friends, by e-mail or with the member's link, and shows what that has brought. */
export function AccountReferFriends() {
  const testID = useScene('AccountReferFriends');
  const dispatch = useAppDispatch();
  // Each invitation that has arrived leaves a fresh form behind.
  const [sentCount, setSentCount] = useState(0);
  const { onPress: send, isLoading } = useSend(
    ({ email }: Address) => actions.api.account.sendReferralEmail({ data: { emailAddresses: [email] } }),
    { onSuccess: () => setSentCount(sentCount + 1) },
  );

  function invite(address: Address) {
    dispatch(trackTap('Share RAF With Email'));
    send(address);
  }

  const openTerms = () =>
    dispatch(openWebPage(webPages.TERMS_AND_CONDITIONS, { title: texts.title.termsAndConditions }));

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
        <SendRAFEmail key={sentCount} isLoading={isLoading} onSendButtonPressed={invite} />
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
