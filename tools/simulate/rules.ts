import { isClosed } from '../../sandbox/marketplace/applications';
import { SUCCESSES } from '../wander/checks';
import type { Entry } from './line';
import type { Comparison, Played } from './run';
import type { Outcome, Person, Writing } from './types';

/** A broken rule, and what shows it. */
export interface Finding {
  rule: string;
  shows: string;
}

const times = (text: string, words: string) => text.split(new RegExp(`${words}\\b`)).length - 1;
const nameOf = ({ people }: Played, id: string) => people.find((person) => person.id === id)?.name ?? id;

/** What one app's own tree of the store holds: drafts, message boxes, and what waits to be sent. */
const boxesOf = ({ phones }: Played) => phones.map(({ app }) => JSON.stringify(app?.boxes() ?? {}));

/** These stand in the record of a sit, for everybody to read. */
const isPublic = ({ kind }: Writing) => kind === 'opinion' || kind === 'reply';

/** How often the words stand in what the marketplace has from one member for another. */
function arrivals({ marketplace }: Played, writing: Writing) {
  const { by, to, words } = writing;
  const between = marketplace.messages
    .all()
    .filter(({ ownerId, sitterId }) => [ownerId, sitterId].includes(by) && [ownerId, sitterId].includes(to));
  const places = isPublic(writing) ? marketplace.sits.all() : between.map(({ body }) => body);
  return times(JSON.stringify(places), words);
}

/** How often the photo stands in the thread of the two. */
const photoArrivals = ({ marketplace }: Played, { by, to, words }: Writing) =>
  marketplace.messages.where(
    ({ photo, ownerId, sitterId }) =>
      [ownerId, sitterId].includes(by) &&
      [ownerId, sitterId].includes(to) &&
      String(photo && marketplace.uploads.find(photo.id)?.content) === words,
  ).length;

/** How often one of the two has said no to the other. */
const refusals = ({ marketplace }: Played, { by, to }: Writing) =>
  marketplace.applications.all().filter((application) => {
    const { ownerId, sitterId } = marketplace.partiesOf(application);
    return isClosed(application) && [ownerId, sitterId].includes(by) && [ownerId, sitterId].includes(to);
  }).length;

/** Of a change that has failed, one toast of success more than changes have succeeded in the same moment. */
const wasToldAsDone = ({ hasSucceeded, moment }: NonNullable<Outcome['told']>) =>
  hasSucceeded ||
  moment.toasts.filter((text) => SUCCESSES.has(text)).length >
    (hasSucceeded === false ? moment.successes : 0);
/** A task ended in the same moment as a change that has succeeded: the toast of success is that one's, the error the task's. */
const wasToldOfAnother = ({ hasSucceeded, moment: { toasts, successes } }: NonNullable<Outcome['told']>) => {
  const done = toasts.filter((text) => SUCCESSES.has(text)).length;
  return hasSucceeded === undefined && done < toasts.length && done <= successes;
};
const tellingOf = ({ phoneName, change, told }: Played['outcomes'][number]) =>
  `${phoneName}'s phone, ${change}: ${JSON.stringify(told?.moment.toasts)}`;

/** What an app can't know, and why. */
const UNKNOWABLE: {
  reason: string;
  isSo(played: Played, comparison: Pick<Comparison, 'member'>): boolean;
}[] = [
  {
    reason: 'No push tells of what the same member has done on another phone.',
    isSo: ({ signIns }, { member }) => new Set(signIns.get(member)).size > 1,
  },
];

/** Each phone has filters of its own. */
const RESULTS = 'results';
/** Only the member changes them, and each start of the app loads them; a newcomer's hearts come with the first page that has any. */
const ownListsOf = ({ isNew }: Person) => (isNew ? ['settings'] : ['favourites', 'settings']);
/** A late answer undoes nothing. */
const isMereDelay = ({ effect, asked }: Entry) =>
  !asked.missed &&
  (!effect || effect === 'is answered late' || (effect === 'arrives late' && asked.method === 'GET'));

/** The next start may have asked before the change arrived, and no other follows that would ask once more. */
const mayMissOwnChange = ({ log }: Played, name: string) =>
  log.some(
    ({ phoneName, asked }) =>
      phoneName === name && asked.method !== 'GET' && asked.missed === 'the app had ended',
  );

/** A phone that was used for a while may hold more pages of a list than a new one, but never others. */
const firstOf = (lines: string[], others: string[]) => lines.slice(0, Math.min(lines.length, others.length));

/** What must hold when the line is well again and all have looked at their lists once. Each gives what breaks it. */
const RULES: Record<string, (played: Played) => string[]> = {
  'A page shows what the marketplace has': (played) =>
    played.comparisons
      .filter((comparison) => !UNKNOWABLE.some(({ isSo }) => isSo(played, comparison)))
      .flatMap(({ phone, member, seen, onNewPhone }) =>
        Object.keys(onNewPhone).flatMap((list) => {
          if (
            !seen[list] ||
            list === RESULTS ||
            (list === 'favourites' && mayMissOwnChange(played, phone.name))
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

  'An own change shows, and no older answer undoes it': (played) =>
    played.comparisons.flatMap(({ phone, member, before, onNewPhone }) => {
      const isCertain = played.log.every((entry) => entry.phoneName !== phone.name || isMereDelay(entry));
      if (!isCertain || UNKNOWABLE.some(({ isSo }) => isSo(played, { member }))) return [];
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

  'A text stands in its thread once, or in its box once': (played) =>
    played.writings
      .filter(({ kind }) => kind === 'text')
      .flatMap((text) => {
        const { by, words } = text;
        const sent = arrivals(played, text);
        const kept = boxesOf(played).reduce((sum, box) => sum + times(box, words), 0);
        return sent + kept === 1 || (text.mayBeGone && sent + kept === 0)
          ? []
          : [`"${words}" of ${nameOf(played, by)}: ${sent} times in the thread, ${kept} times in a box`];
      }),

  'A photo stands in its thread once, waits on its phone once, or is told as not sent': (played) =>
    played.writings
      .filter(({ kind }) => kind === 'photo')
      .flatMap((photo) => {
        const { by, words, isToldAsUnsent, mayBeGone } = photo;
        const sent = photoArrivals(played, photo);
        const kept = played.phones.reduce(
          (sum, { app }) => sum + times(JSON.stringify(app?.boxes().outbox ?? []), words),
          0,
        );
        const accounts = sent + kept + (isToldAsUnsent ? 1 : 0);
        return accounts === 1 || (mayBeGone && accounts === 0)
          ? []
          : [
              `"${words}" of ${nameOf(played, by)}: ${sent} times in the thread, ${kept} times on a phone, ${
                isToldAsUnsent ? '' : 'not '
              }told as not sent`,
            ];
      }),

  'A letter has arrived once, or is still a draft': (played) =>
    played.writings
      .filter(({ kind }) => kind !== 'text' && kind !== 'photo')
      .flatMap((letter, _at, letters) => {
        const { kind, by, to, words } = letter;
        const sent = arrivals(played, letter);
        const kept = boxesOf(played).some((box) => times(box, words) > 0) ? 1 : 0;
        // Or the member has written another in its place.
        const mayBeGone =
          letter.mayBeGone ||
          letters.findLast((one) => one.kind === kind && one.by === by && one.to === to) !== letter;
        // The marketplace takes one of these, so what may have arrived may as well stay.
        const mayBeKept = (isPublic(letter) || kind === 'decision') && sent === 1;
        // Whoever got a "no" to a letter of which they had heard nothing may send it once more.
        const isSentAgain = sent > 1 && !kept && sent <= 1 + refusals(played, letter);
        return mayBeKept || isSentAgain || sent + kept === 1 || (mayBeGone && sent + kept === 0)
          ? []
          : [
              `"${words}", ${nameOf(played, by)}'s ${kind}: arrived ${sent} times, ${kept ? 'still' : 'no more'} a draft`,
            ];
      }),

  'What was told as done is done': ({ outcomes }) =>
    outcomes
      .filter(
        ({ told, wasSo, hasBeenSo }) =>
          told && wasToldAsDone(told) && !wasToldOfAnother(told) && !wasSo && !hasBeenSo,
      )
      .map(tellingOf),

  'Nobody hears of an error where all went well': ({ outcomes }) =>
    outcomes
      .filter(({ told, wasSo, isSo }) => {
        // A phone that couldn't ask either doesn't know, and says so.
        if (!told || told.moment.isUnheard || wasSo || !isSo) return false;
        return !(told.hasSucceeded ?? (wasToldAsDone(told) || !told.moment.toasts.length));
      })
      .map(tellingOf),

  'Nothing is under way for ever': ({ phones }) =>
    phones.flatMap(({ name, app }) => (app?.underWay() ?? []).map((what) => `${name}'s phone: ${what}`)),

  'Nothing fails inside the app': ({ phones }) =>
    phones.flatMap(({ name, errors }) => errors.map((error) => `${name}'s phone: ${error.slice(0, 600)}`)),

  'Nothing of one member is left for the next': ({ phones, writings, people }) =>
    phones.flatMap(({ name, app, held }) => {
      const me: Person | undefined = app?.whoIsInside();
      if (!me) return [];
      const all = JSON.stringify([app?.state(), [...held.values()]]);
      const strangers = people.filter(({ id, email }) => id !== me.id && all.includes(email));
      const foreign = writings.filter(
        (writing) =>
          !isPublic(writing) && ![writing.by, writing.to].includes(me.id) && times(all, writing.words) > 0,
      );
      const boxes = JSON.stringify(app?.boxes());
      const unsent = writings.filter(({ by, words }) => by !== me.id && times(boxes, words) > 0);
      return [
        ...unsent.map(({ words }) => `${name}'s phone, used by ${me.name}, would send "${words}" of another`),
        ...strangers.map(({ email }) => `${name}'s phone, used by ${me.name}, holds the address ${email}`),
        ...foreign.map(({ words }) => `${name}'s phone, used by ${me.name}, holds "${words}"`),
      ];
    }),

  'A member can use the app': ({ phones }) =>
    phones.filter(({ app }) => !app?.whoIsInside()).map(({ name }) => `${name}'s phone lets nobody in`),
};

export const judge = (played: Played): Finding[] =>
  Object.entries(RULES).flatMap(([rule, broken]) => broken(played).map((shows) => ({ rule, shows })));

/** The same for findings that differ only in who, when and how often. */
export const kindOf = ({ rule, shows }: Finding) =>
  `${rule}: ${shows
    .replace(/"(?:[^"\\]|\\.)*"/g, '"…"')
    .replace(/\b(Ada|Gus|Max)\b/g, 'X')
    .replace(/\d+/g, '0')
    .replace(/("…",?)+/g, '"…"')
    .slice(0, 150)}`;
