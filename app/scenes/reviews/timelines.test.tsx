/*
 * Opens the review and feedback scenes against a simulated marketplace and checks what a member
 * sees there and which actions are dispatched. The tests with a past sit build it with afterSit
 * and alter the records in place, so the changes have to come before showScene. They then wait for
 * app.settled() before they look at the screen. The last two tests pass no clients and do not
 * wait, because they are about the moment before a sit has loaded.
 */
import { screen, userEvent } from '@testing-library/react-native';
import type { Member } from '../../../sandbox/marketplace/records';
import { actions } from '../../actions/actions';
import { clientsForTests } from '../../testing/client';
import { showScene } from '../../testing/showScene';
import { texts } from '../../texts/texts';

const clients = clientsForTests('quiet');
const MEMBERS = { owner: 'ada.moss@example.com', sitter: 'gus.reed@example.com' };

/** A home with a past sit. */
function afterSit() {
  const { make } = clients.control();
  const owner = make.owner({ name: 'Ada Moss' });
  const sitter = make.sitter({ name: 'Gus Reed' });
  // The list starts empty, so that the test about references can assign its own.
  const profile = make.profile(sitter, { references: [] });
  const listing = make.listing(owner);
  const sit = make.sit(listing, { from: -10, to: -5, sitter });
  // The ids have the shape of the params that the owner's assignment scenes take, so they can be
  // passed to showScene as they are.
  return { make, owner, sitter, profile, listing, sit, ids: { assignmentId: sit.id, listingId: listing.id } };
}

/**
 * Serves as the content of a review and of a feedback alike: the description comes from its
 * writer, the reply from the member it is about.
 */
const withReply = { description: 'The words', reply: 'The reply', replySentAt: '2024-01-01T10:00:00Z' };
/**
 * The back button is left out, so that an empty list means that the page itself offers nothing to
 * press.
 */
const buttons = () =>
  screen.queryAllByRole('button').filter(({ props }) => props.accessibilityLabel !== 'Back');

// Each row hides what the departed member wrote. An owner's review has the owner's words and the
// sitter's reply, so the reply goes if the sitter has left. With feedback the roles are swapped,
// and the words go instead.
test.each([
  ['OwnerListingReviews', 'owner', ['The words', "Member's response no longer available"], 'The reply'],
  ['OwnerListingFeedbacks', 'owner', ["Member's feedback no longer available.", 'The reply'], 'The words'],
  ['SitterProfileReviews', 'sitter', ['Organised', 'The reply'], 'The words'],
  ['SitterProfileFeedbacks', 'sitter', ['The words', "Member's response no longer available"], 'The reply'],
] as const)(
  '%s hides the texts of a member who has left the marketplace, and offers no buttons for them',
  async (scene, side, seen, hidden) => {
    const { make, owner, sitter, listing, sit } = afterSit();
    make.review(sit, withReply);
    make.feedback(sit, withReply);
    // A second, earlier sit without review or feedback gives the timeline two pages, hence the two
    // matches for the former member below.
    make.sit(listing, { from: -30, to: -25, sitter });
    const other: Member = side === 'owner' ? sitter : owner;
    other.isRedacted = true;

    const app = await showScene(scene, {}, { clients, member: MEMBERS[side] });
    await app.settled();
    expect(screen.getAllByText(/former member/i)).toHaveLength(2);
    for (const text of seen) expect(screen.getByText(text)).toBeTruthy();
    expect(screen.queryByText(hidden)).toBeNull();
    expect(buttons()).toEqual([]);
    // The first of two pages is joined to a neighbour on its right, the last to one on its left. A
    // page with both lines, or with none, would change this list.
    expect(screen.getAllByTestId(/^(left|right)-line$/).map(({ props }) => props.testID)).toEqual([
      'right-line',
      'left-line',
    ]);
  },
);

test('an owner can request feedback from a sitter whose membership has expired, but not open their profile', async () => {
  const { sitter, ids } = afterSit();
  // One day before the simulated clock's today, so the membership has just run out.
  sitter.membership.expiryDate = clients.control().clock.day(-1);
  const app = await showScene('OwnerAssignmentFeedback', ids, { clients, member: MEMBERS.owner });
  await app.settled();
  expect(screen.getByText('Gus')).toBeTruthy();
  // The single button is the request. A name or picture that opened the profile would be a second
  // one.
  expect(buttons()).toHaveLength(1);

  await userEvent.press(screen.getByText('Request feedback'));
  await app.settled();
  expect(screen.getByText('Feedback requested')).toBeTruthy();
  expect(app.toasts()).toEqual([texts.toast.feedbackRequested]);
});

test('a sitter requests a review only after a confirmation', async () => {
  afterSit();
  const app = await showScene('SitterProfileReviews', {}, { clients, member: MEMBERS.sitter });
  await app.settled();
  const request = texts.button.requestAReview;
  await userEvent.press(screen.getByText(request));
  await userEvent.press(screen.getByRole('button', { name: 'close' }));
  await app.settled();
  expect(app.dispatched(actions.api.sitter.createPastAssignmentReviewRequest)).toEqual([]);

  await userEvent.press(screen.getByText(request));
  // While the confirmation is open, its button has the same text as the one on the page. Index 0
  // is the page's, index 1 the confirmation's.
  await userEvent.press(screen.getAllByText(request)[1]);
  await app.settled();
  expect(app.dispatched(actions.api.sitter.createPastAssignmentReviewRequest)).toHaveLength(1);
  expect(screen.queryByText(request)).toBeNull();
});

test('the reply of an owner is kept after an error, and closes only its own page once it is sent', async () => {
  const { make, sit, ids } = afterSit();
  make.feedback(sit);
  const app = await showScene('OwnerAssignmentFeedback', ids, { clients, member: MEMBERS.owner });
  await app.settled();
  await userEvent.press(screen.getByText('Respond to feedback'));
  await userEvent.paste(screen.getByPlaceholderText(/^Write your feedback reply/), 'Come again!');

  async function send() {
    await userEvent.press(screen.getByText('Send'));
    await userEvent.press(await screen.findByText('OK'));
    await app.settled();
  }
  // The refusal is used up by one request, so the first send fails and the second, with the same
  // text, succeeds.
  clients.control().fail({ path: '/api/v3/*/feedback/', effect: 'refuse', times: 1 });
  await send();
  // Matches the value of an input, which shows that the writing page is still open with its text.
  expect(screen.getByDisplayValue('Come again!')).toBeTruthy();

  await send();
  expect(app.scene()).toBe('OwnerAssignmentFeedback');
  expect(screen.getByText('Come again!')).toBeTruthy();
});

test('references follow the reviews, with their month and without missing scores', async () => {
  const { make, profile, sit } = afterSit();
  // A score of 0 counts as not given. Both the review and the reference have it for pet care, so
  // that label is absent, while the one for tidiness appears twice.
  make.review(sit, { petCare: 0 });
  // Noon in the middle of the month falls in March in every time zone.
  profile.references = [make.reference(1, { type: 'landlord', sentAt: '2024-03-15T12:00:00Z', petCare: 0 })];
  const app = await showScene('OwnerProfileReviews', { id: profile.id }, { clients, member: MEMBERS.owner });
  await app.settled();
  expect(screen.getAllByText(/^(Ada|March 2024)$/).map(({ children }) => children[0])).toEqual([
    'Ada',
    'March 2024',
  ]);
  expect(screen.getAllByText('Clean & tidy')).toHaveLength(2);
  expect(screen.queryByText('Happy pets')).toBeNull();
});

test('a sit that has not loaded is not tagged as waiting for its review', async () => {
  await showScene('OwnerAssignmentReview', { assignmentId: '1', listingId: '2' });
  expect(screen.getByText('Reviews & references')).toBeTruthy();
  expect(screen.queryByText('REQUEST')).toBeNull();
});

test.each([
  'SitterAssignmentReview',
  'SitterAssignmentFeedback',
  'ProvideFeedbackRating',
  'ReviewReplyMessage',
  'FeedbackReplyMessage',
] as const)('%s shows a loader and a back button until the sit has loaded', async (scene) => {
  // The same params go to all five scenes, whichever of the ids a scene reads.
  await showScene(scene, { id: '1', assignmentId: '1', listingId: '2' });
  expect(screen.getByRole('progressbar')).toBeTruthy();
  expect(screen.getByLabelText('Back')).toBeTruthy();
});
