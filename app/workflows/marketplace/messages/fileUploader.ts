import { call } from 'typed-redux-saga';
import type { LocalFile } from '../../../actions/app/medias';
import type { Headers } from '../../../actions/requests/headers';
import { Post } from '../../../actions/requests/http';
import { ApiConfig } from '../../../config/ApiConfig';
import { files } from '../../../platform/files';

const ADDRESS = '/upload/';
/** In bytes. The limits for the size of a piece. Between them, a piece is a tenth of the file. */
const SMALLEST_PIECE = 262_144;
const LARGEST_PIECE = 2_097_152;
const TRIES_PER_PIECE = 7;

interface FileUpload {
  file: LocalFile;
  fileId: string;
  token: string;
  /** From 0 to 1, after each piece. */
  onProgress?(progress: number): void;
  onSuccess?(reply: object): void;
  onError?(message: string): void;
}

/** Returns the server's reply, or `null` if all tries have failed. */
function* sendPiece(bytes: Uint8Array, headers: Headers) {
  for (let tries = 0; tries < TRIES_PER_PIECE; tries += 1) {
    const { response } = yield* call(Post, (ApiConfig.siteUrl ?? '') + ADDRESS, headers, bytes);
    const reply = response?.data as { status?: unknown } | null | undefined;
    if (response?.status === 200 && reply?.status) return reply;
  }
  return null;
}

/** Sends a file piece by piece, and holds only one piece in memory at a time. */
export function* uploadFile({ file, fileId, token, onProgress, onSuccess, onError }: FileUpload) {
  const { size, read, close } = yield* call(files.open, file.uri);
  const pieceSize = Math.floor(Math.min(Math.max(size / 10, SMALLEST_PIECE), LARGEST_PIECE));
  const count = Math.ceil(size / pieceSize);
  try {
    for (let index = 0; index < count; index += 1) {
      const end = Math.min((index + 1) * pieceSize, size);
      const reply = yield* sendPiece(yield* call(read, index * pieceSize, end), {
        'Content-Type': 'application/octet-stream',
        'X-Media-Upload-Token': token,
        'X-File-Id': fileId,
        'X-File-Size': String(size),
        'X-File-Name': file.name,
        'X-File-Chunk': String(end),
        'X-File-Number-Of-Chunks': String(count),
        'X-File-Current-Chunk': String(index),
      });
      if (!reply) return onError?.('Too many retries.');
      onProgress?.(end / size);
      if (end === size) onSuccess?.(reply);
    }
  } finally {
    close();
  }
}
