/*
 * Combines the watchers of the single workflows into one root saga: each is wrapped in a `call` to
 * `attempt`, and `all` starts these calls in the order of the array.
 */
import { all, call } from 'typed-redux-saga';
import { watchApiRequests } from '../actions/requests/watchApiRequests';
import { watchApp } from '../workflows/app/watchers';
import { attempt } from '../workflows/attempt';
import { watchErrorReplies } from '../workflows/changes/watchers';
import { watchAfterEffects } from '../workflows/marketplace/decisions/watchers';
import { linkingWorkflows } from '../workflows/marketplace/links/watchers';
import { watchMessages } from '../workflows/marketplace/messages/watchers';
import { notificationWorkflows } from '../workflows/marketplace/notifications/watchers';
import { watchMarketplace } from '../workflows/marketplace/watchers';
import { searchWorkflows } from '../workflows/search/watchers';
import { watchAccount } from '../workflows/session/accountWatchers';
import { watchSession } from '../workflows/session/watchers';

/** The saga that starts all watchers. It runs as long as the store. A watcher that throws doesn't end the others. */
export function* root() {
  // `all` waits until every call has returned, and an error that reached it would cancel the calls
  // still running, so watchers go through `attempt` instead of being called directly. A new
  // watcher has to be in this array to start here.
  yield* all(
    [
      watchApiRequests,
      watchApp,
      watchErrorReplies,
      watchAfterEffects,
      watchSession,
      watchAccount,
      watchMarketplace,
      watchMessages,
      searchWorkflows,
      notificationWorkflows,
      linkingWorkflows,
    ].map((watch) => call(attempt, watch)),
  );
}
