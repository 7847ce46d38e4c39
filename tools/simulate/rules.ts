import { isClosed } from '../../sandbox/marketplace/applications';
import { SUCCESSES } from '../wander/checks';
import type { LoggedRequest } from './connection';
import type { Comparison, RunResult } from './run';
import type { Outcome, Person, Writing } from './types';

/** A broken rule. `details` describes the case. */
export interface Finding {
  rule: string;
  details: string;
}

const countMatches = (text: string, words: string) => text.split(new RegExp(`${words}\\b`)).length - 1;
const nameOf = ({ people }: RunResult, id: string) => people.find((person) => person.id === id)?.name ?? id;

/** For each phone its drafts, message boxes and outbox, as a text. */
const unsentOf = ({ phones }: RunResult) => phones.map(({ app }) => JSON.stringify(app?.getUnsent() ?? {}));

/** Reviews, feedback and replies to them are part of a sit's record, which everybody can read. */
const isPublic = ({ kind }: Writing) => kind === 'opinion' || kind === 'reply';

/** How often the marketplace has the text: in the members' conversation, or in the sits if it is public. */
function arrivals({ marketplace }: RunResult, writing: Writing) {
  const { by, to, words } = writing;
  const between = marketplace.messages
    .all()
    .filter(({ ownerId, sitterId }) => [ownerId, sitterId].includes(by) && [ownerId, sitterId].includes(to));
  const places = isPublic(writing) ? marketplace.sits.all() : between.map(({ body }) => body);
  return countMatches(JSON.stringify(places), words);
}

/** How often the photo is in the thread of the two members. */
const photoArrivals = ({ marketplace }: RunResult, { by, to, words }: Writing) =>
  marketplace.messages.where(
    ({ photo, ownerId, sitterId }) =>
      [ownerId, sitterId].includes(by) &&
      [ownerId, sitterId].includes(to) &&
      String(photo && marketplace.uploads.find(photo.id)?.content) === words,
  ).length;

/** How many applications between the two members have been declined or cancelled. */
const countDeclines = ({ marketplace }: RunResult, { by, to }: Writing) =>
  marketplace.applications.all().filter((application) => {
    const { ownerId, sitterId } = marketplace.partiesOf(application);
    return isClosed(application) && [ownerId, sitterId].includes(by) && [ownerId, sitterId].includes(to);
  }).length;

/**
 * Whether the member has seen a success. Success toasts after a failed change may belong to other changes that succeeded in
 * the same ms, so they count only if there are more toasts than such changes. A task reports no result, so any success toast
 * counts.
 */
const hasShownSuccess = ({ hasSucceeded, moment }: NonNullable<Outcome['ending']>) =>
  hasSucceeded ||
  moment.toasts.filter((text) => SUCCESSES.has(text)).length >
    (hasSucceeded === false ? moment.successes : 0);
/**
 * Whether a task may have failed although a success toast shows: there is an error toast too, and all success toasts may belong
 * to changes that succeeded in the same ms.
 */
const isSuccessOfAnother = ({
  hasSucceeded,
  moment: { toasts, successes },
}: NonNullable<Outcome['ending']>) => {
  const done = toasts.filter((text) => SUCCESSES.has(text)).length;
  return hasSucceeded === undefined && done < toasts.length && done <= successes;
};
const describeOutcome = ({ phoneName, change, ending }: RunResult['outcomes'][number]) =>
  `${phoneName}'s phone, ${change}: ${JSON.stringify(ending?.moment.toasts)}`;

/** Cases in which a phone may show old data, because the app can't know better. */
const KNOWN_LIMITS: {
  reason: string;
  applies(result: RunResult, comparison: Pick<Comparison, 'member'>): boolean;
}[] = [
  {
    reason: 'No push reports changes that the same member has made on another phone.',
    applies: ({ signIns }, { member }) => new Set(signIns.get(member)).size > 1,
  },
];

/** The list of search results. A new phone has other filters, so its results aren't compared. */
const RESULTS = 'results';
/**
 * Lists that only the member changes, and that load at each start of the app. For a member without contacts the favourites
 * load later, with the first page that shows hearts.
 */
const ownListsOf = ({ hasNoContacts }: Person) => (hasNoContacts ? ['settings'] : ['favourites', 'settings']);
/** Whether the app got the marketplace's own reply, perhaps late. Such a delay must not undo a change on screen. */
const isMereDelay = ({ effect, request }: LoggedRequest) =>
  !request.noReplyReason &&
  (!effect || effect === 'gets its reply late' || (effect === 'arrives late' && request.method === 'GET'));

/**
 * Whether the app ended before the reply to a change came. Its next start may then have loaded the list before the change
 * arrived, and nothing loads the list again.
 */
const mayMissOwnChange = ({ log }: RunResult, name: string) =>
  log.some(
    ({ phoneName, request }) =>
      phoneName === name && request.method !== 'GET' && request.noReplyReason === 'the app had ended',
  );

/** Cuts a list to the length of the other, because a phone in use may have loaded more pages than a new one. */
const firstOf = (lines: string[], others: string[]) => lines.slice(0, Math.min(lines.length, others.length));

/** Rules for the end of a run, when the network works again and all lists have been reloaded. Each returns its violations. */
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

  'A change by the member shows, and no older reply undoes it': (result) =>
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

  'Search results match the filters on screen': ({ comparisons }) =>
    comparisons.flatMap(({ member, before, seen }) => {
      const [shown, found] = [before[RESULTS], seen[RESULTS]];
      if (!shown || !found || firstOf(shown, found).join() === firstOf(found, shown).join()) return [];
      return [`${member.name}: ${JSON.stringify(shown)} in place of ${JSON.stringify(found)}`];
    }),

  'A text is in its thread once, or in its message box once': (result) =>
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

  'A photo is in its thread once, waits on its phone once, or is reported as not sent': (result) =>
    result.writings
      .filter(({ kind }) => kind === 'photo')
      .flatMap((photo) => {
        const { by, words, isReportedUnsent, mayBeGone } = photo;
        const sent = photoArrivals(result, photo);
        const unsent = result.phones.reduce(
          (sum, { app }) => sum + countMatches(JSON.stringify(app?.getUnsent().outbox ?? []), words),
          0,
        );
        const total = sent + unsent + (isReportedUnsent ? 1 : 0);
        return total === 1 || (mayBeGone && total === 0)
          ? []
          : [
              `"${words}" of ${nameOf(result, by)}: ${sent} times in the thread, ${unsent} times on a phone, ${
                isReportedUnsent ? '' : 'not '
              }reported as not sent`,
            ];
      }),

  'Any other text has arrived once, or is still a draft': (result) =>
    result.writings
      .filter(({ kind }) => kind !== 'text' && kind !== 'photo')
      .flatMap((writing, _at, writings) => {
        const { kind, by, to, words } = writing;
        const sent = arrivals(result, writing);
        const unsent = unsentOf(result).some((box) => countMatches(box, words) > 0) ? 1 : 0;
        // A later text of the same kind replaces an earlier draft.
        const mayBeGone =
          writing.mayBeGone ||
          writings.findLast((one) => one.kind === kind && one.by === by && one.to === to) !== writing;
        // The marketplace accepts only one of these, so a draft that stays after it has arrived does no harm.
        const mayBeKept = (isPublic(writing) || kind === 'decision') && sent === 1;
        // The recipient may decline an application whose sender got no reply. The sender may then send the same text again.
        const isSentAgain = sent > 1 && !unsent && sent <= 1 + countDeclines(result, writing);
        return mayBeKept || isSentAgain || sent + unsent === 1 || (mayBeGone && sent + unsent === 0)
          ? []
          : [
              `"${words}", ${nameOf(result, by)}'s ${kind}: arrived ${sent} times, ${unsent ? 'still' : 'no more'} a draft`,
            ];
      }),

  'A change that is reported as done has taken effect': ({ outcomes }) =>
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

  'A change that has taken effect is not reported as failed': ({ outcomes }) =>
    outcomes
      .filter(({ ending, hadEffectBefore, hasEffectNow }) => {
        // If the delivery check failed too, the app can't know the result, and may report a failure.
        if (!ending || ending.moment.isInDoubt || hadEffectBefore || !hasEffectNow) return false;
        return !(ending.hasSucceeded ?? (hasShownSuccess(ending) || !ending.moment.toasts.length));
      })
      .map(describeOutcome),

  'Every request and task ends': ({ phones }) =>
    phones.flatMap(({ name, app }) => (app?.getPending() ?? []).map((what) => `${name}'s phone: ${what}`)),

  'Nothing fails inside the app': ({ phones }) =>
    phones.flatMap(({ name, errors }) => errors.map((error) => `${name}'s phone: ${error.slice(0, 600)}`)),

  'No data of another member stays on the phone': ({ phones, writings, people }) =>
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
    phones
      .filter(({ app }) => !app?.signedInMember())
      .map(({ name }) => `${name}'s phone still asks for a sign-in or for consent`),
};

export const judge = (result: RunResult): Finding[] =>
  Object.entries(RULES).flatMap(([rule, broken]) => broken(result).map((details) => ({ rule, details })));

/** Gives findings the same text if they differ only in names, ids, quoted texts or counts. */
export const kindOf = ({ rule, details }: Finding) =>
  `${rule}: ${details
    .replace(/"(?:[^"\\]|\\.)*"/g, '"…"')
    .replace(/\b(Ada|Gus|Max)\b/g, 'X')
    .replace(/\d+/g, '0')
    .replace(/("…",?)+/g, '"…"')
    .slice(0, 150)}`;
