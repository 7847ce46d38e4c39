import { actionsSettings } from '../../actions/actions';
import type { ApiDone, AppAction, AppActionSettings } from '../../actions/actionTypes';
import { watchTask } from '../../actions/requests/watchTask';
import { archiveConversations, archiveMessages, unArchiveConversations, unarchiveMessages } from './archive';
import { runAfterEffect } from './decisions/afterEffects';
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
import { loadConfirmedAssignments, loadPastAssignments, loadRecentPastAssignments } from './loads/sits';
import { loadNewConversation, refreshConversation } from './loads/threads';
import type { Side } from './sides';

const { api, app } = actionsSettings;

/** Each task is named inside a function, so that its module runs when it is first needed and not at the start. */
const serve = ({ REQUEST }: AppActionSettings, task: (action: AppAction<never>) => Generator) =>
  watchTask(REQUEST, task);

function* workflowsOfBothSides(side: Side) {
  yield* serve(app[side].loadNewConversation, (action) => loadNewConversation(side, action));
  yield* serve(app[side].refreshConversation, (action) => refreshConversation(side, action));
  yield* serve(app[side].loadPastAssignments, (action) => loadPastAssignments(side, action));
  yield* serve(app[side].loadRecentPastAssignments, (action) => loadRecentPastAssignments(side, action));

  const changes = Object.values(api[side]).filter(({ verb }) => verb !== 'GET');
  yield* watchTask(
    changes.map(({ DONE }) => DONE),
    (answer: ApiDone) => runAfterEffect(answer),
  );
}

function* ownerWorkflows() {
  yield* workflowsOfBothSides('owner');
  yield* serve(app.owner.loadApplication, (action) => loadOwnerApplication(action));
  yield* serve(app.owner.loadInvitation, (action) => loadOwnerInvitation(action));
  yield* serve(app.owner.loadAssignmentApplications, (action) => loadAssignmentApplications(action));
  yield* serve(app.owner.loadAssignmentInvitations, (action) => loadAssignmentInvitations(action));
  yield* serve(app.owner.loadListing, (action) => loadListing(action));
  yield* serve(app.owner.createInvitation, (action) => createInvitation(action));
}

function* sitterWorkflows() {
  yield* workflowsOfBothSides('sitter');
  yield* serve(app.sitter.loadApplication, (action) => loadSitterApplication(action));
  yield* serve(app.sitter.loadSitterOwnerApplications, (action) => loadSitterOwnerApplications(action));
  yield* serve(app.sitter.loadSitterOwnerInvitations, (action) => loadSitterOwnerInvitations(action));
  yield* serve(app.sitter.loadApplicationsWithMessages, (action) => loadApplicationsWithMessages(action));
  yield* serve(app.sitter.loadInvitations, (action) => loadInvitations(action));
  yield* serve(app.sitter.loadConfirmedAssignments, (action) => loadConfirmedAssignments(action));
  yield* serve(app.sitter.createApplication, (action) => createApplication(action));
}

function* archiveWorkflows() {
  yield* serve(app.messages.archiveMessages, (action) => archiveMessages(action));
  yield* serve(app.messages.unarchiveMessages, (action) => unarchiveMessages(action));
  for (const side of [api.owner, api.sitter]) {
    yield* watchTask([side.archiveConversations.DONE, side.batchArchiveConversations.DONE], () =>
      archiveConversations(),
    );
    yield* watchTask([side.unArchiveConversations.DONE, side.batchUnArchiveConversations.DONE], () =>
      unArchiveConversations(),
    );
  }
}

/** Starts listening for what owners and sitters do with each other. */
export function* watchMarketplace() {
  yield* ownerWorkflows();
  yield* sitterWorkflows();
  yield* archiveWorkflows();
  yield* serve(app.messages.loadInbox, (action) => loadInbox(action));
}
