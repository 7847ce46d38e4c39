import { all, call } from 'typed-redux-saga';
import { actions, settings } from '../../actions/actions';
import { handleAction, runAfter } from '../../actions/requests/handleAction';
import type { Side } from '../../model/records/common';
import { archiveConversations, archiveMessages, unArchiveConversations, unarchiveMessages } from './archive';
import { createApplication } from './decisions/createApplication';
import { createInvitation } from './decisions/createInvitation';
import { loadInbox } from './inbox';
import {
  loadApplicationsWithMessages,
  loadAssignmentApplications,
  loadAssignmentInvitations,
  loadInvitations,
  loadOwnerApplication,
  loadOwnerInvitation,
  loadSitterApplication,
  loadSitterOwnerApplications,
  loadSitterOwnerInvitations,
} from './loads/applications';
import { loadListing } from './loads/listing';
import { loadMissing, retryLostLoads } from './loads/missing';
import { reloadAll, watchMessages, watchNews } from './loads/news';
import { loadConfirmedAssignments, loadPastAssignments, loadRecentPastAssignments } from './loads/sits';
import { loadNewConversation, markShownAsRead, reloadThread } from './loads/threads';

const { app } = actions;

function* watchSide(side: Side) {
  yield* handleAction(app[side].loadNewConversation, () => (action) => loadNewConversation(side, action));
  yield* handleAction(
    app[side].refreshConversation,
    () =>
      ({ data }) =>
        reloadThread(side, data.contactId),
  );
  yield* handleAction(app[side].loadPastAssignments, () => (action) => loadPastAssignments(side, action));
  yield* handleAction(app[side].loadRecentPastAssignments, () => () => loadRecentPastAssignments(side));
}

function* ownerWorkflows() {
  yield* watchSide('owner');
  yield* handleAction(app.owner.loadApplication, () => loadOwnerApplication);
  yield* handleAction(app.owner.loadInvitation, () => loadOwnerInvitation);
  yield* handleAction(app.owner.loadAssignmentApplications, () => loadAssignmentApplications);
  yield* handleAction(app.owner.loadAssignmentInvitations, () => loadAssignmentInvitations);
  yield* handleAction(app.owner.loadListing, () => loadListing);
  yield* handleAction(app.owner.createInvitation, () => createInvitation);
}

function* sitterWorkflows() {
  yield* watchSide('sitter');
  yield* handleAction(app.sitter.loadApplication, () => loadSitterApplication);
  yield* handleAction(app.sitter.loadSitterOwnerApplications, () => loadSitterOwnerApplications);
  yield* handleAction(app.sitter.loadSitterOwnerInvitations, () => loadSitterOwnerInvitations);
  yield* handleAction(app.sitter.loadApplicationsWithMessages, () => loadApplicationsWithMessages);
  yield* handleAction(app.sitter.loadInvitations, () => loadInvitations);
  yield* handleAction(app.sitter.loadConfirmedAssignments, () => loadConfirmedAssignments);
  yield* handleAction(app.sitter.createApplication, () => createApplication);
}

/**
 * Marks the conversation on screen as read after each load of its thread, and after each load of the owner's sits,
 * because these bring their counts of new messages.
 */
function* watchShownConversation() {
  const { owner, sitter } = settings;
  const sits = [
    owner.loadAssignment,
    owner.loadOpenAssignments,
    owner.loadConfirmedAssignments,
    owner.loadPastAssignments,
  ];
  yield* runAfter([owner.loadConversations, sitter.loadConversations, ...sits], () => markShownAsRead);
}

function* archiveWorkflows() {
  yield* handleAction(app.messages.archiveMessages, () => archiveMessages);
  yield* handleAction(app.messages.unarchiveMessages, () => unarchiveMessages);
  for (const side of [settings.owner, settings.sitter]) {
    yield* runAfter([side.archiveConversations, side.batchArchiveConversations], () => archiveConversations);
    yield* runAfter(
      [side.unArchiveConversations, side.batchUnArchiveConversations],
      () => unArchiveConversations,
    );
  }
}

/** Binds the tasks for sits, applications and conversations to their actions. */
export function* watchMarketplace() {
  yield* ownerWorkflows();
  yield* sitterWorkflows();
  yield* watchShownConversation();
  yield* archiveWorkflows();
  yield* handleAction(app.messages.loadInbox, () => loadInbox);
  yield* handleAction(app.loadMissing, () => loadMissing);
  yield* handleAction(app.reloadAll, () => reloadAll);
  yield* watchNews();
  yield* all([call(retryLostLoads), call(watchMessages)]);
}
