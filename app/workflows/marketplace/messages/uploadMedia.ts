/*
 * Gets an upload token and hands it, together with the file, to `uploadFile`, which sends the
 * pieces.
 */
import type { AppAction } from '../../../actions/actionTypes';
import type { LocalFile } from '../../../actions/app/medias';
import { isSuccess } from '../../../actions/requests/request';
import { uploadFile } from './fileUploader';
import { requestUploadToken } from './uploadPhoto';

const FILE_ID = '123';

/** Uploads a file as binary data. Photos in conversations use `uploadPhoto`. */
export function* uploadMedia(action: AppAction<{ photo: LocalFile }>) {
  const tokenReply = yield* requestUploadToken();
  // Without a token the task ends here, and no part of the file is sent.
  if (isSuccess(tokenReply) && tokenReply.data) {
    yield* uploadFile({ file: action.data.photo, fileId: FILE_ID, token: tokenReply.data.token });
  }
}
