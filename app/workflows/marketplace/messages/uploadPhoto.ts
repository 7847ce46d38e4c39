import { put } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import type { ApiDone, AppAction } from '../../../actions/actionTypes';
import type { PhotoUpload } from '../../../actions/app/marketplaceData';
import { isSuccess, request } from '../../../actions/requests/request';
import { generateLocalId } from '../../../model/localMessages';
import type { Id } from '../../../model/records/common';
import { taskDone } from '../../taskActions';

const { medias } = actions.api;

/** In characters of the base64 text. */
const PIECE_LENGTH = 1_048_576;

/** Only the last piece is answered with the stored `file`. */
export type PieceReply = { file?: { id: Id; file?: string } };

/** A token serves one upload. */
export const requestUploadToken = () =>
  request<{ token: string }>(medias.uploadToken({ forceReload: true, suppressError: true }));

function uploadName(fileName: string | undefined) {
  const name = fileName || generateLocalId();
  return encodeURI(name.includes('.') ? name : `${name}.jpeg`);
}

/** Not the picker's size: Android tells that of the original, and hands over a compressed copy. */
function bytesIn(base64: string) {
  const padding = base64.endsWith('==') ? 2 : base64.endsWith('=') ? 1 : 0;
  return Math.floor(((base64.length - padding) * 3) / 4);
}

/** Gives the answer to the last piece that was sent; `null` for an empty file. */
function* sendPieces(
  { source, fileId, fileName, contactType, ownerId, sitterId }: PhotoUpload,
  token: string,
) {
  const count = Math.ceil(source.length / PIECE_LENGTH);
  const data = { id: fileId, contactType, ownerId, sitterId, mediaType: 'photo' };
  const fileHeaders = {
    'Content-Type': 'application/octet-stream',
    'Cache-Control': 'no-cache',
    'X-Requested-With': 'XMLHttpRequest',
    'X-Media-Upload-Token': token,
    'X-File-Id': fileId,
    'X-File-Size': String(bytesIn(source)),
    'X-File-Name': uploadName(fileName),
    'X-File-Type': 'photo',
    'X-File-Number-Of-Chunks': String(count),
    'X-File-Chunk-Data-Type': 'base64',
  };

  let done: ApiDone<PieceReply> | null = null;
  for (let index = 0; index < count; index += 1) {
    const end = Math.min((index + 1) * PIECE_LENGTH, source.length);
    const headers = { ...fileHeaders, 'X-File-Chunk': String(end), 'X-File-Current-Chunk': String(index) };
    const rawData = source.slice(index * PIECE_LENGTH, end);
    done = yield* request<PieceReply>(medias.uploadChunk({ data, headers, rawData, suppressError: true }));
    if (!isSuccess(done)) break;
  }
  return done;
}

/** Its DONE tells the `status` of its last request and, once it had a token, carries the last piece's reply. */
export function* uploadPhoto(action: AppAction<PhotoUpload>) {
  const tokenReply = yield* requestUploadToken();
  if (isSuccess(tokenReply) && tokenReply.data) {
    const lastPiece = yield* sendPieces(action.data, tokenReply.data.token);
    yield* put(taskDone(action, { status: lastPiece?.status, data: lastPiece?.data ?? {} }));
  } else {
    yield* put(taskDone(action, { status: tokenReply?.status }));
  }
}
