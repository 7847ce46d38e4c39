import type { Store } from 'redux';
import { getLastRouteInActiveFlowScene } from '../../../app/model/navigation/navigationState';
import type { RootState } from '../../../app/store/types';
import type { PageEvent } from '../types';

export const events: PageEvent[] = [];
export const openRequests = new Set<object>();

const opened = new WeakMap<object, { method: string; address: string }>();

export const isSending = () =>
  [...openRequests].some((request) => (opened.get(request)?.method ?? 'GET') !== 'GET');

/**
 * Records the app's requests. The sandbox's log wouldn't do, because the browser repeats a request if its connection breaks.
 */
export function watchRequests(): void {
  const { open, send } = XMLHttpRequest.prototype;
  XMLHttpRequest.prototype.open = function (method: string, url: string | URL) {
    opened.set(this, { method, address: String(url).replace(location.origin, '') });
    open.call(this, method, String(url), true);
  };
  XMLHttpRequest.prototype.send = function (body) {
    const request = opened.get(this);
    if (request && !request.address.startsWith('/__sandbox/')) {
      events.push({ kind: 'sent', ...request, body: String(body ?? '') });
      openRequests.add(this);
      this.addEventListener('readystatechange', () => {
        if (this.readyState !== XMLHttpRequest.DONE) return;
        openRequests.delete(this);
        events.push({ kind: 'replied', ...request, status: this.status, at: performance.now() });
      });
    }
    send.call(this, body);
  };

  // Web pages load with `fetch`. Analytics events would too, but aren't needed here.
  const trueFetch = fetch;
  window.fetch = async (address, init) => {
    if (String(address).endsWith('/__sandbox/events')) return Response.json({});
    const reply = trueFetch(address, init);
    openRequests.add(reply);
    return reply.finally(() => openRequests.delete(reply));
  };
}

/** The data that React stores on an element, under a key with a random ending. */
export const getReactInternals = <Kept>(element: Element, prefix: string) =>
  element[Object.keys(element).find((key) => key.startsWith(prefix)) as keyof Element] as Kept | undefined;

type Fiber = { return: Fiber | null; memoizedProps: { store?: Store<RootState> } | null };

/** The app's store, once the app has rendered. */
export function readStore() {
  const appElement = document.querySelector('#root > div');
  let fiber = appElement && getReactInternals<Fiber>(appElement, '__reactFiber');
  while (fiber && !fiber.memoizedProps?.store) fiber = fiber.return;
  return fiber?.memoizedProps?.store;
}

let store: Store<RootState> | undefined;

/** Returns the store, and from then on records its toasts and scenes. */
export function getWatchedStore(): Store<RootState> | undefined {
  if (store) return store;
  store = readStore();
  if (store) watchStore(store);
  return store;
}

function watchStore({ getState, subscribe }: Store<RootState>) {
  const read = () => ({
    toast: getState().app.app.toast,
    scene: getLastRouteInActiveFlowScene(getState().navigation)?.routeName,
  });
  const record = (text?: string | null) =>
    text && events.push({ kind: 'shown', text, at: performance.now() });
  let known = read();
  subscribe(() => {
    const now = read();
    if (now.toast !== known.toast) record(now.toast.message);
    if (now.scene !== known.scene) record(now.scene);
    known = now;
  });
}
