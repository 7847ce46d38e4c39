import { getFormattedDateRange } from '../../../model/dates';
import type { DateRange } from '../../../model/records/common';
import type { Notification, NotificationBody } from '../../../model/records/notifications';
import { textFor } from '../../../texts/textFor';
import { texts } from '../../../texts/texts';

type Line = (body: NotificationBody) => string | null | undefined;

const { title: titles, message: phrases } = texts.scene.notifications;

const joined = (parts: (string | null | undefined)[], by: string) => parts.filter(Boolean).join(by);
const rangeOf = (dates?: DateRange) => getFormattedDateRange(dates?.startDate, dates?.endDate);

const owner: Line = ({ ownerName }) => ownerName;
const sitter: Line = ({ sitterName }) => sitterName;
const sender: Line = (body) => (body.sentBy === 'sitter' ? sitter : owner)(body);
/** For news that goes to the sitter in a body that need not name the owner. */
const ownerElseSitter: Line = (body) => owner(body) || sitter(body);
const place: Line = ({ listingLocation }) => listingLocation;
const ownerAndPlace: Line = (body) => joined([owner(body), place(body)], ' / ');
const words: Line = ({ message }) => message;
const itsDates: Line = rangeOf;
const oneSit: Line = ({ application }) => rangeOf(application);
const allSits: Line = ({ applications }) => joined(applications?.map(rangeOf) ?? [], ', ');

/** A phrase whose place can't be filled is left out. */
const saying =
  (phrase: keyof typeof phrases, filling?: Line): Line =>
  (body) =>
    filling ? filling(body) && texts.format(phrases[phrase], filling(body)) : phrases[phrase];

const ROWS: Record<string, readonly [emoticon: string, name?: Line, message?: Line]> = {
  message: ['\u{1F4AC}', sender, words],
  'message-photo': ['\u{1F4F7}', sender],
  'message-video': ['\u{1F4F7}', sender],
  'assignment-application': ['\u{1F48C}', sitter, allSits],
  'application-cancelled': ['\u{1F5D1}', sitter, oneSit],
  'application-declined': ['\u{1F614}', saying('ownerDeclinedApplication', owner), oneSit],
  'application-confirmed': ['\u{1F64C}', ownerAndPlace, oneSit],
  'assignment-invitation': ['\u{1F48C}', ownerAndPlace, allSits],
  'invitation-cancelled': ['\u{1F5D1}', ownerAndPlace, oneSit],
  'invitation-declined': ['\u{1F614}', saying('sitterDeclinedInvitation', sitter), oneSit],
  'invitation-acknowledged': ['\u{1F60A}', sitter, oneSit],
  'assignment-datechange': ['\u{1F5D3}', ownerAndPlace, oneSit],
  'datechange-declined': ['\u{1F614}', saying('sitterDeclinedDateChange', sitter), oneSit],
  'datechange-accepted': ['\u{1F60A}', sitter, oneSit],
  'assignment-datedeleted': ['\u{1F5D1}', ownerAndPlace, oneSit],
  'assignment-deleted': ['\u{1F5D1}', ownerAndPlace, oneSit],
  'assignment-confirmed': ['\u{1F389}', sitter, oneSit],
  'assignment-unconfirmed': ['\u{1F614}', ownerElseSitter, oneSit],
  'assignment-declined': ['\u{1F614}'],
  'sitconfirmation-declined': ['\u{1F614}', saying('sitterDeclinedConfirmation', sitter), oneSit],
  'assignment-finished': ['\u{1F3E0}', sitter, oneSit],
  'welcomeguide-received': ['\u{1F4D6}', ownerAndPlace, itsDates],
  'welcomeguide-requested': ['\u{1F4D6}', sitter, itsDates],
  'reviewrequest-received': ['\u{2B50}', sitter, itsDates],
  'review-reminder': ['\u{2B50}', sitter, itsDates],
  'review-received': ['\u{2B50}', saying('ownerReview', place), itsDates],
  'review-response': ['\u{2B50}', sitter, itsDates],
  'feedbackrequest-received': ['\u{1F44D}', ownerAndPlace, itsDates],
  'feedback-reminder': ['\u{1F44D}', ownerAndPlace, itsDates],
  'feedback-received': ['\u{1F44D}', sitter, itsDates],
  'feedback-response': ['\u{1F44D}', ownerAndPlace, itsDates],
  'favourite-newdates': ['\u{1F4C5}', place],
  'new-sits-today': ['\u{1F3D8}', saying('newRecommendations')],
  'recommended-sits': ['\u{1F3D8}', saying('newListingsAndSits')],
  'recommended-travelinspiration': ['\u{1F3D8}'],
  'recommended-petinspiration': ['\u{1F3D8}'],
  'owner-add-dates': ['\u{1F4C5}', saying('goingAwayAnytimeSoon')],
  'going-away-anytime-soon': ['\u{1F4C5}'],
  'reminders-added': ['\u{1F4C5}'],
  'owner-reach-out': ['\u{1F44B}', saying('wouldYouLikeToReachOut')],
  'want-to-reach-out': ['\u{1F44B}'],
  'savedsearch-newresults': ['\u{1F5FA}', saying('newSavedSearchResults')],
  'system-appupdate': ['\u{1F43E}', saying('appUpdate')],
};

/** The texts of a row. What the type doesn't have, or the body doesn't tell, is empty. */
export function describeNotification({ type = '', body: sent }: Partial<Notification>) {
  const body = sent ?? {};
  const [emoticon = '', name, message] = Object.hasOwn(ROWS, type) ? ROWS[type] : [];
  const title = textFor(titles, type) ?? '';
  return {
    emoticon,
    title: typeof title === 'string' ? title : texts.format(title, body.applications?.length ?? 1),
    name: name?.(body) ?? '',
    message: message?.(body) ?? '',
  };
}
