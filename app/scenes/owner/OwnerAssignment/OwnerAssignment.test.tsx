/*
 * Runs the page of a sit against a simulated marketplace and checks what an owner sees and can do
 * before, during and after the sit. Most tests go through `open`, which creates an owner, a sitter
 * and a sit, lets the test change them, and then shows the scene. The tests press texts and icons
 * like a user and compare the screen, the navigation stack and the requests that were sent.
 * Dialogs that greet the owner cover the page at first, so many tests close them before anything
 * else.
 */
import { screen, userEvent } from '@testing-library/react-native';
import { emptyGuide } from '../../../../sandbox/marketplace/welcomeGuides';
import { actions, settings } from '../../../actions/actions';
import { links } from '../../../platform/links';
import { marketplaceForTests } from '../../../testing/marketplace';
import { showScene } from '../../../testing/showScene';
import { outcome, success } from '../../../testing/stateAfter';
import { formatDay } from '../../../widgets/Date';

const clients = marketplaceForTests();

type Pair = ReturnType<typeof clients.createOwnerAndSitter>;
/**
 * Changes the records of the marketplace before the page is opened. `open` doesn't use the result,
 * so a short expression will do.
 */
type Prepare = (pair: Pair) => unknown;

/**
 * The range is given in days from today: 30 to 35 is a future sit, -3 to 0 one in progress, and -9
 * to -5 one that is over.
 */
async function open(from: number, to: number, prepare?: Prepare) {
  const fixture = clients.createOwnerAndSitter();
  const pair = { ...fixture, sit: fixture.make.sit(fixture.home, { from, to, sitter: fixture.sitter }) };
  // Has to run before `showScene`, so that the first load of the page already finds the changed
  // records.
  prepare?.(pair);
  const params = { assignmentId: pair.sit.id, listingId: pair.home.id };
  const app = await showScene('OwnerAssignment', params, { clients, member: pair.owner.settings.email });
  await app.settled();
  // Opens the same sit again within the same running app. What the app remembers, such as a dialog
  // already shown, is therefore still in force, which a second call of `open` would not test.
  async function reopen() {
    await app.dispatch(actions.app.navigation.modalPush({ scene: 'OwnerAssignment', params }));
    await app.settled();
  }
  return { ...pair, app, reopen };
}

/**
 * `findByText` waits for the text to appear and fails if it occurs more than once. Texts that
 * stand both in a dialog and on the page need `getAllByText` and an index instead.
 */
const press = async (text: string) => userEvent.press(await screen.findByText(text));
const pressIcon = async (name: string) => userEvent.press(await screen.findByRole('button', { name }));

// Puts back the spies on `links` and `Date`, which would otherwise stay in place for the tests
// that follow.
afterEach(() => jest.restoreAllMocks());

/**
 * Matches the beginnings of the texts that count as controls. A control that isn't listed here
 * goes unnoticed by the table below, whether it is shown or not, so a new one needs an entry.
 */
const CONTROLS =
  /^(Let other|Share my|My Welcome|Unconfirm|Invite back|Leave a review|Request feedback|Your review|Feedback for|Chat to|Former member|LEFT)/;

// Each row has a title, the first and last day, a preparation and the expected texts. The texts
// are in the order of the page, since the comparison covers order and number as well.
test.each<[string, number, number, Prepare, string[]]>([
  [
    'in the future',
    30,
    35,
    () => {},
    ['Let other applicants know', 'Share my Welcome Guide', 'Unconfirm sitter', 'Chat to Gus'],
  ],
  [
    'in progress, with a shared guide',
    -3,
    0,
    ({ sit }) =>
      Object.assign(sit, { guide: { shared: true, requested: false, publishedAt: '2025-01-01T10:00:00Z' } }),
    ['LEFT', 'My Welcome Guide', 'Chat to Gus'],
  ],
  [
    'that has just ended',
    -9,
    -1,
    () => {},
    ['Leave a review', 'Request feedback', 'Invite back', 'Chat to Gus'],
  ],
  [
    'reviewed by both',
    -9,
    -5,
    ({ make, sit }) => [make.review(sit), make.feedback(sit)],
    ['Your review of the sitter', 'Feedback for you', 'Invite back', 'Chat to Gus'],
  ],
  [
    'whose sitter has left the marketplace',
    -9,
    -5,
    ({ sitter }) => Object.assign(sitter, { isRedacted: true }),
    ['Former member'],
  ],
])('a sit %s has the right controls', async (_, from, to, prepare, controls) => {
  await open(from, to, prepare);
  // Not every sit opens with a dialog, hence the query that may return null. An open dialog has to
  // go first, because it can repeat a control: after a sit, "Leave a review" is in the dialog and
  // on the page.
  const prompt = screen.queryByLabelText('close');
  if (prompt) await userEvent.press(prompt);
  expect(screen.getAllByText(CONTROLS).map(({ props }) => props.children)).toEqual(controls);
});

test('the page shows the first and the last day of the sit', async () => {
  const { sit } = await open(30, 35);
  await press('See this sit');
  // Two digits, such as 05, are what the pattern below looks for. Only the first two matches are
  // compared, so other two-digit numbers further down don't matter.
  const days = [sit.startDate, sit.endDate].map((day) => formatDay(day, 'dd'));
  const numbers = screen.getAllByText(/^\d\d$/).map(({ children }) => children[0]);
  expect(numbers.slice(0, 2)).toEqual(days);
});

test('the congratulation is shown once, and "Unconfirm sitter" passes on the application and the key of this page', async () => {
  const { app, reopen, sit } = await open(30, 35);
  await press('See this sit');
  // The first visit closed the congratulation with its own button, so a second visit shows whether
  // that was remembered.
  await reopen();
  expect(screen.queryByText(/Congratulations/)).toBeNull();

  await press('Unconfirm sitter');
  await app.settled();
  // The expected id comes from the marketplace and not from the app, which proves that the page
  // found the right application for the sit.
  const [application] = clients.control().marketplace.applicationsFor(sit.id);
  expect(app.params().applicationId).toBe(application.id);
  // Going back to the key that was passed on removes the scene for unconfirming and lands on the
  // sit's page.
  await app.dispatch(actions.app.navigation.back(app.params().callerScene));
  expect(app.stack().slice(1)).toEqual(['OwnerAssignment']);
});

test('the dialog after a sit opens the review; leaving the page asks once for feedback', async () => {
  const { app, reopen, profileId } = await open(-9, -5);
  expect(screen.getByText('Welcome home, Ada!')).toBeVisible();
  // The dialog and the page both have this text. The second match is the one pressed here.
  await userEvent.press(screen.getAllByText('Leave a review')[1]);
  expect([app.scene(), app.params().profileId]).toEqual(['ProvideReviewRating', profileId]);
  await app.dispatch(actions.app.navigation.back());

  // The first attempt to leave brings up the reminder, and closing the reminder then completes the
  // departure. After reopening, "Back" leaves at once.
  await pressIcon('Back');
  expect(await screen.findByText('Don’t forget to ask for feedback!')).toBeVisible();
  await pressIcon('close');
  expect(app.stack()).not.toContain('OwnerAssignment');
  await reopen();
  await pressIcon('Back');
  expect(app.stack()).not.toContain('OwnerAssignment');
  // Closing the reminder must not count as a request, so nothing may have been sent.
  expect(clients.sent('feedback-request')).toEqual([]);
});

test('an owner who has requested feedback is not reminded to do so when they leave the page', async () => {
  const { app } = await open(-9, -5);
  // Closes the dialog that greets the owner after the sit, so that the button on the page can be
  // reached.
  await pressIcon('close');
  await press('Request feedback');
  // The request has to be finished before the page is left, because the reminder is skipped on the
  // strength of it.
  await app.settled();
  await pressIcon('Back');
  expect(app.stack()).not.toContain('OwnerAssignment');
});

test('if the sitter has left the marketplace, the owner is not asked for a review or for a feedback request', async () => {
  const { app } = await open(-9, -5, ({ sitter }) => Object.assign(sitter, { isRedacted: true }));
  expect(screen.queryByText(/Welcome home/)).toBeNull();
  // One press is enough to leave: neither the greeting nor the reminder about feedback comes up
  // for a sitter who is gone.
  await pressIcon('Back');
  expect(app.stack()).not.toContain('OwnerAssignment');
});

test('an owner is not congratulated on a sitter who has left the marketplace', async () => {
  await open(30, 35, ({ sitter }) => Object.assign(sitter, { isRedacted: true }));
  expect(screen.getByText('Former member')).toBeVisible();
  expect(screen.queryByText(/Congratulations/)).toBeNull();
});

// Doesn't use `open`, which waits until the app has settled. Here the page must be used while the
// request for the guide is still held up.
test('an owner whose guide is still loading is not asked to create another', async () => {
  const { make, owner, home, sitter } = clients.createOwnerAndSitter();
  const params = { assignmentId: make.sit(home, { from: 30, to: 35, sitter }).id, listingId: home.id };
  // Holds back the requests for the guide until the returned function is called. It is set before
  // the scene opens, so the very first load is caught.
  const release = clients.control().fail({ path: '*/welcome-guide/', effect: 'stall' });
  const app = await showScene('OwnerAssignment', params, { clients, member: owner.settings.email });
  await press('See this sit');
  await press('Share my Welcome Guide');
  release();
  await app.settled();
  // The early press must not have left an offer to create a guide behind. Once the guide is there,
  // the same button opens it.
  expect(screen.queryByText('Create my Welcome Guide')).toBeNull();
  await press('Share my Welcome Guide');
  expect(app.scene()).toBe('OwnerWelcomeGuide');
  // The guide's list renders more rows after a timeout, which would otherwise run between two tests.
  await screen.unmount();
});

test('an owner without a guide is sent to the website to create one, and no toast says that it is shared', async () => {
  // Both spies together let the app believe that the page can be opened, without leaving the test.
  jest.spyOn(links, 'canOpenURL').mockResolvedValue(true);
  const opened = jest.spyOn(links, 'openURL').mockResolvedValue();
  const { app, home } = await open(30, 35, ({ home }) => Object.assign(home, { welcomeGuide: undefined }));
  await press('See this sit');
  await press('Share my Welcome Guide');
  await press('Create my Welcome Guide');
  await app.settled();
  expect(opened).toHaveBeenCalledWith(
    expect.stringContaining('/accounts/profile/listing/1/manual/2/homeowner/welcome/'),
  );
  // Creation goes through the app before the website takes over: one action, and a guide in the
  // marketplace afterwards. The dialog stays open, ready for the owner's return.
  expect(app.dispatched(actions.api.owner.createWelcomeGuide)).toHaveLength(1);
  expect(home.welcomeGuide).toBeDefined();
  expect(app.toasts()).toEqual([]);
  expect(screen.getByText('Your Welcome Guide')).toBeVisible();

  // Plays the part of the owner who fills in the guide on the website. The address can appear in
  // the app only if the guide is loaded again after that.
  Object.assign(home.welcomeGuide?.homeDetails ?? {}, { address: '1 Mill Lane' });
  await pressIcon('close');
  await app.settled();
  await press('Share my Welcome Guide');
  await press('Contact');
  expect(screen.getByText('1 Mill Lane')).toBeVisible();
  await screen.unmount();
});

// The three cases differ in what the first POST leaves behind: a guide and a reply, a guide
// without a reply, or a refusal with status 500 and no guide.
test.each([
  ['created', {}],
  ['created without a reply', { effect: 'fail', carriesOut: true }],
  ['created on the website after a failure', { effect: 'refuse', status: 500 }],
] as const)('a guide that was %s is not replaced by a new, empty one', async (_, failure) => {
  jest.spyOn(links, 'canOpenURL').mockResolvedValue(true);
  const opened = jest.spyOn(links, 'openURL').mockResolvedValue();
  const { app, home } = await open(30, 35, ({ home }) => Object.assign(home, { welcomeGuide: undefined }));
  const path = '*/listings/*/welcome-guide/';
  // `times: 1` limits the failure to the first POST. A second one would succeed and be counted
  // below.
  if ('effect' in failure) clients.control().fail({ method: 'POST', path, times: 1, ...failure });
  await press('See this sit');
  await press('Share my Welcome Guide');
  await press('Create my Welcome Guide');
  await app.settled();
  // Takes effect only where the request was refused, and stands for a guide written on the
  // website. In the other two cases the guide already exists and `??=` keeps it.
  home.welcomeGuide ??= emptyGuide();

  // The second press happens with the clock fixed one second ahead. The real clock returns before
  // the wait, so that waiting doesn't run on a frozen time.
  const now = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 1000);
  await press('Create my Welcome Guide');
  now.mockRestore();
  await app.settled();
  // The path alone would also count the requests that read the guide, so only POST requests are
  // kept. The expected pair means that the website opened on both presses but a guide was
  // requested once.
  const created = clients.sent('/welcome-guide/').filter(({ method }) => method === 'POST');
  expect([opened.mock.calls.length, created.length]).toEqual([2, 1]);
  await screen.unmount();
});

test('a guide that its owner has written elsewhere since the page opened is not created again', async () => {
  jest.spyOn(links, 'canOpenURL').mockResolvedValue(true);
  jest.spyOn(links, 'openURL').mockResolvedValue();
  const { app, home } = await open(30, 35, ({ home }) => Object.assign(home, { welcomeGuide: undefined }));
  // Set after the page has loaded, so the app still believes that there is no guide and offers to
  // create one. Pressing that button must then lead to no create action.
  home.welcomeGuide = emptyGuide();
  await press('See this sit');
  await press('Share my Welcome Guide');
  await app.settled();
  await press('Create my Welcome Guide');
  await app.settled();
  expect(app.dispatched(actions.api.owner.createWelcomeGuide)).toHaveLength(0);
  await screen.unmount();
});

// Builds the state directly from finished requests instead of using a marketplace. The application
// supplies a bare sit with the id '3', the same as in the params, and loading the full sit then
// fails.
test('a sit that is only known from an application offers "Try again" when it fails to load', async () => {
  const { loadAssignment, loadOwnerSitterApplications } = settings.owner;
  // The dates are long past, so a page that treated this sparse record as a complete sit would
  // offer a review. The last check rules that out.
  const application = { id: '9', assignment: { id: '3', startDate: '2020-01-01', endDate: '2020-01-05' } };
  const params = { assignmentId: '3', listingId: '1' };
  const after = [success(loadOwnerSitterApplications, { results: [application] }, { id: '7' })];
  const app = await showScene('OwnerAssignment', params, { after });
  await app.dispatch(outcome(loadAssignment, 'ERROR', { id: '3' }));
  expect(screen.getByText('Try again')).toBeVisible();
  expect(screen.queryByText('Leave a review')).toBeNull();
});
