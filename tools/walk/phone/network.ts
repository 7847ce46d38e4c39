import { EventEmitter } from 'node:events';
import { type IncomingMessage, request } from 'node:http';
import { text } from 'node:stream/consumers';
import { complain } from './complaints';

const events = new EventEmitter().setMaxListeners(0);
const underWay = new Set<Promise<void>>();
let lastId = 0;

type Sent = { method: string; url: string; headers: Record<string, string>; body?: string };

const answerTo = ({ method, url, headers, body }: Sent) =>
  new Promise<IncomingMessage>((resolve, reject) => {
    if (new URL(url).hostname !== '127.0.0.1') throw new Error('Only the sandbox can be reached');
    // Without an agent no connection outlives its request.
    request(url, { method, headers, agent: false }, resolve).on('error', reject).end(body);
  });

async function exchange(id: number, sent: Sent) {
  const failed = (how: unknown) => complain(`${sent.method} ${new URL(sent.url).pathname} failed: ${how}`);
  let error: string | undefined;
  try {
    const answer = await answerTo(sent);
    const content = await text(answer);
    if (Number(answer.statusCode) >= 400) failed(`${answer.statusCode} ${content}`);
    events.emit('didReceiveNetworkResponse', [id, answer.statusCode, answer.headers, sent.url]);
    events.emit('didReceiveNetworkData', [id, content]);
  } catch (cause) {
    error = String(cause);
    failed(error);
  }
  events.emit('didCompleteNetworkResponse', [id, error, false]);
}

/** What React Native's own XMLHttpRequest sends through: a real connection, on which nothing times out. */
export const networking = {
  // biome-ignore lint/suspicious/noExplicitAny: the library's private call, with ten parameters
  sendRequest(...[method, , url, headers, body, , , , tellId]: any[]) {
    lastId += 1;
    tellId(lastId);
    const ended = exchange(lastId, { method, url, headers, body: body ?? undefined }).finally(() =>
      underWay.delete(ended),
    );
    underWay.add(ended);
  },
  addListener(name: string, listener: () => void) {
    events.on(name, listener);
    return { remove: () => events.off(name, listener) };
  },
  abortRequest() {},
};

/** Waits for the answers that are on their way, and tells whether there were any. */
export async function answersArrived(): Promise<boolean> {
  await new Promise(setImmediate);
  return (await Promise.all(underWay)).length > 0;
}
