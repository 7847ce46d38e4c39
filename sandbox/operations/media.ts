/*
 * Takes in a photo as base64 text sent in pieces. A member first asks for a token, then sends the
 * pieces under it, counted from 0. The pieces wait in unfinishedUploads until the last one
 * arrives; then the decoded photo goes to uploads under the member's id, and the waiting pieces
 * and the token are removed.
 */
import type { IncomingHttpHeaders } from 'node:http';
import { invalid } from '../server/errorReply';
import { signedIn } from '../server/operation';

/**
 * Limits the characters of one piece as sent, not the bytes it decodes to.
 */
const PIECE_LENGTH = 1_048_576;

/**
 * Node keeps header names in lower case, hence the conversion; the error names the header as the
 * caller wrote it.
 */
const header = (headers: IncomingHttpHeaders, name: string): string => {
  const value = headers[name.toLowerCase()];
  if (typeof value !== 'string' || value === '') throw invalid(name, 'This header is required.');
  return value;
};

/**
 * Refuses fractions, negative numbers and text such as 'abc', which becomes NaN.
 */
const wholeNumber = (headers: IncomingHttpHeaders, name: string): number => {
  const value = Number(header(headers, name));
  if (!Number.isInteger(value) || value < 0) throw invalid(name, 'A whole number is required.');
  return value;
};

export const mediaOperations = [
  signedIn('GET /api/v2/media/token/', ({ marketplace, member }) => {
    const token = `upload-${marketplace.partId()}`;
    // Ties the token to the member, so that nobody else can upload with it.
    marketplace.uploadTokens.set(token, member.id);
    return { token };
  }),

  /** One piece of a photo's base64 text. The pieces come in order; the last one stores the photo. */
  signedIn('POST /api/v2/media/upload/photo/', ({ marketplace, member, headers, body }) => {
    const token = header(headers, 'X-Media-Upload-Token');
    if (marketplace.uploadTokens.get(token) !== member.id) {
      throw invalid('X-Media-Upload-Token', 'Invalid token.');
    }
    const fileId = header(headers, 'X-File-Id');
    const count = wholeNumber(headers, 'X-File-Number-Of-Chunks');
    const current = wholeNumber(headers, 'X-File-Current-Chunk');
    const size = wholeNumber(headers, 'X-File-Size');
    if (typeof body !== 'string' || !/^[A-Za-z0-9+/\s]+=*\s*$/.test(body)) {
      throw invalid('file', 'Base64 text is required.');
    }
    if (body.length > PIECE_LENGTH) throw invalid('file', 'This piece is too long.');

    // The file id is part of the key, so pieces of different files under one token are not mixed.
    const key = `${token} ${fileId}`;
    // Piece 0 starts over and drops what was kept before, which lets an upload be restarted.
    const earlier = current === 0 ? [] : (marketplace.unfinishedUploads.get(key) ?? []);
    // With pieces 0 and 1 kept, only piece 2 is accepted; a repeated 1 or an early 3 is refused.
    // The second test also refuses a count of 0.
    if (current !== earlier.length || current >= count) {
      throw invalid('X-File-Current-Chunk', `Piece ${earlier.length} is expected.`);
    }
    const pieces = [...earlier, body];
    const soFar = pieces.join('');
    // The header holds the running total of characters: for pieces of 1000 and 500 it must be
    // 1000, then 1500.
    if (wholeNumber(headers, 'X-File-Chunk') !== soFar.length) {
      throw invalid('X-File-Chunk', `This piece ends at ${soFar.length}.`);
    }
    // Decodes the joined text each time, since a piece may end in the middle of a group of four
    // characters.
    const content = Buffer.from(soFar, 'base64');
    const isLast = pieces.length === count;
    // Before the last piece the bytes may not exceed the stated size; at the last they must equal
    // it.
    if (isLast ? size !== content.length : size < content.length) {
      throw invalid('X-File-Size', `${content.length} bytes have arrived.`);
    }
    // Kept only after every check, so a refused piece changes nothing and can be sent again.
    marketplace.unfinishedUploads.set(key, pieces);
    if (!isLast) return { file_id: fileId, progress: pieces.length / count };

    marketplace.unfinishedUploads.delete(key);
    // One token stores one photo; the next needs a new token.
    marketplace.uploadTokens.delete(token);
    const id = marketplace.uploads.newId();
    const publicId = `media/uploads/${id}.jpg`;
    marketplace.uploads.add({ id, publicId, memberId: member.id, content });
    return { file_id: fileId, progress: 1, file: { id, file: `remote/${publicId}` } };
  }),
];
