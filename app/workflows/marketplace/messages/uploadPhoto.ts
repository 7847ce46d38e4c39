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

/** The stored `file`, which only the reply to the last piece has. */
export type PieceReply = { file?: { id: Id; file?: string } };

/** Always requests a new token, because one is valid for a single upload. */
export const requestUploadToken = () =>
  request<{ token: string }>(medias.uploadToken({ forceReload: true, suppressError: true }));

function uploadName(fileName: string | undefined) {
  const name = fileName || generateLocalId();
  return encodeURI(name.includes('.') ? name : `${name}.jpeg`);
}

/**
 * The size of the file that is sent. The image picker doesn't know this size: on Android it reports that of the
 * original, but returns a compressed copy.
 */
function bytesIn(base64: string) {
  const padding = base64.endsWith('==') ? 2 : base64.endsWith('=') ? 1 : 0;
  return Math.floor(((base64.length - padding) * 3) / 4);
}

/**
 * Sends the pieces one after another until one fails. Returns the DONE of the last one sent, or `null` for an empty
 * file.
 */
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

/**
 * Uploads a photo. The DONE has the `status` of the last request and, if there was an upload token, the reply to the
 * last piece as `data`.
 */
export function* uploadPhoto(action: AppAction<PhotoUpload>) {
  const tokenReply = yield* requestUploadToken();
  if (isSuccess(tokenReply) && tokenReply.data) {
    const lastPiece = yield* sendPieces(action.data, tokenReply.data.token);
    yield* put(taskDone(action, { status: lastPiece?.status, data: lastPiece?.data ?? {} }));
  } else {
    yield* put(taskDone(action, { status: tokenReply?.status }));
  }
}
