/*
 * Puts a picked photo into its conversation at once, uploads it, and then either queues the
 * message that refers to the stored photo or tells the member that it wasn't sent. `fileId` ties
 * the stages together: it is the id of the local message, the id of the upload and the `tmpId` of
 * the message that is sent in the end.
 */
import { call, put, select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import type { AppAction } from '../../../actions/actionTypes';
import type { PickedPhoto } from '../../../actions/app/marketplaceData';
import { perform } from '../../../actions/requests/perform';
import { partiesOf } from '../../../model/conversations';
import { generateMessage } from '../../../model/localMessages';
import { files } from '../../../platform/files';
import { selectors } from '../../../selectors/selectors';
import { attempt } from '../../attempt';
import { sides } from '../sides';
import { showNotSentToast } from './notSent';
import type { PieceReply } from './uploadPhoto';

function* showLocalPhoto(photo: PickedPhoto) {
  const { side, contactId } = partiesOf(photo);
  const message = generateMessage({
    id: photo.fileId,
    type: 'message-photo',
    body: '',
    uploading: true,
    photo: { publicId: photo.fileId, uploading: true },
    recipientId: contactId,
    senderId: yield* select(selectors.getAccountId),
    profileId: photo.profileId?.toString(),
    listingId: photo.listingId?.toString(),
  });
  // Comes before the file is read, so that the thread can show the photo while the upload is still
  // running.
  yield* put(sides[side].app.createConversation({ data: message }));
}

/** Returns the DONE of the upload, or `null` if the file can't be read. */
function* readAndUpload(photo: PickedPhoto) {
  const { fileId, filePath, ownerId, sitterId } = photo;
  const source = yield* call(() => files.readAsBase64(filePath).catch(() => null));
  if (source === null) return null;
  // Has to follow the read, because from here on the upload works with the base64 text in
  // `source`.
  yield* attempt(() => files.removePicked(filePath));
  const { app } = sides[partiesOf(photo).side];
  yield* put(app.updateUploadPhotoSource({ data: { fileId, ownerId, sitterId, source } }));
  return yield* perform(actions.app.uploadPhoto({ data: { ...photo, source } }));
}

/** Uploads a photo, then queues its message. Texts that are written during the upload don't wait for it. */
export function* sendMessagePhoto(action: AppAction<PickedPhoto>) {
  const { fileId, contactType, ownerId, sitterId, profileId, listingId } = action.data;
  const conversation = { contactType, ownerId, sitterId, profileId, listingId };

  yield* showLocalPhoto(action.data);
  const upload = yield* readAndUpload(action.data);
  // An unreadable file, a missing upload token and a reply without a stored file all leave
  // `photoId` undefined, which leads to the toast below.
  const { id: photoId, file } = (upload?.data as PieceReply | undefined)?.file ?? {};
  const message = { ...conversation, photoId, file, tmpId: fileId };
  if (photoId) yield* put(actions.app.messages.sendMessage({ data: message }));
  else yield* showNotSentToast(message, upload);
}
