import { screen, userEvent } from '@testing-library/react-native';
import { addDays } from 'date-fns/addDays';
import { actions } from '../../../actions/actions';
import { WITHOUT_PROGRESS } from '../../../actions/requests/withoutProgress';
import { toISODate } from '../../../model/dates';
import { marketplaceForTests } from '../../../testing/marketplace';
import { showScene } from '../../../testing/showScene';
import { texts } from '../../../texts/texts';
import { formatDay } from '../../../widgets/Date';
import { countdownOf } from './countdownOf';

const clients = marketplaceForTests();

type Pair = ReturnType<typeof clients.createOwnerAndSitter>;

function createSit(from: number, to: number) {
  const fixture = clients.createOwnerAndSitter();
  return { ...fixture, sit: fixture.make.sit(fixture.home, { from, to, sitter: fixture.sitter }) };
}

async function open({ sit, sitter }: Pair, after = [] as ReturnType<typeof actions.app.navigation.modal>[]) {
  const params = { assignmentId: sit.id, listingId: sit.listingId };
  const app = await showScene('SitterAssignment', params, { clients, member: sitter.settings.email, after });
  await app.settled();
  return app;
}

const press = async (text: string) => userEvent.press(await screen.findByText(text));
const pressIcon = async (name: string) => userEvent.press(await screen.findByRole('button', { name }));

test.each([
  [-3, 0, { days: 0, label: 'left' }],
  [0, 6, { days: 6, label: 'left' }],
  [1, 99, { days: 1, label: 'to go' }],
  [1, 100, null],
  [-3, -1, null],
])('the countdown of a sit from day %d to day %d is %j', (from, to, countdown) => {
  const [startDate, endDate] = [from, to].map((days) => toISODate(addDays(new Date(), days)));
  expect(countdownOf({ isConfirmed: true, startDate, endDate })).toEqual(countdown);
});

test('the page shows the first and the last day of the sit', async () => {
  const pair = createSit(30, 35);
  await open(pair);
  await press('Open sit page');
  const days = [pair.sit.startDate, pair.sit.endDate].map((day) => formatDay(day, 'dd'));
  const numbers = screen.getAllByText(/^\d\d$/).map(({ children }) => children[0]);
  expect(numbers.slice(0, 2)).toEqual(days);
});

test('after the congratulation the sitter sees the pets and can request the welcome guide once', async () => {
  const app = await open(createSit(30, 35));
  await press('Open sit page');
  expect(screen.getByText('Pixel')).toBeVisible();
  expect(screen.getByText('Chat to Ada')).toBeVisible();
  expect(screen.queryByText('Get directions')).toBeNull();

  await press('Welcome Guide');
  expect(await screen.findByText(/care for their pets/)).toBeVisible();
  await press('Request a Welcome Guide');
  await app.settled();
  await press('Welcome Guide (requested)');
  expect(screen.queryByText('Request a Welcome Guide')).toBeNull();
  expect(app.toasts()).toEqual([texts.toast.welcomeGuideRequested]);
});

test('the dialog to request a guide closes if the owner shares the guide meanwhile', async () => {
  const pair = createSit(30, 35);
  const app = await open(pair);
  await press('Open sit page');
  await press('Welcome Guide');
  expect(await screen.findByText('Request a Welcome Guide')).toBeVisible();
  pair.sit.guide = { shared: true, requested: false, publishedAt: '2025-01-01T10:00:00Z' };
  await app.dispatch(actions.api.sitter.loadAssignment({ ...WITHOUT_PROGRESS, data: { id: pair.sit.id } }));
  await app.settled();
  expect(screen.queryByText('Request a Welcome Guide')).toBeNull();
});

test('the dialog to request a review closes if the owner writes the review meanwhile', async () => {
  const pair = createSit(-9, -5);
  const app = await open(pair);
  await pressIcon('close');
  await pressIcon('Back');
  await screen.findByText(/Think you've done a great job/);
  pair.make.review(pair.sit);
  await app.dispatch(actions.api.sitter.loadAssignment({ ...WITHOUT_PROGRESS, data: { id: pair.sit.id } }));
  await app.settled();
  expect(screen.queryByText(/Think you've done a great job/)).toBeNull();
});

test('a shared guide shows the address; if the page was opened from the conversation, it has no button back to it', async () => {
  const pair = createSit(-2, 5);
  const { sit, home, owner, sitter, profileId } = pair;
  sit.guide = { shared: true, requested: false, publishedAt: '2025-01-01T10:00:00Z' };
  const params = {
    contactType: 'owner',
    ownerId: owner.id,
    sitterId: sitter.id,
    profileId,
    listingId: home.id,
  } as const;
  const app = await open(pair, [actions.app.navigation.modal({ scene: 'Conversation', params })]);
  await press('Open sit page');
  expect(screen.getByText('Get directions')).toBeVisible();
  expect(screen.queryByText('Chat to Ada')).toBeNull();
  await press('Welcome Guide');
  await app.settled();
  expect(app.scene()).toBe('SitterWelcomeGuide');
});

test.each([
  ['accepted', [texts.toast.reviewRequested]],
  ['refused', ['There was an error with your request: 400']],
])(
  'leaving a past sit offers to request a review; if that is %s, the toasts are %j',
  async (reply, toasts) => {
    const app = await open(createSit(-9, -5));
    if (reply === 'refused') clients.control().fail({ path: '*review-request*', effect: 'refuse' });
    await pressIcon('close');
    await pressIcon('Back');
    await screen.findByText(/Think you've done a great job/);
    await userEvent.press(screen.getAllByText('Request a review')[1]);
    await app.settled();
    expect(clients.sent('review-request')).toHaveLength(1);
    expect(app.toasts()).toEqual(toasts);
    expect(app.stack()).not.toContain('SitterAssignment');
  },
);

test('closing the dialog to request a review sends nothing, and leaves the page', async () => {
  const app = await open(createSit(-9, -5));
  await pressIcon('close');
  await pressIcon('Back');
  await screen.findByText(/Think you've done a great job/);
  await pressIcon('close');
  await app.settled();
  expect(clients.sent('review-request')).toEqual([]);
  expect(app.stack()).not.toContain('SitterAssignment');
});

test('if the owner has left the marketplace, nothing is requested from them, and their review stays', async () => {
  const pair = createSit(-9, -5);
  pair.make.review(pair.sit);
  pair.owner.isRedacted = true;
  await open(pair);
  expect(screen.getByText('Review of you')).toBeVisible();
  expect(screen.queryByText(/Congratulations|Leave feedback|View listing|Chat to/)).toBeNull();
});

test('a sit has a page only once both have agreed to it', async () => {
  const pair = clients.createOwnerAndSitter();
  pair.make.application(pair.sit, pair.sitter);
  await open(pair);
  expect(screen.getByText(texts.error.notAvailable)).toBeVisible();
  expect(screen.queryByText(/How exciting/)).toBeNull();
});

test('a welcome guide that loads without its sit is not shown as a sit', async () => {
  const pair = createSit(30, 35);
  pair.sit.guide = { shared: true, requested: false, publishedAt: '2025-01-01T10:00:00Z' };
  clients.control().fail({ path: `*/sitter/assignments/${pair.sit.id}/`, effect: 'refuse' });
  clients.control().fail({ path: '*/sitter/assignments/confirmed/*', effect: 'refuse' });
  await open(pair);
  expect(screen.getByText(texts.error.notAvailable)).toBeVisible();
  expect(screen.queryByText(/How exciting|Welcome Guide/)).toBeNull();
});

test('a page whose sit does not load has a back button', async () => {
  const app = await showScene('SitterAssignment', { assignmentId: '1', listingId: '2' });
  expect(screen.getByRole('progressbar')).toBeVisible();
  await pressIcon('Back');
  expect(app.stack()).not.toContain('SitterAssignment');
});

test('the page of a sit replaces the page that announces the sit', async () => {
  const { sit, sitter } = createSit(30, 35);
  const app = await showScene(
    'SitterSitConfirmed',
    { assignmentId: sit.id },
    { clients, member: sitter.settings.email },
  );
  await press('Open the assignment page');
  await app.settled();
  expect(app.stack().slice(1)).toEqual(['SitterAssignment']);
});
