import { AGREEMENT_PAGES } from '../../app/model/navigation/flows';
import type { SceneName } from '../../app/model/navigation/scenes';
import { englishTexts as texts } from '../../app/texts/english/englishTexts';
import type { PageEvent, Snapshot } from './types';

/** Texts that a member must never read, such as "undefined" or a placeholder without its value. */
export const LEAK = /\b(undefined|null|NaN|Invalid [dD]ate)\b|%s\b|\[object/;

/** The toasts and scenes that report the success of a change. */
export const SUCCESSES = new Set<string>([
  ...Object.entries(texts.toast)
    .filter(
      ([name]) =>
        !/error|invalid|missing|enterA|CanNot|Dont|copied|sessionEnded|inDoubt|notSent|Earlier/i.test(name),
    )
    .map(([, text]) => text),
  ...Object.values(texts.conversations.toast),
  ...(['SitterSitConfirmed', 'AssignmentConfirmed'] satisfies SceneName[]),
]);
/** In ms. A reply that came less than this before a toast may be its cause, although another reply came in between. */
const CAUSE_TIME = 500;

export const WAY_OUT = /^(back|close|cancel|done)\b/i;
/** Scenes that the member can't leave, on purpose. */
export const DEAD_ENDS: readonly SceneName[] = ['Maintenance', 'Upgrade'];

/** The app renews its token by itself, and repeats that request if it fails. So the request doesn't count as a change. */
const TOKEN_REFRESH = '/api-token-refresh/';

type Reply = Extract<PageEvent, { kind: 'replied' }>;

/** A deletion that gets a 404 has succeeded, because the record is gone. */
const isAccepted = ({ method, status }: Reply) =>
  (status >= 200 && status < 300) || (method === 'DELETE' && status === 404);
const isChange = ({ method, address }: { method: string; address: string }) =>
  method !== 'GET' && address !== TOKEN_REFRESH;
const nameOf = ({ method, address }: { method: string; address: string }) =>
  `${method} ${address.split('?')[0].replace(/\/\d+/g, '/:id')}`;

function leaksOf({ text, events }: Snapshot): string[] {
  const shown = events.flatMap((each) => (each.kind === 'shown' ? each.text : []));
  const requested = events.flatMap((each) => (each.kind === 'sent' ? decodeURIComponent(each.address) : []));
  return [...text.split('\n'), ...shown, ...requested]
    .filter((line) => LEAK.test(line))
    .map((line) => `shows or requests "${line.slice(0, 200)}"`);
}

/**
 * Finds changes that the app has sent twice in one step. Three cases are allowed:
 * - A second tap may send the change again if the first try has failed.
 * - After a 401 the app renews its token and sends the change again.
 * - If a member switches something on, off and on again, the queued changes may all be sent in one step, and the third is the
 *   same as the first. So only the latest request to an address is compared. A favourite is added at `…/favourites/` and
 *   removed at `…/favourites/7/`, so a request to the longer address also replaces one to the shorter.
 */
function repeatsOf({ events }: Snapshot): string[] {
  const sent = new Map<string, string>();
  const repeats: string[] = [];
  let hasFailed = false;
  for (const each of events) {
    if (each.kind === 'tapped again' && hasFailed) sent.clear();
    if (!('method' in each) || !isChange(each)) continue;
    for (const address of sent.keys())
      if (each.address !== address && each.address.startsWith(address)) sent.delete(address);
    if (each.kind === 'replied') {
      hasFailed = !isAccepted(each);
      if (each.status === 401) sent.delete(each.address);
    } else if (sent.get(each.address) === JSON.stringify(each)) repeats.push(`sent twice: ${nameOf(each)}`);
    else sent.set(each.address, JSON.stringify(each));
  }
  return repeats;
}

/** The second tap of a double tap must not send a change, even if the first one has opened something under the finger. */
function secondTapsOf({ events }: Snapshot): string[] {
  const kinds = events.map(({ kind }) => kind);
  return events
    .slice(kinds.indexOf('tapped again') + 1, Math.max(0, kinds.indexOf('tap over')))
    .flatMap((each) => (each.kind === 'sent' && isChange(each) ? `a second tap sends ${nameOf(each)}` : []));
}

/** Whether the request may be the delivery check of the change: it loads the same record, or a list of such records. */
function mayShowResultOf(change: Reply | undefined, { method, address }: Reply) {
  const [list] = change?.address.match(/\/[^/]+\/$/) ?? [];
  const sought = change?.address.match(/\/\d+\//g)?.at(-1) ?? list;
  return method === 'GET' && sought !== undefined && address.includes(sought);
}

/** Returns a function that finds faults in a snapshot. It remembers replies, so each start of the app needs a new one. */
export function createFaultFinder(): (snapshot: Snapshot) => string[] {
  const replies: Reply[] = [];

  function falseSuccessOf(event: PageEvent): string[] {
    // After a failure the app checks whether the change has taken effect all the same.
    if (event.kind === 'replied' && (event.method !== 'GET' || mayShowResultOf(replies.at(-1), event)))
      replies.push(event);
    if (event.kind !== 'shown' || !SUCCESSES.has(event.text)) return [];
    const last = replies.at(-1);
    const causes = replies.filter((reply) => reply === last || event.at - reply.at < CAUSE_TIME);
    if (causes.some(isAccepted)) return [];
    return [`shows "${event.text}" after ${last ? `a failed ${nameOf(last)}` : 'no reply'}`];
  }

  return (snapshot) => [
    ...leaksOf(snapshot),
    ...repeatsOf(snapshot),
    ...secondTapsOf(snapshot),
    ...snapshot.events.flatMap(falseSuccessOf),
  ];
}

/** A scene on top of another needs a control that closes it, because iOS has no system back button. */
function hasWayOut({ scene, depth, isDialog, targets }: Snapshot) {
  // The only button of the code of conduct is disabled until the end of its text is in view.
  if (DEAD_ENDS.includes(scene) || scene === 'CodeOfConduct') return true;
  if (isDialog || depth === 1 || AGREEMENT_PAGES.includes(scene)) return targets.length > 0;
  return targets.some(({ kind, name }) => kind === 'tab' || WAY_OUT.test(name));
}

/** Finds a state that is normal for a moment, but a fault if it lasts while no request is in flight. */
export function findStandstill(snapshot: Snapshot): string | undefined {
  if (snapshot.hasOpenRequests) return undefined;
  if (!snapshot.text.trim() && !snapshot.hasPicture) return 'blank screen';
  if (!hasWayOut(snapshot)) return 'no way out';
  return snapshot.hasLoader ? 'a loader that waits for nothing' : undefined;
}
