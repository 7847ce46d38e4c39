import { put, select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import type { ApiDone, AppAction } from '../../../actions/actionTypes';
import type { ApplicationToSend } from '../../../actions/app/marketplaceData';
import { showToast } from '../../../actions/everyday';
import { QUIETLY } from '../../../actions/requests/quietly';
import { isSuccess, request } from '../../../actions/requests/request';
import { isAboutContent } from '../../../actions/requests/verdict';
import { isOpenPublishedAssignment } from '../../../model/assignments';
import { getMembershipType } from '../../../model/membership';
import type { Id } from '../../../model/records/common';
import { selectors } from '../../../selectors/selectors';
import type { RootState } from '../../../store/types';
import { texts } from '../../../texts/texts';
import { finishAt, isOpen } from '../../changes/leading';
import { sayRefusal } from '../../changes/refusals';
import { goOnInConversation, type Writing } from './goOnInConversation';
import { discard, isReplaced, type ReadDraft, type Sent, sendLetter } from './sendLetter';

const { api, app } = actions;

type Sending = AppAction<ApplicationToSend>;

/** Whether one of the dates takes no more applications. */
function* areGone(listingId: Id, sits: readonly Id[]) {
  const listing = api.search.loadListing({ ...QUIETLY, data: { id: listingId } });
  const answer = yield* request(listing);
  if (!isSuccess(answer)) return answer?.statusCode === 404;
  const { openAssignments = [] } = yield* select(selectors.getSearchListing, listingId);
  const open = openAssignments.filter(isOpenPublishedAssignment);
  return sits.some((sit) => !open.some(({ id }) => String(id) === String(sit)));
}

function* returnToSearch(action: Sending) {
  const { isOwner } = getMembershipType(yield* select(selectors.getAccountCurrentMembershipPlan));
  yield* finishAt(isOwner ? 'Search' : 'SitterSearchListings', action);
}

/** The pages stay for another try, unless the dates are gone and the sitter hasn't turned to others. */
function* dealWithFailure(
  action: Sending,
  failure: ApiDone,
  draft: { assignments: readonly Id[]; message?: string },
  read: ReadDraft,
) {
  if (!isAboutContent(failure) || !(yield* areGone(action.data.listingId, draft.assignments)))
    return yield* sayRefusal(failure);
  yield* put(showToast(texts.toast.applicationError));
  if (!(yield* isReplaced(draft, read))) yield* returnToSearch(action);
}

function* goOn(sent: Sent | null, writing: Writing<Sending>) {
  const { listingId, profileId, ownerId } = writing.action.data;
  // The listing's page lies beneath, and counts the applicants of each date.
  yield* put(api.search.loadListing({ ...QUIETLY, data: { id: listingId } }));
  const sitterId = yield* select(selectors.getAccountId);
  yield* goOnInConversation('sitter', sent, { ownerId, sitterId, profileId, listingId }, writing);
}

/** Sends the draft that the sitter has written for this listing. */
export function* createApplication(action: Sending) {
  const { listingId, profileId, ownerId } = action.data;
  const read = (state: RootState) => selectors.app.getApplication(state, listingId);
  const draft = yield* select(read);
  if (!draft?.assignments.length) {
    // The server has listed it meanwhile.
    if (!draft && (yield* isOpen(action))) yield* goOn(null, { action, read });
    return;
  }

  const { message } = draft;
  const data = { listingId, profileId, message };
  const { sent, isEarlier, failure } = yield* sendLetter({
    sits: draft.assignments,
    to: (sits) =>
      sits.length > 1
        ? api.sitter.createBatchApplications({ data: { ...data, assignmentId: sits.map(Number) }, ownerId })
        : api.sitter.createApplication({ data: { ...data, assignmentId: sits[0] }, ownerId }),
    held: (state) => selectors.getSitterOwnerApplications(state, ownerId),
    side: 'sitter',
    contactId: ownerId,
    words: message,
  });
  if (failure) yield* dealWithFailure(action, failure, draft, read);
  if (sent === undefined) return;
  const newWords = yield* discard(draft, read, app.sitter.discardApplication({ data: { listingId } }));
  yield* goOn(sent, { action, read, newWords: newWords || (isEarlier ? message : undefined) });
}
