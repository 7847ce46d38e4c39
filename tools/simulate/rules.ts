import { isClosed } from '../../sandbox/marketplace/applications';
import { SUCCESSES } from '../wander/checks';
import type { LoggedRequest } from './connection';
import type { Comparison, RunResult } from './run';
import type { Outcome, Person, Writing } from './types';

/** A broken rule, and what shows it. */
export interface Finding {
  rule: string;
  shows: string;
}

const countMatches = (text: string, words: string) => text.split(new RegExp(`${words}\\b`)).length - 1;
const nameOf = ({ people }: RunResult, id: string) => people.find((person) => person.id === id)?.name ?? id;

/** What one app's own tree of the store holds: drafts, message boxes, and what waits to be sent. */
const unsentOf = ({ phones }: RunResult) => phones.map(({ app }) => JSON.stringify(app?.getUnsent() ?? {}));

/** These stand in the record of a sit, for everybody to read. */
const isPublic = ({ kind }: Writing) => kind === 'opinion' || kind === 'reply';

/** How often the words stand in what the marketplace has from one member for another. */
function arrivals({ marketplace }: RunResult, writing: Writing) {
  const { by, to, words } = writing;
  const between = marketplace.messages
    .all()
    .filter(({ ownerId, sitterId }) => [ownerId, sitterId].includes(by) && [ownerId, sitterId].includes(to));
  const places = isPublic(writing) ? marketplace.sits.all() : between.map(({ body }) => body);
  return countMatches(JSON.stringify(places), words);
}

/** How often the photo stands in the thread of the two. */
const photoArrivals = ({ marketplace }: RunResult, { by, to, words }: Writing) =>
  marketplace.messages.where(
    ({ photo, ownerId, sitterId }) =>
      [ownerId, sitterId].includes(by) &&
      [ownerId, sitterId].includes(to) &&
      String(photo && marketplace.uploads.find(photo.id)?.content) === words,
  ).length;

/** How often one of the two has said no to the other. */
const countDeclines = ({ marketplace }: RunResult, { by, to }: Writing) =>
  marketplace.applications.all().filter((application) => {
    const { ownerId, sitterId } = marketplace.partiesOf(application);
    return isClosed(application) && [ownerId, sitterId].includes(by) && [ownerId, sitterId].includes(to);
  }).length;

/** Of a change that has failed, one toast of success more than changes have succeeded in the same moment. */
const hasShownSuccess = ({ hasSucceeded, moment }: NonNullable<Outcome['ending']>) =>
  hasSucceeded ||
  moment.toasts.filter((text) => SUCCESSES.has(text)).length >
    (hasSucceeded === false ? moment.successes : 0);
/** A task ended in the same moment as a change that has succeeded: the toast of success is that one's, the error the task's. */
const isSuccessOfAnother = ({
  hasSucceeded,
  moment: { toasts, successes },
}: NonNullable<Outcome['ending']>) => {
  const done = toasts.filter((text) => SUCCESSES.has(text)).length;
  return hasSucceeded === undefined && done < toasts.length && done <= successes;
};
const describeOutcome = ({ phoneName, change, ending }: RunResult['outcomes'][number]) =>
  `${phoneName}'s phone, ${change}: ${JSON.stringify(ending?.moment.toasts)}`;

/** What an app can't know, and why. */
const KNOWN_LIMITS: {
  reason: string;
  applies(result: RunResult, comparison: Pick<Comparison, 'member'>): boolean;
}[] = [
  {
    reason: 'No push tells of what the same member has done on another phone.',
    applies: ({ signIns }, { member }) => new Set(signIns.get(member)).size > 1,
  },
];

/** Each phone has filters of its own. */
const RESULTS = 'results';
/** Only the member changes them, and each start of the app loads them; a newcomer's hearts come with the first page that has any. */
const ownListsOf = ({ hasNoContacts }: Person) => (hasNoContacts ? ['settings'] : ['favourites', 'settings']);
/** A late answer undoes nothing. */
const isMereDelay = ({ effect, request }: LoggedRequest) =>
  !request.noReplyReason &&
  (!effect || effect === 'is answered late' || (effect === 'arrives late' && request.method === 'GET'));

/** The next start may have asked before the change arrived, and no other follows that would ask once more. */
const mayMissOwnChange = ({ log }: RunResult, name: string) =>
  log.some(
    ({ phoneName, request }) =>
      phoneName === name && request.method !== 'GET' && request.noReplyReason === 'the app had ended',
  );

/** A phone that was used for a while may hold more pages of a list than a new one, but never others. */
const firstOf = (lines: string[], others: string[]) => lines.slice(0, Math.min(lines.length, others.length));

/** What must hold when the line is well again and all have looked at their lists once. Each gives what breaks it. */
const RULES: Record<string, (result: RunResult) => string[]> = {
  'A page shows what the marketplace has': (result) =>
    result.comparisons
      .filter((comparison) => !KNOWN_LIMITS.some(({ applies }) => applies(result, comparison)))
      .flatMap(({ phone, member, seen, onNewPhone }) =>
        Object.keys(onNewPhone).flatMap((list) => {
          if (
            !seen[list] ||
            list === RESULTS ||
            (list === 'favourites' && mayMissOwnChange(result, phone.name))
          )
            return [];
          const isPaged = /^(thread|notifications)/.test(list);
          const shown = isPaged ? firstOf(seen[list], onNewPhone[list]) : seen[list];
          const real = isPaged ? firstOf(onNewPhone[list], seen[list]) : onNewPhone[list];
          if (JSON.stringify(shown) === JSON.stringify(real)) return [];
          const [more, less] = [
            shown.filter((line) => !real.includes(line)),
            real.filter((line) => !shown.includes(line)),
          ];
          const order = more.length + less.length ? '' : ' (in another order)';
          return `${member.name}, ${list}${order}: shows ${JSON.stringify(more)} in place of ${JSON.stringify(less)}`;
        }),
      ),

  'An own change shows, and no older answer undoes it': (result) =>
    result.comparisons.flatMap(({ phone, member, before, onNewPhone }) => {
      const isCertain = result.log.every((entry) => entry.phoneName !== phone.name || isMereDelay(entry));
      if (!isCertain || KNOWN_LIMITS.some(({ applies }) => applies(result, { member }))) return [];
      return ownListsOf(member)
        .filter((list) => before[list] && onNewPhone[list])
        .filter((list) => String(before[list]) !== String(onNewPhone[list]))
        .map(
          (list) =>
            `${member.name}, ${list}: ${JSON.stringify(before[list])} in place of ${JSON.stringify(onNewPhone[list])}`,
        );
    }),

  'Results are those of the filters on show': ({ comparisons }) =>
    comparisons.flatMap(({ member, before, seen }) => {
      const [shown, found] = [before[RESULTS], seen[RESULTS]];
      if (!shown || !found || firstOf(shown, found).join() === firstOf(found, shown).join()) return [];
      return [`${member.name}: ${JSON.stringify(shown)} in place of ${JSON.stringify(found)}`];
    }),

  'A text stands in its thread once, or in its box once': (result) =>
    result.writings
      .filter(({ kind }) => kind === 'text')
      .flatMap((text) => {
        const { by, words } = text;
        const sent = arrivals(result, text);
        const unsent = unsentOf(result).reduce((sum, box) => sum + countMatches(box, words), 0);
        return sent + unsent === 1 || (text.mayBeGone && sent + unsent === 0)
          ? []
          : [`"${words}" of ${nameOf(result, by)}: ${sent} times in the thread, ${unsent} times in a box`];
      }),

  'A photo stands in its thread once, waits on its phone once, or is told as not sent': (result) =>
    result.writings
      .filter(({ kind }) => kind === 'photo')
      .flatMap((photo) => {
        const { by, words, isReportedUnsent, mayBeGone } = photo;
        const sent = photoArrivals(result, photo);
        const unsent = result.phones.reduce(
          (sum, { app }) => sum + countMatches(JSON.stringify(app?.getUnsent().outbox ?? []), words),
          0,
        );
        const accounts = sent + unsent + (isReportedUnsent ? 1 : 0);
        return accounts === 1 || (mayBeGone && accounts === 0)
          ? []
          : [
              `"${words}" of ${nameOf(result, by)}: ${sent} times in the thread, ${unsent} times on a phone, ${
                isReportedUnsent ? '' : 'not '
              }told as not sent`,
            ];
      }),

  'A letter has arrived once, or is still a draft': (result) =>
    result.writings
      .filter(({ kind }) => kind !== 'text' && kind !== 'photo')
      .flatMap((writing, _at, writings) => {
        const { kind, by, to, words } = writing;
        const sent = arrivals(result, writing);
        const unsent = unsentOf(result).some((box) => countMatches(box, words) > 0) ? 1 : 0;
        // Or the member has written another in its place.
        const mayBeGone =
          writing.mayBeGone ||
          writings.findLast((one) => one.kind === kind && one.by === by && one.to === to) !== writing;
        // The marketplace takes one of these, so what may have arrived may as well stay.
        const mayBeKept = (isPublic(writing) || kind === 'decision') && sent === 1;
        // Whoever got a "no" to a letter of which they had heard nothing may send it once more.
        const isSentAgain = sent > 1 && !unsent && sent <= 1 + countDeclines(result, writing);
        return mayBeKept || isSentAgain || sent + unsent === 1 || (mayBeGone && sent + unsent === 0)
          ? []
          : [
              `"${words}", ${nameOf(result, by)}'s ${kind}: arrived ${sent} times, ${unsent ? 'still' : 'no more'} a draft`,
            ];
      }),

  'What was told as done is done': ({ outcomes }) =>
    outcomes
      .filter(
        ({ ending, hadEffectBefore, hasEverHadEffect }) =>
          ending &&
          hasShownSuccess(ending) &&
          !isSuccessOfAnother(ending) &&
          !hadEffectBefore &&
          !hasEverHadEffect,
      )
      .map(describeOutcome),

  'Nobody hears of an error where all went well': ({ outcomes }) =>
    outcomes
      .filter(({ ending, hadEffectBefore, hasEffectNow }) => {
        // A phone that couldn't ask either doesn't know, and says so.
        if (!ending || ending.moment.isInDoubt || hadEffectBefore || !hasEffectNow) return false;
        return !(ending.hasSucceeded ?? (hasShownSuccess(ending) || !ending.moment.toasts.length));
      })
      .map(describeOutcome),

  'Nothing is under way for ever': ({ phones }) =>
    phones.flatMap(({ name, app }) => (app?.getPending() ?? []).map((what) => `${name}'s phone: ${what}`)),

  'Nothing fails inside the app': ({ phones }) =>
    phones.flatMap(({ name, errors }) => errors.map((error) => `${name}'s phone: ${error.slice(0, 600)}`)),

  'Nothing of one member is left for the next': ({ phones, writings, people }) =>
    phones.flatMap(({ name, app, storage }) => {
      const me: Person | undefined = app?.signedInMember();
      if (!me) return [];
      const all = JSON.stringify([app?.state(), [...storage.values()]]);
      const strangers = people.filter(({ id, email }) => id !== me.id && all.includes(email));
      const foreign = writings.filter(
        (writing) =>
          !isPublic(writing) &&
          ![writing.by, writing.to].includes(me.id) &&
          countMatches(all, writing.words) > 0,
      );
      const boxes = JSON.stringify(app?.getUnsent());
      const unsent = writings.filter(({ by, words }) => by !== me.id && countMatches(boxes, words) > 0);
      return [
        ...unsent.map(({ words }) => `${name}'s phone, used by ${me.name}, would send "${words}" of another`),
        ...strangers.map(({ email }) => `${name}'s phone, used by ${me.name}, holds the address ${email}`),
        ...foreign.map(({ words }) => `${name}'s phone, used by ${me.name}, holds "${words}"`),
      ];
    }),

  'A member can use the app': ({ phones }) =>
    phones.filter(({ app }) => !app?.signedInMember()).map(({ name }) => `${name}'s phone lets nobody in`),
};

export const judge = (result: RunResult): Finding[] =>
  Object.entries(RULES).flatMap(([rule, broken]) => broken(result).map((shows) => ({ rule, shows })));

/** The same for findings that differ only in who, when and how often. */
export const kindOf = ({ rule, shows }: Finding) =>
  `${rule}: ${shows
    .replace(/"(?:[^"\\]|\\.)*"/g, '"…"')
    .replace(/\b(Ada|Gus|Max)\b/g, 'X')
    .replace(/\d+/g, '0')
    .replace(/("…",?)+/g, '"…"')
    .slice(0, 150)}`;
