/*
 * Checks the forms in which the sandbox can answer, set through `control().manner`: ids, empty
 * values, bare pages and the status for a record that does not exist. Each test prepares an owner
 * with two sits, switches the manner and compares the replies to ordinary requests. The last test
 * chooses a manner by name through the control interface and shows that a fresh world drops it.
 */
import { MANNERS } from './server/manner';
import { sandboxForTests } from './testing';

const { as, send, control } = sandboxForTests('quiet');

/** An owner whose one listing has dates, and who has no welcome guide. */
const ownerWithDates = async () => {
  const { make } = control();
  // The address used for signing in and the name "ada.moss" in a later test are both derived from
  // this name.
  const owner = make.owner({ name: 'Ada Moss' });
  const listing = make.listing(owner, { town: 'York', welcomeGuide: undefined });
  return {
    listing,
    sits: [10, 20].map((from) => make.sit(listing, { from, to: from + 5 })),
    ...(await as('ada.moss@example.com')),
  };
};

test('ids come as numbers, and are taken as numbers and texts alike', async () => {
  const { listing, sits, get } = await ownerWithDates();
  control().manner = { ids: 'numbers' };
  const sitter = await as('sitter@example.com');
  await sitter.post('sitter/favourites/', { id: Number(listing.id) });
  expect(await sitter.get('sitter/favourites/')).toEqual([Number(listing.id)]);
  // One id goes out as a number and the other as a text, to show that a single request may mix
  // them.
  const [application] = await sitter.post('sitter/applications/batch/', {
    assignmentId: [Number(sits[0]?.id), sits[1]?.id],
  });
  expect(application).toMatchObject({
    assignmentId: Number(sits[0]?.id),
    profile: { user: { id: Number(control().member('sitter').id) } },
  });
  const { results } = await get(`messages/?limit=1`);
  expect(results[0].body.applications[0].id).toBe(application.id);
});

test('what is empty comes as null, or not at all', async () => {
  const { get } = await ownerWithDates();
  control().member('ada.moss').settings.phone = '';
  // Reads a text, a list and a nested list in one go. Called again after each change of the
  // manner, it shows the same stored values in another form.
  const seen = async () => {
    const [{ phone }, page] = [await get('account/settings/'), await get('notifications/')];
    return {
      phone,
      results: page.results,
      applications: (await get('owner/assignments/open/')).results[0].recentApplications,
    };
  };
  expect(await seen()).toEqual({ phone: '', results: [], applications: [] });
  control().manner = { emptyTexts: 'null', emptyLists: 'null' };
  expect(await seen()).toEqual({ phone: null, results: null, applications: null });
  control().manner = { emptyTexts: 'absent', emptyLists: 'absent' };
  // Absent fields are undefined in this result, and `toEqual` treats them as if they were not
  // there.
  expect(await seen()).toEqual({});
});

test('a bare page still tells whether others follow', async () => {
  const { get, sits } = await ownerWithDates();
  control().manner = { pages: 'bare' };
  const [first, last] = sits.map(({ id }) => expect.objectContaining({ id }));
  // The limit of 1 leaves the second sit for another page, so `hasMore` is sent.
  expect(await get('owner/assignments/open/?limit=1')).toEqual({ results: [first], hasMore: true });
  // After the first sit only the last one remains. `hasMore` is then left out, not sent as false,
  // so a client must read its absence as the end.
  expect(await get(`owner/assignments/open/?starting_after=${sits[0]?.id}`)).toEqual({ results: [last] });
  expect(await get('messages/')).toEqual({ count: 0 });
});

test.each([400, 403, 404, 204, 200] as const)('there is none: %i', async (none) => {
  const { listing, token } = await ownerWithDates();
  control().manner = { none };
  const guide = await send('GET', `/api/v3/owner/listings/${listing.id}/welcome-guide/`, { token });
  // A status below 300 means a reply without data, and an error status comes with a body.
  expect(guide).toEqual({ status: none, data: none < 300 ? undefined : expect.anything() });
  const change = await send('PUT', '/api/v3/notifications/1/', { token, body: { isRead: true } });
  // A change to something that does not exist must fail in every manner: 400 stays 400, but 200
  // becomes 404.
  expect(change.status).toBe(Math.max(none, none < 300 ? 404 : 0));
  expect((await send('GET', '/api/v3/nowhere/', { token })).status).toBe(404);
});

test('a fresh world brings the usual manner back', async () => {
  const put = await send('PUT', '/__sandbox/manner', { body: { name: 'terse' } });
  // The reply and the setting are compared together, so the request must both return the named
  // manner and put it into effect.
  expect([put.data, control().manner]).toEqual([MANNERS.terse, MANNERS.terse]);
  expect((await send('PUT', '/__sandbox/manner', { body: { name: 'rude' } })).status).toBe(400);
  control().freshWorld();
  expect(control().manner).toEqual({});
});
