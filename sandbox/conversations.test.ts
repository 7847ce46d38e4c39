/*
 * Checks messages, photo uploads, pushes and plan payments between a signed-in owner and the
 * sandbox, with a sitter as the other side where one is needed. Most steps use the clients from
 * `as`. Plain `send` and `fetch` serve where a test needs the exact status, its own headers, an
 * open stream or a page of HTML. Within a test the order matters, since later steps use ids,
 * cursors and tokens from earlier replies.
 */
import { sandboxForTests } from './testing';

const { as, control, send, url } = sandboxForTests('quiet');

interface Message {
  id: string;
  body: string;
}

test('a conversation has pages before and after a message, and each member archives it separately', async () => {
  const owner = await as('owner@example.com');
  const sitter = await as('sitter@example.com');
  const { user: contact } = await sitter.get('sitter/profile/');
  // The sitter addresses the owner by user id further down, and the owner's listing is where that
  // id can be read.
  const me = (await owner.get('owner/listings/'))[0].user;
  const thread = `owner/conversations/${contact.id}/`;
  // Each message is awaited before the next is sent, because the page checks below depend on this
  // order.
  for (const body of ['one', 'two', 'three', 'four']) await owner.post(thread, { body });

  const bodies = async (query: string) =>
    (await owner.get(`${thread}${query}`)).results.map(({ body }: Message) => body);
  const { results, hasMore } = await owner.get(`${thread}?limit=2`);
  // Pages run from the newest message to the oldest, so two of the four messages are "four" and
  // "three", and more remain.
  expect([results.map(({ body }: Message) => body), hasMore]).toEqual([['four', 'three'], true]);
  // The cursor is `results[1]`, which is "three". What follows it from newest to oldest is "two"
  // and "one", and the cursor itself is not repeated.
  expect(await bodies(`?limit=2&starting_after=${results[1].id}`)).toEqual(['two', 'one']);
  // With `order_by=send_date` the direction turns round, so the same cursor is followed only by
  // "four".
  expect(await bodies(`?order_by=send_date&limit=100&starting_after=${results[1].id}`)).toEqual(['four']);

  await owner.put(thread, { hasHomeownerArchived: true });
  expect((await owner.get('messages/')).count).toBe(0);
  expect((await owner.get('messages/archived/')).results).toMatchObject([{ body: 'four', isArchived: true }]);
  // The flag belongs to the homeowner's side, so the sitter still finds the conversation among the
  // current ones, and unread.
  expect((await sitter.get('messages/')).results).toMatchObject([{ body: 'four', isRead: false }]);
  await sitter.post(`sitter/conversations/${me.id}/`, { body: 'five' });
  // A new message brings the archived conversation back into the owner's list without a request to
  // unarchive it.
  expect((await owner.get('messages/')).results).toMatchObject([{ body: 'five' }]);
});

test('a photo is uploaded in pieces, in order, and can be loaded in several sizes', async () => {
  const owner = await as('owner@example.com');
  const { user: contact } = await (await as('sitter@example.com')).get('sitter/profile/');
  const drawn = await fetch(`${url()}/image/upload/remote_media/media/cat/1.jpg`);
  // The photo travels as base64 text, and the pieces are slices of that text, not of the bytes.
  const photo = Buffer.from(await drawn.arrayBuffer()).toString('base64');
  const half = Math.ceil(photo.length / 2);
  const { data } = await send('GET', '/api/v2/media/token/', { token: owner.token });
  // `X-File-Chunk` is the end of the piece counted in characters, while `X-File-Size` counts
  // decoded bytes. For 1000 characters without padding, `half` is 500, the pieces end at 500 and
  // 1000, and the size is 750. `wrong` is spread last so that it can replace a single header.
  const piece = (current: number, wrong = {}) =>
    send('POST', '/api/v2/media/upload/photo/', {
      token: owner.token,
      body: photo.slice(current * half, (current + 1) * half),
      headers: {
        'content-type': 'application/octet-stream',
        'X-Media-Upload-Token': data.token,
        'X-File-Id': '77',
        'X-File-Number-Of-Chunks': '2',
        'X-File-Current-Chunk': String(current),
        'X-File-Chunk': String(Math.min((current + 1) * half, photo.length)),
        'X-File-Size': String(Buffer.byteLength(photo, 'base64')),
        ...wrong,
      },
    });
  // The second piece is refused as long as the first has not arrived.
  expect((await piece(1)).status).toBe(400);
  expect((await piece(0)).data).toEqual({ file_id: '77', progress: 0.5 });
  // Each round spoils one header and expects an error under that header's name. The refused pieces
  // must leave the upload as it was, since the correct second piece still completes it afterwards.
  for (const name of ['X-File-Chunk', 'X-File-Size']) {
    expect((await piece(1, { [name]: '9999999' })).data).toEqual({ [name]: [expect.any(String)] });
  }
  const { progress, file } = (await piece(1)).data;
  expect(progress).toBe(1);

  const sent = await owner.post(`owner/conversations/${contact.id}/`, { photoId: file.id, tmpId: '77' });
  expect(sent).toMatchObject({ type: 'message-photo', sentBy: 'me' });
  // The message holds only the public id, which is the end of the uploaded file's address and also
  // serves to build the address of a resized picture.
  expect(file.file.endsWith(sent.photo.publicId)).toBe(true);
  const shown = await fetch(`${url()}/image/upload/t_square,f_auto/remote_media/${sent.photo.publicId}`);
  expect([shown.status, shown.headers.get('content-type')]).toEqual([200, 'image/jpeg']);
});

test('a push from the control interface reaches only its member’s browser', async () => {
  const { id } = await (await as('owner@example.com')).get('account/');
  const listening = await fetch(`${url()}/__sandbox/pushes?memberId=${id}`);
  const reader = listening.body?.getReader();
  // One call takes one chunk from the stream, so every `read` below stands for one event.
  const read = async () => new TextDecoder().decode((await reader?.read())?.value);
  const push = (member: string | undefined, type: string) =>
    send('POST', '/__sandbox/pushes', { body: { member, payload: { type } } });
  // Waiting for the greeting makes sure that the stream is open before anything is pushed.
  expect(await read()).toContain('listening');
  expect((await push(undefined, 'for everybody')).status).toBe(400);
  await push('sitter@example.com', 'for Sam');
  await push('owner@example.com', 'message');
  // The sitter's push went out first. Had it reached this stream, it would be the next chunk, and
  // the exact comparison would fail.
  expect(await read()).toBe('data: {"state":"background","payload":{"type":"message"}}\n\n');
  // The response has no end of its own here, so the test has to cancel it to let the connection
  // go.
  await reader?.cancel();
});

test('a payment on the plans page changes the membership', async () => {
  const owner = await as('owner@example.com');
  const reply = await fetch(`${url()}/accounts/explore-plans/?hideTabs=true`, {
    headers: { authorization: `JWT ${owner.token}` },
  });
  const html = await reply.text();
  // The page is requested with the owner's token but must not contain it. The payment below is
  // made with the separate pass from the page and sends no token.
  expect(html).not.toContain(owner.token);
  const pass = /data-pass="([^"]+)"/.exec(html)?.[1];
  const combined = (await owner.get('plans/?tiers=premium')).find(
    ({ membershipType }: { membershipType: string }) => membershipType === 'combined',
  );
  const body = { pass, planId: combined.id };
  expect((await send('POST', '/accounts/explore-plans/payment/', { body })).status).toBe(200);
  expect((await owner.get('account/')).membershipPlan).toMatchObject({
    id: combined.id,
    membershipType: 'combined',
    expiryDate: control().clock.day(365),
  });
  expect((await owner.get('sitter/profile/')).isIncomplete).toBe(true);
});
