/*
 * Decides in steps whether to ask for a store review, with the cheap checks first: the build, the
 * stored state and the plan come before any request. Only then are the past sits loaded and their
 * scores compared with the limit.
 */
import { call, delay, put, select } from 'typed-redux-saga';
import { actions } from '../../actions/actions';
import { track } from '../../actions/everyday';
import { perform } from '../../actions/requests/perform';
import { AppConfig } from '../../config/AppConfig';
import { EVENT_TYPES } from '../../model/analytics/events';
import { today, toISODate } from '../../model/dates';
import { getMembershipType } from '../../model/membership';
import { storeReview } from '../../platform/storeReview';
import { selectors } from '../../selectors/selectors';

const { app } = actions;

/**
 * In ms.
 */
const APP_REVIEWS_POPUP_DELAY = 30_000;
const GOOD_SCORE = 4;

/** Whether the member has rated their own recent sits well. */
function* didRecentSitsGoWell() {
  const plan = yield* select(selectors.getAccountCurrentMembershipPlan);
  const { isSitter, isOwner, isPartialMember } = getMembershipType(plan);
  if (isPartialMember) return false;

  const scores: (number | null)[] = [];
  if (isSitter) {
    // The score is selected after the load has ended; selected earlier, it would miss these sits.
    yield* perform(app.sitter.loadRecentPastAssignments());
    scores.push(yield* select(selectors.app.getSitterAverageFeedbackScore));
  }
  if (isOwner) {
    yield* perform(app.owner.loadRecentPastAssignments());
    scores.push(yield* select(selectors.app.getOwnerAverageReviewScore));
  }
  // One good side is enough: a combined member with 4 as a sitter and 3 as an owner is asked. A
  // null score doesn't count, and an empty list gives false.
  return scores.some((score) => score !== null && score >= GOOD_SCORE);
}

/**
 * Shows the phone's prompt to review the app in its store, if the member uses the app often and is likely to be
 * content.
 */
export function* requestAppReviewPopup() {
  const mayAsk = !AppConfig.isDetoxBuild && (yield* select(selectors.app.shouldShowReviewPopup));
  if (mayAsk && (yield* didRecentSitsGoWell())) {
    yield* delay(APP_REVIEWS_POPUP_DELAY);
    yield* call(storeReview.request);
    // Comes after the request, so a rejected request leaves the date unchanged and sends no event.
    yield* put(app.settings.updateReviewPopupShownDate({ data: { date: toISODate(today()) } }));
    yield* put(track(EVENT_TYPES.APP_REVIEW_REQUESTED));
  }
}
