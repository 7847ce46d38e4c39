import { screen } from '@testing-library/react-native';
import { actions } from '../../actions/actions';
import { marketplaceForTests } from '../../testing/marketplace';
import { showScene } from '../../testing/showScene';

const clients = marketplaceForTests();

test('past sits are counted once their number has loaded', async () => {
  const { make, home, sitter } = clients.createOwnerAndSitter();
  make.sit(home, { from: -20, to: -13, sitter });
  const { control } = clients;
  const stopFailing = control().fail({ path: '*/confirmed/past/', effect: 'fail' });
  const app = await showScene('PastAssignments', {}, { clients, member: sitter.settings.email });
  await app.dispatch(actions.api.sitter.loadConfirmedAssignments({ forceReload: true }));
  await app.settled();
  expect(screen.getByText(/Bath/)).toBeOnTheScreen();
  expect(screen.queryByText('no sits')).toBeNull();
  expect(screen.getByText('…')).toBeOnTheScreen();

  stopFailing();
  await app.dispatch(actions.app.sitter.loadPastAssignments());
  await app.settled();
  expect(screen.getByText('sit complete')).toBeOnTheScreen();
});
