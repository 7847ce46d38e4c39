import { randomFrom } from '../../artwork/drawing/svg';
import type { StepName } from './app/steps';
import { type Entry, Line, type Serve } from './line';
import { Phone } from './phone';
import type { Move } from './plan';
import { startMarketplace, startApp as startRealApp } from './scripts';
import { dateOf, Time } from './time';
import type { Deed, Person, Writing } from './types';

/** The time of the run that plays now. */
let time = new Time();

const { control, server, settle, PASSWORD } = startMarketplace({
  Date: dateOf(() => time.now),
  require,
  setTimeout,
  clearTimeout,
});

/** Without a socket, so that no answer depends on what else this computer does. */
const serve: Serve = async ({ method, url, headers, body }) => {
  const { statusCode: status, payload: data } = await server.inject({
    method: method as 'GET',
    url,
    headers,
    payload: body,
  });
  return { status, data };
};

/** Lists of lines, by what they are of. */
export type Sight = Record<string, string[]>;

export interface Played {
  people: readonly Person[];
  phones: readonly Phone[];
  marketplace: typeof control.marketplace;
  writings: readonly Writing[];
  /** Who has signed out: what they had not sent goes with them. */
  leavers: readonly string[];
  log: readonly Entry[];
  /** What the members saw in the end, and what they would see on new phones. */
  sights: readonly { member: Person; phone: Phone; seen: Sight; isThere: Sight }[];
  /** What happened, in the order of time. */
  trail: readonly string[];
}

const SECOND = 1000;
const PATIENCE = 500;

export async function play(moves: readonly Move[], startApp = startRealApp): Promise<Played> {
  time = new Time();
  const people = settle();
  const { marketplace } = control;
  const log: Entry[] = [];
  const trail: string[] = [];
  const writings: Writing[] = [];
  const leavers: string[] = [];

  function newPhone(name: string) {
    const line = new Line(name, time, serve, log);
    const random = randomFrom(name);
    const phone = new Phone(name, {
      time,
      line,
      people,
      startApp,
      onPush: (memberId, listener) => control.onPush(memberId, listener),
      random: () => random.between(0, 1),
    });
    return { phone, line };
  }

  const signIn = ({ app }: Phone, { email }: Person) => app?.signIn(email, PASSWORD);
  const began = time.now;
  let logged = 0;
  function note(line: string) {
    trail.push(`${((time.now - began) / SECOND).toFixed(2).padStart(8)} s  ${line}`);
  }
  const isWorthTelling = ({ asked, effect }: Entry) => effect !== undefined || asked.method !== 'GET';
  function noteRequests() {
    for (const entry of log.slice(logged)) {
      if (!isWorthTelling(entry)) continue;
      const { at, phone, asked, effect, status } = entry;
      const when = ((at - began) / SECOND).toFixed(2).padStart(8);
      const what = `${asked.method} ${asked.url.replace('http://marketplace', '')}`;
      trail.push(`${when} s    · ${phone}'s phone: ${what} ${effect ?? ''} (${status ?? 'not served'})`);
    }
    logged = log.length;
  }

  const phones = people.map(({ name }) => newPhone(name));
  for (const { phone } of phones) phone.start();
  await time.pass(2 * SECOND);
  for (const [at, { phone }] of phones.entries()) signIn(phone, people[at]);
  await time.pass(10 * SECOND);
  logged = log.length;

  async function takeStep(phone: Phone, owner: Person, move: Move & { step: StepName }): Promise<Deed> {
    phone.comeBack();
    const { app } = phone;
    if (!app) return undefined;
    if (app.whoIsInside()) {
      const step = () => app.take(move.step, move.seed, `words ${move.seed % 1000}`);
      const deed = step();
      if (deed) return deed;
      // What there is to press may still be on its way.
      await time.pass(PATIENCE);
      return step();
    }
    const random = randomFrom(move.seed);
    const person = random.chance(0.7) ? owner : random.pick(people);
    if (!app.asksToSignIn()) return undefined;
    signIn(phone, person);
    return { says: `signs in as ${person.name}` };
  }

  for (const move of moves) {
    const { phone, line } = phones[move.phone];
    const owner = people[move.phone];
    if ('trouble' in move) {
      line.troubles.push({ ...move.trouble });
      const { strikes, times, effect } = move.trouble;
      note(
        `(on ${phone.name}'s phone ${times === 1 ? `the next ${strikes}` : `each of the next ${times} ${strikes}s`} ${effect})`,
      );
    } else if ('event' in move) {
      note(`${phone.name}'s phone ${move.event}`);
      if (move.event === 'is put aside') phone.leave();
      if (move.event === 'is taken up again') phone.comeBack();
      if (move.event === 'ends the app and starts it again') {
        phone.leave();
        await time.pass(10);
        phone.start();
      }
      if (move.event === 'gets a notice pressed') phone.pressNotice();
      if (move.event === 'has a session that has run out') control.stopSessions(owner.email, 'expire');
      if (move.event === 'is in a tunnel') {
        phone.setNetwork(false);
        time.plan(randomFrom(move.seed).between(1, 60) * SECOND, () => phone.setNetwork(true));
      }
    } else {
      const user = phone.app?.whoIsInside();
      const deed = await takeStep(phone, owner, move);
      if (deed?.writes) writings.push(deed.writes);
      if (move.step === 'signsOut' && user) leavers.push(user.id);
      if (deed)
        note(
          `${user && user.name !== phone.name ? `${user.name}, on ${phone.name}'s phone,` : phone.name} ${deed.says}`,
        );
    }
    await time.pass(move.pause);
    noteRequests();
  }

  // All is well again.
  for (const { phone, line } of phones) {
    line.troubles = [];
    phone.setNetwork(true);
    phone.comeBack();
  }
  await time.pass(90 * SECOND);
  noteRequests();
  note('(the line is well again, and all look at their lists)');
  for (const [at, { phone }] of phones.entries()) {
    if (phone.app?.whoIsInside()) continue;
    signIn(phone, people[at]);
    await time.pass(10 * SECOND);
  }
  async function lookAround({ app }: Phone) {
    for (const page of app?.look() ?? []) {
      page();
      await time.pass(2 * SECOND);
    }
    const member = app?.whoIsInside();
    return member && { member, seen: app?.sight(member) ?? {} };
  }
  const looks: { phone: Phone; member: Person; seen: Sight }[] = [];
  for (const { phone } of phones) {
    const looked = await lookAround(phone);
    if (looked) looks.push({ phone, ...looked });
  }
  noteRequests();

  const sights = [];
  for (const { phone, member, seen } of looks) {
    const { phone: fresh } = newPhone(`new phone of ${member.name}`);
    fresh.start();
    await time.pass(2 * SECOND);
    signIn(fresh, member);
    await time.pass(5 * SECOND);
    sights.push({ phone, member, seen, isThere: (await lookAround(fresh))?.seen ?? {} });
    fresh.end();
  }
  return {
    people,
    phones: phones.map(({ phone }) => phone),
    marketplace,
    writings,
    leavers,
    log,
    sights,
    trail,
  };
}
