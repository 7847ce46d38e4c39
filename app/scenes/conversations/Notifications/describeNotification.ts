import { getFormattedDateRange } from '../../../model/dates';
import type { DateRange } from '../../../model/records/common';
import type { Notification, NotificationBody } from '../../../model/records/notifications';
import { textFor } from '../../../texts/textFor';
import { texts } from '../../../texts/texts';

type GetText = (body: NotificationBody) => string | null | undefined;

const { title: titles, message: phrases } = texts.scene.notifications;

const joinTexts = (parts: (string | null | undefined)[], by: string) => parts.filter(Boolean).join(by);
const rangeOf = (dates?: DateRange | null) => getFormattedDateRange(dates?.startDate, dates?.endDate);

const owner: GetText = ({ ownerName }) => ownerName;
const sitter: GetText = ({ sitterName }) => sitterName;
const sender: GetText = (body) => (body.sentBy === 'sitter' ? sitter : owner)(body);
/** Names the owner, because the notification is for the sitter. If its body contains only the sitter's name, returns that. */
const ownerOrSitter: GetText = (body) => owner(body) || sitter(body);
const place: GetText = ({ listingLocation }) => listingLocation;
const ownerAndPlace: GetText = (body) => joinTexts([owner(body), place(body)], ' / ');
const messageText: GetText = ({ message }) => message;
const datesOfBody: GetText = rangeOf;
const datesOfApplication: GetText = ({ application }) => rangeOf(application);
const datesOfApplications: GetText = ({ applications }) => joinTexts(applications?.map(rangeOf) ?? [], ', ');

/** Empty if the phrase has a placeholder and the body has no value for it. */
const fillPhrase =
  (phrase: keyof typeof phrases, getValue?: GetText): GetText =>
  (body) =>
    getValue ? getValue(body) && texts.format(phrases[phrase], getValue(body)) : phrases[phrase];

const ROWS: Record<string, readonly [emoticon: string, name?: GetText, message?: GetText]> = {
  message: ['\u{1F4AC}', sender, messageText],
  'message-photo': ['\u{1F4F7}', sender],
  'message-video': ['\u{1F4F7}', sender],
  'assignment-application': ['\u{1F48C}', sitter, datesOfApplications],
  'application-cancelled': ['\u{1F5D1}', sitter, datesOfApplication],
  'application-declined': ['\u{1F614}', fillPhrase('ownerDeclinedApplication', owner), datesOfApplication],
  'application-confirmed': ['\u{1F64C}', ownerAndPlace, datesOfApplication],
  'assignment-invitation': ['\u{1F48C}', ownerAndPlace, datesOfApplications],
  'invitation-cancelled': ['\u{1F5D1}', ownerAndPlace, datesOfApplication],
  'invitation-declined': ['\u{1F614}', fillPhrase('sitterDeclinedInvitation', sitter), datesOfApplication],
  'invitation-acknowledged': ['\u{1F60A}', sitter, datesOfApplication],
  'assignment-datechange': ['\u{1F5D3}', ownerAndPlace, datesOfApplication],
  'datechange-declined': ['\u{1F614}', fillPhrase('sitterDeclinedDateChange', sitter), datesOfApplication],
  'datechange-accepted': ['\u{1F60A}', sitter, datesOfApplication],
  'assignment-datedeleted': ['\u{1F5D1}', ownerAndPlace, datesOfApplication],
  'assignment-deleted': ['\u{1F5D1}', ownerAndPlace, datesOfApplication],
  'assignment-confirmed': ['\u{1F389}', sitter, datesOfApplication],
  'assignment-unconfirmed': ['\u{1F614}', ownerOrSitter, datesOfApplication],
  'assignment-declined': ['\u{1F614}'],
  'sitconfirmation-declined': [
    '\u{1F614}',
    fillPhrase('sitterDeclinedConfirmation', sitter),
    datesOfApplication,
  ],
  'assignment-finished': ['\u{1F3E0}', sitter, datesOfApplication],
  'welcomeguide-received': ['\u{1F4D6}', ownerAndPlace, datesOfBody],
  'welcomeguide-requested': ['\u{1F4D6}', sitter, datesOfBody],
  'reviewrequest-received': ['\u{2B50}', sitter, datesOfBody],
  'review-reminder': ['\u{2B50}', sitter, datesOfBody],
  'review-received': ['\u{2B50}', fillPhrase('ownerReview', place), datesOfBody],
  'review-response': ['\u{2B50}', sitter, datesOfBody],
  'feedbackrequest-received': ['\u{1F44D}', ownerAndPlace, datesOfBody],
  'feedback-reminder': ['\u{1F44D}', ownerAndPlace, datesOfBody],
  'feedback-received': ['\u{1F44D}', sitter, datesOfBody],
  'feedback-response': ['\u{1F44D}', ownerAndPlace, datesOfBody],
  'favourite-newdates': ['\u{1F4C5}', place],
  'new-sits-today': ['\u{1F3D8}', fillPhrase('newRecommendations')],
  'recommended-sits': ['\u{1F3D8}', fillPhrase('newListingsAndSits')],
  'recommended-travelinspiration': ['\u{1F3D8}'],
  'recommended-petinspiration': ['\u{1F3D8}'],
  'owner-add-dates': ['\u{1F4C5}', fillPhrase('goingAwayAnytimeSoon')],
  'going-away-anytime-soon': ['\u{1F4C5}'],
  'reminders-added': ['\u{1F4C5}'],
  'owner-reach-out': ['\u{1F44B}', fillPhrase('wouldYouLikeToReachOut')],
  'want-to-reach-out': ['\u{1F44B}'],
  'savedsearch-newresults': ['\u{1F5FA}', fillPhrase('newSavedSearchResults')],
  'system-appupdate': ['\u{1F43E}', fillPhrase('appUpdate')],
};

/** The texts of a row. A text is empty if the type has none, or if the body lacks its data. */
export function describeNotification({ type = '', body: sent }: Partial<Notification>) {
  const body = sent ?? {};
  const [emoticon = '', name, message] = Object.hasOwn(ROWS, type) ? ROWS[type] : [];
  const title = textFor(titles, type) ?? '';
  return {
    emoticon,
    title:
      typeof title === 'string' ? title : texts.format(title, body.applications?.filter(Boolean).length || 1),
    name: name?.(body) ?? '',
    message: message?.(body) ?? '',
  };
}
