/*
 * Follows an attempt to send referral emails with a toast on success, and with an analytics event
 * whether it succeeded or not.
 */
import { put } from 'typed-redux-saga';
import { settings } from '../../../actions/actions';
import type { ApiDone } from '../../../actions/actionTypes';
import { showToast, track } from '../../../actions/everyday';
import { EVENT_TYPES } from '../../../model/analytics/events';
import { texts } from '../../../texts/texts';

const { SUCCESS } = settings.account.sendReferralEmail;

export function* showReferralEmailConfirmation(sending: ApiDone<unknown, { emailAddresses?: string[] }>) {
  const success = sending.status === SUCCESS;
  if (success) yield* put(showToast(texts.toast.referralEmailSent));
  const { emailAddresses } = sending.requestData;
  if (!Array.isArray(emailAddresses)) return;
  // A repeated address counts once, so a list of three with one duplicate gives 2.
  const uniqueEmailCount = new Set(emailAddresses).size;
  yield* put(track(EVENT_TYPES.SENT_RAF_EMAILS, { uniqueEmailCount, success }));
}
