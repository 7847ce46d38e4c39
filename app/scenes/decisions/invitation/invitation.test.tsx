/*
 * Tests an invitation from the choice of dates through the message to the preview, against a
 * simulated marketplace. `openDatesChoice` starts at the first step as the owner, while `press`,
 * `boxes` and `bar` act on the page and read it as a user would. Many tests change the marketplace
 * halfway or hold back a reply, to check that drafts, ticks and open pages survive what happens
 * elsewhere.
 */
import { screen, userEvent, waitFor } from '@testing-library/react-native';
import { actions } from '../../../actions/actions';
import { marketplaceForTests } from '../../../testing/marketplace';
import { showScene } from '../../../testing/showScene';
import { texts } from '../../../texts/texts';

const clients = marketplaceForTests();
type Pair = ReturnType<typeof clients.createOwnerAndSitter>;

/**
 * Waits for the text to appear, because a press often opens the page that holds the next button.
 */
const press = async (text: string) => userEvent.press(await screen.findByText(text));
/**
 * Dates that can't be chosen are left out, so a position counts only the dates that can be ticked.
 */
const boxes = () => screen.getAllByRole('checkbox', { disabled: false });
/**
 * The labels of the footer's buttons, from left to right. Comparing the whole list also proves
 * that no other of these buttons is there.
 */
const bar = () =>
  screen.getAllByText(/^(Add dates|Add more|Add private|Continue)$/).map(({ props }) => props.children);

/**
 * `drafted` holds the ids that the draft contains from the start, as if the owner had chosen them
 * earlier.
 */
async function openDatesChoice({ owner, home, profileId }: Pair, drafted: string[] = []) {
  const params = { listingId: home.id, profileId };
  const after = [
    actions.api.owner.loadListings(),
    actions.app.owner.updateInvitation({ data: { ...params, assignments: drafted } }),
  ];
  const app = await showScene('InvitationAssignmentsSelect', params, {
    clients,
    member: owner.settings.email,
    after,
  });
  await app.settled();
  return app;
}

test('private dates are not offered to a sitter without a conversation, and "Continue" needs a selection', async () => {
  const pair = clients.createOwnerAndSitter();
  pair.make.sit(pair.home, { from: 30, to: 33, isPrivate: true });
  await openDatesChoice(pair);
  // The home has two sits, but the private one isn't offered, which leaves the pair's own sit.
  expect(boxes()).toHaveLength(1);
  expect(bar()).toEqual(['Add dates', 'Continue']);
  expect(screen.getByRole('button', { name: /^Continue/ })).toBeDisabled();
});

test('the dates of a draft stay selected only while they are open and available', async () => {
  const pair = clients.createOwnerAndSitter();
  const { make, home, sitter, sit } = pair;
  // Two private sits of three days each, from day 20 and from day 30.
  const [invited, free] = [20, 30].map((from) => make.sit(home, { from, to: from + 3, isPrivate: true }));
  make.application(sit, sitter);
  make.invitation(invited, sitter);
  // Just one of these four ids may stay ticked: the sitter has applied for the first, the second
  // matches no date, and the third already has an invitation.
  const app = await openDatesChoice(pair, [sit.id, 'deleted', invited.id, free.id]);
  expect(screen.getAllByText(/^(Sitter applied|Already invited)$/)).toHaveLength(2);

  // This query fails unless exactly one box is ticked, so it also checks that the other ids were
  // dropped. The press then removes the last tick.
  await userEvent.press(screen.getByRole('checkbox', { checked: true }));
  expect(bar()).toEqual(['Add private', 'Add more']);
  // The first box is the free date, as the other two can't be ticked.
  await userEvent.press(boxes()[0]);
  expect(bar()).toEqual(['Add more', 'Continue']);
  await press('Continue');
  // The draft is overwritten with the ticks on the page, so the dropped ids are gone from it as
  // well.
  expect(app.dispatched(actions.app.owner.updateInvitation).at(-1)?.data.assignments).toEqual([free.id]);
});

test('dates that the sitter has agreed to since they were loaded are marked as confirmed', async () => {
  const pair = clients.createOwnerAndSitter();
  const { make, sit, sitter, profileId } = pair;
  const app = await openDatesChoice(pair);
  // The date is ticked before the sitter's agreement arrives, so the reload has to remove a tick
  // and not merely disable an empty box.
  await userEvent.press(boxes()[0]);
  make.application(sit, sitter, { history: ['application-confirmed', 'assignment-confirmed'] });
  await app.dispatch(
    actions.api.owner.loadOwnerSitterApplications({ data: { id: profileId }, forceReload: true }),
  );
  await app.settled();
  expect(screen.getByText('Confirmed for dates')).toBeOnTheScreen();
  expect(screen.queryByRole('checkbox')).toBeNull();
  // "Add private" appears only while nothing is ticked, so it proves that the tick is gone. It
  // also shows that the sitter now counts as a contact.
  expect(bar()).toEqual(['Add private', 'Add more']);
});

test('dates are sent in the order of their selection, and every attempt shows its progress', async () => {
  const pair = clients.createOwnerAndSitter();
  const later = pair.make.sit(pair.home, { from: 30, to: 33 });
  const app = await openDatesChoice(pair);
  // The second date is ticked first, which makes the order of the ticks differ from the order on
  // the page.
  for (const position of [1, 0]) await userEvent.press(boxes()[position]);
  await press('Continue');
  await userEvent.paste(screen.getByLabelText(/^Over to you/), 'Do come!');
  await press('Continue');

  const path = '/api/v3/owner/listings/*/invitations/*';
  // The first attempt is refused. The owner must stay on the preview and be able to try again.
  clients.control().fail({ path, method: 'POST', effect: 'refuse', times: 1 });
  await press('Send the invite');
  await press('OK');
  await app.settled();
  expect(app.scene()).toBe('InvitationPreview');

  // The second attempt is held back, which leaves time to look at the loader before the reply
  // arrives.
  const release = clients.control().fail({ path, method: 'POST', effect: 'stall' });
  await press('Send the invite');
  await press('OK');
  expect(screen.getByRole('progressbar')).toBeOnTheScreen();
  expect(screen.queryByText('Send the invite')).toBeNull();
  release();
  await app.settled();
  // Skips the refused request and takes the second one. Its ids must follow the order of the
  // ticks: the later date, then the pair's own.
  const [, sent] = clients.sent('invitations').filter(({ method }) => method === 'POST');
  expect(sent.body).toMatchObject({ message: 'Do come!', assignmentId: [later.id, pair.sit.id] });
  // All steps of the invitation have left the stack, so going back from the conversation doesn't
  // return to a finished invitation.
  expect(app.stack().slice(1)).toEqual(['Conversation']);
});

test.each([
  ['its dates', 1, 'These dates are no longer open.'],
  ['one of its dates', 2, 'Some of the dates you chose are no longer open.'],
])(
  'an invitation can no longer be sent once another sitter has agreed to %s',
  async (_which, count, text) => {
    const pair = clients.createOwnerAndSitter();
    pair.make.sit(pair.home, { from: 30, to: 33 });
    const app = await openDatesChoice(pair);
    // The first box is the pair's own sit, which another sitter gets below. With a count of 1 no
    // chosen date is left, with 2 one remains, hence the two texts.
    for (const box of boxes().slice(0, count)) await userEvent.press(box);
    await press('Continue');
    await userEvent.paste(screen.getByLabelText(/^Over to you/), 'Do come!');
    await press('Continue');
    await app.settled();
    // Checked before the change, so that the disabled button at the end must be due to the lost
    // date.
    expect(screen.getByRole('button', { name: 'Send the invite' })).toBeEnabled();

    const history = ['application-confirmed', 'assignment-confirmed'] as const;
    // The change is made in the marketplace alone. The app learns of it through the reload.
    pair.make.application(pair.sit, pair.newSitter('Max Rowe'), { history });
    await app.dispatch(actions.app.reloadAll());
    await app.settled();
    expect(screen.getByText(text)).toBeOnTheScreen();
    expect(screen.getByRole('button', { name: 'Send the invite' })).toBeDisabled();
  },
);

test('a text that was removed with "Clear all" is back when the page opens again', async () => {
  const app = await openDatesChoice(clients.createOwnerAndSitter());
  await userEvent.press(boxes()[0]);
  await press('Continue');
  await userEvent.paste(screen.getByLabelText(/^Over to you/), 'Do come!');
  // Goes to the preview, back to the text, clears it and tries to continue. The last press is
  // refused with a toast, so the page stays open.
  for (const button of ['Continue', 'Edit', 'Clear all', 'Continue']) await press(button);
  expect(screen.getByLabelText(/^Over to you/)).toHaveDisplayValue('');
  expect(app.toasts()).toEqual([texts.toast.messageCanNotBeEmpty]);
  await app.dispatch(actions.app.navigation.back());
  // Continuing from the choice of dates opens the message anew, and it starts from the saved
  // draft.
  await press('Continue');
  expect(screen.getByLabelText(/^Over to you/)).toHaveDisplayValue('Do come!');
});

test('the reply to an invitation does not close the page on which the owner writes the next one', async () => {
  const pair = clients.createOwnerAndSitter();
  pair.make.sit(pair.home, { from: 30, to: 33 });
  const app = await openDatesChoice(pair);
  await userEvent.press(boxes()[0]);
  await press('Continue');
  await userEvent.paste(screen.getByLabelText(/^Over to you/), 'Do come!');
  await press('Continue');
  // The first invitation stays unanswered until `release`, by which time the owner is writing
  // another.
  const release = clients.control().fail({ path: '*/invitations/', method: 'POST', effect: 'stall' });
  await press('Send the invite');
  await press('OK');
  // Two steps back, from the preview over the message to the choice of dates.
  for (const _ of ['preview', 'message']) await app.dispatch(actions.app.navigation.back());
  for (const position of [0, 1]) await userEvent.press(boxes()[position]);
  await press('Continue');
  await userEvent.paste(screen.getByLabelText(/^Over to you/), 'And in spring?');
  release();
  await app.settled();
  // The reply is still reported, but it may neither close the pages of the second invitation nor
  // touch its text.
  expect(app.toasts()).toEqual([texts.toast.invitationSent]);
  expect(app.stack().slice(1)).toEqual(['InvitationAssignmentsSelect', 'InvitationMessage']);
  expect(screen.getByLabelText(/^Over to you/)).toHaveDisplayValue('And in spring?');
});

test('an invitation that is being sent does not block one to another sitter', async () => {
  const { make, owner, home, sit, profileId, newSitter } = clients.createOwnerAndSitter();
  // `newSitter` alone gives no profile, so the second one has to be made before the sitter can be
  // invited.
  const ids = [profileId, make.profile(newSitter('Max Lane')).id];
  const [first, second] = ids.map((id) => ({ profileId: id, listingId: home.id }));
  // Both drafts offer the same sit and differ only in the profile. They are stored directly, which
  // skips the first two steps.
  const after = [first, second].map((pair) =>
    actions.app.owner.updateInvitation({ data: { ...pair, assignments: [sit.id] } }),
  );
  const app = await showScene('InvitationPreview', first, { clients, member: owner.settings.email, after });
  await app.settled();
  const release = clients.control().fail({ path: '*/invitations/', method: 'POST', effect: 'stall' });
  await press('Send the invite');
  await press('OK');
  expect(screen.getByRole('progressbar')).toBeOnTheScreen();

  const { modalPush } = actions.app.navigation;
  // The second preview opens while the first request is still unanswered. An enabled button there
  // proves that the two don't share their progress.
  await app.dispatch(modalPush({ scene: 'InvitationPreview', params: second }));
  await waitFor(() => expect(screen.getByRole('button', { name: 'Send the invite' })).toBeEnabled());
  release();
  await app.settled();
});

test('the preview of an invitation without a draft shows no loader', async () => {
  const { owner, home, profileId } = clients.createOwnerAndSitter();
  const params = { listingId: home.id, profileId };
  const app = await showScene('InvitationPreview', params, { clients, member: owner.settings.email });
  await app.settled();
  // The header has to appear even without a draft, and with no new private dates it uses the
  // ordinary title.
  expect(screen.getByText('My invitation')).toBeOnTheScreen();
  expect(screen.queryByRole('progressbar')).toBeNull();
});

test.each([
  ['a stranger', 'Add dates', 'DatesNewPublicInvitation'],
  ['a contact', 'Send private invite', 'DatesNewPrivateInvitation'],
  ['an applicant', 'Send private invite', 'DatesNewPrivateInvitation'],
])(
  'if there are no dates to offer to %s, "%s" replaces the choice of dates by another page, and no message is marked as read',
  async (who, button, scene) => {
    const pair = clients.createOwnerAndSitter();
    const { make, owner, sitter, sit, newSitter } = pair;
    if (who === 'an applicant') {
      make.application(sit, sitter);
      // This conversation is the thirteenth, so the inbox doesn't contain it.
      for (const name of 'ABCDEFGHIJKL') make.talk(owner, newSitter(name), [['sitter', 'Hello']]);
    }
    if (who === 'a contact') make.talk(owner, sitter, [['sitter', 'Hello']]);
    // The pair's own sit is the only one of the home, so deleting it leaves no dates to offer.
    sit.isDeleted = true;
    const app = await openDatesChoice(pair);
    // Only a sitter with a conversation can be offered private dates. A stranger gets the public
    // button alone.
    expect(screen.queryAllByText('Send private invite')).toHaveLength(who === 'a stranger' ? 0 : 1);
    await press(button);
    await app.settled();
    // The new page has taken the place of the choice of dates and doesn't lie on top of it.
    expect(app.stack().slice(1)).toEqual([scene]);
    // Finding out whether there is a conversation must not request the conversation itself.
    expect(clients.sent('/conversations/')).toEqual([]);
  },
);
