import { newListing } from '../marketplace/newRecords';
import { sandboxForTests } from '../testing';
import { PASSWORD } from '../worlds/builders';

const { as, control, send, url } = sandboxForTests('quiet');

const open = async (path: string, headers: Record<string, string> = {}) => {
  const answer = await fetch(`${url()}${path}`, { headers });
  const markup = await answer.text();
  return { status: answer.status, markup, pass: /data-pass="([^"]+)"/.exec(markup)?.[1] };
};

/** A member with a listing as registration leaves it, who has opened its editor. */
const newOwner = async () => {
  const { make, marketplace } = control();
  const member = make.owner({ name: 'Ada New' });
  const { id } = newListing(marketplace, member.id);
  const owner = await as('ada.new@example.com');
  const editor = `/accounts/profile/homeowner/${id}/`;
  const { pass } = await open(editor, { authorization: `JWT ${owner.token}` });
  const post = async (path: string, values: object) =>
    (await send('POST', path, { body: { pass, ...values } })).status;
  return { id, owner, editor, pass: String(pass), post };
};

test('a listing goes through review to the search', async () => {
  const { id, owner, editor, pass, post } = await newOwner();
  const sitter = await as('sitter@example.com');
  const found = async () =>
    (await sitter.get('search/listings/')).results.map((listing: { id: string }) => listing.id);
  const written = { title: '<b>Snug</b>', town: 'York', introduction: 'Come in.' };

  expect(await post(editor, { ...written, town: 'Atlantis', intent: 'publish' })).toBe(400);
  await post(editor, { ...written, animal: 'cat', petName: 'Pixel', intent: 'review' });
  expect(await owner.get(`owner/listings/${id}/`)).toMatchObject({
    inReview: true,
    isApproved: false,
    pets: [{ name: 'Pixel' }],
  });
  expect(await found()).not.toContain(id);
  expect((await open(editor, { 'page-pass': pass })).markup).not.toContain('<b>');

  await post(editor, { ...written, intent: 'publish' });
  await post(editor, written);
  const listing = await owner.get(`owner/listings/${id}/`);
  expect(listing).toMatchObject({ inReview: false, isApproved: true });
  expect(listing.photos).toHaveLength(5);
  expect(await found()).toContain(id);
});

test('an owner creates a guide and adds a place, and cannot touch another’s', async () => {
  const { id, owner, post } = await newOwner();
  const guide = (listingId: string) => `/accounts/profile/listing/${listingId}/manual/_/homeowner/welcome/`;
  const place = { name: 'The Mill', category: 'walk', petFriendly: 'on' };
  await post(guide(id), { address: '1 Mill Lane' });
  await post(`${guide(id)}places/`, place);
  expect((await owner.get(`owner/listings/${id}/welcome-guide/`)).homeDetails.address).toBe('1 Mill Lane');
  expect(await owner.get(`owner/listings/${id}/places-of-interest/`)).toMatchObject([
    { name: 'The Mill', petFriendly: true },
  ]);

  const [other] = control().marketplace.listings.all();
  expect(await post(`${guide(other.id)}places/`, place)).toBe(404);
  const page = await open(guide(other.id), { authorization: `JWT ${owner.token}` });
  expect([page.status, page.markup.includes('Lantern Lane')]).toEqual([404, false]);
});

test('outside the app, the guide’s link asks who is there and then shows that member’s own guide', async () => {
  const link = '/accounts/profile/listing/1/manual/2/homeowner/welcome/';
  expect(await open(link)).toMatchObject({
    status: 200,
    pass: undefined,
    markup: expect.stringContaining('Sign in'),
  });
  const signIn = (password: string) =>
    send('POST', '/accounts/sign-in/', { body: { email: 'owner@example.com', password } });
  expect((await signIn('guess')).status).toBe(400);
  const { pass } = (await signIn(PASSWORD)).data;
  expect((await open(link, { 'page-pass': pass })).markup).toContain('7 Lantern Lane, Bath');
});
