/*
 * Checks how texts and photos travel from the message box to the server, and what becomes of them
 * when requests are refused, stalled, lost or cut off by a restart. A test signs a member in to a
 * simulated server, arms faults through `control()`, dispatches messages and waits until the
 * client has settled. It then compares what the server stores, what the thread in the store shows
 * and what has returned to the message box. Faults stay armed until they are released or used up,
 * so the order of arming, writing and releasing decides which request is hit. Where a message's
 * fate depends on time, the clock is moved instead of waiting.
 */
import { randomBytes } from 'node:crypto';
import axios from 'axios';
import { actions } from '../../../actions/actions';
import { ApiConfig } from '../../../config/ApiConfig';
import { AppConfig } from '../../../config/AppConfig';
import * as conversations from '../../../model/conversations';
import { type Conversation, isText, partiesOf } from '../../../model/conversations';
import { AVAILABLE_FLOWS } from '../../../model/navigation/flows';
import { files } from '../../../platform/files';
import { keyValueStorage } from '../../../platform/keyValueStorage';
import { selectors } from '../../../selectors/selectors';
import { persistOutbox } from '../../../shell/listeners/storedRecords';
import { writeStoreNow } from '../../../store/persistence/records';
import { type Client, clientsForTests, delayReplies, loseReplyOnce } from '../../../testing/client';
import { texts } from '../../../texts/texts';

const { start, control, requests } = clientsForTests('quiet');
const { saveMessageDraft, sendMessage, removeFromOutbox } = actions.app.messages;

const ME = 'combined@example.com';
const TOKEN = '/api/v2/media/token/';
const UPLOAD = '/api/v2/media/upload/photo/';
const NOT_SENT = texts.format(texts.error.api, texts.error.messageNotSent);

/**
 * Keeps the real clock before a spy replaces `Date.now`. Without this reference the mock would
 * call itself. It also means that calls of `setClockAhead` don't add up: after one timeout and
 * then two, the clock is two timeouts ahead, not three.
 */
const { now } = Date;
/** Moves the clock ahead by this many ms. */
const setClockAhead = (ms: number) => jest.spyOn(Date, 'now').mockImplementation(() => now() + ms);

/**
 * Resolves in a later turn of the event loop, so promise callbacks that are already queued run
 * first. The loops below use it to let the app and the server go on without a fixed waiting time.
 */
const nextTick = () => new Promise(setImmediate);
/**
 * Looks through the whole request log, so a matching request from before the call counts too. A
 * test that needs a new one must clear the log first or ask for something unique. There is no time
 * limit here: if the request never comes, only the test's own timeout ends the loop.
 */
async function waitForRequest(isAwaited: (request: { path: string; body: unknown }) => boolean) {
  do await nextTick();
  while (!control().requests.entries().some(isAwaited));
}

/**
 * Signs in a member who has two conversations with the same contact, as an owner and as a sitter, and one with another
 * sitter.
 */
async function signedIn() {
  // Ada is a combined member because she is the sitter in one conversation and the owner in the
  // other. The two conversations join the same two people with their roles swapped, so a mix-up of
  // sides shows at once. `contactType` is the role of the other party: with a contact of type
  // `sitter`, the signed-in member acts as the owner.
  const me = control().member(ME).id;
  const ada = control().make.combined({ name: 'Ada Moss' }).id;
  const gus = control().make.sitter({ name: 'Gus Reed' }).id;
  const toAda: Conversation = { contactType: 'sitter', ownerId: me, sitterId: ada };
  const toAdaAsSitter: Conversation = { contactType: 'owner', ownerId: ada, sitterId: me };
  const toGus: Conversation = { contactType: 'sitter', ownerId: me, sitterId: gus };
  const client = await start();
  await client.signIn(ME);
  return { client, toAda, toAdaAsSitter, toGus };
}

/**
 * For `toAda` this gives `/api/v3/owner/conversations/<Ada's id>/`. Loading the thread and sending
 * a message share this path, so a fault without a `method` hits both.
 */
const pathOf = (to: Conversation) =>
  `/api/v3/${partiesOf(to).side}/conversations/${partiesOf(to).contactId}/`;
/**
 * Only dispatches and doesn't wait for the request. Several calls in a row therefore put texts in
 * the queue while the first one is still on its way.
 */
const write = (client: Client, to: Conversation, body: string) =>
  client.store.dispatch(sendMessage({ data: { ...to, body } }));
const returned = (client: Client, to: Conversation) =>
  selectors.app.getReturnedMessages(client.state(), partiesOf(to).side, partiesOf(to).contactId);

/** This function and `inThread` return the oldest message first. */
const onServer = ({ ownerId, sitterId }: Conversation) =>
  control().marketplace.messagesBetween(String(ownerId), String(sitterId)).reverse();
/**
 * Copies the thread before reversing it, because `reverse` works in place and would otherwise
 * change the array that the selector returned from the store.
 */
function inThread(client: Client, to: Conversation) {
  const { side, contactId } = partiesOf(to);
  const getThread = side === 'owner' ? selectors.getOwnerConversation : selectors.getSitterConversation;
  return [...getThread(client.state(), contactId)].reverse();
}
/**
 * Keeps an entry for a message without a body, as `undefined`, so that a surplus message can't go
 * unnoticed in a comparison.
 */
const bodies = (messages: readonly object[]) =>
  messages.map((message) => ('body' in message ? message.body : undefined));

describe('texts', () => {
  test('1,000 texts each arrive once and in order, or return to the message box, whatever the server does', async () => {
    const { client, toAda, toAdaAsSitter, toGus } = await signedIn();
    const conversations = [toAda, toAdaAsSitter, toGus];
    // A fixed seed gives the same plan in each run, so a failure can be repeated. The products
    // stay far below 2^53 and are therefore exact. The first draw is 20,261 × 48,271 =
    // 978,018,731, and the remainder by 3 is 2, so text 0 goes to Gus. The next is 1,809,152,100,
    // whose remainder by 20 is 0, so that text is refused. The seed must not be 0, because it
    // would stay 0.
    let seed = 20_261;
    const below = (limit: number) => {
      seed = (seed * 48_271) % 2_147_483_647;
      return seed % limit;
    };
    // `faults.at` returns `undefined` for the draws 5 to 19, so about three texts in four meet no
    // fault. Texts with `refuse`, `fail` or `stall` must return to the message box. Those with
    // `late` or `stall a while` must still arrive.
    const faults = ['refuse', 'fail', 'stall', 'late', 'stall a while'] as const;
    const plan = Array.from({ length: 1000 }, (_, index) => ({
      body: String(index),
      to: conversations[below(3)],
      fault: faults.at(below(20)),
      delay: below(5),
    }));

    // Added after the sign-in, so that its requests aren't affected. From here on, each POST must
    // carry a planned text, because its body is the index into `plan`. The fault is armed just
    // before its own request leaves and works once, so it can't hit another text of the same
    // conversation.
    axios.interceptors.request.use((config) => {
      if (config.method !== 'post') return config;
      const { body, to, fault, delay } = plan[config.data.body];
      if (!fault) return config;
      const effect = fault === 'stall a while' ? 'stall' : fault;
      const end = control().fail({ method: 'POST', path: pathOf(to), effect, status: 500, delay, times: 1 });
      const abortController = new AbortController();
      // No timer is involved: once the request has reached the server, either the server goes on or the app gives up.
      if (effect === 'stall') {
        // Not awaited: the request leaves only after the interceptor has returned, so waiting here
        // for its arrival would never end. Once it is in the log, `stall` aborts it, and the app
        // gets no reply. `stall a while` lifts the fault instead, and the server carries the
        // request out.
        waitForRequest((request) => (request.body as { body?: string } | null)?.body === body).then(() =>
          fault === 'stall' ? abortController.abort() : end(),
        );
      }
      return { ...config, signal: abortController.signal };
    });
    for (const { to, body, delay } of plan) {
      write(client, to, body);
      // About one text in five is followed by a pause of one tick. The texts thus come in bursts,
      // and the queue grows while earlier ones are still under way.
      if (delay === 0) await nextTick();
    }
    await client.settled();

    const fails = ({ fault }: (typeof plan)[number]) => ['refuse', 'fail', 'stall'].includes(fault ?? '');
    for (const conversation of conversations) {
      const written = plan.filter(({ to }) => to === conversation);
      // `filter` keeps the order of writing. Comparing whole arrays therefore detects a lost text,
      // a duplicate and a wrong order in one step.
      const arrived = bodies(written.filter((message) => !fails(message)));
      expect(bodies(onServer(conversation))).toEqual(arrived);
      expect(bodies(inThread(client, conversation))).toEqual(arrived);
      expect(bodies(returned(client, conversation))).toEqual(bodies(written.filter(fails)));
    }
    // Five faults plus `undefined` make six different values. This guards the test itself: if the
    // seed or the odds change so that a fault is no longer drawn, it fails instead of silently
    // checking less.
    expect(new Set(plan.map(({ fault }) => fault)).size).toBe(faults.length + 1);
  }, 120_000);

  test('a text in flight delays the next text of its conversation, but no other conversation', async () => {
    const { client, toAda, toAdaAsSitter } = await signedIn();
    const release = control().fail({ path: pathOf(toAda), effect: 'stall', times: 1 });
    write(client, toAda, 'First');
    write(client, toAda, 'Second');
    write(client, toAdaAsSitter, 'Elsewhere');
    await client.until(() => inThread(client, toAdaAsSitter).length === 1);
    // The text to Ada as an owner goes through the sitter's side and isn't counted here. Its
    // arrival shows that the app had time to send `Second` too, so a count of one proves that
    // `Second` is waiting for `First`.
    expect(client.dispatched(actions.api.owner.createConversation)).toHaveLength(1);
    release();
    await client.settled();
    expect(bodies(onServer(toAda))).toEqual(['First', 'Second']);
    expect(selectors.isInboxStale(client.state())).toBe(true);
  });

  test('a text is sent with the id of the signed-in member, even if the conversation lacks it', async () => {
    const { client, toAda, toAdaAsSitter } = await signedIn();
    // The blank ids come after the spread and so replace those of the conversation. The expected
    // bodies have no `profileId` or `listingId`, and `toEqual` would report an empty string there,
    // so blank ids must be left out of the request.
    const unknown = { profileId: '', listingId: '' };
    write(client, { ...toAda, ...unknown, ownerId: '' }, 'Hi');
    write(client, { ...toAdaAsSitter, ...unknown, sitterId: '' }, 'Hi');
    await client.settled();
    const { ownerId: me, sitterId: ada } = toAda;
    const from = control()
      .requests.entries()
      .filter(({ method, path }) => method === 'POST' && path.includes('conversations'));
    const hi = { body: 'Hi', senderId: me, contactId: ada, recipientId: ada };
    expect(from.map(({ body }) => body)).toEqual([
      { ...hi, ownerId: me, sitterId: ada },
      { ...hi, ownerId: ada, sitterId: me },
    ]);
  });

  test('the message box takes over only the texts that it has read', async () => {
    const { client, toAda } = await signedIn();
    control().fail({ path: pathOf(toAda), effect: 'refuse' });
    write(client, toAda, 'Hello?');
    await client.settled();
    expect(client.toasts()).toEqual([NOT_SENT]);
    expect(selectors.isInboxStale(client.state())).toBe(false);

    // Taken before the second text is written. Both texts have the same body, so removing by body
    // would delete the second one too, although the message box has never read it.
    const seen = returned(client, toAda);
    write(client, toAda, 'Hello?');
    await client.settled();
    client.store.dispatch(removeFromOutbox({ data: { messages: seen } }));
    expect(bodies(returned(client, toAda))).toEqual(['Hello?']);
  });

  // Works for conversations in which the member is the owner. `forceReload` makes it ask the
  // server even if an earlier reply is still valid. It passes no cursor, so it asks for the latest
  // page, and a successful reply can settle which messages have arrived.
  const loadThread = (client: Client, to: Conversation) =>
    client.request(
      actions.api.owner.loadConversations({
        data: { contactId: to.sitterId },
        forceReload: true,
      }),
    );

  test('a text whose reply was lost is found even if the server does not say whether more pages follow', async () => {
    const { client, toAda } = await signedIn();
    write(client, toAda, 'First');
    await client.settled();
    await loadThread(client, toAda);
    control().dialect = { pages: 'bare' };
    loseReplyOnce();
    write(client, toAda, 'Hi');
    await client.settled();
    // Having no toast matters as much as having the text: the app must find `Hi` in the thread by
    // itself, without first telling the member that its fate is uncertain.
    expect([client.toasts(), bodies(inThread(client, toAda))]).toEqual([[], ['First', 'Hi']]);
  });

  test('a hotel’s sign-in page is not taken for the server’s reply', async () => {
    const { client, toAda } = await signedIn();
    jest.spyOn(axios, 'request').mockResolvedValue({ status: 200, data: '<html>Welcome</html>' });
    write(client, toAda, 'We have arrived');
    await client.settled();
    expect(inThread(client, toAda)).toEqual([]);
    // Brings back the real `axios.request`. Only a genuine reply for the thread can show that the
    // text never arrived, since a status of 200 with a page of HTML proves nothing.
    jest.restoreAllMocks();
    await loadThread(client, toAda);
    expect(bodies(returned(client, toAda))).toEqual(['We have arrived']);
  });

  test('a text that a firewall has blocked returns to the message box, even if its thread is blocked too', async () => {
    const { client, toAda } = await signedIn();
    const body = '<html>Access denied</html>';
    // Without a `method`, the rule also blocks loading the thread. The app can't look the text up,
    // so the 403 itself must count as proof that it wasn't accepted.
    control().fail({ path: pathOf(toAda), effect: 'refuse', status: 403, body });
    write(client, toAda, 'Hello?');
    await client.settled();
    expect([bodies(returned(client, toAda)), client.toasts()]).toEqual([['Hello?'], [NOT_SENT]]);
  });

  /**
   * From now on, no sent message gets a reply, whether it arrives or not. Returns a function that makes these requests
   * fail.
   */
  function loseReplies(to: Conversation, arrives: boolean) {
    // The server stores the message but holds its reply for a minute, so the request ends by the
    // abort and not by an answer. If the message isn't to arrive, the interceptor below keeps the
    // request from leaving at all.
    control().fail({ method: 'POST', path: pathOf(to), effect: 'late', delay: 60_000 });
    const abortController = new AbortController();
    const { signal } = abortController;
    // Stands in for a request that never leaves, and rejects on the abort. The check of `aborted`
    // is needed for texts whose turn comes after the abort: the event has already fired by then,
    // and a new listener would wait forever.
    const never = () =>
      new Promise<never>((_, reject) =>
        signal.aborted ? reject() : signal.addEventListener('abort', reject),
      );
    axios.interceptors.request.use((config) => {
      if (config.method !== 'post') return config;
      return arrives ? { ...config, signal } : never();
    });
    return () => abortController.abort();
  }
  // One `Hi` has already been sent normally, so the thread holds an equal text in both cases. If
  // the request was carried out, the server has two of them, and only the second new `Hi` and
  // `Queued` return. Otherwise all three new texts do.
  test.each([
    ['never arrived', false, ['Hi', 'Hi', 'Queued']],
    ['was carried out', true, ['Hi', 'Queued']],
  ])(
    'if the app is closed during a request that %s, the message box gets the texts that the thread lacks',
    async (_fate, arrives, back) => {
      const { client, toAda } = await signedIn();
      write(client, toAda, 'Hi');
      await client.settled();
      const giveUp = loseReplies(toAda, arrives);
      for (const body of ['Hi', 'Hi', 'Queued']) write(client, toAda, body);
      await client.until(() => onServer(toAda).length === (arrives ? 2 : 1));
      await writeStoreNow();
      // From here on, the first run of the app must not write to the storage.
      AppConfig.storePersistor?.pause();
      // Comes after the storage has been paused, so the first run can't record that the request
      // has failed. The second run must find the text stored as still under way, as after a sudden
      // end of the app.
      giveUp();

      const restarted = await start();
      await restarted.open();
      await loadThread(restarted, toAda);
      // A text that was sent and isn't in the thread may still arrive.
      expect(bodies(returned(restarted, toAda))).toEqual(arrives ? back : []);
      // Two timeouts ahead, the text can no longer arrive, so a thread without it is proof. Before
      // that, the texts queued behind it are held back as well. After the restart the app sends
      // nothing by itself, which the last check confirms.
      setClockAhead(2 * ApiConfig.timeout);
      await loadThread(restarted, toAda);
      await restarted.settled();
      expect(bodies(returned(restarted, toAda))).toEqual(back);
      expect(restarted.dispatched(actions.api.owner.createConversation)).toEqual([]);
    },
  );

  test.each([
    ['', true],
    [', even if the phone still counted as offline', false],
  ])(
    'a queued text that was sent just before the app was closed does not return to the message box%s',
    async (_when, isConnected) => {
      const { client, toAda } = await signedIn();
      persistOutbox(client.store);
      client.store.dispatch(actions.app.updateConnectionStatus({ data: { isConnected } }));
      for (const body of ['First', 'Second']) write(client, toAda, body);
      while (onServer(toAda).length < 2) await nextTick();
      // From here on, the first run can't store anything more. The storage stays as it was when
      // both texts had reached the server, and the second run has to recognize them in the thread.
      // In the offline case the requests still get through, because only the app's own idea of the
      // connection has changed.
      jest.spyOn(keyValueStorage, 'setItem').mockResolvedValue();

      const restarted = await start();
      await restarted.open();
      await loadThread(restarted, toAda);
      expect(restarted.state().app.outbox).toEqual([]);
    },
  );

  test.each([
    ['arrives all the same', [], []],
    ['never arrives', ['Hi'], [NOT_SENT]],
  ])(
    'a text whose request has timed out stays out of the message box until it is known whether it %s',
    async (fate, back, toasts) => {
      const { client, toAda } = await signedIn();
      await loadThread(client, toAda);
      const giveUp = loseReplies(toAda, fate === 'arrives all the same');
      const arrive = control().fail({ method: 'POST', path: pathOf(toAda), effect: 'stall', times: 1 });
      write(client, toAda, 'Hi');
      // A text that never arrives is held back by the interceptor and doesn't reach the server's
      // log, so this case waits for the app's action instead.
      if (back.length)
        await client.until(() => client.dispatched(actions.api.owner.createConversation).length > 0);
      else await waitForRequest(({ body }) => Boolean(body));
      // One timeout ahead, the request is over, but the text may still come. The member is told of
      // the doubt and gets nothing back. Only the jump to two timeouts further down lets a thread
      // without the text decide.
      setClockAhead(ApiConfig.timeout);
      giveUp();
      await client.settled();
      expect([returned(client, toAda), client.toasts()]).toEqual([[], [texts.toast.messageInDoubt]]);

      arrive();
      if (!back.length) while (!onServer(toAda).length) await nextTick();
      setClockAhead(2 * ApiConfig.timeout);
      await loadThread(client, toAda);
      expect(bodies(returned(client, toAda))).toEqual(back);
      expect(client.toasts()).toEqual([texts.toast.messageInDoubt, ...toasts]);
      expect(selectors.app.getOutgoingTexts(client.state(), 'owner', toAda.sitterId)).toEqual([]);
    },
  );

  test.each([
    ['only later', false],
    ['before its request times out', true],
  ])(
    'a text whose reply is lost stays out of the message box if the thread shows it %s',
    async (_when, isLoaded) => {
      const { client, toAda } = await signedIn();
      await loadThread(client, toAda);
      const giveUp = loseReplies(toAda, true);
      write(client, toAda, 'Arrived & well');
      while (onServer(toAda).length < 1) await nextTick();
      // Here the thread shows the text while its own request is still waiting for a reply. The
      // failure that follows must neither return the text nor leave a second copy in the thread.
      if (isLoaded) await loadThread(client, toAda);
      giveUp();
      await client.settled();
      expect(returned(client, toAda)).toEqual([]);
      expect(bodies(inThread(client, toAda))).toEqual(['Arrived & well']);
    },
  );

  test.each([
    ['has arrived', true, []],
    ['never arrived', false, ['Thanks!']],
  ])(
    'a text that %s and whose reply is lost stays out of the message box while its thread can’t be loaded',
    async (_fate, arrives, back) => {
      const { client, toAda } = await signedIn();
      const [me, ada] = [toAda.ownerId, toAda.sitterId].map((id) =>
        control().marketplace.members.get(String(id)),
      );
      // An older text with the same body, which this test doesn't load before writing. In the case
      // that never arrived, the thread later shows one `Thanks!`, and the app must not take it for
      // the new one.
      control().make.message(me, ada, { by: 'owner', body: 'Thanks!', minutesAgo: 60 });
      const giveUp = loseReplies(toAda, arrives);
      const reconnect = control().fail({ method: 'GET', path: pathOf(toAda), effect: 'fail' });
      write(client, toAda, 'Thanks!');
      while (onServer(toAda).length < (arrives ? 2 : 1)) await nextTick();
      giveUp();
      await client.settled();
      expect([returned(client, toAda), client.toasts()]).toEqual([[], [texts.toast.messageInDoubt]]);
      expect(bodies(selectors.app.getOutgoingTexts(client.state(), 'owner', ada.id))).toEqual(['Thanks!']);

      reconnect();
      // The test itself asks only for the plans. Reloading the thread and settling the text is
      // left to the app, now that requests for the thread succeed again.
      await client.request(actions.api.plans.load());
      await client.settled();
      expect(bodies(returned(client, toAda))).toEqual(back);
    },
  );

  test.each([
    ['no reply', { effect: 'fail' }],
    ['a proxy’s error', { effect: 'refuse', status: 502, body: '<html>Bad Gateway</html>' }],
  ] as const)(
    'a text that has arrived and got %s counts as sent, without an error message',
    async (_what, fault) => {
      const { client, toAda } = await signedIn();
      await loadThread(client, toAda);
      // With `carriesOut`, the server stores the message although the app sees a failure. The
      // errors are compared with their count from before, so that only those of this text matter.
      control().fail({ ...fault, method: 'POST', path: pathOf(toAda), carriesOut: true, times: 1 });
      const errors = client.state().app.app.error.count;
      write(client, toAda, 'Arrived & well');
      await client.settled();
      expect([returned(client, toAda), bodies(inThread(client, toAda))]).toEqual([[], ['Arrived & well']]);
      expect([client.toasts(), client.state().app.app.error.count]).toEqual([[], errors]);
      expect(selectors.isInboxStale(client.state())).toBe(true);
    },
  );

  test('a 401 for the thread does not settle a text whose reply was lost', async () => {
    const { client, toAda } = await signedIn();
    await loadThread(client, toAda);
    control().fail({ method: 'POST', path: pathOf(toAda), effect: 'fail', carriesOut: true, times: 1 });
    // A 401 concerns the session and says nothing about the thread, so the text stays in doubt.
    // The 403 in the next test is a final answer, and there the text returns.
    control().fail({ method: 'GET', path: pathOf(toAda), effect: 'refuse', status: 401 });
    write(client, toAda, 'Arrived & well');
    await client.settled();
    expect([returned(client, toAda), client.toasts()]).toEqual([[], [texts.toast.messageInDoubt]]);
  });

  test('a text whose reply was lost returns to the message box if the server rejects its thread for good', async () => {
    const { client, toAda } = await signedIn();
    await loadThread(client, toAda);
    control().fail({ method: 'POST', path: pathOf(toAda), effect: 'fail', times: 1 });
    control().fail({ method: 'GET', path: pathOf(toAda), effect: 'refuse', status: 403 });
    write(client, toAda, 'Hello?');
    await client.settled();
    expect(bodies(returned(client, toAda))).toEqual(['Hello?']);
  });

  test.each(['before the text was sent', 'before the text’s reply was lost'])(
    'a text that has arrived stays out of the message box, even if a thread that was requested %s comes late and lacks it',
    async (moment) => {
      const { client, toAda } = await signedIn();
      const path = pathOf(toAda);
      const requestThread = () => {
        const { sitterId: contactId } = toAda;
        const load = actions.api.owner.loadConversations({ id: contactId, data: { contactId } });
        return delayReplies({ client, control }, { path, effect: 'late' }, { ...load, forceReload: true });
      };
      write(client, toAda, 'Earlier');
      await client.settled();
      await loadThread(client, toAda);
      // Removes the request for `Earlier` from the log. Otherwise the wait for a request with a
      // body would end at once, before `Hi` has reached the server.
      control().requests.clear();
      const giveUp = loseReplies(toAda, true);
      const release = control().fail({ method: 'POST', path, effect: 'stall', times: 1 });
      let deliverThread = moment === 'before the text was sent' ? await requestThread() : undefined;
      write(client, toAda, 'Hi');
      await waitForRequest(({ body }) => Boolean(body));
      // Requests the thread now only if that hasn't happened before the text was sent. Either way
      // the server answers while `Hi` is stalled, so the reply lacks it. It is delivered after
      // `Hi` has been stored, and must not count as proof, because it was requested before the
      // text's reply was lost.
      deliverThread ??= await requestThread();
      control().fail({ method: 'GET', path, effect: 'fail' });
      giveUp();
      await client.until(() => client.toasts().length > 0);
      release();
      while (onServer(toAda).length < 2) await nextTick();
      await deliverThread();
      expect(returned(client, toAda)).toEqual([]);
    },
  );

  test('of two equal texts, the one that never arrived returns to the message box, though the thread shows the other', async () => {
    const { client, toAda } = await signedIn();
    await loadThread(client, toAda);
    control().fail({ method: 'POST', path: pathOf(toAda), effect: 'fail', times: 1 });
    const reconnect = control().fail({ method: 'GET', path: pathOf(toAda), effect: 'fail' });
    write(client, toAda, 'Hello?');
    await client.settled();

    // The second text is stored, but its reply is held back. The first load of the thread then
    // shows one `Hello?` that could be either text. Only the reply tells the app that it is the
    // second one, so the first must not be settled before that.
    const deliverReply = control().fail({
      method: 'POST',
      path: pathOf(toAda),
      effect: 'late',
      delay: 60_000,
    });
    write(client, toAda, 'Hello?');
    while (onServer(toAda).length < 1) await nextTick();
    reconnect();
    // Once before the reply, and once after it.
    await loadThread(client, toAda);
    deliverReply();
    await client.settled();
    setClockAhead(2 * ApiConfig.timeout);
    await loadThread(client, toAda);
    await client.settled();
    expect(bodies(returned(client, toAda))).toEqual(['Hello?']);
    expect(bodies(inThread(client, toAda))).toEqual(['Hello?']);
  });

  const broken = () => {
    throw new Error('broken');
  };
  // `mockImplementationOnce` breaks a single call, so `Two` runs through the real code. `One` is
  // looked for only after the clock has moved and the thread has been refreshed, when the thread
  // can prove that it is missing.
  test.each([
    [
      'before a text is sent',
      () => jest.spyOn(selectors.app, 'getNewestKnownMessageId').mockImplementationOnce(broken),
    ],
    [
      'while a text is sent',
      () => jest.spyOn(conversations, 'conversationWith').mockImplementationOnce(broken),
    ],
  ])('an exception %s does not block the queue', async (_when, breakOnce) => {
    const { client, toAda } = await signedIn();
    jest.spyOn(console, 'error').mockImplementation();
    breakOnce();
    write(client, toAda, 'One');
    write(client, toAda, 'Two');
    await client.settled();
    expect(bodies(onServer(toAda))).toEqual(['Two']);
    setClockAhead(2 * ApiConfig.timeout);
    await client.perform(actions.app.owner.refreshConversation({ data: { contactId: toAda.sitterId } }));
    await client.settled();
    expect(bodies(returned(client, toAda))).toEqual(['One']);
  });

  test('a text that was sent offline returns to the message box at once', async () => {
    const { client, toAda } = await signedIn();
    // The app knows that it is offline and every request fails, so the text needs neither a load
    // of the thread nor a later clock to return.
    client.store.dispatch(actions.app.updateConnectionStatus({ data: { isConnected: false } }));
    control().fail({ path: '*', effect: 'fail' });
    write(client, toAda, 'From the tunnel');
    await client.settled();
    expect(bodies(returned(client, toAda))).toEqual(['From the tunnel']);
  });

  test('a logout empties the queue, and the conversation is not blocked after the next sign-in', async () => {
    const { client, toAda } = await signedIn();
    const release = control().fail({ path: pathOf(toAda), effect: 'stall' });
    write(client, toAda, 'Under way');
    write(client, toAda, 'Queued');
    await waitForRequest(({ path }) => path === pathOf(toAda));
    await client.perform(actions.app.logout());
    // The server carries out `Under way` only after the logout. Its late end must not touch the
    // state of the next session, and `Queued` must never be sent.
    release();
    await client.settled();
    await client.signIn(ME);
    write(client, toAda, 'Back again');
    await client.settled();
    expect(bodies(onServer(toAda))).toEqual(['Under way', 'Back again']);
    expect(returned(client, toAda)).toEqual([]);
  });

  // Unsent texts outlive the end of a session, but only for the member who wrote them. After a
  // logout, the next member finds none, not even the draft that the still mounted scene saves a
  // moment later.
  test.each([
    ['the session’s end', ME, ['Typed', 'Refused', 'A review']],
    ['the session’s end', 'owner@example.com', []],
    ['a failed sign-in', ME, ['Typed', 'Refused', 'A review']],
    ['a failed sign-in', 'owner@example.com', []],
    ['a logout', 'owner@example.com', []],
  ])('after %s, %s finds these unsent texts: %j', async (end, member, found) => {
    const { client, ...conversations } = await signedIn();
    // Some scenes open a conversation without the member's own id.
    const toAda = { ...conversations.toAda, ownerId: '' };
    const type = () => client.store.dispatch(saveMessageDraft({ data: { ...toAda, body: 'Typed' } }));
    control().fail({ path: pathOf(toAda), effect: 'refuse' });
    write(client, toAda, 'Refused');
    type();
    const review = { assignmentId: '5', message: 'A review' };
    client.store.dispatch(actions.app.owner.updateReviewMessage({ data: review }));
    await client.settled();
    if (end === 'a logout') {
      await client.perform(actions.app.logout());
      // The conversation stays mounted for a moment after the logout.
      type();
    }
    await writeStoreNow();

    const restarted = await start();
    // Refusing to refresh the token ends the stored session, so the app opens at the sign-up flow.
    // In the case of a failed sign-in, the account request then fails once, and the texts must
    // survive that attempt too.
    control().fail({ path: '/api-token-refresh/', effect: 'refuse', status: 401, times: 1 });
    await restarted.open();
    expect(restarted.flow()).toBe(AVAILABLE_FLOWS.SIGN_UP);
    if (end === 'a failed sign-in') {
      control().fail({ path: '/api/v3/account/', effect: 'fail', times: 1 });
      await restarted.signIn(member);
      expect(restarted.flow()).toBe(AVAILABLE_FLOWS.SIGN_UP);
    }
    await restarted.signIn(member);
    const { messageDrafts, outbox, owner } = restarted.state().app;
    const reviews = Object.values(owner.reviews).map(({ message }) => message);
    expect([...Object.values(messageDrafts), ...bodies(outbox.filter(isText)), ...reviews]).toEqual(found);
  });
});

describe('photos', () => {
  /** As on Android, `fileSize` is the size of the original, not of the file that is read. */
  function sendPhoto(client: Client, to: Conversation, content: Buffer | Error, fileName?: string) {
    jest.spyOn(files, 'readAsBase64').mockImplementationOnce(async () => {
      if (content instanceof Error) throw content;
      return content.toString('base64');
    });
    // The number of photos sent so far is the last digit: the first gets `9000000`, the second
    // `9000001`. Later tests recognize a returned photo by this value in `tmpId`.
    const fileId = `900000${client.dispatched(actions.app.sendMessagePhoto).length}`;
    const data = { ...to, fileId, filePath: 'file:///photo', fileName, fileSize: 9_999_999 };
    return client.perform(actions.app.sendMessagePhoto({ data }));
  }
  const storedPhotos = (to: Conversation) =>
    onServer(to).map(({ photo }) => control().marketplace.uploads.find(photo?.id ?? '')?.content);
  const piecesHeader = (name: string) =>
    control()
      .requests.entries()
      .flatMap(({ path, headers }) => (path === UPLOAD ? [headers[name]] : []));

  // The pieces are cut from the base64 text, which has 4 characters for every 3 bytes or part of
  // them, and hold at most 1,048,576 characters. 786,432 bytes fill one piece exactly, with no
  // empty one after it. One byte more gives 1,048,580 characters and a second piece, and 2,249,999
  // bytes give 3,000,000 characters in three. The headers name the end of each piece. Names are
  // percent-encoded and get `.jpeg` if they have no extension.
  test.each([
    [786_432, 'Rex at the café [1].png', ['1048576'], /^Rex%20at%20the%20caf%C3%A9%20%5B1%5D\.png$/],
    [786_433, 'IMG_7', ['1048576', '1048580'], /^IMG_7\.jpeg$/],
    [2_249_999, undefined, ['1048576', '2097152', '3000000'], /^\d{1,7}\.jpeg$/],
  ])('a photo of %i bytes with the name %s is uploaded completely', async (size, fileName, ends, name) => {
    const { client, toAda } = await signedIn();
    const content = randomBytes(size);
    await sendPhoto(client, toAda, content, fileName);
    await client.settled();
    expect(piecesHeader('x-file-chunk')).toEqual(ends);
    expect(piecesHeader('x-file-name')).toEqual(ends.map(() => expect.stringMatching(name)));
    expect(storedPhotos(toAda).map((stored) => stored?.equals(content))).toEqual([true]);
  });

  test('a photo shows at once, delays no text, is not persisted, and is replaced by the server’s message', async () => {
    const { client, toAda } = await signedIn();
    const content = randomBytes(30);
    const source = content.toString('base64');
    const release = control().fail({ path: UPLOAD, effect: 'stall' });
    // Not awaited, because the upload is stalled. The next line checks the thread without giving
    // the app another turn, so the photo must be shown synchronously.
    sendPhoto(client, toAda, content);
    expect(inThread(client, toAda)).toMatchObject([{ type: 'message-photo', sentBy: 'me', uploading: true }]);

    write(client, toAda, 'Meanwhile');
    await client.until(() => inThread(client, toAda).length === 2);
    expect(inThread(client, toAda)[0].photo).toMatchObject({ uploading: true, source });
    await writeStoreNow();
    const stored = Array.from({ length: localStorage.length }, (_, at) =>
      localStorage.getItem(localStorage.key(at) ?? ''),
    ).join();
    // The stored text proves that the store was really written. Without it, the missing photo data
    // would prove nothing.
    expect([stored.includes('Meanwhile'), stored.includes(source)]).toEqual([true, false]);

    release();
    await client.settled();
    expect(inThread(client, toAda).map(({ id }) => id)).toEqual(onServer(toAda).map(({ id }) => id));
    expect(bodies(onServer(toAda))).toEqual(['Meanwhile', '']);
  });

  test('a photo uploads while a text is in flight, and its message follows that text', async () => {
    const { client, toAda } = await signedIn();
    const release = control().fail({ path: pathOf(toAda), effect: 'stall', times: 1 });
    write(client, toAda, 'Look');
    // Can be awaited although the text is stalled, because the photo's message is then only
    // queued. The single `createConversation` on the next line is that of the text.
    await sendPhoto(client, toAda, randomBytes(30));
    expect(client.dispatched(actions.api.owner.createConversation)).toHaveLength(1);
    release();
    await client.settled();
    expect(onServer(toAda).map(({ type }) => type)).toEqual(['message', 'message-photo']);
  });

  test('loading the thread during an upload neither removes the photo nor uses it as the cursor', async () => {
    const { client, toAda } = await signedIn();
    const refresh = () =>
      client.perform(actions.app.owner.refreshConversation({ data: { contactId: toAda.sitterId } }));
    write(client, toAda, 'Earlier');
    await client.settled();
    // A message of the member's own can be the cursor only once it is read. The first refresh has
    // nothing loaded and sends no cursor. The second must continue after `Earlier`, although the
    // uploading photo is newer, because the server doesn't know the photo's temporary id.
    onServer(toAda)[0].isRead = true;
    const release = control().fail({ path: UPLOAD, effect: 'stall' });
    sendPhoto(client, toAda, randomBytes(30));
    await refresh();
    await refresh();
    const loads = control()
      .requests.entries()
      .filter(({ method, path }) => method === 'GET' && path === pathOf(toAda));
    expect(loads.map(({ query }) => query.starting_after)).toEqual([undefined, onServer(toAda)[0].id]);
    expect(inThread(client, toAda)).toMatchObject([{ body: 'Earlier' }, { uploading: true }]);
    release();
    await client.settled();
    await refresh();
    expect(inThread(client, toAda).map(({ id }) => id)).toEqual(onServer(toAda).map(({ id }) => id));
  });

  test('a photo that was uploading when the app was closed returns to the message box', async () => {
    const { client, toAda } = await signedIn();
    control().fail({ path: UPLOAD, effect: 'stall' });
    sendPhoto(client, toAda, randomBytes(30));
    await writeStoreNow();
    AppConfig.storePersistor?.pause();
    const restarted = await start();
    await restarted.open();
    expect(returned(restarted, toAda)).toMatchObject([{ tmpId: '9000000' }]);
  });

  test('after an exception before its message is sent, a photo does not stay in the thread as if sent', async () => {
    const { client, toAda } = await signedIn();
    jest.spyOn(console, 'error').mockImplementation();
    jest.spyOn(selectors.app, 'getNewestKnownMessageId').mockImplementationOnce(() => {
      throw new Error('broken');
    });
    await sendPhoto(client, toAda, randomBytes(30));
    await client.settled();
    await client.perform(actions.app.owner.refreshConversation({ data: { contactId: toAda.sitterId } }));
    await client.settled();
    expect([inThread(client, toAda), returned(client, toAda).length]).toEqual([[], 1]);
  });

  // Messages of photos have an empty body, so the text can't tell the two apart. The one in the
  // thread belongs to the second photo, and the first must return under its own id.
  test('a photo whose message was lost is not taken for the next one, which has arrived', async () => {
    const { client, toAda } = await signedIn();
    const load = actions.api.owner.loadConversations({
      data: { contactId: toAda.sitterId },
      forceReload: true,
    });
    await client.request(load);
    control().fail({ method: 'POST', path: pathOf(toAda), effect: 'fail', times: 1 });
    const reconnect = control().fail({ method: 'GET', path: pathOf(toAda), effect: 'fail' });
    await sendPhoto(client, toAda, randomBytes(30));
    await client.settled();
    await sendPhoto(client, toAda, randomBytes(30));
    await client.settled();
    expect(onServer(toAda)).toHaveLength(1);
    reconnect();
    await client.request(load);
    await client.settled();
    expect(returned(client, toAda)).toMatchObject([{ tmpId: '9000000' }]);
    expect(inThread(client, toAda).map(({ id }) => id)).toEqual([onServer(toAda)[0].id]);
  });

  test('two photos at the same time arrive in their own threads', async () => {
    const { client, toAdaAsSitter, toGus } = await signedIn();
    // 800,000 bytes make 1,066,668 characters of base64, so each photo needs two pieces. The
    // uploads run at the same time, and comparing the stored bytes shows whether pieces were mixed
    // up.
    const sent = [toAdaAsSitter, toGus].map((to) => ({ to, content: randomBytes(800_000) }));
    await Promise.all(sent.map(({ to, content }) => sendPhoto(client, to, content)));
    await client.settled();
    for (const { to, content } of sent) {
      expect(storedPhotos(to).map((stored) => stored?.equals(content))).toEqual([true]);
      expect(inThread(client, to)).toMatchObject([{ id: onServer(to)[0].id }]);
    }
  });

  const twoPieces = randomBytes(800_000);
  // The last column is the number of upload requests expected. A piece that fails isn't sent
  // again, and the second piece isn't sent after it, so the count stays at 1. Faults of the
  // message come after both pieces.
  test.each([
    ['its file is gone', new Error('No such file'), null, 0],
    ['its file is empty', Buffer.alloc(0), null, 0],
    ['the token is rejected', twoPieces, { path: TOKEN, effect: 'refuse' }, 0],
    ['the token request gets no reply', twoPieces, { path: TOKEN, effect: 'fail' }, 0],
    ['a piece is rejected', twoPieces, { path: UPLOAD, effect: 'refuse' }, 1],
    ['a piece gets no reply', twoPieces, { path: UPLOAD, effect: 'fail' }, 1],
    ['its message is rejected', twoPieces, { path: '*/conversations/*', effect: 'refuse' }, 2],
    ['its message gets no reply', twoPieces, { path: '*/conversations/*', effect: 'fail' }, 2],
  ] as const)(
    'a photo leaves the thread and is reported once if %s',
    async (_case, content, rule, pieces) => {
      const { client, toAdaAsSitter: to } = await signedIn();
      const errors = () => selectors.app.getApp(client.state()).error.count;
      const errorsBefore = errors();
      if (rule) control().fail({ ...rule, times: 1 });
      expect(await sendPhoto(client, to, content)).not.toBeNull();
      await client.settled();

      // If the message got no reply, the photo returns to the message box, which reports it.
      const isReturned = rule?.path === '*/conversations/*' && rule.effect === 'fail';
      expect([inThread(client, to), onServer(to), returned(client, to).length]).toEqual([
        [],
        [],
        Number(isReturned),
      ]);
      expect(requests().filter((request) => request.endsWith(UPLOAD))).toHaveLength(pieces);
      // The shell would show a toast for each error that is counted.
      expect([errors() - errorsBefore, client.toasts()]).toEqual([
        0,
        isReturned ? [] : [texts.toast.photoNotSent],
      ]);

      // The fault worked only once, so this photo must go through. It shows that the failure
      // before has left nothing behind that blocks the conversation.
      await sendPhoto(client, to, randomBytes(30));
      await client.settled();
      expect(onServer(to)).toHaveLength(1);
    },
  );
});
