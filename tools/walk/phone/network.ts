import { EventEmitter } from 'node:events';
import { type IncomingMessage, request } from 'node:http';
import { text } from 'node:stream/consumers';
import { complain } from './complaints';

const events = new EventEmitter().setMaxListeners(0);
const waiting = new Map<number, SentRequest>();
let lastId = 0;

type SentRequest = { method: string; url: string; headers: Record<string, string>; body?: string };

const fetchReply = ({ method, url, headers, body }: SentRequest) =>
  new Promise<IncomingMessage>((resolve, reject) => {
    if (new URL(url).hostname !== '127.0.0.1') throw new Error('Only the sandbox can be reached');
    // Without an agent each connection closes after its request.
    request(url, { method, headers, agent: false }, resolve).on('error', reject).end(body);
  });

/** Requests before the time `backAt`, in ms, fail. `listener` notifies the app of the state of its connection. */
export const connection = { backAt: 0, listener: (_state: { type: string }) => {} };

/** How many requests the app has sent since its start. */
export const countRequests = () => lastId;

async function exchange(id: number, sent: SentRequest) {
  const failed = (how: unknown) => complain(`${sent.method} ${new URL(sent.url).pathname} failed: ${how}`);
  let error: string | undefined;
  try {
    if (Date.now() < connection.backAt) throw new Error('No connection');
    const reply = await fetchReply(sent);
    const content = await text(reply);
    if (Number(reply.statusCode) >= 400) failed(`${reply.statusCode} ${content}`);
    events.emit('didReceiveNetworkResponse', [id, reply.statusCode, reply.headers, sent.url]);
    events.emit('didReceiveNetworkData', [id, content]);
  } catch (cause) {
    error = String(cause);
    failed(error);
  }
  events.emit('didCompleteNetworkResponse', [id, error, false]);
}

/** The native module that React Native's XMLHttpRequest uses. Requests wait for `exchangeRequests`. */
export const networking = {
  // biome-ignore lint/suspicious/noExplicitAny: the library's private call, with ten parameters
  sendRequest(...[method, , url, headers, body, , , , onId]: any[]) {
    lastId += 1;
    onId(lastId);
    waiting.set(lastId, { method, url, headers, body: body ?? undefined });
  },
  addListener(name: string, listener: () => void) {
    events.on(name, listener);
    return { remove: () => events.off(name, listener) };
  },
  abortRequest: (id: number) => void waiting.delete(id),
};

/**
 * Sends the waiting requests to the sandbox, one after another, and returns whether there were any. The clock stands still
 * meanwhile, so the order is the same in every run. The sandbox uses the same clock, so a reply that it delays never comes.
 */
export async function exchangeRequests(): Promise<boolean> {
  await new Promise(setImmediate);
  const requests = [...waiting];
  for (const [id, sent] of requests) if (waiting.delete(id)) await exchange(id, sent);
  return requests.length > 0;
}
