import { put, select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import type { ApiDone, AppAction } from '../../../actions/actionTypes';
import type { ApplicationToSend } from '../../../actions/app/marketplaceData';
import { showToast } from '../../../actions/everyday';
import { isRefusal, isSuccess, request } from '../../../actions/requests/request';
import { getMembershipType } from '../../../model/membership';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { done } from '../../taskActions';
import { goOnInConversation, type Sent } from './goOnInConversation';
import { hasLeft } from './steps';

const { api, app } = actions;

/** Only a refusal says something about the dates; of a request without an answer the shell tells. */
function* returnToSearch(answer: ApiDone | null, callerScene?: string) {
  const { isOwner } = getMembershipType(yield* select(selectors.getAccountCurrentMembershipPlan));
  if (!(yield* hasLeft(callerScene)))
    yield* put(app.navigation.reset(isOwner ? 'Search' : 'SitterSearchListings'));
  if (isRefusal(answer)) yield* put(showToast(texts.toast.applicationError));
}

function* apply({ listingId, ownerId, profileId, callerScene }: ApplicationToSend) {
  const { assignments: sits = [], message } = (yield* select(selectors.app.getApplication, listingId)) ?? {};
  // The draft for a single sit is gone once it has arrived, while its page still shows.
  if (!sits.length) return;

  const data = { listingId, profileId, message };
  const sent = yield* request<Sent>(
    sits.length > 1
      ? api.sitter.createBatchApplications({ data: { ...data, assignmentId: sits.map(Number) } })
      : api.sitter.createApplication({ data: { ...data, assignmentId: sits[0] } }),
  );
  if (!isSuccess(sent)) return yield* returnToSearch(sent, callerScene);
  // The listing's page lies beneath, and counts the applicants of each date.
  yield* put(api.search.loadListing({ forceReload: true, shadowUpdate: true, data: { id: listingId } }));
  const sitterId = yield* select(selectors.getAccountId);
  yield* goOnInConversation('sitter', sent.data, { ownerId, sitterId, profileId, listingId, callerScene });
}

/** Sends the draft that the sitter has written for this listing. */
export function* createApplication(action: AppAction<ApplicationToSend>) {
  yield* apply(action.data);
  yield* put(done(action));
}
