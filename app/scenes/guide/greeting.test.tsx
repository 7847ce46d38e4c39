/*
 * Opens the guide scene over a copy that is already stored, while the server answers 404, and
 * checks that the dialog first covers the screen and then goes away without a press.
 */
import { screen, waitFor } from '@testing-library/react-native';
import { actions } from '../../actions/actions';
import { iphone } from '../../testing/iphoneDialogs';
import { marketplaceForTests } from '../../testing/marketplace';
import { showScene } from '../../testing/showScene';

jest.unmock('../../widgets/Dialog/useModalQueue');

const clients = marketplaceForTests();

test('the welcome dialog closes on an iPhone when the stored guide turns out to be gone', async () => {
  const { make, home, sitter } = clients.createOwnerAndSitter();
  const sit = make.sit(home, { from: 30, to: 34, sitter });
  sit.guide = { shared: true, requested: false, publishedAt: '2020-01-01T00:00:00Z' };
  const app = await showScene('AccountSettings', {}, { clients, member: sitter.settings.email });
  await app.dispatch(actions.api.sitter.loadAssignmentWelcomeGuide({ data: { id: sit.id } }));
  await app.settled();

  // Set only after the load above has stored the guide. Set earlier, it would leave no stored copy
  // for the scene to open with.
  clients.control().fail({ path: '*/welcome-guide/', effect: 'refuse', status: 404 });
  const params = { listingId: home.id, assignmentId: sit.id };
  await app.dispatch(actions.app.navigation.modalNavigate({ scene: 'SitterWelcomeGuide', params }));
  await screen.findByText(/^Sorry, this isn’t/);
  expect(iphone.isCovered()).toBe(true);
  // The message can be on screen while the dialog still covers it, so the closing has to be waited
  // for.
  await waitFor(() => expect(iphone.isCovered()).toBe(false), { timeout: 3000 });
});
