import { put, select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import { perform } from '../../../actions/requests/perform';
import { WITHOUT_PROGRESS } from '../../../actions/requests/withoutProgress';
import type { SceneName } from '../../../model/navigation/scenes';
import { convertCustomKeyDateToIso } from '../../../model/notifications';
import type { Id, Side } from '../../../model/records/common';
import { loadWithTimeout } from '../../session/loadWithTimeout';
import { sides } from '../sides';
import { type Notice, STOP, type Step } from './notice';
import { mayStillNavigate, navigateToScene } from './opening';

const { app } = actions;

const loadAssignment = (side: Side): Step =>
  function* ({ body: { assignmentId: id } }) {
    if (id) yield* put(sides[side].api.loadAssignment({ shadowUpdate: true, data: { id } }));
  };

export const loadOwnerAssignment = loadAssignment('owner');
export const loadSitterAssignment = loadAssignment('sitter');

/** Loads the sit's welcome guide. The sit's page, which may be open, shows the home's address from it. */
export function* loadWelcomeGuide({ body: { assignmentId: id } }: Notice) {
  if (id) yield* put(actions.api.sitter.loadAssignmentWelcomeGuide({ shadowUpdate: true, data: { id } }));
}

export function* loadSitterApplication({ body: { id } }: Notice) {
  if (id) yield* put(app.sitter.loadApplication({ shadowUpdate: true, data: { id } }));
}

export function* loadOpenAssignmentApplication({ body: { id, assignmentId, listingId } }: Notice) {
  if (!id || !assignmentId || !listingId) return;
  yield* put(app.owner.loadApplication({ shadowUpdate: true, data: { id, assignmentId, listingId } }));
}

/** Adds one to the sit's count of new messages. */
export function* newAssignmentNotification({ body: { assignmentId: id } }: Notice) {
  if (id) yield* put(app.owner.newAssignmentNotification({ data: { id } }));
}

export function* unconfirmApplication({ body: { assignmentId } }: Notice) {
  if (assignmentId) yield* put(app.sitter.unconfirmApplication({ data: { assignmentId } }));
}

type SitPage = Extract<SceneName, `${'Owner' | 'Sitter'}Assignment${'' | 'Review' | 'Feedback'}`>;

export const navigateToSitPage = (scene: SitPage): Step =>
  function* (notice) {
    const { assignmentId, listingId } = notice.body;
    if (!assignmentId || !listingId) return;
    yield* navigateToScene(notice, { scene, params: { assignmentId, listingId } });
  };

/** If the notification has no listing id, the listing that the owner published last is used. */
export function* navigateToOwnerAssignment(notice: Notice) {
  const { assignmentId } = notice.body;
  const listingId = notice.body.listingId ?? notice.myLatestListingId;
  if (!assignmentId || !listingId) return;
  yield* navigateToScene(notice, { scene: 'OwnerAssignment', params: { assignmentId, listingId } });
}

export function* navigateToWelcomeGuide(notice: Notice) {
  const { assignmentId, listingId, ownerId } = notice.body;
  if (!assignmentId || !listingId) return;
  yield* navigateToScene(notice, {
    scene: 'SitterWelcomeGuide',
    params: { assignmentId, listingId, ownerId },
  });
}

/** This notification always has its ids in the custom keys, even if its type comes from the payload. */
export function* navigateToPausedSit(notice: Notice) {
  const { key1: assignmentId, key2: listingId } = notice.customKeys;
  if (!assignmentId || !listingId) return STOP;
  // The store still has the sit as it was before the pause.
  yield* loadOwnerAssignment({ ...notice, body: { assignmentId } });
  yield* navigateToScene(notice, { scene: 'AssignmentConversation', params: { assignmentId, listingId } });
}

export function* navigateToAddNewDates(notice: Notice) {
  const { body, myListingIds } = notice;
  const listingId = body.listingId ?? myListingIds.at(0);
  if (!listingId) return;
  const mustChoose = !body.listingId && myListingIds.length > 1;
  yield* navigateToScene(
    notice,
    mustChoose
      ? { scene: 'OwnerListingSelect', params: { listingId, nextScene: 'DatesNew' } }
      : { scene: 'DatesNew', params: { listingId } },
  );
}

/**
 * Whether the member has already written the review or feedback. It may have been written on another device, so the sit
 * is reloaded if the store has none.
 */
function* hasReviewed(side: Side, id: Id) {
  const read = () =>
    select((state) => {
      const sit = sides[side].getPastSits(state).find((stored) => stored.id === id);
      return Boolean(side === 'owner' ? sit?.review : sit?.feedback);
    });
  if (yield* read()) return true;
  yield* loadWithTimeout(sides[side].api.loadAssignment({ ...WITHOUT_PROGRESS, data: { id } }));
  return yield* read();
}

const findSitsStartedOn = (side: Side, day: string) =>
  select((state) => sides[side].getPastSits(state).filter(({ startDate }) => startDate === day));

/**
 * Opens the form for a review or feedback of a past sit. The reminder names only the sit's first day, so nothing opens
 * if several past sits began on that day. If the member has already written the text, that opens instead, because the
 * server would reject a second one.
 */
export const remindOfPastSit = (side: Side): Step =>
  function* (notice) {
    const { body, customKeys, isFromCustomKeys, isPressed } = notice;
    if (isFromCustomKeys && !customKeys.key1) return STOP;
    const day = isFromCustomKeys ? convertCustomKeyDateToIso(String(customKeys.key1)) : body.startDate;
    if (!day) return;

    yield* perform(sides[side].app.loadRecentPastAssignments());
    if (!isPressed) return STOP;
    const sits = yield* findSitsStartedOn(side, day);
    if (sits.length !== 1 || !(yield* mayStillNavigate(notice))) return STOP;

    const [{ id: assignmentId, listingId, profileId }] = sits;
    if (!listingId) return;
    const isReviewed = yield* hasReviewed(side, assignmentId);
    if (!(yield* mayStillNavigate(notice))) return STOP;
    const params = { assignmentId, listingId };
    if (isReviewed) {
      const scene = side === 'owner' ? 'OwnerAssignmentReview' : 'SitterAssignmentFeedback';
      return yield* navigateToScene(notice, { scene, params });
    }
    yield* navigateToScene(
      notice,
      side === 'owner'
        ? { scene: 'ProvideReviewRating', params: { ...params, profileId } }
        : { scene: 'ProvideFeedbackRating', params },
    );
  };
