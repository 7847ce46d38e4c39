import { act, cleanup, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { TextInput } from 'react-native';
import { actions, settings } from '../../../actions/actions';
import { AppConfig } from '../../../config/AppConfig';
import { isText } from '../../../model/conversations';
import { crashReporter } from '../../../platform/crashReporter';
import { files } from '../../../platform/files';
import { imagePicker } from '../../../platform/imagePicker';
import { screenReader } from '../../../platform/screenReader';
import { selectors } from '../../../selectors/selectors';
import { conversationForTests } from '../../../testing/conversation';
import { showScene } from '../../../testing/showScene';
import { success } from '../../../testing/stateAfter';
import { texts } from '../../../texts/texts';
import { DateRangeListItem } from '../../../widgets/DateRangeListItem';
import { FlatListWithHeaderView } from '../../../widgets/FlatListWithHeaderView';
import { Meta } from '../../../widgets/Meta';

jest.setTimeout(60_000);

const clients = conversationForTests();
const { createOwnerAndSitter, control, sent } = clients;

const DAY = 24 * 60;
const IDS = { ownerId: '1', sitterId: '2', listingId: '3', profileId: '4' };
const box = () => screen.getByLabelText('Write a message...');
const press = (name: string) => userEvent.press(screen.getByRole('button', { name }));
async function send(text: string) {
  await fireEvent.changeText(box(), text);
  await press('Send');
}

describe('the message box', () => {
  test('sends the text unchanged, and nothing if it is empty', async () => {
    const app = await createOwnerAndSitter().open('owner');
    await press('Send');
    await send(' Hello ');
    await send('Goodbye');
    await app.settled();
    const posted = sent('/conversations/').filter(({ method }) => method === 'POST');
    expect(posted).toMatchObject([{ body: { body: ' Hello ' } }, { body: { body: 'Goodbye' } }]);
    expect(screen.getByText('Unread')).toBeOnTheScreen();
    expect(box()).toHaveDisplayValue('');
  });

  test.each([
    ['with the correction that is made while the keyboard closes', true, 'Hello'],
    ['even if the field never reports that it has lost the focus', false, 'Helo'],
  ])('sends the text of a focused field once, %s', async (_how, isCorrected, body) => {
    const app = await showScene('Conversation', { contactType: 'sitter', ...IDS });
    const sentTexts = () =>
      app.dispatched(actions.app.messages.sendMessage).map(({ data }) => isText(data) && data.body);
    jest.mocked(TextInput.prototype as unknown as TextInput).isFocused.mockReturnValueOnce(true);
    await send('Helo');
    await press('Send');
    expect(sentTexts()).toEqual([]);

    if (isCorrected) {
      await fireEvent.changeText(box(), 'Hello');
      await fireEvent(box(), 'blur');
    }
    await waitFor(() => expect(sentTexts()).toEqual([body]), { timeout: 3000 });
    await fireEvent(box(), 'blur');
    await press('Send');
    expect(sentTexts()).toEqual([body]);
  });

  test('sends a dictated text without the mark of the dictation, and nothing if there is only the mark', async () => {
    const app = await showScene('Conversation', { contactType: 'sitter', ...IDS });
    await send('Hello\uFFFC');
    await send('\uFFFC');
    expect(app.dispatched(actions.app.messages.sendMessage)).toMatchObject([{ data: { body: 'Hello' } }]);
  });

  test('is cleared before the next render, because an iPhone measures the field by its previous text', async () => {
    await showScene('Conversation', { contactType: 'sitter', ...IDS });
    const textsAtClear: string[] = [];
    jest
      .mocked(TextInput.prototype as unknown as TextInput)
      .clear.mockImplementation(() => void textsAtClear.push(box().props.value));
    await send('One\nTwo\nThree');
    expect([textsAtClear, box().props.value]).toEqual([['One\nTwo\nThree'], '']);
  });

  test('shows texts while they are being sent, and marks them as unread once they have arrived', async () => {
    const app = await createOwnerAndSitter().open('owner');
    const release = control().fail({
      path: '/api/v3/owner/conversations/*',
      method: 'POST',
      effect: 'stall',
    });
    await send('Hello');
    await send('Goodbye');
    expect(screen.getAllByText(/^Hello$|^Goodbye$/)).toHaveLength(2);
    expect(screen.queryByText('Unread')).toBeNull();
    release();
    await app.settled();
    expect(screen.getAllByText(/^Hello$|^Goodbye$/)).toHaveLength(2);
    expect(screen.getByText('Unread')).toBeOnTheScreen();
  });

  test('puts failed texts back in their order, in front of what was typed since', async () => {
    const { open, ids } = createOwnerAndSitter();
    const app = await open('owner');
    const conversation = { ...ids, contactType: 'sitter' } as const;
    const fail = async (body: string) => {
      await app.dispatch(actions.app.messages.sendMessage({ data: { ...conversation, body } }));
      await app.settled();
    };
    control().fail({ path: '/api/v3/owner/conversations/*', method: 'POST', effect: 'refuse' });
    await fireEvent.changeText(box(), 'Thr');
    await fail('One');
    await fail('Two');
    expect(box()).toHaveDisplayValue('One\nTwo\nThr', { normalizer: String });

    await fireEvent.changeText(box(), 'One\nTwo\nThre');
    await fireEvent.changeText(box(), 'One more');
    await fail('Four');
    expect(box()).toHaveDisplayValue('Four\nOne more', { normalizer: String });
  });

  test.each([
    ['at once, the text is added again', 100, 'Hello?\nThree'],
    ['later, the text stays removed', 1000, 'Three'],
  ])('if the field reports input without the returned text %s', async (_title, delay, text) => {
    const conversation = { contactType: 'sitter', ...IDS } as const;
    const app = await showScene('Conversation', conversation);
    const now = jest.spyOn(Date, 'now').mockReturnValue(Date.now());
    await send('Hello?');
    await fireEvent.changeText(box(), 'Thr');
    const [message] = app.state().app.outbox;
    await app.dispatch(
      actions.app.messages.updateOutgoingMessage({
        data: { message, updated: { ...message, stage: 'returned' } },
      }),
    );
    now.mockReturnValue(Date.now() + delay);
    await fireEvent.changeText(box(), 'Thre');
    await fireEvent.changeText(box(), 'Three');
    now.mockRestore();
    expect(box()).toHaveDisplayValue(text, { normalizer: String });
  });

  test('shows after a restart the draft, preceded by the texts that have failed meanwhile', async () => {
    const { open, ids } = createOwnerAndSitter();
    const app = await open('sitter');
    await fireEvent.changeText(box(), 'Half a thou');
    await cleanup();
    control().fail({ path: '/api/v3/sitter/conversations/*', method: 'POST', effect: 'refuse' });
    await app.dispatch(
      actions.app.messages.sendMessage({ data: { ...ids, contactType: 'owner', body: 'Hello?' } }),
    );

    await open('sitter');
    expect(box()).toHaveDisplayValue('Hello?\nHalf a thou', { normalizer: String });
  });

  test('does not mark a photo that is being sent as unread, and reports once if closing the app has stopped it', async () => {
    const { open } = createOwnerAndSitter();
    const app = await open('owner');
    jest
      .spyOn(imagePicker, 'openLibrary')
      .mockResolvedValue({ assets: [{ uri: 'file:///rex.jpg', width: 3, height: 2 }] });
    jest.spyOn(files, 'readAsBase64').mockReturnValue(new Promise(() => {}));
    await press('Choose a photo');
    await app.settled();
    expect(screen.getByLabelText('Photo')).toBeOnTheScreen();
    expect(screen.queryByText('Unread')).toBeNull();
    await cleanup();

    expect((await open('owner')).toasts()).toEqual([texts.toast.photoNotSent]);
    await cleanup();
    expect((await open('owner')).toasts()).toEqual([]);
  });

  test('reports a failing image picker, and sends nothing then or after a cancelled one', async () => {
    const app = await createOwnerAndSitter().open('owner');
    const report = jest.spyOn(crashReporter, 'captureMessage').mockImplementation();
    jest.spyOn(imagePicker, 'openCamera').mockResolvedValue({ errorCode: 'permission', errorMessage: 'No' });
    jest.spyOn(imagePicker, 'openLibrary').mockResolvedValue({});
    await press('Take a photo');
    await press('Choose a photo');
    expect(report.mock.calls).toEqual([['Image Picker Error - errorCode: permission - errorMessage: No']]);
    expect(app.dispatched(actions.app.sendMessagePhoto)).toEqual([]);
  });
});

test('a key press re-renders no row, and a new message only itself and the previously newest one', async () => {
  const { open, make, owner, sitter, sit, home } = createOwnerAndSitter();
  make.application(sit, sitter, { daysAgo: 9 });
  make.application(make.sit(home, { from: 30, to: 35 }), sitter, {
    daysAgo: 8,
    history: ['application-confirmed'],
  });
  for (const days of [4, 3, 2])
    make.message(owner, sitter, { by: 'sitter', body: 'Hello', minutesAgo: days * DAY });
  const app = await open('owner');
  expect(screen.getByText('Confirmation request')).toBeOnTheScreen();

  const times = jest.spyOn(Meta.prototype, 'render');
  const dates = jest.spyOn(DateRangeListItem.prototype, 'render');
  const rerendered = () => new Set((times.mock.contexts as Meta[]).map(({ props }) => props.children));
  await fireEvent.changeText(box(), 'H');
  expect(rerendered()).toEqual(new Set());

  // Written by the owner on another phone, because a new message of the contact makes everything reload.
  make.message(owner, sitter, { by: 'owner', body: 'News', minutesAgo: 5 });
  await app.dispatch(actions.app.owner.loadNewConversation({ data: { contactId: sitter.id } }));
  await app.settled();
  expect(rerendered()).toEqual(new Set(['5 minutes ago', '2 days ago']));
  expect(dates).not.toHaveBeenCalled();
});

test('only new messages from the contact in the open thread are announced, and each of them once', async () => {
  const announce = jest.spyOn(screenReader, 'announce').mockImplementation();
  const { open, make, owner, sitter } = createOwnerAndSitter();
  make.message(owner, sitter, { by: 'sitter', body: 'Our first words', minutesAgo: 90 * DAY });
  make.talk(
    owner,
    sitter,
    Array.from({ length: 40 }, (_, place) => ['owner', `Line ${place}`]),
  );
  sitter.settings.firstName = 'Zo&euml;';
  const renders = jest.spyOn(FlatListWithHeaderView.prototype, 'render');
  const app = await open('owner');
  const list = () => (renders.mock.contexts.at(-1) as FlatListWithHeaderView<unknown>).props;
  await act(() => list().onScrolledToBottom?.());
  await app.settled();
  expect(list().data).toHaveLength(41);
  await send('Are you there?');
  await app.settled();
  expect(announce).not.toHaveBeenCalled();

  for (const written of [
    { by: 'sitter', body: 'Yes &amp; no' },
    { by: 'owner', body: 'Well?' },
    { by: 'sitter', type: 'message-photo' },
  ] as const) {
    make.message(owner, sitter, written);
    await app.dispatch(actions.app.owner.loadNewConversation({ data: { contactId: sitter.id } }));
    await app.settled();
  }
  expect(announce.mock.calls).toEqual([['Zoë: Yes & no'], ['Zoë: New picture message']]);
  expect(app.toasts()).toEqual([]);

  list().onScroll?.({ nativeEvent: { contentOffset: { y: 300 } } } as never);
  make.message(owner, sitter, { by: 'sitter', body: 'News' });
  await app.dispatch(actions.app.owner.loadNewConversation({ data: { contactId: sitter.id } }));
  await app.settled();
  expect(app.toasts()).toEqual(['New message']);
});

test('a pull of more than 90 points at the newest end loads only newer messages', async () => {
  const { open, make, owner, sitter } = createOwnerAndSitter();
  const newest = make.message(owner, sitter, { by: 'sitter', body: 'Hello' });
  const renders = jest.spyOn(FlatListWithHeaderView.prototype, 'render');
  const app = await open('owner');
  const list = () => (renders.mock.contexts.at(-1) as FlatListWithHeaderView<unknown>).props;
  async function pull(distance: number) {
    control().requests.clear();
    await act(() =>
      list().onGestureEnded?.({ nativeEvent: { translationY: AppConfig.isIOS ? distance : -distance } }),
    );
    await app.settled();
    return sent('/conversations/');
  }
  expect(await pull(90)).toEqual([]);
  expect(await pull(91)).toMatchObject([{ query: { starting_after: newest.id, order_by: 'send_date' } }]);
  list().onScroll?.({ nativeEvent: { contentOffset: { y: 1 } } } as never);
  expect(await pull(200)).toEqual([]);
});

test('a page without visible messages is followed by the next one', async () => {
  const { open, make, owner, sitter, sit } = createOwnerAndSitter();
  make.message(owner, sitter, { by: 'sitter', body: 'Our first words', minutesAgo: 90 * DAY });
  make.application(sit, sitter, {
    message: null,
    daysAgo: 80,
    history: Array.from({ length: 60 }, () => 'assignment-datechange'),
  });
  const renders = jest.spyOn(FlatListWithHeaderView.prototype, 'render');
  const app = await open('owner');
  expect(screen.queryByText('Our first words')).toBeNull();
  const [list] = renders.mock.contexts.slice(-1) as FlatListWithHeaderView<unknown>[];
  await act(() => list.props.onScrolledToBottom?.());
  await app.settled();
  expect(screen.getByText('Our first words')).toBeOnTheScreen();
  expect(sent('/conversations/')).toHaveLength(3);
});

test.each([
  ['fails', 503, 1],
  ['is rejected', 403, 0],
])('a refresh of the thread that %s with %i is repeated %i times', async (_how, status, times) => {
  const { open, make, owner, sitter } = createOwnerAndSitter();
  make.message(owner, sitter, { by: 'sitter', body: 'Hello', minutesAgo: 5 });
  const app = await open('owner');
  make.message(owner, sitter, { by: 'sitter', body: 'News' });
  control().fail({ path: '*/conversations/*', effect: 'refuse', status, times: 1 });
  control().requests.clear();
  const { setTimeout: wait } = globalThis;
  const soon = (run: () => void, ms?: number) => wait(run, ms === 2500 ? 0 : ms);
  jest.spyOn(globalThis, 'setTimeout').mockImplementation(soon as typeof setTimeout);
  await app.dispatch(actions.app.owner.refreshConversation({ data: { contactId: sitter.id } }));
  await app.settled();
  expect(sent('/conversations/')).toHaveLength(1 + times);
  expect(screen.queryAllByText('News')).toHaveLength(times);
});

test.each([
  ['all messages that were shown', 'nothing', false],
  ['no messages that failed to load', 'all', true],
  ['no messages that came later', 'the latest', true],
])('leaving a thread marks %s as read', async (_what, missing, isNews) => {
  const { open, make, owner, sitter } = createOwnerAndSitter();
  make.message(owner, sitter, { by: 'owner', body: 'Hello', minutesAgo: 5 });
  if (missing === 'all') control().fail({ path: '*/conversations/*', effect: 'refuse', status: 503 });
  const app = await open('sitter');
  if (missing === 'the latest') make.message(owner, sitter, { by: 'owner', body: 'News' });
  await app.dispatch(actions.api.messages.load({ forceReload: true }));
  await app.settled();
  await press('Back');
  expect(app.stack()).not.toContain('Conversation');
  expect(selectors.app.hasSitterNewMessage(app.state())).toBe(isNews);
});

describe('the menu', () => {
  test('makes the content behind it inaccessible', async () => {
    const { open, make, sit, sitter } = createOwnerAndSitter();
    make.application(sit, sitter);
    await open('owner');
    const behind = () => screen.queryAllByRole('button', { name: /^(Confirm|Send|Applications & invites)/ });
    expect(behind()).toHaveLength(3);
    await press('Menu');
    expect(behind()).toHaveLength(0);
    await userEvent.press(screen.getAllByRole('button', { name: 'Close menu' })[0]);
    expect(behind()).toHaveLength(3);
  });

  test('closes after adding a favourite, stays open after removing it, and can add it again', async () => {
    const app = await createOwnerAndSitter().open('owner');
    control().requests.clear();
    for (const name of ['Menu', 'Add to favourites', 'Menu', 'Remove from favourites', 'Add to favourites']) {
      await press(name);
      await app.settled();
    }
    expect(sent('/owner/favourites/').map(({ method }) => method)).toEqual(['POST', 'DELETE', 'POST']);
    expect(screen.queryByText('View profile')).toBeNull();
  });

  test.each([
    [1, 'InvitationAssignmentsSelect'],
    [2, 'OwnerListingSelect'],
  ])('with %d listings, "Invite to sit" opens %s', async (count, scene) => {
    const { open, make, owner } = createOwnerAndSitter();
    if (count > 1) make.listing(owner);
    const app = await open('owner');
    await app.dispatch(actions.api.owner.loadListings({ forceReload: true }));
    await app.settled();
    await press('Menu');
    await press('Invite to sit');
    expect(app.scene()).toBe(scene);
    await app.settled();
  });

  test('explains to an owner without a listing why they cannot invite yet', async () => {
    const after = [success(settings.owner.loadListings, [])];
    const app = await showScene('Conversation', { ...IDS, contactType: 'sitter' }, { after });
    await press('Menu');
    await press('Invite to sit');
    expect(screen.getByText('You can chat to the sitter as soon as your listing is live')).toBeOnTheScreen();
    expect(app.scene()).toBe('Conversation');
  });

  test('lists each of several listings for the sitter, and then offers no favourite', async () => {
    const { open, make, owner, sitter, sit } = createOwnerAndSitter();
    make.application(sit, sitter);
    make.application(make.sit(make.listing(owner, { town: 'Whitby' }), { from: 30, to: 35 }), sitter);
    const app = await open('sitter');
    await press('Menu');
    await app.settled();
    expect(screen.getAllByText(/^View listing in \w/)).toHaveLength(2);
    expect(screen.getByText('View listing in Whitby, United Kingdom')).toBeOnTheScreen();
    expect(screen.queryByText(/favourite/)).toBeNull();
  });
});

test.each(['owner', 'sitter'] as const)(
  'a conversation that the %s opens with only the id of the contact finds the other ids in the inbox',
  async (side) => {
    const { make, owner, sitter, ids } = createOwnerAndSitter();
    make.message(owner, sitter, { by: side === 'owner' ? 'sitter' : 'owner', body: 'Hello' });
    const [contactType, member, contact] =
      side === 'owner' ? (['sitter', owner, sitter] as const) : (['owner', sitter, owner] as const);
    const params = { ...ids, contactType, profileId: '', listingId: '' };
    const app = await showScene('Conversation', params, { clients, member: member.settings.email });
    await app.dispatch(actions.api.messages.load());
    expect(await screen.findByText(new RegExp(contact.settings.firstName))).toBeOnTheScreen();
    expect(sent('//')).toEqual([]);
  },
);
