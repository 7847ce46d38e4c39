import { call, put, select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import type { ApiDone, AppAction } from '../../../actions/actionTypes';
import type { ApplicationToSend } from '../../../actions/app/marketplaceData';
import { showToast } from '../../../actions/everyday';
import { isRefusal, isSuccess, request } from '../../../actions/requests/request';
import { isAboutContent } from '../../../actions/requests/verdict';
import { getMembershipType } from '../../../model/membership';
import type { Id } from '../../../model/records/common';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { mayLead } from '../../changes/leading';
import { sayRefusal } from '../../changes/refusals';
import { done } from '../../taskActions';
import { findSent } from './findSent';
import { goOnInConversation, type Sent } from './goOnInConversation';
import { hasLeft } from './steps';

const { api, app } = actions;

type Sending = AppAction<ApplicationToSend>;

/** Whether one of the dates can't be applied for any more. */
function* areGone(listingId: Id, sits: readonly Id[]) {
  const listing = api.search.loadListing({ forceReload: true, shadowUpdate: true, data: { id: listingId } });
  const answer = yield* request(listing);
  if (!isSuccess(answer)) return answer?.statusCode === 404;
  const { openAssignments = [] } = yield* select(selectors.getSearchListing, listingId);
  return sits.some((sit) => !openAssignments.some(({ id }) => String(id) === String(sit)));
}

function* returnToSearch(action: Sending) {
  yield* put(showToast(texts.toast.applicationError));
  const { isOwner } = getMembershipType(yield* select(selectors.getAccountCurrentMembershipPlan));
  if (!(yield* hasLeft(action.data.callerScene)) && (yield* mayLead(action)))
    yield* put(app.navigation.reset(isOwner ? 'Search' : 'SitterSearchListings'));
}

function* goOn(action: Sending, sent: Sent | null) {
  const { listingId, ownerId, profileId, callerScene } = action.data;
  // The listing's page lies beneath, and counts the applicants of each date.
  yield* put(api.search.loadListing({ forceReload: true, shadowUpdate: true, data: { id: listingId } }));
  const sitterId = yield* select(selectors.getAccountId);
  yield* goOnInConversation('sitter', sent, { ownerId, sitterId, profileId, listingId, callerScene }, action);
}

/** The pages stay for another try, unless the dates are gone. Of a request without an answer the shell tells. */
function* dealWithFailure(action: Sending, answer: ApiDone | null, sits: readonly Id[]) {
  if (!isRefusal(answer)) return;
  if (!isAboutContent(answer)) return yield* sayRefusal(answer);
  const { listingId, ownerId } = action.data;
  const sent = yield* findSent(
    api.sitter.loadSitterOwnerApplications({ data: { id: ownerId } }),
    (state) => selectors.getSitterOwnerApplications(state, ownerId),
    sits,
  );
  if (sent) yield* goOn(action, sent);
  else if (yield* areGone(listingId, sits)) yield* returnToSearch(action);
  else yield* sayRefusal(answer);
}

function* apply(action: Sending) {
  const { listingId, profileId, ownerId } = action.data;
  const { assignments: sits = [], message } = (yield* select(selectors.app.getApplication, listingId)) ?? {};
  // The draft for a single sit is gone once it has arrived, while its page still shows.
  if (!sits.length) return;

  const data = { listingId, profileId, message };
  const sent = yield* request<Sent>(
    sits.length > 1
      ? api.sitter.createBatchApplications({ data: { ...data, assignmentId: sits.map(Number) }, ownerId })
      : api.sitter.createApplication({ data: { ...data, assignmentId: sits[0] }, ownerId }),
  );
  if (isSuccess(sent)) yield* goOn(action, sent.data);
  else yield* dealWithFailure(action, sent, sits);
}

/** Sends the draft that the sitter has written for this listing. */
export function* createApplication(action: Sending) {
  yield* call(apply, action);
  yield* put(done(action));
}
