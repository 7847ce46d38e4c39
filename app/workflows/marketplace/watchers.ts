import { actions, settings } from '../../actions/actions';
import { follow, serve } from '../../actions/requests/serve';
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
import { followLosses, loadMissing } from './loads/missing';
import { loadConfirmedAssignments, loadPastAssignments, loadRecentPastAssignments } from './loads/sits';
import { askThread, loadNewConversation, markShownAsRead } from './loads/threads';

const { app } = actions;

function* workflowsOfBothSides(side: Side) {
  yield* serve(app[side].loadNewConversation, () => (action) => loadNewConversation(side, action));
  yield* serve(
    app[side].refreshConversation,
    () =>
      ({ data }) =>
        askThread(side, data.contactId),
  );
  yield* serve(app[side].loadPastAssignments, () => (action) => loadPastAssignments(side, action));
  yield* serve(
    app[side].loadRecentPastAssignments,
    () => (action) => loadRecentPastAssignments(side, action),
  );
}

function* ownerWorkflows() {
  yield* workflowsOfBothSides('owner');
  yield* serve(app.owner.loadApplication, () => loadOwnerApplication);
  yield* serve(app.owner.loadInvitation, () => loadOwnerInvitation);
  yield* serve(app.owner.loadAssignmentApplications, () => loadAssignmentApplications);
  yield* serve(app.owner.loadAssignmentInvitations, () => loadAssignmentInvitations);
  yield* serve(app.owner.loadListing, () => loadListing);
  yield* serve(app.owner.createInvitation, () => createInvitation);
}

function* sitterWorkflows() {
  yield* workflowsOfBothSides('sitter');
  yield* serve(app.sitter.loadApplication, () => loadSitterApplication);
  yield* serve(app.sitter.loadSitterOwnerApplications, () => loadSitterOwnerApplications);
  yield* serve(app.sitter.loadSitterOwnerInvitations, () => loadSitterOwnerInvitations);
  yield* serve(app.sitter.loadApplicationsWithMessages, () => loadApplicationsWithMessages);
  yield* serve(app.sitter.loadInvitations, () => loadInvitations);
  yield* serve(app.sitter.loadConfirmedAssignments, () => loadConfirmedAssignments);
  yield* serve(app.sitter.createApplication, () => createApplication);
}

/** After the thread itself, and after what else tells of news there. */
function* readWhatShows() {
  const { owner, sitter } = settings;
  const sits = [
    owner.loadAssignment,
    owner.loadOpenAssignments,
    owner.loadConfirmedAssignments,
    owner.loadPastAssignments,
  ];
  yield* follow([owner.loadConversations, sitter.loadConversations, ...sits], () => markShownAsRead);
}

function* archiveWorkflows() {
  yield* serve(app.messages.archiveMessages, () => archiveMessages);
  yield* serve(app.messages.unarchiveMessages, () => unarchiveMessages);
  for (const side of [settings.owner, settings.sitter]) {
    yield* follow([side.archiveConversations, side.batchArchiveConversations], () => archiveConversations);
    yield* follow(
      [side.unArchiveConversations, side.batchUnArchiveConversations],
      () => unArchiveConversations,
    );
  }
}

/** Starts listening for what owners and sitters do with each other. */
export function* watchMarketplace() {
  yield* ownerWorkflows();
  yield* sitterWorkflows();
  yield* readWhatShows();
  yield* archiveWorkflows();
  yield* serve(app.messages.loadInbox, () => loadInbox);
  yield* serve(app.loadMissing, () => loadMissing);
  yield* followLosses();
}
