import { actions, settings } from '../../../actions/actions';
import { follow, serve } from '../../../actions/requests/serve';
import { readThread } from '../loads/threads';
import { sendMessage } from './sendMessage';
import { sendMessagePhoto } from './sendMessagePhoto';
import { uploadMedia } from './uploadMedia';
import { uploadPhoto } from './uploadPhoto';

const { app } = actions;

/** Starts listening for what members send. */
export function* watchMessages() {
  yield* serve(app.messages.sendMessage, () => sendMessage);
  yield* follow([settings.owner.loadConversations, settings.sitter.loadConversations], () => readThread);
  yield* serve(app.sendMessagePhoto, () => sendMessagePhoto);
  yield* serve(app.uploadPhoto, () => uploadPhoto);
  yield* serve(app.medias.upload, () => uploadMedia);
}
