/*
 * Plays a sit through the sandbox's API from several members' sides and checks what one side's
 * requests change for the others. The tests start from prepareOpenDates, which signs in three
 * members and opens one set of dates for the owner's home; from there they invite, apply, confirm,
 * cancel or review. A member's get, post and put give the reply's data and reject with an error
 * that starts with the status, while send gives status and data together. control() reaches behind
 * the API to the clock, the stored records and the pushes, for states that a test doesn't produce
 * by requests.
 */
import { sandboxForTests } from './testing';

const { as, control, send } = sandboxForTests('quiet');

/**
 * Returns the state that the tests below build on. Note that `listing` is a path prefix with a
 * slash at its end, while `home` is the record itself. The third member has a home of their own
 * and can also apply for sits, so tests use them on both sides.
 */
const prepareOpenDates = async () => {
  const [owner, sitter, stranger] = await Promise.all(
    ['owner@example.com', 'sitter@example.com', 'combined@example.com'].map(as),
  );
  // Mapping over the emails loses the fixed length in the types, so this check narrows all three
  // members before their first use.
  if (!owner || !sitter || !stranger) throw new Error('Nobody there.');
  const [home] = await owner.get('owner/listings/');
  const profile = await sitter.get('sitter/profile/');
  const listing = `owner/listings/${home.id}/`;
  const { clock } = control();
  // Days 10 to 17 matter to later tests: one lets new dates overlap on day 17, another filters by
  // day 10, and the review test moves the clock to day 18.
  const dates = await owner.post(`${listing}assignments/open/`, {
    startDate: clock.day(10),
    endDate: clock.day(17),
  });
  return { owner, sitter, stranger, home, profile, listing, dates };
};

test('a sit goes from dates through application and confirmation to review and reply', async () => {
  const { owner, sitter, home, profile, listing, dates } = await prepareOpenDates();
  const contact = `owner/conversations/${profile.user.id}/`;

  const applied = await sitter.post('sitter/applications/', {
    assignmentId: dates.id,
    listingId: home.id,
    message: 'Hello!',
  });
  expect(applied).toMatchObject({ listingId: home.id, isConfirmed: false, assignment: { id: dates.id } });
  // The owner reaches an application through the home and its dates, the sitter by the
  // application's id alone.
  const application = `${listing}assignments/${dates.id}/applications/${applied.id}/`;
  await owner.put(application, { hasOwnerConfirmed: true, message: 'Yes!' });
  // A sit needs both confirmations, first the owner's and then the sitter's. isConfirmed was false
  // after applying and is true in the reply to this second one.
  const confirmed = await sitter.put(`sitter/applications/${applied.id}/`, { hasSitterConfirmed: true });
  expect(confirmed.isConfirmed).toBe(true);

  // Reads the conversation anew on each call. Messages come newest first, so the sitter's
  // confirmation leads, then the owner's, and the application comes last.
  const types = async () => (await owner.get(contact)).results.map(({ type }: { type: string }) => type);
  expect(await types()).toEqual(['assignment-confirmed', 'application-confirmed', 'assignment-application']);
  const [latest] = (await owner.get('messages/')).results;
  // sentBy is relative to the reader: the sitter caused the latest message, so the owner sees it
  // as sent by the contact.
  expect(latest).toMatchObject({ membershipType: 'owner', sentBy: 'contact', contact: { firstName: 'Sam' } });
  expect((await owner.get('owner/assignments/confirmed/')).upcoming).toMatchObject([{ id: dates.id }]);
  expect((await sitter.get('sitter/assignments/confirmed/')).upcoming).toMatchObject([{ id: dates.id }]);

  // The sit ends on day 17, so on day 18 it is over and can be addressed under confirmed/past,
  // where review and feedback belong.
  control().moveClockTo(control().clock.day(18));
  const past = `assignments/confirmed/past/${dates.id}/`;
  // The 0 for petCare stands for no score and must not pull the average down: (5 + 5 + 4 + 3) / 4
  // = 4.25, which the profile below shows as 4.3. With the 0 counted it would be 17 / 5 = 3.4.
  const scores = { organised: 5, reliable: 5, selfSufficient: 4, tidy: 3, petCare: 0 };
  const review = await owner.post(`${listing}${past}review/`, { description: 'Lovely.', ...scores });
  // The reply travels inside the full review, because a PUT body is treated as the whole record;
  // the test of replacing PUTs below shows what happens to fields left out.
  await sitter.put(`sitter/${past}review/`, { ...review, reply: 'Thank you!' });
  await sitter.post(`sitter/${past}feedback/`, { description: 'So was the cat.', recommended: 5 });
  // The owner's review and the sitter's feedback end up on the same past sit.
  const { results } = await owner.get('owner/assignments/confirmed/past/');
  expect(results).toMatchObject([{ review: { reply: 'Thank you!' }, feedback: { recommended: 5 } }]);
  expect(await owner.get(`search/profiles/${profile.id}/`)).toMatchObject({
    reviewsCount: 1,
    reviewsAverageScore: 4.3,
  });
});

test('the other side sees changed dates, an invitation, and the cancellation of a confirmed sit', async () => {
  const { owner, sitter, profile, listing, dates } = await prepareOpenDates();
  const { clock } = control();
  // The invitation's id is also the id of an application: the sitter acknowledges it under
  // invitations, and both sides go on with the same id under applications.
  const invited = await owner.post(`${listing}assignments/${dates.id}/invitations/`, {
    profileId: profile.id,
    message: 'Come!',
  });
  expect((await sitter.get('sitter/invitations/')).results).toMatchObject([
    { id: invited.id, isInvited: true },
  ]);
  await sitter.put(`sitter/invitations/${invited.id}/`, { isInvitationAcknowledged: true });
  // An acknowledged invitation leaves the list of invitations, although its record lives on as an
  // application.
  expect((await sitter.get('sitter/invitations/')).count).toBe(0);

  // Spreading `dates` keeps the other fields, as this PUT replaces the record. The end moves from
  // day 17 to day 20.
  await owner.put(`${listing}assignments/open/${dates.id}/`, { ...dates, endDate: clock.day(20) });
  const changed = await sitter.get(`sitter/applications/${invited.id}/`);
  expect(changed).toMatchObject({ hasAssignmentDatesChanged: true, endDate: clock.day(20) });
  // The application itself has the new end, day 20, so the old one, day 17, survives in the
  // message that announced the change.
  expect(changed.lastMessage.body.application.oldDates.endDate).toBe(clock.day(17));

  // The sitter clears the flag to accept the new dates before the two confirmations follow.
  await sitter.put(`sitter/applications/${invited.id}/`, { hasAssignmentDatesChanged: false });
  await owner.put(`${listing}assignments/${dates.id}/applications/${invited.id}/`, {
    hasOwnerConfirmed: true,
  });
  await sitter.put(`sitter/applications/${invited.id}/`, { hasSitterConfirmed: true });
  // A null profileId takes the sitter off the confirmed sit. The dates open again and the
  // application isn't deleted: it counts as pending once more, hence the 1.
  const open = await owner.put(`${listing}assignments/confirmed/upcoming/${dates.id}/`, { profileId: null });
  expect(open).toMatchObject({ isConfirmed: false, pendingApplicationsCount: 1 });
  expect((await sitter.get('sitter/assignments/confirmed/')).upcoming).toEqual([]);
});

test('a PUT replaces the whole record, so it resets fields that its body lacks', async () => {
  const { owner, sitter, listing, dates } = await prepareOpenDates();
  const applied = await sitter.post('sitter/applications/', { assignmentId: dates.id });
  const application = `${listing}assignments/${dates.id}/applications/${applied.id}/`;
  // Sets isShortlisted with a full body first, so that the next PUT, which lacks the field, has
  // something to reset.
  await owner.put(application, { ...applied, isShortlisted: true });
  expect(await owner.put(application, { hasOwnerConfirmed: true })).toMatchObject({ isShortlisted: false });

  // This is the stored record and not a copy: the test sets isPrivate on it directly and later
  // sees the PUT's effects on the same object.
  const sit = control().marketplace.sits.get(dates.id);
  sit.isPrivate = true;
  const { startDate, endDate } = sit;
  // The body has the dates and isReviewing but no isPrivate, so isPrivate falls back from true to
  // false.
  await owner.put(`${listing}assignments/open/${sit.id}/`, { startDate, endDate, isReviewing: true });
  expect(sit).toMatchObject({ isReviewing: true, isPrivate: false });

  const pushes = await owner.put('account/notifications/subscriptions/', { messages: true });
  // Filtering by Boolean leaves the subscriptions that are on. Exactly one may remain, the one in
  // the body; the others count as off because the body lacks them.
  expect(Object.values(pushes).filter(Boolean)).toEqual([true]);
});

test('a member gets "not found" for the records of other members', async () => {
  const { owner, sitter, stranger, home, listing, dates } = await prepareOpenDates();
  const applied = await sitter.post('sitter/applications/', { assignmentId: dates.id });
  // With the owner's confirmation in place, the sitter's is the one step left, so a stranger's PUT
  // that got through would confirm the sit.
  await owner.put(`${listing}assignments/${dates.id}/applications/${applied.id}/`, {
    hasOwnerConfirmed: true,
  });
  // Paths of the owner's side come first, then those of the sitter's side. The status is 404 and
  // not 403, so a reply doesn't reveal that the record exists.
  const closed = [
    ['GET', listing],
    ['GET', `${listing}welcome-guide/`],
    ['GET', `owner/assignments/${dates.id}/`],
    ['GET', `${listing}assignments/${dates.id}/applications/`],
    ['PUT', `${listing}assignments/${dates.id}/applications/${applied.id}/`],
    ['DELETE', `${listing}assignments/open/${dates.id}/`],
    ['GET', `sitter/assignments/${dates.id}/`],
    ['GET', `sitter/assignments/${dates.id}/welcome-guide/`],
    ['PUT', `sitter/applications/${applied.id}/`],
  ] as const;
  for (const [method, path] of closed) {
    // One body with both flags serves the owner's path and the sitter's path; GET and DELETE go
    // without a body.
    const body = method === 'PUT' ? { hasSitterConfirmed: true, hasOwnerConfirmed: true } : undefined;
    const reply = await send(method, `/api/v3/${path}`, { token: stranger.token, body });
    // The path is part of the comparison so that a failing test names the request that got
    // through.
    expect([path, reply.status]).toEqual([path, 404]);
  }
  // Even the applicant can't read the guide before the sit is confirmed.
  const guide = `/api/v3/sitter/assignments/${dates.id}/welcome-guide/`;
  expect((await send('GET', guide, { token: sitter.token })).status).toBe(404);
  // Other members may see the published home in the search, but its reply lacks the guide.
  expect((await stranger.get(`search/listings/${home.id}/`)).welcomeGuide).toBeUndefined();
});

test('a sitter can open an unpublished home only after an invitation', async () => {
  const { owner, sitter, stranger, home, profile, listing, dates } = await prepareOpenDates();
  // Changes the stored home directly. The dates stay open, so the refusals below come from the
  // missing publishing date.
  control().marketplace.listings.get(home.id).publishedDate = undefined;
  const pets = `sitter/owner/listings/${home.id}/pets/`;
  await expect(sitter.get(`search/listings/${home.id}/`)).rejects.toThrow(/^404/);
  await expect(sitter.get(pets)).rejects.toThrow(/^404/);
  await expect(sitter.post('sitter/favourites/', { id: home.id })).rejects.toThrow(/^404/);
  await expect(sitter.post('sitter/applications/', { assignmentId: dates.id })).rejects.toThrow(/^404/);
  const naming = { body: 'Hello', listingId: home.id };
  // The stranger doesn't own this home, and naming it in a message is refused with 400, not with
  // the 404 of the requests above.
  await expect(stranger.post(`owner/conversations/${profile.user.id}/`, naming)).rejects.toThrow(/^400/);

  // The invitation opens the home to the invited sitter alone: the same path still gives the
  // stranger 404.
  await owner.post(`${listing}assignments/${dates.id}/invitations/`, { profileId: profile.id });
  expect(await sitter.get(pets)).toHaveLength(2);
  await expect(stranger.get(pets)).rejects.toThrow(/^404/);
});

test('invalid applications and decisions get an error and change nothing', async () => {
  const { owner, sitter, stranger, profile, listing, dates } = await prepareOpenDates();
  const [{ id }] = await stranger.get('owner/listings/');
  const { startDate, endDate } = dates;
  const elsewhere = await stranger.post(`owner/listings/${id}/assignments/open/`, { startDate, endDate });
  // A batch must name at least one set of dates, none of them twice, and all of the same home.
  for (const assignmentId of [[], [dates.id, dates.id], [dates.id, elsewhere.id]]) {
    await expect(sitter.post('sitter/applications/batch/', { assignmentId })).rejects.toThrow(/^400/);
  }
  // The stranger owns the home behind these dates, and members can't apply to their own home.
  await expect(stranger.post('sitter/applications/', { assignmentId: elsewhere.id })).rejects.toThrow(/^400/);
  // Even the valid id in the refused batches left no application behind, so a batch is taken as a
  // whole or not at all.
  expect(control().marketplace.applications.all()).toEqual([]);

  const invitations = `${listing}assignments/${dates.id}/invitations/`;
  const invited = await owner.post(invitations, { profileId: profile.id });
  // Cancelling works once and in one direction: false is refused, the first true is accepted, and
  // a second true is refused again.
  const cancel = (hasOwnerCancelled: boolean) =>
    owner.put(`${invitations}${invited.id}/`, { hasOwnerCancelled });
  await expect(cancel(false)).rejects.toThrow(/^400/);
  expect(await cancel(true)).toMatchObject({ hasOwnerCancelled: true });
  await expect(cancel(true)).rejects.toThrow(/^400/);
});

test('invalid dates get an error', async () => {
  const { owner, listing } = await prepareOpenDates();
  const { clock } = control();
  // Pairs a body with the exact errors expected. A sit can't start today, and it can't end before
  // it starts. Days 17 to 19 share just one day with the open dates, which end on day 17, and that
  // already counts as an overlap. February 30 has the right format but isn't a real day, so the
  // format alone doesn't decide.
  const refused = [
    [
      { startDate: clock.today(), endDate: clock.day(3) },
      { startDate: ['apiErrorStartDateCannotBePastOrToady'] },
    ],
    [{ startDate: clock.day(9), endDate: clock.day(8) }, { endDate: [expect.any(String)] }],
    [
      { startDate: clock.day(17), endDate: clock.day(19) },
      { nonFieldErrors: [expect.stringContaining('overlap')] },
    ],
    [{ startDate: '2031-02-30', endDate: '2031-03-01' }, { startDate: [expect.any(String)] }],
  ] as const;
  for (const [body, data] of refused) {
    const reply = await send('POST', `/api/v3/${listing}assignments/open/`, { token: owner.token, body });
    expect(reply).toEqual({ status: 400, data });
  }
});

test('a sitter’s lists have new records at the end, and applications can be filtered by open state and date', async () => {
  const { owner, sitter, home, profile, listing, dates } = await prepareOpenDates();
  const { clock } = control();
  // Adds a sit from the given day to the next one. The days used below, 2, 20, 30, 40 and 50, keep
  // clear of the open days 10 to 17, as overlapping dates would be refused.
  const add = async (from: number): Promise<string> => {
    const days = { startDate: clock.day(from), endDate: clock.day(from + 1) };
    return (await owner.post(`${listing}assignments/open/`, days)).id;
  };
  const apply = async (assignmentId: string) =>
    (await sitter.post('sitter/applications/', { assignmentId })).id;
  const invite = async (sit: string) =>
    (await owner.post(`${listing}assignments/${sit}/invitations/`, { profileId: profile.id })).id;
  const ids = async (path: string) =>
    (await sitter.get(`sitter/${path}`)).results.map(({ id }: { id: string }) => id);
  // The awaits in the array run from left to right, so the applications are made in the order
  // late, early, past, which differs from the order of their dates.
  const [late, early, past] = [await apply(await add(30)), await apply(dates.id), await apply(await add(2))];
  const cancelled = await apply(await add(20));
  await sitter.put(`sitter/applications/${cancelled}/`, { hasSitterCancelled: true });
  // The later dates, day 50, get the first invitation, so a list sorted by date would fail the
  // checks below.
  const [first, second] = [await invite(await add(50)), await invite(await add(40))];

  const withOwner = `owner/${home.user.id}/`;
  // starting_after gives what follows the named record. The cancelled application was made last
  // and is still listed when no filter asks for open ones.
  expect(await ids(`${withOwner}applications/?starting_after=${past}`)).toEqual([cancelled]);
  expect(await ids(`${withOwner}invitations/?starting_after=${first}`)).toEqual([second]);
  expect(await ids(`invitations/?starting_after=${first}`)).toEqual([second]);
  // The limit includes day 10 itself, so `early` stays. `past` starts on day 2 and drops out by
  // date, `cancelled` starts on day 20 and drops out by isOpen. Sorting by start date then puts
  // `early` before `late`, although it was made later.
  const filters = `order_by=assignment__start_date&startsAfter=${clock.day(10)}&isOpen=true`;
  expect(await ids(`applications/?${filters}`)).toEqual([early, late]);
});

test('each step of a sit sends a push to the other side, but not to other applicants', async () => {
  const { owner, sitter, stranger, home, profile, listing, dates } = await prepareOpenDates();
  const pushed = { owner: jest.fn(), sitter: jest.fn() };
  const stops = [
    control().onPush(home.user.id, pushed.owner),
    control().onPush(profile.user.id, pushed.sitter),
  ];
  const { id } = await sitter.post('sitter/applications/', { assignmentId: dates.id });
  await owner.put(`${listing}assignments/${dates.id}/applications/${id}/`, { hasOwnerConfirmed: true });
  // Ends the listening here, so that the steps further down don't add calls to the mocks.
  for (const stop of stops) stop();
  const application = { id, assignmentId: dates.id, listingId: home.id };
  // Builds the expected mock.calls: one call with one argument. Arrays must match in length, so a
  // second push to the same member would fail the test.
  const push = (type: string, userId: string, body: object) => [
    [{ state: 'foreground', payload: { type, userId, body } }],
  ];
  // userId in a push names the member who acted, not the one who receives it.
  expect(pushed.owner.mock.calls).toMatchObject(
    push('assignment-application', profile.user.id, {
      applications: [application],
      sitterId: profile.user.id,
      profileId: profile.id,
    }),
  );
  expect(pushed.sitter.mock.calls).toMatchObject(
    push('application-confirmed', home.user.id, { application, ownerId: home.user.id }),
  );

  await stranger.post('sitter/applications/', { assignmentId: dates.id, message: 'Me too!' });
  await sitter.put(`sitter/applications/${id}/`, { hasSitterConfirmed: true, message: 'Where is the key?' });
  await sitter.post(`sitter/assignments/${dates.id}/welcome-guide-request/`);
  const seenByApplicant = await stranger.get(`sitter/assignments/${dates.id}/`);
  // The other applicant's confirmation and guide request came later, yet the stranger's last
  // message is still their own.
  expect(seenByApplicant.lastMessage.body.message).toBe('Me too!');
  expect(seenByApplicant.welcomeGuideStatus).toBeUndefined();
});

test.each([undefined, '2001-01-01'])(
  'a sitter without a running membership cannot apply (expiry date: %s)',
  async (expiryDate) => {
    const { owner, sitter, profile, listing, dates } = await prepareOpenDates();
    // Ends the membership in the stored record, after the sitter has signed in.
    control().marketplace.members.get(profile.user.id).membership.expiryDate = expiryDate;
    await expect(sitter.post('sitter/applications/', { assignmentId: dates.id })).rejects.toThrow(
      /running membership/,
    );
    // The owner can still invite such a sitter; the refusal comes when the sitter accepts.
    const { id } = await owner.post(`${listing}assignments/${dates.id}/invitations/`, {
      profileId: profile.id,
    });
    await expect(sitter.put(`sitter/invitations/${id}/`, { isInvitationAcknowledged: true })).rejects.toThrow(
      /running membership/,
    );
  },
);

test('confirmed dates are no longer open to invited sitters, and the confirmed sitter counts as unavailable on them', async () => {
  const { owner, sitter, stranger, profile, listing, dates } = await prepareOpenDates();
  const { id } = await owner.post(`${listing}assignments/${dates.id}/invitations/`, {
    profileId: profile.id,
  });
  // Another sitter takes the dates while the invitation is still unanswered.
  const applied = await stranger.post('sitter/applications/', { assignmentId: dates.id });
  await owner.put(`${listing}assignments/${dates.id}/applications/${applied.id}/`, {
    hasOwnerConfirmed: true,
  });
  await stranger.put(`sitter/applications/${applied.id}/`, { hasSitterConfirmed: true });

  const accepted = sitter.put(`sitter/invitations/${id}/`, { isInvitationAcknowledged: true });
  await expect(accepted).rejects.toThrow(/no longer open/);
  // Declining must still work after the dates have closed, or the sitter could not get rid of the
  // invitation.
  await sitter.put(`sitter/invitations/${id}/`, { hasSitterDeclined: true });
  const { startDate, endDate } = dates;
  expect((await stranger.get('sitter/profile/')).unavailableDates).toMatchObject([{ startDate, endDate }]);
});

test('an owner and a sitter see the same number of applicants, without declined ones', async () => {
  const { owner, sitter, stranger, home, listing, dates } = await prepareOpenDates();
  const applied = await stranger.post('sitter/applications/', { assignmentId: dates.id });
  await sitter.post('sitter/applications/', { assignmentId: dates.id });
  await owner.put(`${listing}assignments/${dates.id}/applications/${applied.id}/`, {
    hasOwnerDeclined: true,
  });
  // The query is JSON inside a URL, so its braces and quotes need encoding.
  const seen = await sitter.get(
    `search/listings/?query=${encodeURIComponent(`{"filters":{"ids":["${home.id}"]}}`)}`,
  );
  const [own] = (await owner.get('owner/assignments/open/')).results;
  // Two applied and one was declined, so both sides must show 1, each under its own field name.
  expect([own.pendingApplicationsCount, seen.results[0].assignments[0].applicationsCount]).toEqual([1, 1]);
});
