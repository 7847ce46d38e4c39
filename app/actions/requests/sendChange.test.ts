import { loseAnswerOnce, loseLookPatience } from '../../testing/client';
import { marketplaceForTests, openFlow } from '../../testing/marketplace';
import { actions } from '../actions';
import type { ApiDone } from '../actionTypes';

const { meet, control, sent, neverAnswer } = marketplaceForTests();
const { owner, search } = actions.api;

const requestsWith = (method: string, part = '/') =>
  sent(part).filter((request) => request.method === method).length;

/** The server has acted, and neither its answer nor the look comes through. */
function loseAnswerAndLook(times = 1) {
  loseAnswerOnce(() => control().fail({ method: 'GET', path: '/api/v3/*', effect: 'fail', times }));
}

async function agreedSit() {
  const { make, sit, home, sitter: gus, signIn } = meet();
  make.application(sit, gus, { history: ['application-confirmed', 'assignment-confirmed'] });
  const client = await signIn('owner');
  const share = owner.shareAssignmentWelcomeGuide({ data: { assignmentId: sit.id, listingId: home.id } });
  return { client, sit, share: async () => endOf(await client.request(share)) };
}

const endOf = (done: ApiDone | null) => done?.status.split('$')[1];

test('a change of which nothing can be learnt is looked for before it is sent again', async () => {
  const { client, share } = await agreedSit();
  loseAnswerAndLook(2);
  expect([await share(), await share()]).toEqual(['ERROR', 'ERROR']);
  expect(client.state().app.app.error.count).toBe(2);
  expect(await share()).toBe('SUCCESS');
  expect(requestsWith('PUT')).toBe(1);
  // A later one is a change of its own.
  expect(await share()).toBe('SUCCESS');
  expect(requestsWith('PUT')).toBe(2);
});

test('what one member has left in doubt is nothing to the next', async () => {
  const { client, share } = await agreedSit();
  loseAnswerAndLook();
  await share();
  const { email = '' } = client.state().api.account.settings;
  await client.perform(actions.app.logout());
  await client.signIn(email);
  await share();
  expect(requestsWith('PUT', 'welcome-guide')).toBe(2);
});

test('a decision undoes none that was on its way when it was made', async () => {
  const { make, sit, home, sitter: gus, signIn } = meet();
  const application = make.application(sit, gus);
  const client = await signIn('owner');
  const data = { id: application.id, assignmentId: sit.id, listingId: home.id };
  await client.request(owner.loadOpenAssignmentApplication({ data }));
  await Promise.all([
    client.request(owner.confirmOpenAssignmentApplication({ data })),
    client.request(owner.shortlistOpenAssignmentApplication({ data })),
  ]);
  expect(application).toMatchObject({ hasOwnerConfirmed: true, isShortlisted: true });
  expect(sent('applications').at(-1)?.body).toMatchObject({ hasOwnerConfirmed: true, sitterId: gus.id });
});

test('what was decided on another phone stays when the whole record is sent from this one', async () => {
  const { make, sit, home, sitter: gus, signIn } = meet();
  const application = make.application(sit, gus);
  const client = await signIn('owner');
  const ofSit = { id: sit.id, listingId: home.id };
  const ofApplication = { id: application.id, assignmentId: sit.id, listingId: home.id };
  await client.request(owner.loadAssignment({ data: ofSit }));
  await client.request(owner.loadOpenAssignmentApplication({ data: ofApplication }));

  const moved = { startDate: control().clock.day(12), endDate: control().clock.day(20) };
  Object.assign(sit, moved);
  application.hasOwnerConfirmed = true;
  await client.request(owner.pauseOpenAssignment({ data: ofSit }));
  await client.request(owner.shortlistOpenAssignmentApplication({ data: ofApplication }));
  expect(sit).toMatchObject({ ...moved, isReviewing: true });
  expect(application).toMatchObject({ hasOwnerConfirmed: true, isShortlisted: true });
});

test('a slow line holds a change up that needs its record or was in doubt, and fails neither', async () => {
  const { make, sit, home, sitter: gus, signIn } = meet();
  const application = make.application(sit, gus);
  const client = await signIn('owner');
  const data = { id: application.id, assignmentId: sit.id, listingId: home.id };
  const share = owner.shareAssignmentWelcomeGuide({ data });
  loseLookPatience();
  control().fail({ method: 'GET', path: '*', effect: 'late', delay: 50 });
  loseAnswerOnce();
  expect(endOf(await client.request(share))).toBe('ERROR');
  expect(endOf(await client.request(share))).toBe('SUCCESS');
  expect(endOf(await client.request(owner.shortlistOpenAssignmentApplication({ data })))).toBe('SUCCESS');
  expect(requestsWith('PUT')).toBe(2);
});

test('nobody waits long for a look', async () => {
  const { sit, share } = await agreedSit();
  loseLookPatience();
  neverAnswer(`/api/v3/owner/assignments/${sit.id}/`);
  loseAnswerOnce();
  expect(await share()).toBe('ERROR');
});

test('without a network nothing is in doubt: no look is made, and nothing held grows old', async () => {
  const { client, share } = await agreedSit();
  await client.request(owner.loadOpenAssignments());
  control().requests.clear();
  client.store.dispatch(actions.app.updateConnectionStatus({ data: { isConnected: false } }));
  control().fail({ method: 'PUT', path: '*', effect: 'fail', times: 1 });
  expect(await share()).toBe('ERROR');
  expect(await client.request(owner.loadOpenAssignments())).toBeNull();
  expect(requestsWith('GET')).toBe(0);
});

test('what was to be deleted, and is gone, has been deleted', async () => {
  const client = await meet().signIn('sitter');
  const removed = await client.request(search.deleteListingsSavedSearch({ data: { id: '99' } }));
  expect([endOf(removed), requestsWith('GET')]).toEqual(['SUCCESS', 0]);
});

describe('new dates that may have arrived', () => {
  async function publish({ sentFrom = 'editor', isTaken = false }) {
    const { make, sit, home, sitter: gus, signIn } = meet();
    const client = await signIn('owner');
    const create = (from: number, to: number, page: string) => {
      const { clock } = control();
      const data = { listingId: home.id, startDate: clock.day(from), endDate: clock.day(to) };
      return client.request(owner.createListingOpenAssignment({ data, sentFrom: page }));
    };
    openFlow(client);
    loseAnswerAndLook();
    await create(30, 35, 'editor');
    const sits = () =>
      control()
        .marketplace.sitsOf(home.id)
        .filter(({ id }) => id !== sit.id);
    if (isTaken) make.application(sits()[0], gus);
    expect(endOf(await create(40, 45, sentFrom))).toBe('SUCCESS');
    const dates = sits().map(({ startDate }) => startDate);
    return [30, 40].map((day) => dates.includes(control().clock.day(day)));
  }

  test.each([
    ['are moved when their editor sends others', {}, [false, true]],
    ['stay when another editor sends others', { sentFrom: 'another' }, [true, true]],
    ['stay once somebody has applied for them', { isTaken: true }, [true, true]],
  ])('%s', async (_name, given, expected) => {
    expect(await publish(given)).toEqual(expected);
  });
});
