/*
 * Measures what the app's real root reducer and persistence cost with a large state, in Node and
 * with a map in place of the browser's storage. It fills a store with listings and conversations,
 * then times a small action, the write after one new message, and a second start that reads the
 * records back. The order matters: the writes of the filling must be over before the counter is
 * reset, and the second start needs the records that the first store has written.
 */
import { legacy_createStore as createStore } from 'redux';
import { persistStore } from 'redux-persist';
import { actions, settings } from '../../app/actions/actions';
import { AppConfig } from '../../app/config/AppConfig';
import { writeStoreNow } from '../../app/store/persistence/records';
import { createRootReducer } from '../../app/store/root';
import { storageOf } from '../../app/testing/localStorage';

const LISTINGS = 1000;
const CONTACTS = 50;
const MESSAGES_EACH = 100;
const ACTIONS = 2000;

const storage = new Map<string, string>();
let written = 0;
const localStorage = storageOf(storage);
/**
 * Keeps the original function, because the replacement would otherwise call itself. The
 * replacement counts the characters of each value, without its key.
 */
const { setItem } = localStorage;
localStorage.setItem = (key, text) => {
  written += text.length;
  setItem(key, text);
};
Object.defineProperty(globalThis, 'localStorage', { value: localStorage });

const list = <Item>(length: number, make: (index: number) => Item) =>
  Array.from({ length }, (_, i) => make(i));
/**
 * 70 characters repeated 12 times make 840. Each listing holds the text twice, so 1,000 listings
 * carry about 1.7 million characters of it.
 */
const lorem = 'A sunny home by the river with two friendly dogs who love long walks. '.repeat(12);

const listing = (index: number) => ({
  id: `${index}`,
  title: `Home ${index}`,
  introduction: lorem,
  responsibilities: lorem,
  user: { id: `owner-${index}`, firstName: 'Ada', isActive: true },
  location: { name: 'Bath', countryName: 'United Kingdom', coordinates: { lat: 51, lon: -2 } },
  photos: list(8, (photo) => ({ id: `${index}-${photo}`, publicId: `media/${index}/${photo}` })),
  animals: [{ slug: 'dog', count: 2 }],
  assignments: [{ id: `sit-${index}`, startDate: '2035-01-01', endDate: '2035-01-08' }],
});

/**
 * The index counts minutes after midnight, so message 99 is sent at 01:39 and the extra message
 * with index 100 at 01:40, as the newest.
 */
const message = (contact: number, index: number) => ({
  id: `${contact}-${index}`,
  senderId: `sitter-${contact}`,
  recipientId: 'me',
  sentBy: 'contact',
  type: 'message',
  subType: 'text',
  body: 'Could we talk about the dates tomorrow?',
  sendDate: new Date(Date.UTC(2030, 0, 1, 0, index)).toISOString(),
});

async function start() {
  const store = createStore(createRootReducer());
  AppConfig.storePersistor = persistStore(store);
  // The listener checks the state only after a dispatch, and resolves once the app counts as
  // initialized. Further calls of resolve have no effect.
  await new Promise<void>((resolve) => {
    store.subscribe(() => store.getState().app.app.initialized && resolve());
  });
  return store;
}

const waitForWrites = () => new Promise((resolve) => setTimeout(resolve, 200));

async function measure() {
  const store = await start();
  const listings = list(LISTINGS, listing);
  store.dispatch({ type: settings.owner.loadListings.SUCCESS, data: listings });
  store.dispatch({
    type: settings.search.loadListings.SUCCESS,
    data: { results: listings, total: LISTINGS },
    requestData: { searchType: 'default' },
  });
  for (let contact = 0; contact < CONTACTS; contact++) {
    store.dispatch({
      type: settings.owner.loadConversations.SUCCESS,
      data: { results: list(MESSAGES_EACH, (index) => message(contact, index)), count: MESSAGES_EACH },
      requestData: { contactId: `sitter-${contact}` },
    });
  }

  const toast = actions.app.showToastMessage({ data: { message: 'Saved' } });
  const from = performance.now();
  for (let count = 0; count < ACTIONS; count++) store.dispatch(toast);
  // The average in ms for one action. For example, 40 ms for 2,000 actions is 0.02 ms, printed as
  // 20.0 µs.
  const action = (performance.now() - from) / ACTIONS;

  // Lets the writes of the filling finish, so that the total covers all records and the counter
  // then starts at zero for the new message alone.
  await waitForWrites();
  await writeStoreNow();
  const whole = [...storage.values()].reduce((size, text) => size + text.length, 0);
  written = 0;
  store.dispatch({
    type: settings.owner.createConversation.SUCCESS,
    data: { ...message(0, MESSAGES_EACH), senderId: 'me', recipientId: 'sitter-0', sentBy: 'me' },
    requestData: { contactId: 'sitter-0' },
  });
  await waitForWrites();
  // The timer starts after the wait, so the time covers only this call. The counter also includes
  // what was written during the wait.
  const beforeWrite = performance.now();
  await writeStoreNow();
  const write = performance.now() - beforeWrite;
  const oneMessage = written;

  const beforeRestart = performance.now();
  // Creates a second store on the same map, so the time runs until the stored state is back and
  // the app is initialized.
  await start();
  const restart = performance.now() - beforeRestart;

  console.table({
    'one action through the store': { cost: `${(action * 1000).toFixed(1)} µs` },
    'reading everything back': { cost: `${restart.toFixed(1)} ms` },
    'all stored records': { cost: `${(whole / 1024).toFixed(0)} KB` },
    'written for one new message': { cost: `${(oneMessage / 1024).toFixed(0)} KB in ${write.toFixed(1)} ms` },
  });
  // Ends the process even if the stores still have timers pending.
  process.exit();
}

measure();
