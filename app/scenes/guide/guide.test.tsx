import { render, screen, userEvent } from '@testing-library/react-native';
import { actions } from '../../actions/actions';
import { marketplaceForTests } from '../../testing/marketplace';
import { showScene } from '../../testing/showScene';
import { Blocks } from './blocks/Blocks';

const clients = marketplaceForTests();

/** Ada's home with a sit that Gus will do. */
function confirmedSit() {
  const { make, home, owner, sitter } = clients.meet();
  const sit = make.sit(home, { from: 30, to: 34, sitter });
  const as = ({ settings }: typeof owner) => ({ clients, member: settings.email });
  const ids = { listingId: home.id, assignmentId: sit.id };
  return { home, sit, ids, asOwner: as(owner), asSitter: as(sitter) };
}

const tabs = () => screen.queryAllByRole('tab');
const press = async (text: string) => userEvent.press(await screen.findByText(text));
const changes = () => clients.sent('welcome-guide-details').map(({ method }) => method);

test.each([
  ['owner', ['+1', 'a@b.example', 'b.example', 'Has account set up', 'Pool', 'sauna']],
  ['sitter', ['+1', 'b.example', 'a@b.example', 'Has account set up', 'Pool', 'sauna']],
] as const)('the %s’s blocks leave out what is empty', async (side, lines) => {
  const data = {
    name: 'Ann',
    address: '',
    phoneNumber: '+1',
    email: 'a@b.example',
    website: 'b.example',
    hasAccount: true,
  };
  await render(
    <Blocks
      side={side}
      blocks={[
        { type: 'contact', data },
        { type: 'list', data: ['pool', undefined, 'sauna'] },
      ]}
    />,
  );
  expect(screen.getAllByText(/.*/).map(({ children }) => children[0])).toEqual(lines);
});

describe('an owner', () => {
  test('who comes from the account has six tabs, nothing to share, and sees on return what was edited', async () => {
    const { home, asOwner } = confirmedSit();
    const app = await showScene(
      'OwnerWelcomeGuide',
      { listingId: home.id, showWelcomeMessage: false },
      asOwner,
    );
    await screen.findByText('7 Lantern Lane, Bath');
    expect([tabs().length, screen.queryByText('Share with sitter'), changes()]).toEqual([6, null, []]);

    await press('Edit');
    Object.assign(home.welcomeGuide?.homeDetails ?? {}, { address: '1 Mill Lane' });
    await userEvent.press(screen.getByLabelText('Back'));
    await screen.findByText('1 Mill Lane');
    await app.settled();
    expect(clients.sent('places-of-interest')).toHaveLength(2);
  });

  test('shares from the first tab, and may try again after a refusal', async () => {
    const { ids, asOwner } = confirmedSit();
    const app = await showScene('OwnerWelcomeGuide', ids, asOwner);
    await app.settled();
    expect([tabs().length, changes()]).toEqual([7, ['POST']]);
    await press('Contact');
    expect(screen.queryByText('Share with sitter')).toBeNull();
    await press('Welcome');

    clients.control().fail({ path: '*/welcome-guide-details/', effect: 'refuse', times: 1 });
    for (const _ of ['refused', 'accepted']) {
      await press('Share with sitter');
      await app.settled();
    }
    expect([screen.queryByText('Share with sitter'), changes()]).toEqual([null, ['POST', 'PUT', 'PUT']]);
  });

  test('reads the rest when the places do not come, and an empty row opens nothing', async () => {
    const { home, asOwner } = confirmedSit();
    Object.assign(home.welcomeGuide?.homeDetails ?? {}, { postDetails: '' });
    clients.control().fail({ path: '*/places-of-interest/', effect: 'fail' });
    const app = await showScene(
      'OwnerWelcomeGuide',
      { listingId: home.id, showWelcomeMessage: false },
      asOwner,
    );
    await screen.findByText('7 Lantern Lane, Bath');
    await press('Home');
    await press('Post');
    expect(screen.queryByText('Mail')).toBeNull();
    await press('Security');
    expect(screen.getByText('Who has spare keys?')).toBeOnTheScreen();
    await app.settled();
  });
});

test('a sitter is welcomed until the guide is opened, and the tabs wait for its load', async () => {
  const { sit, ids, asSitter } = confirmedSit();
  sit.guide = { shared: true, requested: false, publishedAt: '2020-01-01T00:00:00Z' };
  const app = await showScene('SitterWelcomeGuide', ids, asSitter);
  const leave = async (label: string) => {
    await userEvent.press(await screen.findByLabelText(label));
    await app.dispatch(actions.app.navigation.modalNavigate({ scene: 'SitterWelcomeGuide', params: ids }));
    await app.settled();
  };
  await app.settled();
  clients.control().fail({ path: '*/welcome-guide/', effect: 'refuse', times: 1 });
  await leave('close');

  await press('Open the Welcome Guide');
  expect(tabs()).toHaveLength(0);
  await leave('Back');
  expect([tabs().length, screen.queryByText('Open the Welcome Guide')]).toEqual([7, null]);
});
