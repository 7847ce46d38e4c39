import { actionsSettings } from '../../../actions/actions';
import type { AppAction } from '../../../actions/actionTypes';
import { watchTask } from '../../../actions/requests/watchTask';
import { sendMessage } from './sendMessage';
import { sendMessagePhoto } from './sendMessagePhoto';
import { uploadMedia } from './uploadMedia';
import { uploadPhoto } from './uploadPhoto';

const { app } = actionsSettings;

/** Starts listening for what members send. Each task is named inside a function: its module runs at first need. */
export function* watchMessages() {
  yield* watchTask(app.messages.sendMessage.REQUEST, (action: AppAction<never>) => sendMessage(action));
  yield* watchTask(app.sendMessagePhoto.REQUEST, (action: AppAction<never>) => sendMessagePhoto(action));
  yield* watchTask(app.uploadPhoto.REQUEST, (action: AppAction<never>) => uploadPhoto(action));
  yield* watchTask(app.medias.upload.REQUEST, (action: AppAction<never>) => uploadMedia(action));
}
