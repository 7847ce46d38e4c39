/*
 * Offers the member's referral link through the phone's share sheet, tracks the tap and reports a
 * failure as a toast.
 */
import { showToast, trackTap } from '../../../actions/everyday';
import { useAppDispatch } from '../../../hooks/useAppDispatch';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { shareSheet } from '../../../platform/shareSheet';
import { SHARE_DISMISSED } from '../../../platform/shareSheet/types';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { SectionRow } from '../SectionRow';

/**
 * Begins with `?` and is simply appended, so `referAFriendUrl` must not have a query of its own.
 */
const CAMPAIGN = '?utm_medium=refer-a-friend&utm_campaign=refer-a-friend&utm_source=app_native_share';

/** Opens the phone's share sheet with the member's own link. */
export function ShareLinkRow({ testID }: { testID?: string }) {
  const dispatch = useAppDispatch();
  const { referAFriendUrl } = useAppSelector(selectors.getAccountDetails);
  const { firstName } = useAppSelector(selectors.getAccountSettings);

  function share() {
    shareSheet
      .open({
        subject: texts.format(texts.title.referFriendsNativeShareSubject, firstName),
        message: texts.text.referFriendsNativeShareMessage,
        url: `${referAFriendUrl}${CAMPAIGN}`,
      })
      .catch((error?: Error) => {
        // Closing the sheet without sharing rejects the promise as well, but that is no error. A
        // rejection without an error object does show the toast.
        if (error?.message !== SHARE_DISMISSED) dispatch(showToast(texts.toast.errorSharing));
      });
    // Runs right after the sheet is asked to open, without waiting for it to close.
    dispatch(trackTap('Share Your Unique Link'));
  }

  // Without a link the row must stay disabled, or `share` would send a URL that starts with the
  // word "undefined".
  return (
    <SectionRow
      disabled={!referAFriendUrl}
      iconType="share"
      label={texts.button.shareMyCode}
      onPress={share}
      testID={testID}
    />
  );
}
