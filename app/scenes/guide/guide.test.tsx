/*
 * Draws the guide scenes for both sides of a sit against a test marketplace, and compares what is
 * on screen with the requests that were sent. Most tests start from `confirmedSit`, open a scene
 * with `showScene` and wait with `settled`. The moment at which a failure is set matters: before
 * `showScene` it hits the first load, when nothing is stored yet, and afterwards it hits a reload
 * over a stored guide.
 */
import { render, screen, userEvent } from '@testing-library/react-native';
import { actions } from '../../actions/actions';
import { marketplaceForTests } from '../../testing/marketplace';
import { showScene } from '../../testing/showScene';
import { Blocks } from './blocks/Blocks';

const clients = marketplaceForTests();

/** A home with a sit that is confirmed and in the future. */
function confirmedSit() {
  const { make, home, owner, sitter } = clients.createOwnerAndSitter();
  const sit = make.sit(home, { from: 30, to: 34, sitter });
  // Builds the last argument of `showScene`, which opens the scene as the member with this e-mail
  // address.
  const as = ({ settings }: typeof owner) => ({ clients, member: settings.email });
  const ids = { listingId: home.id, assignmentId: sit.id };
  return { home, sit, ids, asOwner: as(owner), asSitter: as(sitter) };
}

/**
 * Gives an empty list instead of throwing if there are no tabs, so tests can also expect a count
 * of 0.
 */
const tabs = () => screen.queryAllByRole('tab');
/**
 * Waits for the text to appear before pressing it, so a press may directly follow a step that is
 * still loading.
 */
const press = async (text: string) => userEvent.press(await screen.findByText(text));
/**
 * Reduces the requests to their methods. For example, `['POST', 'PUT']` is a guide that was
 * created and then changed, and `[]` means that nothing was written.
 */
const changes = () => clients.sent('welcome-guide-details').map(({ method }) => method);

// The sides differ only in the order of the e-mail address and the website. The first four lines
// of each row are the contact details.
test.each([
  ['owner', ['+1', 'a@b.example', 'b.example', '+2', 'Has account set up', 'Pool', 'sauna']],
  ['sitter', ['+1', 'b.example', 'a@b.example', '+2', 'Has account set up', 'Pool', 'sauna']],
] as const)(
  'the blocks for the %s leave out empty fields, and contact details can be copied',
  async (side, lines) => {
    const data = {
      name: 'Ann',
      address: '',
      phoneNumber: '+1',
      emergencyPhone: '+2',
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
    // The pattern matches any text, so an extra line for the empty address or the undefined list
    // entry would make the comparison fail.
    const shown = screen.getAllByText(/.*/);
    const words = (texts: typeof shown) => texts.map(({ children }) => children[0]);
    expect(words(shown)).toEqual(lines);
    // Only the phone numbers, the e-mail address and the website may be selectable. The account
    // line and the list are not.
    expect(words(shown.filter(({ props }) => props.selectable))).toEqual(lines.slice(0, 4));
  },
);

describe('an owner', () => {
  test('who comes from the account has six tabs and nothing to share, and sees edits after returning', async () => {
    const { home, asOwner } = confirmedSit();
    // Without an `assignmentId` there is no sit to write a message for, so the guide has six tabs
    // instead of seven and no request creates anything.
    const app = await showScene(
      'OwnerWelcomeGuide',
      { listingId: home.id, showWelcomeMessage: false },
      asOwner,
    );
    await screen.findByText('7 Lantern Lane, Bath');
    expect([tabs().length, screen.queryByText('Share with sitter'), changes()]).toEqual([6, null, []]);

    await press('Edit');
    // Changes the marketplace's own record behind the app's back, so the new address can only
    // appear if the scene loads the guide again after Back.
    Object.assign(home.welcomeGuide?.homeDetails ?? {}, { address: '1 Mill Lane' });
    await userEvent.press(screen.getByLabelText('Back'));
    await screen.findByText('1 Mill Lane');
    await app.settled();
    // One load on opening and one on returning.
    expect(clients.sent('places-of-interest')).toHaveLength(2);
  });

  test('shares the guide on the first tab, and can try again after an error', async () => {
    const { ids, asOwner } = confirmedSit();
    const app = await showScene('OwnerWelcomeGuide', ids, asOwner);
    await app.settled();
    // Opening the guide for a sit that has none yet creates it, hence a POST before anything is
    // pressed.
    expect([tabs().length, changes()]).toEqual([7, ['POST']]);
    await press('Contact');
    expect(screen.queryByText('Share with sitter')).toBeNull();
    await press('Welcome');

    // `times: 1` refuses only the first PUT. The second press of the same button then succeeds and
    // makes it disappear, and the refused PUT still counts among the requests.
    clients.control().fail({ path: '*/welcome-guide-details/', effect: 'refuse', times: 1 });
    for (const _ of ['refused', 'accepted']) {
      await press('Share with sitter');
      await app.settled();
    }
    expect([screen.queryByText('Share with sitter'), changes()]).toEqual([null, ['POST', 'PUT', 'PUT']]);
  });

  test.each([400, 403, 204])(
    'without a guide can create one, also if the server replies with %d',
    async (status) => {
      const { ids, asOwner } = confirmedSit();
      // Set before the scene opens, so no guide is ever stored and each of these replies has to
      // lead to the offer to create one.
      clients.control().fail({ path: '*/welcome-guide/', effect: 'refuse', status, body: '' });
      const app = await showScene('OwnerWelcomeGuide', ids, asOwner);
      await app.settled();
      expect(screen.getByText('Create Welcome Guide')).toBeOnTheScreen();
    },
  );

  // Even 200 is in the list, because with the empty body below a successful reply brings no guide
  // either.
  test.each([400, 403, 404, 204, 200])(
    'keeps a stored guide if a later reply with %d says that there is none',
    async (status) => {
      const { ids, asOwner } = confirmedSit();
      const app = await showScene('OwnerWelcomeGuide', ids, asOwner);
      await app.settled();
      clients.control().fail({ path: '*/welcome-guide/', effect: 'refuse', status, body: '' });
      // `forceReload` asks the server again although the guide has just been loaded. Without a
      // second request, the failure above would never be met.
      await app.dispatch(actions.api.owner.loadWelcomeGuide({ data: ids, forceReload: true }));
      await app.settled();
      expect([tabs().length, screen.queryAllByText('Create Welcome Guide').length]).toEqual([7, 0]);
    },
  );

  test('whose guide fails to load is not offered to create one, and nothing is created on the server', async () => {
    const { ids, asOwner } = confirmedSit();
    const stopFailing = clients.control().fail({ path: '*/welcome-guide/', effect: 'refuse', status: 500 });
    const app = await showScene('OwnerWelcomeGuide', ids, asOwner);
    await app.settled();
    // A 500 doesn't tell whether a guide exists. Creating one now could clash with a guide that is
    // merely unreachable.
    expect([screen.queryByText('Create Welcome Guide'), changes()]).toEqual([null, []]);
    stopFailing();
    await press('Try again');
    await app.settled();
    // Once the retry succeeds, the scene carries on as on a normal first opening, including the
    // POST.
    expect([tabs().length, changes()]).toEqual([7, ['POST']]);
  });

  test('can read the rest if the places fail to load, and an empty row opens nothing', async () => {
    const { home, asOwner } = confirmedSit();
    // Empties the only field that this test expects behind the Post row, so pressing it must not
    // open anything.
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
    // A row with content still opens, so the missing text above isn't caused by rows that ignore
    // every press.
    await press('Security');
    expect(screen.getByText('Who has spare keys?')).toBeOnTheScreen();
    await app.settled();
  });
});

describe('a sitter', () => {
  const GUIDE = '*/welcome-guide/';

  /** `before` runs before the guide opens for the first time. */
  async function openSharedGuide(before?: () => void) {
    const { sit, ids, asSitter } = confirmedSit();
    sit.guide = { shared: true, requested: false, publishedAt: '2020-01-01T00:00:00Z' };
    // Runs when the sit and its guide exist but no request has been made, so a failure set here
    // meets the very first load.
    before?.();
    const app = await showScene('SitterWelcomeGuide', ids, asSitter);
    await app.settled();
    // Leaves through the button with this label and opens the same guide again in the same app, so
    // stored data survives. It doesn't wait for the reload, which lets a test look at the screen
    // in the meantime.
    async function reopenBy(wayOut: string) {
      await userEvent.press(await screen.findByLabelText(wayOut));
      await app.dispatch(actions.app.navigation.modalNavigate({ scene: 'SitterWelcomeGuide', params: ids }));
    }
    return { ...app, reopenBy };
  }

  test('sees the welcome dialog until the guide is opened, and keeps the tabs while it reloads', async () => {
    const app = await openSharedGuide();
    // Closing the dialog doesn't count as opening the guide, so the dialog has to be there again
    // the next time.
    await app.reopenBy('close');
    await app.settled();
    await press('Open the Welcome Guide');
    expect(tabs()).toHaveLength(7);

    // Holds the reply back until `release` is called. The checks in between see the scene during
    // the reload, when the stored tabs must stay and the dialog must not return.
    const release = clients.control().fail({ path: GUIDE, effect: 'stall' });
    await app.reopenBy('Back');
    expect([tabs().length, screen.queryByText('Open the Welcome Guide')]).toEqual([7, null]);
    release();
    await app.settled();
    expect(tabs()).toHaveLength(7);
  });

  // Only a 404 takes the stored guide away, leaving 0 tabs. After the other failures all seven
  // remain.
  test.each([
    ['can read the stored guide if there is no reply', { effect: 'fail' }, 7],
    ['can read the stored guide during a server error', { effect: 'refuse', status: 503 }, 7],
    ['can read the stored guide after a 403, which may be temporary', { effect: 'refuse', status: 403 }, 7],
    ['cannot read a stored guide that no longer exists', { effect: 'refuse', status: 404 }, 0],
  ] as const)('%s', async (_, failure, count) => {
    const app = await openSharedGuide();
    await press('Open the Welcome Guide');
    clients.control().fail({ path: GUIDE, ...failure });
    await app.reopenBy('Back');
    await app.settled();
    expect(tabs()).toHaveLength(count);
  });

  test.each([
    ['fails to load', { effect: 'fail' }, 'Try again'],
    [
      'no longer exists, for example after the sit was called off',
      { effect: 'refuse', status: 404 },
      /^Sorry, this isn’t/,
    ],
  ] as const)('sees no welcome dialog for a guide that %s', async (_, failure, message) => {
    // The failure is set before the first opening, so there is no stored guide to fall back on and
    // the scene can only show a message.
    await openSharedGuide(() => clients.control().fail({ path: GUIDE, ...failure }));
    expect(screen.queryByText(/hot off the press/)).toBeNull();
    expect(screen.getByText(message)).toBeOnTheScreen();
  });
});
