/*
 * Starts the listeners through which an action reaches its messaging task. The tasks also meet
 * here: `sendMessagePhoto` performs `uploadPhoto` and then puts `sendMessage`, so it depends on
 * both of those bindings.
 */
import { actions, settings } from '../../../actions/actions';
import { handleAction, runAfter } from '../../../actions/requests/handleAction';
import { settleAfterThreadLoad } from '../loads/threads';
import { sendMessage } from './sendMessage';
import { sendMessagePhoto } from './sendMessagePhoto';
import { uploadMedia } from './uploadMedia';
import { uploadPhoto } from './uploadPhoto';

const { app } = actions;

/** Binds the tasks that send messages and upload photos to their actions. */
export function* watchMessages() {
  yield* handleAction(app.messages.sendMessage, () => sendMessage);
  // Thread loads of either side lead to the same settling task.
  yield* runAfter(
    [settings.owner.loadConversations, settings.sitter.loadConversations],
    () => settleAfterThreadLoad,
  );
  yield* handleAction(app.sendMessagePhoto, () => sendMessagePhoto);
  yield* handleAction(app.uploadPhoto, () => uploadPhoto);
  yield* handleAction(app.medias.upload, () => uploadMedia);
}
