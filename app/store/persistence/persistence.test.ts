/*
 * Runs the real root reducer and redux-persist against the test environment's storage, and checks
 * what survives a restart. A restart is a second call of `start`, which builds a new store from
 * what the first one left in storage. Most tests follow the same path: dispatch actions, call
 * `writeStoreNow`, perhaps damage or replace the stored text, start again and compare states. The
 * planned writes and their timer live in the records module and are shared by all stores, so
 * pending writes must be finished before storage is cleared or swapped.
 */
import { legacy_createStore as createStore } from 'redux';
import { persistStore } from 'redux-persist';
import { actions, actionsSettings, settings } from '../../actions/actions';
import { AppConfig } from '../../config/AppConfig';
import { credentialStorage } from '../../platform/credentialStorage';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { createStorageInPieces, MAX_LENGTH_ON_ANDROID } from '../../platform/keyValueStorage/pieces';
import { androidStorage } from '../../testing/androidStorage';
import { createRootReducer } from '../root';
import * as credentials from './credentials';
import { writeStoreNow } from './records';

const { app } = actionsSettings;

/** Creates a store with the records in storage, and waits until all are restored. */
async function start() {
  const store = createStore(createRootReducer());
  // `writeStoreNow` flushes the persistor held here, so after a second start it no longer flushes
  // the earlier store.
  AppConfig.storePersistor = persistStore(store);
  await new Promise<void>((resolve) => {
    // Later state changes call `resolve` again, which has no effect. If a record were never
    // restored, the promise would stay open and the test would time out.
    store.subscribe(() => store.getState().app.app.initialized && resolve());
  });
  return store;
}

/**
 * Gives redux-persist time to hand its changes to the records. It is far shorter than the two
 * seconds after which planned writes run, so they are still pending afterwards.
 */
const waitForWrites = () => new Promise((resolve) => setTimeout(resolve, 50));

/** The contents of storage by record name. */
const stored = () =>
  Object.fromEntries(
    Array.from({ length: localStorage.length }, (_, index) => localStorage.key(index) ?? '').map((key) => [
      key.replace('persist:', ''),
      localStorage.getItem(key) ?? '',
    ]),
  );

/** Copies of storage from before `work` and after each of its writes: any of them may be what the next start finds. */
async function snapshotsDuring(work: () => Promise<void>) {
  const snapshots = [stored()];
  // The real functions are taken before the spies replace them. Otherwise the mocks would call
  // themselves without end.
  const { setItem, removeItem } = keyValueStorage;
  // The argument is evaluated first, so the change has already been started when the copy is
  // taken. The copy shows it because the storage is changed before the returned promise settles.
  const noted = (change: Promise<void>) => {
    snapshots.push(stored());
    return change;
  };
  jest.spyOn(keyValueStorage, 'setItem').mockImplementation((key, text) => noted(setItem(key, text)));
  jest.spyOn(keyValueStorage, 'removeItem').mockImplementation((key) => noted(removeItem(key)));
  await work();
  // This also restores spies that the caller set up before.
  jest.restoreAllMocks();
  return snapshots;
}

async function startWith(snapshot: ReturnType<typeof stored>) {
  // Writes still pending from the previous store must land before storage is cleared, or they
  // would later overwrite parts of the snapshot.
  await writeStoreNow();
  localStorage.clear();
  for (const [name, text] of Object.entries(snapshot)) {
    // `stored` cut off the prefix, so it is put back here: "kwk_api" becomes "persist:kwk_api".
    // Other names are used as they are.
    localStorage.setItem(name.startsWith('kwk') ? `persist:${name}` : name, text);
  }
  return (await start()).getState();
}

/**
 * JSON within JSON, as records are stored: the outer object maps each field to the JSON text of
 * its value. The token is plain text here.
 */
const olderRecord = JSON.stringify({ session: JSON.stringify({ token: 'older-secret' }) });

const conversation = { contactType: 'owner', ownerId: 'anna', sitterId: 'me' } as const;

const signIn = { type: settings.session.create.SUCCESS, data: { token: 'session-secret' } };

beforeEach(() => localStorage.clear());
// The order matters: the real functions return first, then redux-persist hands over its last
// changes, then they are written. No timer is left to write into the storage of the next test.
afterEach(async () => {
  jest.restoreAllMocks();
  await waitForWrites();
  await writeStoreNow();
});

test('a restart restores the member, the settings, the location and the experiment override, but no toasts, errors or connection state', async () => {
  const store = await start();
  store.dispatch(signIn);
  store.dispatch({ type: settings.account.loadSettings.SUCCESS, data: { firstName: 'Ada' } });
  store.dispatch(actions.app.settings.introViewed());
  store.dispatch(actions.app.changeExperimentOverride());
  store.dispatch(actions.app.updateLocation({ data: { latitude: 1, longitude: 2 } }));
  store.dispatch(actions.app.showToastMessage({ data: { message: 'Saved' } }));
  store.dispatch(actions.app.updateConnectionStatus({ data: { isConnected: false } }));
  store.dispatch({ type: settings.plans.load.ERROR, error: 'Network Error' });
  await writeStoreNow();

  const { app: client, api, settings: phone } = (await start()).getState();
  expect(api.session.token).toBe('session-secret');
  expect(api.account.settings.firstName).toBe('Ada');
  expect(phone.introShown).toBe(true);
  // The toast, the error and the lost connection were all set above, so these initial values show
  // that they were not restored.
  expect(client.app).toMatchObject({
    experimentOverride: 'control',
    location: { latitude: 1, longitude: 2 },
    toast: { message: '', time: null },
    error: { count: 0 },
    isConnected: true,
  });
});

test('a restart restores the sits of both sides, but no conversations', async () => {
  const store = await start();
  const sit = { id: '1', startDate: '2030-06-20' };
  const page = { data: { results: [{ id: 'm', sentBy: 'contact', senderId: 'anna' }] } };
  for (const side of [settings.owner, settings.sitter]) {
    store.dispatch({ type: side.loadConfirmedAssignments.SUCCESS, data: { upcoming: [sit], past: [sit] } });
    store.dispatch({ type: side.loadConversations.SUCCESS, ...page, requestData: { contactId: 'anna' } });
  }
  await writeStoreNow();

  const { owner, sitter } = (await start()).getState().api;
  expect(owner.assignments.data[1]).toMatchObject(sit);
  expect(sitter.assignments[1]).toMatchObject(sit);
  // The first load after a restart requests the first page.
  for (const { pastAssignments } of [owner, sitter]) {
    // The sit was sent as both upcoming and past. The list of past sits keeps its id, while the
    // sit itself is found under key 1 above.
    expect(pastAssignments.results).toEqual(['1']);
    expect(pastAssignments).not.toHaveProperty('pages');
  }
  for (const conversations of [owner.conversations, sitter.conversations]) expect(conversations).toEqual({});
  expect(owner.sitter.messages.anna).toEqual(sitter.owner.messages.anna);
  // The comparison before would also succeed if both messages were undefined, so the content is
  // checked too.
  expect(owner.sitter.messages.anna).toMatchObject({ id: 'm' });
});

test('credentials are encrypted in storage and restored after a restart; plain text of older versions is still read', async () => {
  // Each value ends in "-secret", so a single search through the whole storage finds any that was
  // written as plain text.
  const secrets = [
    signIn,
    { type: settings.account.loadWSToken.SUCCESS, data: { token: 'channel-secret' } },
    { type: app.getCookies.SUCCESS, data: { cookies: { sid: { value: 'cookie-secret' } } } },
    { type: app.authenticateWithGoogle.SUCCESS, data: { user: { idToken: 'google-secret' } } },
    { type: app.createAccountWithFacebook.SUCCESS, data: { accessToken: 'facebook-secret' } },
    actions.app.settings.setOriginAuthenticationToken({ data: { token: 'staff-secret' } }),
  ];
  const store = await start();
  for (const action of secrets) store.dispatch(action);
  await writeStoreNow();
  expect(JSON.stringify(stored())).not.toContain('-secret');

  const credentialsIn = (state: ReturnType<typeof store.getState>) => [
    state.api.session,
    state.api.account.wsToken,
    state.app.app.cookies,
    state.app.app.googleSignInUser,
    state.app.app.facebookRegistration,
    state.settings.originUserAuthenticationToken,
  ];
  // The first store is still in memory and serves as the expected result.
  expect(credentialsIn((await start()).getState())).toEqual(credentialsIn(store.getState()));

  localStorage.setItem('persist:kwk_api', olderRecord);
  expect((await start()).getState().api.session.token).toBe('older-secret');
  // Nothing is dispatched after this start. The token is still written again, because `readRecord`
  // leaves fields with credentials out of its `stored` map, so the next write treats them as
  // changed and encrypts them.
  await waitForWrites();
  await writeStoreNow();
  expect(stored().kwk_api).not.toContain('older-secret');
});

test('the store is initialized only after the slowest record was read', async () => {
  (await start()).dispatch(signIn);
  await writeStoreNow();
  const { getItem } = keyValueStorage;
  jest.spyOn(keyValueStorage, 'getItem').mockImplementation(async (key) => {
    // Delays a single record. If the store counted as initialized after the faster reads, the
    // token would still be empty below.
    if (key === 'persist:kwk_api') await new Promise((resolve) => setTimeout(resolve, 50));
    return getItem(key);
  });

  const { api, app: client } = (await start()).getState();
  expect(api.session.token).toBe('session-secret');
  expect(Object.keys(client.app.initializedStores)).toHaveLength(7);
});

test('a write returns the same state, and skips the records of unchanged trees', async () => {
  const store = await start();
  // Brings all records up to date, so that the next write has just one changed field to find.
  await writeStoreNow();
  store.dispatch(actions.app.settings.introViewed());
  const before = store.getState();
  const setItem = jest.spyOn(keyValueStorage, 'setItem');
  await writeStoreNow();
  expect(setItem.mock.calls.map(([key]) => key)).toEqual(['persist:kwk_settings']);
  // Identity, not equality: a write must not replace the state object, which would make
  // subscribers see a change.
  expect(store.getState()).toBe(before);
});

test('after the app is killed during a write, each tree is restored as it was before or after the change', async () => {
  const store = await start();
  // Puts the same mark into six places of the state, so that a restored state tells for each place
  // which version it comes from.
  const change = async (mark: string) => {
    const upcoming = [{ id: '1', startDate: mark }];
    store.dispatch({ type: settings.session.create.SUCCESS, data: { token: mark } });
    store.dispatch({ type: settings.owner.loadConfirmedAssignments.SUCCESS, data: { upcoming } });
    store.dispatch({ type: settings.sitter.loadConfirmedAssignments.SUCCESS, data: { upcoming } });
    store.dispatch({ type: app.authenticateWithApple.SUCCESS, data: { user: mark } });
    store.dispatch({ type: app.getCookies.SUCCESS, data: { cookies: { sid: { value: mark } } } });
    store.dispatch(actions.app.settings.updateReviewPopupShownDate({ data: { date: mark } }));
    await writeStoreNow();
  };
  const [before, after] = ['2030-01-01', '2030-02-02'];
  await change(before);

  const changedTrees = [];
  // All copies are taken before the first of them is started, since the awaited list is evaluated
  // once. The starts therefore use the real storage functions again.
  for (const snapshot of await snapshotsDuring(() => change(after))) {
    const { api, app: client, settings: phone } = await startWith(snapshot);
    const marks = [
      api.session.token,
      api.owner.assignments.data[1].startDate,
      api.sitter.assignments[1].startDate,
      client.app.appleSignInUser,
      client.app.cookies.sid.value,
      phone.reviewPopupLastShown,
    ];
    for (const mark of marks) expect([before, after]).toContain(mark);
    changedTrees.push(marks.filter((mark) => mark === after).length);
  }
  // Seven copies: one from before the change and one after each of six writes. Each write brings
  // exactly one new mark, so the count rises by one. A number would be skipped if two of the marks
  // shared a record.
  expect(changedTrees).toEqual([0, 1, 2, 3, 4, 5, 6]);
});

test('an unreadable credential or record resets nothing else', async () => {
  const store = await start();
  store.dispatch(signIn);
  store.dispatch({ type: settings.account.loadSettings.SUCCESS, data: { firstName: 'Ada' } });
  store.dispatch(actions.app.settings.introViewed());
  await writeStoreNow();
  // One credential can't be decrypted, and one record is truncated.
  localStorage.setItem('persist:kwk_api', stored().kwk_api.replace(/sealed:../g, 'sealed:'));
  // Twenty characters are an unclosed JSON object, so `JSON.parse` throws and the read of this
  // record fails as a whole. The damaged credential above, in contrast, must cost no more than its
  // own field.
  localStorage.setItem('persist:kwk_app', stored().kwk_app.slice(0, 20));

  const { api, settings: phone } = (await start()).getState();
  expect(api.session).toEqual({ token: '', error: '' });
  expect(api.account).toMatchObject({ settings: { firstName: 'Ada' }, wsToken: {} });
  expect(phone.introShown).toBe(true);
});

test.each(['7', '{}', 'null', '[]', '"text"'])(
  'fields stored as %s are reset to the initial state',
  async (text) => {
    const trees = ({ api, app: client }: ReturnType<typeof store.getState>) => [
      api.account,
      api.session,
      // The initial address is null, so any stored value is valid.
      { ...api.owner, address: null },
      api.sitter,
      client.app.location,
    ];
    const store = await start();
    await writeStoreNow();
    for (const name of ['kwk_api', 'kwk_api_owner', 'kwk_api_sitter', 'kwk_app_combined']) {
      // The text is already JSON, so it becomes the field's stored text unchanged: with "7", each
      // field of the record is read as the number 7.
      const fields = Object.keys(JSON.parse(stored()[name])).map((field) => [field, text]);
      localStorage.setItem(`persist:${name}`, JSON.stringify(Object.fromEntries(fields)));
    }
    // Nothing was dispatched to the first store, so its state is the initial one.
    expect(trees((await start()).getState())).toEqual(trees(store.getState()));
  },
);

test('an invalid entry or slice is removed, and the rest of its record restored', async () => {
  await start();
  await writeStoreNow();
  // Replaces whole fields of a stored record and keeps the others. Values are serialised twice,
  // because a record holds the JSON text of each field.
  const damage = (name: string, fields: object) => {
    const texts = Object.entries(fields).map(([field, value]) => [field, JSON.stringify(value)]);
    const record = { ...JSON.parse(stored()[name]), ...Object.fromEntries(texts) };
    localStorage.setItem(`persist:${name}`, JSON.stringify(record));
  };
  const text = { contactType: 'sitter', ownerId: '1', sitterId: '2', body: 'Hello' };
  const good = { id: '5' };
  // The null in the list is dropped and the message kept. A 7 where the initial state has an
  // object makes `addMissingKeys` throw, and the slice falls back to its initial value.
  damage('kwk_app_combined', { outbox: [null, text], messageDrafts: 7, sitter: 7 });
  damage('kwk_api_owner', { applications: { data: { 4: null, 5: good } }, assignments: null });
  // In `owner`, `withoutBadEntries` starts at depth 3, reaches `pets` with 2 and drops key 12,
  // because an id must not hold a string. The list under 13 is reached with depth 1 and loses its
  // null.
  damage('kwk_api_sitter', {
    availabilities: [null, good],
    owner: { pets: { 12: '<html>', 13: [null, good] } },
  });

  const { app: client, api } = (await start()).getState();
  expect(client).toMatchObject({
    outbox: [text],
    messageDrafts: {},
    sitter: { applications: {} },
  });
  expect(api.owner).toMatchObject({ applications: { data: { 5: good } }, assignments: { data: {} } });
  // `toMatchObject` ignores additional keys, so the removed entry needs its own check.
  expect(api.owner.applications.data).not.toHaveProperty('4');
  expect(api.sitter.availabilities).toEqual([good]);
  expect(api.sitter.owner.pets).toEqual({ 13: [good] });
});

// The second key has 64 characters, so a check of the length alone would not tell that it is
// invalid.
test.each(['abcd', 'no key at all'.padEnd(64, '!')])(
  'the invalid encryption key %p is replaced',
  async (invalidKey) => {
    await credentialStorage.set('kwk_store_key', invalidKey);
    const sealed = (await credentials.createCipher()).encrypt('secret');
    // A second cipher must read the text of the first, which shows that the replacement key was
    // stored and not just kept in memory.
    expect((await credentials.createCipher()).decrypt(sealed)).toBe('secret');
  },
);

// The columns are the title, the number of failed reads, the decrypted text and the number of
// reported errors. After two failures the third read finds the old key. After three, a new key is
// made, which can't decrypt the older text.
test.each([
  ['fails only twice still gives its key', 2, 'secret', 0],
  ['keeps failing is reported, and gets a new key', 3, undefined, 1],
])('a credential storage that %s', async (_what, failures, found, reports) => {
  const sealed = (await credentials.createCipher()).encrypt('secret');
  const get = jest.spyOn(credentialStorage, 'get');
  // Each call queues one rejection. Once the queue is used up, the spy calls the real function
  // again.
  for (let failure = 0; failure < failures; failure += 1) get.mockRejectedValueOnce(new Error('busy'));
  const report = jest.spyOn(console, 'error').mockImplementation();
  const cipher = await credentials.createCipher();
  expect([cipher.decrypt(sealed), report.mock.calls.length]).toEqual([found, reports]);
  expect((await credentials.createCipher()).decrypt(cipher.encrypt('next'))).toBe('next');
});

test('credentials are not written if no key can be stored', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  jest.spyOn(credentialStorage, 'get').mockResolvedValue(null);
  jest.spyOn(credentialStorage, 'set').mockRejectedValue(new Error('broken'));
  // Undefined instead of plain text is what makes `createRecord` leave the credential out of the
  // stored record.
  expect((await credentials.createCipher()).encrypt('secret')).toBeUndefined();
});

test('a write planned before a logout does not store the session again', async () => {
  const store = await start();
  store.dispatch(signIn);
  // The write of the session is now planned, but its timer has not run yet.
  await waitForWrites();
  store.dispatch(actions.app.logout());
  localStorage.clear();
  // The planned write reads the values when it runs, not when it was planned. So it stores the
  // state after the logout.
  await writeStoreNow();
  expect((await start()).getState().api.session.token).toBe('');
});

test('a change is written after two seconds, even if further changes follow all the time', async () => {
  const store = await start();
  await waitForWrites();
  // Also clears the running timer. `planWrite` keeps a timer that already exists, and one started
  // with the real clock would not react to the fake time below.
  await writeStoreNow();
  jest.useFakeTimers();
  store.dispatch(signIn);
  // 40 rounds of 50 ms make 2000 ms, with a change in each. A timer that restarted at each change
  // would not have run by then.
  for (let time = 0; time < 2000; time += 50) {
    store.dispatch(actions.app.showToastMessage({ data: { message: 'Saved' } }));
    store.dispatch({ type: settings.account.loadCard.SUCCESS, data: { expiryYear: time } });
    jest.advanceTimersByTime(50);
  }
  // The timer starts when a change reaches `planWrite`, which may be slightly after the dispatch,
  // so a little more time is needed.
  jest.advanceTimersByTime(10);
  jest.useRealTimers();
  // `writeStoreNow` is deliberately not called before this start: the timer alone must have
  // written the session.
  expect((await start()).getState().api.session.token).toBe('session-secret');
});

describe('on Android, whose storage has limits', () => {
  const browser = { ...keyValueStorage };
  const android = androidStorage();
  // The functions are replaced within the shared object, because the records module holds a
  // reference to that same object.
  beforeEach(() => Object.assign(keyValueStorage, createStorageInPieces(android, MAX_LENGTH_ON_ANDROID)));
  afterEach(async () => {
    // Pending writes must still go to the Android storage, so they are finished before the
    // browser's functions return.
    await writeStoreNow();
    Object.assign(keyValueStorage, browser);
  });

  test('drafts are stored beside records of the server, and replace them if there is no room for both', async () => {
    let store = await start();
    const restart = async () => {
      await writeStoreNow();
      // `type` uses this variable, so later drafts are typed into the restarted store.
      store = await start();
      const { app: client, api } = store.getState();
      return [client.messageDrafts['sitter anna'], Object.keys(api.sitter.assignments)];
    };
    const type = (body: string) =>
      store.dispatch(actions.app.messages.saveMessageDraft({ data: { ...conversation, body } }));

    // About 5.9 × 2^20 characters. The short draft below fits beside them, but the long one adds
    // 2^18, which makes about 6.15 × 2^20 and is too much.
    const upcoming = [{ id: '1', startDate: 'x'.repeat(5.9 * 2 ** 20) }];
    store.dispatch({ type: settings.sitter.loadConfirmedAssignments.SUCCESS, data: { upcoming } });
    type('Dear Anna');
    expect(await restart()).toEqual(['Dear Anna', ['1']]);

    const longText = 'Dear Anna, '.padEnd(2 ** 18, '.');
    type(longText);
    // The first attempt to write the draft fails. `createRecord` then deletes the expendable
    // records and writes the draft again at once, so the sits are gone after the restart.
    const [typed, sits] = await restart();
    // Comparing to a boolean keeps the 262,144 characters of the draft out of a failure message.
    expect([typed === longText, sits]).toEqual([true, []]);
  });
});

describe('the session of an older layout', () => {
  async function migrate() {
    const store = await start();
    await writeStoreNow();
    store.dispatch({ type: settings.session.validate.SUCCESS, data: { token: 'older-secret' } });
    store.dispatch({ type: settings.account.loadSettings.SUCCESS, data: { firstName: 'Ada' } });
    await writeStoreNow();
    store.dispatch(actions.app.settings.introViewed());
    await writeStoreNow();
  }
  // Runs after the outer `beforeEach`, which clears storage, so the older record is there when the
  // test starts.
  beforeEach(() => localStorage.setItem('persist:kwk', olderRecord));

  test('survives a restart at any moment of its migration, and is then only in its new record', async () => {
    const snapshots = await snapshotsDuring(migrate);
    expect(stored().kwk).toBeUndefined();
    expect(stored().kwk_root).toBeDefined();
    for (const snapshot of snapshots.filter(({ kwk, kwk_root }) => kwk_root || !kwk)) {
      expect((await startWith(snapshot)).api.session.token).toBe('older-secret');
    }
  });

  test('stays in the older record as long as there is no key to encrypt it', async () => {
    // A credential that can't be encrypted is left out of the new record, so deleting the older
    // record now would lose the session.
    jest.spyOn(credentials, 'getCredentialCipher').mockResolvedValue(credentials.cipherWithoutKey);
    await migrate();
    expect(stored().kwk_api).not.toContain('older-secret');
    // The older record must be unchanged to the character, so that a later start with a key can
    // still migrate it.
    expect(stored().kwk).toBe(olderRecord);
    expect(stored().kwk_root).toBeUndefined();
  });
});
