/*
 * Checks how `uploadFile` cuts a file into pieces, which headers the last piece carries, and what
 * happens when the server rejects pieces. `serverFor` replaces both the file and the upload
 * endpoint and records what is sent. The first test goes through the `upload` action, while the
 * second calls `uploadFile` directly to observe its callbacks.
 */
import axios from 'axios';
import { actions } from '../../../actions/actions';
import { files } from '../../../platform/files';
import { clientsForTests } from '../../../testing/client';
import { uploadFile } from './fileUploader';

const { start } = clientsForTests('quiet');
const file = { uri: 'file:///photo', name: 'photo.jpg' };

/** Replaces the upload endpoint, which the sandbox lacks. It rejects the first `rejections` requests. */
function serverFor(size: number, rejections = 0) {
  const close = jest.fn();
  jest
    .spyOn(files, 'open')
    .mockResolvedValue({ size, close, read: async (from, to) => new Uint8Array(to - from) });
  const pieces: { length: number; headers?: object }[] = [];
  const send = axios.request;
  jest.spyOn(axios, 'request').mockImplementation(async (config) => {
    // Pieces are recognised by their binary data. Other requests go on to the real
    // `axios.request`, which was kept before the spy replaced it.
    if (!(config.data instanceof Uint8Array)) return send(config);
    pieces.push({ length: config.data.length, headers: config.headers });
    // The current request is already counted: with 6 rejections, requests 1 to 6 fail and the
    // seventh is the first to pass.
    return { status: 200, data: { status: pieces.length > rejections } };
  });
  return { pieces, close };
}

test.each([
  [300_000, 262_144, 2],
  [5_000_005, 500_000, 11],
  [21_000_000, 2_097_152, 11],
])('a file of %i bytes goes in pieces of %i', async (size, pieceSize, count) => {
  const client = await start();
  await client.signIn('owner@example.com');
  const { pieces } = serverFor(size);
  await client.perform(actions.app.medias.upload({ data: { photo: file } }));
  // This needs sizes that aren't multiples of the piece size. For 300,000 bytes the last piece has
  // 300,000 - 262,144 = 37,856.
  expect(pieces.map(({ length }) => length)).toEqual([...Array(count - 1).fill(pieceSize), size % pieceSize]);
  expect(pieces[count - 1].headers).toMatchObject({
    'X-Media-Upload-Token': expect.stringMatching(/^upload-/),
    'X-File-Chunk': String(size),
    'X-File-Number-Of-Chunks': String(count),
    'X-File-Current-Chunk': String(count - 1),
  });
});

test.each([
  [6, 8, [0.5, 1, { status: true }]],
  [7, 7, ['Too many retries.']],
])('if the server rejects a piece %i times, %i requests are sent', async (rejections, tries, expected) => {
  // The file makes two pieces. Six rejections and two accepted pieces add up to 8 requests, while
  // a seventh rejection ends the upload.
  const { pieces, close } = serverFor(2 * 262_144, rejections);
  const reported: unknown[] = [];
  const report = (value: unknown) => void reported.push(value);
  const upload = {
    file,
    fileId: '1',
    token: 'token',
    onProgress: report,
    onSuccess: report,
    onError: report,
  };
  await (await start()).run(() => uploadFile(upload));
  expect([pieces.length, reported]).toEqual([tries, expected]);
  expect(close).toHaveBeenCalledTimes(1);
});
