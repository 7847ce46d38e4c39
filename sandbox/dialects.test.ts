/*
 * Checks that the sandbox can answer the same requests in different forms, called dialects: ids as
 * numbers, empty values as null or absent, pages without extras, other statuses for missing
 * records, and short records. A test builds its records through `control().make`, sets
 * `control().dialect`, and then reads the replies to ordinary requests. The setting applies to the
 * requests that follow, so one test can compare several dialects on the same records. The last
 * tests compare lists of operation names with the real operations and check how a dialect is
 * chosen and reset.
 */
import { DIALECTS, NEVER_SENT } from './server/dialect';
import { nameOf } from './server/operation';
import { operations } from './server/server';
import { operationsWithShortRecords } from './server/shortRecords';
import { sandboxForTests } from './testing';

const { as, send, control, url } = sandboxForTests('quiet');

/** An owner whose one listing has dates, and who has no welcome guide. */
const ownerWithDates = async () => {
  const { make } = control();
  const owner = make.owner({ name: 'Ada Moss' });
  const listing = make.listing(owner, { town: 'York', welcomeGuide: undefined });
  return {
    listing,
    sits: [10, 20].map((from) => make.sit(listing, { from, to: from + 5 })),
    ...(await as('ada.moss@example.com')),
  };
};

test('ids can be sent as numbers, and are accepted as numbers and as texts', async () => {
  const { listing, sits, get } = await ownerWithDates();
  control().dialect = { ids: 'numbers' };
  const sitter = await as('sitter@example.com');
  await sitter.post('sitter/favourites/', { id: Number(listing.id) });
  expect(await sitter.get('sitter/favourites/')).toEqual([Number(listing.id)]);
  // The first id is sent as a number and the second as a text, so both forms have to work within
  // one list.
  const [application] = await sitter.post('sitter/applications/batch/', {
    assignmentId: [Number(sits[0]?.id), sits[1]?.id],
  });
  expect(application).toMatchObject({
    assignmentId: Number(sits[0]?.id),
    profile: { user: { id: Number(control().member('sitter').id) } },
  });
  const { results } = await get(`messages/?limit=1`);
  // The id must be a number here too, although the application is nested in the body of a message.
  expect(results[0].body.applications[0].id).toBe(application.id);
});

test('empty values are null or left out', async () => {
  const { get } = await ownerWithDates();
  // The empty text is written into the stored settings, so that only the dialect decides how it
  // appears in the reply.
  control().member('ada.moss').settings.phone = '';
  // Collects one text and two lists, one of them nested in a record. A field that is missing from
  // the reply becomes undefined here, and `toEqual` ignores undefined properties, which is why the
  // last check can expect an empty object.
  const seen = async () => {
    const [{ phone }, page] = [await get('account/settings/'), await get('notifications/')];
    return {
      phone,
      results: page.results,
      applications: (await get('owner/assignments/open/')).results[0].recentApplications,
    };
  };
  expect(await seen()).toEqual({ phone: '', results: [], applications: [] });
  control().dialect = { emptyTexts: 'null', emptyLists: 'null' };
  expect(await seen()).toEqual({ phone: null, results: null, applications: null });
  control().dialect = { emptyTexts: 'absent', emptyLists: 'absent' };
  expect(await seen()).toEqual({});
});

test('a bare page has only results, and a count where clients need it', async () => {
  const { get, sits } = await ownerWithDates();
  control().dialect = { pages: 'bare' };
  const first = expect.objectContaining({ id: sits[0]?.id });
  // A second sit follows, yet the page has no `hasMore`. The comparison would fail if it were
  // there.
  expect(await get('owner/assignments/open/?limit=1')).toEqual({ results: [first] });
  // Nothing comes after the second sit, and a bare page then leaves out even the empty `results`.
  expect(await get(`owner/assignments/open/?starting_after=${sits[1]?.id}`)).toEqual({});
  // The list of messages keeps its `count`, even when there is nothing to list.
  expect(await get('messages/')).toEqual({ count: 0 });
});

test.each([400, 403, 404, 204, 200] as const)(
  'a missing record gives the status %i',
  async (missingStatus) => {
    const { listing, token } = await ownerWithDates();
    control().dialect = { missingStatus };
    const guide = await send('GET', `/api/v3/owner/listings/${listing.id}/welcome-guide/`, { token });
    // The statuses 204 and 200 come without data, while the others carry an error body of some
    // kind.
    expect(guide).toEqual({
      status: missingStatus,
      data: missingStatus < 300 ? undefined : expect.anything(),
    });
    const unpaid = await send('GET', '/api/v3/account/membership-plan/incomplete/', { token });
    expect(unpaid.status).toBe(missingStatus);
    const change = await send('PUT', '/api/v3/notifications/1/', { token, body: { isRead: true } });
    // A change to a missing record may not look successful. With 403 the larger value is 403, but
    // with 204 it is 404.
    expect(change.status).toBe(Math.max(missingStatus, missingStatus < 300 ? 404 : 0));
    // An unknown path is not a missing record, so it gives 404 in every dialect.
    expect((await send('GET', '/api/v3/nowhere/', { token })).status).toBe(404);
  },
);

test('a short record has only the fields that are listed for its operation', async () => {
  const { listing, sits, get, put } = await ownerWithDates();
  const [sit] = sits;
  const sitter = await as('sitter@example.com');
  control().dialect = { records: 'short' };
  const applied = await sitter.post('sitter/applications/', { assignmentId: sit?.id });
  // The app stores a new application under the ids in this reply.
  expect(applied).toMatchObject({ assignmentId: sit?.id, listingId: listing.id, profile: { user: {} } });

  const ofOneSit = `owner/listings/${listing.id}/assignments/${sit?.id}/applications/`;
  const [fromSit] = (await get(ofOneSit)).results;
  expect(fromSit).toMatchObject({ id: applied.id, assignmentId: sit?.id, profile: { user: {} } });
  // Reached through its sit, the application names the sit by id only and does not contain the sit
  // or the listing.
  expect(fromSit).not.toHaveProperty('assignment');
  expect(fromSit).not.toHaveProperty('listing');
  const [fromSitter] = (await get(`owner/sitter/${applied.profileId}/applications/`)).results;
  expect(fromSitter.assignment).toMatchObject({ id: sit?.id, isDeleted: false });
  // Reached through the sitter, the application has the opposite form: the sit is nested, and its
  // separate id is left out.
  expect(fromSitter).not.toHaveProperty('assignmentId');

  // Both sides have to confirm before the sit appears among the upcoming ones, and the owner goes
  // first here.
  await put(`${ofOneSit}${applied.id}/`, { hasOwnerConfirmed: true });
  await sitter.put(`sitter/applications/${applied.id}/`, { hasSitterConfirmed: true });
  const { upcoming } = await get('owner/assignments/confirmed/');
  expect(upcoming).toMatchObject([{ id: sit?.id, profile: { id: applied.profileId }, listing: {} }]);
  expect(upcoming[0]).not.toHaveProperty('profileId');
  expect(upcoming[0]).not.toHaveProperty('listingId');
});

test('the dialect "loose" uses the rarer forms that the interface allows', async () => {
  const { make } = control();
  const owner = make.owner({ name: 'Ada Moss' });
  // Without stored coordinates the loose dialect sends an object whose two values are null, which
  // is checked below.
  const home = make.listing(owner, { hasCoordinates: false });
  const sitter = control().member('sitter');
  const sit = make.sit(home, { from: 10, to: 17 });
  make.application(sit, sitter, { history: ['application-confirmed', 'assignment-confirmed'] });
  // The two past sits began 20 and 40 days ago and lasted five days each. Only the more recent one
  // is kept, because it is the only one that the reply is expected to list.
  const [latest] = [-20, -40].map((from) => make.sit(home, { from, to: from + 5, sitter }));
  make.message(owner, control().member('combined'), { by: 'sitter', body: 'Hello' });
  control().dialect = DIALECTS.loose;
  const { get, put } = await as('ada.moss@example.com');

  const { past } = await get('owner/assignments/confirmed/');
  expect(past).toEqual([
    expect.objectContaining({ id: latest?.id, review: {}, reviewRequest: { message: '' } }),
  ]);
  expect(past[0].listing.location.coordinates).toEqual({ lat: null, lon: null });
  // Search results give the latitude as a text, so a client cannot count on a number.
  expect((await get('search/profiles/')).results[0].location.coordinates.lat).toEqual(expect.any(String));

  const sits = `owner/listings/${home.id}/assignments/`;
  // Sending null as the profile calls the confirmed sit off.
  await put(`${sits}confirmed/upcoming/${sit.id}/`, { profileId: null });
  const [calledOff] = (await get(`${sits}${sit.id}/applications/`)).results;
  // `calledOff` changes nothing when confirmations are kept and the sitter has confirmed, so both
  // flags stay true. Only `isConfirmed` tells that the sit is off, because the sit no longer names
  // the profile.
  expect(calledOff).toMatchObject({ isConfirmed: false, hasOwnerConfirmed: true, hasSitterConfirmed: true });
  // With a limit of 1 and a count of 2, `hasMore` is still false, so in this dialect it does not
  // tell a client that the list has ended.
  expect(await get(`messages/?limit=1`)).toMatchObject({ hasMore: false, count: 2 });
  const { results } = await get(`owner/conversations/${sitter.id}/`);
  // The oldest message lists null beside an application, so readers of this list have to expect
  // gaps.
  expect(results.at(-1).body.applications).toEqual([null, expect.anything()]);
});

test('every operation with short records exists', () => {
  // Both lists hold operation names as plain values. If an operation is renamed, the old name
  // stays behind in the result of the filter, and the failed comparison shows it.
  const known = operations.map(nameOf);
  expect(operationsWithShortRecords.filter((operation) => !known.includes(operation))).toEqual([]);
  expect(NEVER_SENT.filter((load) => !known.includes(load))).toEqual([]);
});

test('a strict marketplace rejects loads that clients never send', async () => {
  const { token } = await ownerWithDates();
  // Uses `fetch` because the refusal is an HTML page, which is read as text below.
  const loadSettings = () =>
    fetch(`${url()}/api/v3/account/settings/`, { headers: { authorization: `JWT ${token}` } });
  control().dialect = { strict: true, missingStatus: 204 };
  const page = await loadSettings();
  // A refused load may not count as success, so 204 turns into 404. The 403 below is an error
  // already and is used as it is.
  expect([page.status, await page.text()]).toEqual([404, expect.stringMatching(/^<!doctype html>/)]);
  control().dialect = { strict: true, missingStatus: 403 };
  expect((await loadSettings()).status).toBe(403);
});

test('a fresh world resets the dialect', async () => {
  const put = await send('PUT', '/__sandbox/dialect', { body: { name: 'terse' } });
  expect([put.data, control().dialect]).toEqual([DIALECTS.terse, DIALECTS.terse]);
  expect((await send('PUT', '/__sandbox/dialect', { body: { name: 'rude' } })).status).toBe(400);
  control().freshWorld();
  // The new world starts with an empty dialect, so a choice made in one world does not carry over
  // to the next.
  expect(control().dialect).toEqual({});
});
