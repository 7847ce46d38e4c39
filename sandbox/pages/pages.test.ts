/*
 * Tests the pages over HTTP against a running sandbox, the way the app or a browser uses them. A
 * page is opened with a session token or a page pass, its pass is read out of the HTML, and
 * changes are posted with that pass alone. The results are then checked through the app's own
 * operations or by opening a page again. `newOwner` prepares most tests with a fresh member and
 * listing. Some tests also reach into the marketplace or move its clock to create states that the
 * pages can't.
 */
import { webPages } from '../../app/model/webPages';
import { newListing } from '../marketplace/newRecords';
import { sandboxForTests } from '../testing';
import { PASSWORD } from '../worlds/builders';
import { THREADS } from './forum';

const { as, control, send, url } = sandboxForTests('quiet');

const open = async (path: string, headers: Record<string, string> = {}) => {
  const reply = await fetch(`${url()}${path}`, { headers });
  const markup = await reply.text();
  // The pattern needs at least one character, so a page with an empty `data-pass` gives
  // `undefined`.
  return { status: reply.status, markup, pass: /data-pass="([^"]+)"/.exec(markup)?.[1] };
};

/** A member with a new listing, who has opened its editor. */
const newOwner = async () => {
  const { make, marketplace } = control();
  const member = make.owner({ name: 'Ada New' });
  const { id } = newListing(marketplace, member.id);
  const owner = await as('ada.new@example.com');
  const editor = `/accounts/profile/homeowner/${id}/`;
  // The token is needed only for this first visit. `post` sends the pass in the body, as the page
  // script does.
  const { pass } = await open(editor, { authorization: `JWT ${owner.token}` });
  const post = async (path: string, values: object) =>
    (await send('POST', path, { body: { pass, ...values } })).status;
  return { id, owner, editor, pass: String(pass), post };
};

test('a listing appears in the search after its review', async () => {
  const { id, owner, editor, pass, post } = await newOwner();
  const sitter = await as('sitter@example.com');
  // A function, because the search has to be repeated after each step.
  const found = async () =>
    (await sitter.get('search/listings/')).results.map((listing: { id: string }) => listing.id);
  const texts = {
    introduction: 'Come in.',
    home: 'Two rooms.',
    features: 'A park.',
    responsibilities: 'Walks.',
  };
  // The tags in the title are there to show that the editor escapes what an owner wrote.
  const written = { title: '<b>Snug</b>', town: 'Leeds, England, United Kingdom', ...texts };

  // One town is unknown and the other is only a fragment of names. Neither may be published.
  for (const town of ['Nowhereland', 'Lee, Eng']) {
    expect(await post(editor, { ...written, town, intent: 'publish' })).toBe(400);
  }
  // Asking for a review saves the texts and the pet, but the listing must stay out of the search.
  await post(editor, { ...written, animal: 'cat', petName: 'Pixel', intent: 'review' });
  expect(await owner.get(`owner/listings/${id}/`)).toMatchObject({
    inReview: true,
    isApproved: false,
    pets: [{ name: 'Pixel' }],
  });
  expect(await found()).not.toContain(id);
  expect((await open(editor, { 'page-pass': pass })).markup).not.toContain('<b>');

  await post(editor, { ...written, intent: 'publish' });
  // Saving once more without an intent must not withdraw the published listing.
  await post(editor, written);
  const listing = await owner.get(`owner/listings/${id}/`);
  expect(listing).toMatchObject({
    inReview: false,
    isApproved: true,
    home: 'Two rooms.',
    location: { name: 'Leeds', admin2Name: 'West Yorkshire' },
  });
  expect(listing.photos).toHaveLength(5);
  expect(await found()).toContain(id);
});

test('an owner creates a guide and adds a place, but cannot change another owner’s guide', async () => {
  const { id, owner, post } = await newOwner();
  const guide = (listingId: string) => `/accounts/profile/listing/${listingId}/manual/_/homeowner/welcome/`;
  // `on` is what a browser sends for a ticked checkbox. The record must hold `true` instead.
  const place = { name: 'The Mill', category: 'walk', petFriendly: 'on' };
  await post(guide(id), { address: '1 Mill Lane' });
  await post(`${guide(id)}places/`, place);
  expect((await owner.get(`owner/listings/${id}/welcome-guide/`)).homeDetails.address).toBe('1 Mill Lane');
  expect(await owner.get(`owner/listings/${id}/places-of-interest/`)).toMatchObject([
    { name: 'The Mill', petFriendly: true },
  ]);

  const [other] = control().marketplace.listings.all();
  // The reply is 404, the same as for a page that doesn't exist, and the next lines expect this
  // for reading as well. The address of the other guide must not appear in that reply.
  expect(await post(`${guide(other.id)}places/`, place)).toBe(404);
  const page = await open(guide(other.id), { authorization: `JWT ${owner.token}` });
  expect([page.status, page.markup.includes('Lantern Lane')]).toEqual([404, false]);
});

test('outside the app, the guide’s link asks for a sign-in, and then shows the member’s own guide', async () => {
  const link = '/accounts/profile/listing/1/manual/2/homeowner/welcome/';
  // The sign-in form comes with status 200 and without a pass, since nobody is identified yet.
  expect(await open(link)).toMatchObject({
    status: 200,
    pass: undefined,
    markup: expect.stringContaining('Sign in'),
  });
  const signIn = (password: string) =>
    send('POST', '/accounts/sign-in/', { body: { email: 'owner@example.com', password } });
  expect((await signIn('guess')).status).toBe(400);
  const { pass } = (await signIn(PASSWORD)).data;
  // No session token is sent here: the pass from the sign-in is enough to open the guide.
  expect((await open(link, { 'page-pass': pass })).markup).toContain('7 Lantern Lane, Bath');
});

test('each page that the app opens has its own content', async () => {
  control().freshWorld('default');
  const { token } = await as('combined@example.com');
  const addresses = Object.values(webPages).flatMap((page) =>
    'uri' in page ? page.uri.replace(/^https?:\/\/[^/]*/, '') : [],
  );
  // An address that consists of a host alone leaves no path, and the forum is opened for it.
  const paths = addresses.map((path) => path || '/community/');
  for (const path of [...paths, '/delete-account/']) {
    const { status, markup } = await open(path, { authorization: `JWT ${token}` });
    // Keeps the text after `<main>` without its tags, so that the title, styles and script don't
    // count towards the 30 words.
    const words = markup
      .replace(/^.*<main>/s, '')
      .replace(/<[^>]+>/g, ' ')
      .split(/\s+/);
    // The path is part of the comparison so that a failure names the page.
    expect([path, status, words.length > 30]).toEqual([path, 200, true]);
  }
  const forum = (await open('/community/')).markup;
  expect(forum.match(/class="portrait"/g)).toHaveLength(Object.values(THREADS).flat().length);
});

test('the sitter with the guide sees a reminder until the owner removes it', async () => {
  const { make, marketplace } = control();
  const { id, owner, pass, post } = await newOwner();
  const sitter = await as('sitter@example.com');
  const profileId = (await sitter.get('sitter/profile/')).id;
  const change = `/accounts/profile/listing/${id}/reminders/`;
  const seenBy = async (side: string, token: string) =>
    (
      await open(`/accounts/profile/listing/${id}/manual//${side}/calendar/`, {
        authorization: `JWT ${token}`,
      })
    ).markup;

  expect(await post(change, { text: 'Bins', day: 'someday' })).toBe(400);
  expect(await post(change, { text: 'Bins out', day: 'friday', time: '' })).toBe(200);
  expect(await seenBy('homeowner', owner.token)).toContain('Bins out');
  // Nothing connects this sitter with the listing yet. The sit below, with its shared guide, makes
  // the difference.
  expect(await seenBy('housesitter', sitter.token)).not.toContain('Bins out');

  const sit = make.sit(marketplace.listings.get(id), { from: 3, to: 9 });
  Object.assign(sit, {
    profileId,
    guide: { shared: true, requested: false, publishedAt: control().clock.ago(0) },
  });
  // The day `friday` is shown as "Fridays", and the reminder has to come after it.
  expect(await seenBy('housesitter', sitter.token)).toMatch(/Fridays.*Bins out/s);

  const [reminder] = marketplace.listings.get(id).reminders ?? [];
  await send('POST', change, { body: { pass, removed: reminder?.id } });
  expect(await seenBy('housesitter', sitter.token)).not.toContain('Bins out');
});

test('a free trial is as long as its code says, and a payment accepts the terms', async () => {
  const { clock, marketplace } = control();
  const { owner, post } = await newOwner();
  const member = marketplace.memberByEmail('ada.new@example.com');
  const { id: membershipPlanId } = member?.membership ?? {};
  // Cleared first, so that only the payment can explain the `true` below.
  Object.assign(member?.settings ?? {}, { hasAcceptedTnc: false });
  // The second code has no trial, so its membership lasts the full 365 days.
  for (const [promoCode, days] of [
    ['TWOWEEKS', 14],
    ['HALFPRICE', 365],
  ] as const) {
    // Set again in each round, because a payment clears the unfinished plan. The second payment
    // also shows that the time counts from today and isn't added to the first trial.
    Object.assign(member ?? {}, { incompletePlan: { membershipPlanId, currencyCode: 'GBP', promoCode } });
    await post('/accounts/explore-plans/payment/', { planId: membershipPlanId });
    const { membershipPlan, settings } = await owner.get('account/');
    expect([membershipPlan.expiryDate, settings.hasAcceptedTnc]).toEqual([clock.day(days), true]);
  }
});

test('automatic renewal can be turned off and on, but not after the membership has ended', async () => {
  const page = '/accounts/profile/settings/membership/';
  const { owner, post } = await newOwner();
  const renews = async () => (await owner.get('account/')).membershipPlan.isAutorenewing;
  await post(page, { intent: 'stop' });
  expect(await renews()).toBe(false);
  // A membership that won't renew must also offer its renewal on the page with the plans.
  const plans = await open('/accounts/explore-plans', { authorization: `JWT ${owner.token}` });
  expect(plans.markup).toContain('Renew it after all');
  await post(page, { intent: 'resume' });
  expect(await renews()).toBe(true);
  // Far beyond the end of the membership, so that the change is refused.
  control().clock.moveTo(control().clock.day(4000));
  expect(await post(page, { intent: 'stop' })).toBe(400);
});
