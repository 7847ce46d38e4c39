import { AGREEMENT_PAGES } from '../../app/model/navigation/flows';
import type { SceneName } from '../../app/model/navigation/scenes';
import { englishTexts as texts } from '../../app/texts/english/englishTexts';
import type { PageEvent, Snapshot } from './types';

/** What a member must never read: a value that is none, or a gap that was not filled. */
export const LEAK = /\b(undefined|null|NaN|Invalid [dD]ate)\b|%s\b|\[object/;

/** The toasts and pages that say that the server has just done something. */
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
/** An answer that came this long before a toast, in ms, may be its cause although another came since. */
const CAUSE_TIME = 500;

export const WAY_OUT = /^(back|close|cancel|done)\b/i;
/** These hold the member on purpose. */
export const DEAD_ENDS: readonly SceneName[] = ['Maintenance', 'Upgrade'];

/** The app renews a session, and tries that again, by itself: as soon as the server answers anything. */
const TOKEN_REFRESH = '/api-token-refresh/';

type Reply = Extract<PageEvent, { kind: 'replied' }>;

/** What was to be deleted and isn't there has been deleted. */
const isAccepted = ({ method, status }: Reply) =>
  (status >= 200 && status < 300) || (method === 'DELETE' && status === 404);
const isChange = ({ method, address }: { method: string; address: string }) =>
  method !== 'GET' && address !== TOKEN_REFRESH;
const nameOf = ({ method, address }: { method: string; address: string }) =>
  `${method} ${address.split('?')[0].replace(/\/\d+/g, '/:id')}`;

function leaksOf({ text, events }: Snapshot): string[] {
  const told = events.flatMap((each) => (each.kind === 'shown' ? each.text : []));
  const asked = events.flatMap((each) => (each.kind === 'sent' ? decodeURIComponent(each.address) : []));
  return [...text.split('\n'), ...told, ...asked]
    .filter((line) => LEAK.test(line))
    .map((line) => `shows or asks for "${line.slice(0, 200)}"`);
}

/**
 * A second tap that comes after the first one's change has failed is a new try, and may send it again. So may a choice
 * that returns to an earlier value: changes that have waited their turn leave in one step. A heart is added to a list and
 * removed below it.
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
    if (each.kind === 'replied') hasFailed = !isAccepted(each);
    else if (sent.get(each.address) === JSON.stringify(each)) repeats.push(`sent twice: ${nameOf(each)}`);
    else sent.set(each.address, JSON.stringify(each));
  }
  return repeats;
}

/** Whatever the first tap has brought under the finger, the second one of a pair changes nothing. */
function secondTapsOf({ events }: Snapshot): string[] {
  const kinds = events.map(({ kind }) => kind);
  return events
    .slice(kinds.indexOf('tapped again') + 1, Math.max(0, kinds.indexOf('tap over')))
    .flatMap((each) => (each.kind === 'sent' && isChange(each) ? `a second tap sends ${nameOf(each)}` : []));
}

/** Whether it may show what became of the change: it asks for the same record, or for a list of those. */
function mayShowResultOf(change: Reply | undefined, { method, address }: Reply) {
  const [list] = change?.address.match(/\/[^/]+\/$/) ?? [];
  const sought = change?.address.match(/\/\d+\//g)?.at(-1) ?? list;
  return method === 'GET' && sought !== undefined && address.includes(sought);
}

/** Gives the check of what is wrong at once. It remembers the answers to changes, so each start of the app takes a new one. */
export function createFaultFinder(): (snapshot: Snapshot) => string[] {
  const replies: Reply[] = [];

  function falseSuccessOf(event: PageEvent): string[] {
    // After a failure the app looks whether the server has what the change wanted.
    if (event.kind === 'replied' && (event.method !== 'GET' || mayShowResultOf(replies.at(-1), event)))
      replies.push(event);
    if (event.kind !== 'shown' || !SUCCESSES.has(event.text)) return [];
    const last = replies.at(-1);
    const causes = replies.filter((reply) => reply === last || event.at - reply.at < CAUSE_TIME);
    if (causes.some(isAccepted)) return [];
    return [`tells "${event.text}" after ${last ? `a failed ${nameOf(last)}` : 'no answer'}`];
  }

  return (snapshot) => [
    ...leaksOf(snapshot),
    ...repeatsOf(snapshot),
    ...secondTapsOf(snapshot),
    ...snapshot.events.flatMap(falseSuccessOf),
  ];
}

/** A page over another needs a control that closes it: iOS has no back button of its own. */
function hasWayOut({ scene, depth, isDialog, targets }: Snapshot) {
  // The code of conduct is left by reading it to its end.
  if (DEAD_ENDS.includes(scene) || scene === 'CodeOfConduct') return true;
  if (isDialog || depth === 1 || AGREEMENT_PAGES.includes(scene)) return targets.length > 0;
  return targets.some(({ kind, name }) => kind === 'tab' || WAY_OUT.test(name));
}

/** What may be so for a moment, and is a fault when it lasts although nothing is under way. */
export function findStandstill(snapshot: Snapshot): string | undefined {
  if (snapshot.hasOpenRequests) return undefined;
  if (!snapshot.text.trim() && !snapshot.hasPicture) return 'blank screen';
  if (!hasWayOut(snapshot)) return 'no way out';
  return snapshot.hasLoader ? 'a loader that waits for nothing' : undefined;
}
