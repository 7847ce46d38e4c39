import { actions } from '../../../actions/actions';
import { serve } from '../../../actions/requests/serve';
import { sendMessage } from './sendMessage';
import { sendMessagePhoto } from './sendMessagePhoto';
import { uploadMedia } from './uploadMedia';
import { uploadPhoto } from './uploadPhoto';

const { app } = actions;

/** Starts listening for what members send. */
export function* watchMessages() {
  yield* serve(app.messages.sendMessage, () => sendMessage);
  yield* serve(app.sendMessagePhoto, () => sendMessagePhoto);
  yield* serve(app.uploadPhoto, () => uploadPhoto);
  yield* serve(app.medias.upload, () => uploadMedia);
}
