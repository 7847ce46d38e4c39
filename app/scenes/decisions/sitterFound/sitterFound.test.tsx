/*
 * Walks an owner through the three scenes after a confirmed sit, from the announcement through a
 * failed load and an edit to the sent notice.
 */
import { screen, userEvent } from '@testing-library/react-native';
import { marketplaceForTests } from '../../../testing/marketplace';
import { showScene } from '../../../testing/showScene';

const clients = marketplaceForTests();
/**
 * Waits for the text to appear, so a press may directly follow a change of scene.
 */
const press = async (text: string) => userEvent.press(await screen.findByText(text));

test('the other applicants are named once each, and get the notice as the owner has edited it', async () => {
  const { make, owner, sitter, home, sit, newSitter } = clients.createOwnerAndSitter();
  make.application(sit, newSitter('Tom Reed'));
  make.application(sit, newSitter('Ivy Reed'), { isShortlisted: true });
  // The chosen sitter is shortlisted too, so he would be listed as a recipient if the shortlist
  // weren't filtered.
  const { id } = make.application(sit, sitter, {
    isShortlisted: true,
    history: ['application-confirmed', 'assignment-confirmed'],
  });
  const params = { id, assignmentId: sit.id, listingId: home.id };
  const app = await showScene('AssignmentConfirmed', params, { clients, member: owner.settings.email });
  await app.settled();
  expect(screen.getByText('Gus')).toBeOnTheScreen();

  // Has to be set before the press, because the next scene requests the applications when it
  // opens.
  const stopFailing = clients.control().fail({ path: '*/applications/', effect: 'refuse', status: 500 });
  await press('Notify all other sitters');
  await app.settled();
  // Matches the full text only, so the longer button of the scene before can't satisfy it.
  expect(screen.queryByText('Notify all')).toBeNull();
  stopFailing();
  await press('Try again');
  await app.settled();
  // The shortlisted applicant would appear twice here without the removal of duplicates.
  expect(screen.getByText('Ivy, Tom')).toBeOnTheScreen();
  await press('Edit');
  await userEvent.paste(screen.getByLabelText('Write your message'), 'Another time!');
  await press('Save');
  await press('Notify all');
  await press('OK');
  await app.settled();
  // `toMatchObject` also compares an array's length, so this proves that exactly one notice was
  // sent.
  expect(clients.sent('batch-messages')).toMatchObject([{ body: { message: 'Another time!' } }]);
  expect(app.stack()).not.toContain('AssignmentConfirmed');
});
