import { type Random, randomFrom } from '../../artwork/random';
import type { Dialect } from '../../sandbox/server/dialect';
import type { StepName } from './app/steps';
import { Connection, type LoggedRequest, type Serve } from './connection';
import { Diary } from './diary';
import { EVENTS } from './events';
import { Phone } from './phone';
import type { Move } from './plan';
import { startMarketplace, startApp as startRealApp } from './scripts';
import { createDateClass, Time } from './time';
import type { Outcome, Person, VisibleState, Writing } from './types';

const SECOND = 1000;
/** In ms: how long a member waits for a button that isn't there yet. */
const LOADING_TIME = 500;

/** The largest number of pages in a row that ask for the member's consent. */
const MOST_AGREEMENTS = 3;

/** The clock of the current run. */
let time = new Time();

const { control, server, createWorld, createStaff, newcomer, pay, notifyOfNewDates } = startMarketplace({
  Date: createDateClass(() => time.now),
  require,
  setTimeout,
  clearTimeout,
});

/** Calls the sandbox without a socket, so that the order of replies doesn't depend on how busy this computer is. */
const serve: Serve = async ({ method, url, headers, body }) => {
  const request = { method: method as 'GET', url, headers, payload: body };
  const { statusCode: status, payload: data } = await server.inject(request);
  if (method === 'POST' && url.endsWith('/assignments/open/') && status < 300) notifyOfNewDates();
  return { status, data };
};

/** The lists that a member's phone shows at the end, and those that a new phone shows. */
export interface Comparison {
  phone: Phone;
  member: Person;
  /** Before the phone has reloaded its lists. */
  before: VisibleState;
  seen: VisibleState;
  onNewPhone: VisibleState;
}

export interface RunResult {
  people: readonly Person[];
  phones: readonly Phone[];
  marketplace: typeof control.marketplace;
  writings: readonly Writing[];
  outcomes: readonly (Outcome & { phoneName: string })[];
  /** The phones on which each member has signed in. */
  signIns: ReadonlyMap<Person, readonly Phone[]>;
  log: readonly LoggedRequest[];
  comparisons: readonly Comparison[];
  /** Readable notes of all that happened, oldest first. */
  trail: readonly string[];
}

class Run {
  private readonly people = createWorld();
  private readonly diary = new Diary(time);
  private readonly writings: Writing[] = [];
  private readonly outcomes: (Outcome & { phoneName: string })[] = [];
  private readonly signIns = new Map<Person, Phone[]>();
  private readonly phones: Phone[];
  private haveSessionsEnded = false;

  constructor(
    private readonly startApp: typeof startRealApp,
    dialect: Dialect,
  ) {
    control.dialect = dialect;
    this.phones = this.people.map(({ name }) => this.newPhone(name));
    this.people.push(createStaff());
  }

  private newPhone(name: string) {
    const random = randomFrom(name);
    return new Phone(name, {
      time,
      connection: new Connection(name, time, this.serve, (entry) => this.diary.noteRequest(entry)),
      people: this.people,
      startApp: this.startApp,
      onPush: (memberId, listener) => control.onPush(memberId, listener),
      onToast: (text) => this.diary.note(`   · ${name}'s phone says ${JSON.stringify(text)}`),
      onUnsentPhoto: (words) => {
        for (const writing of this.writings) if (writing.words === words) writing.isReportedUnsent = true;
      },
      random: () => random.between(0, 1),
    });
  }

  private serve: Serve = async (request) => {
    const reply = await serve(request);
    if (request.method !== 'GET')
      for (const outcome of this.outcomes) {
        if (outcome.ending) continue;
        outcome.hasEffectNow = Boolean(outcome.hasEffect(control.marketplace));
        outcome.hasEverHadEffect ||= outcome.hasEffectNow;
      }
    return reply;
  };

  /**
   * Takes the latest changes from the app, and notes whether the marketplace was in the intended state already. Call it before
   * their requests can arrive.
   */
  private recordOutcomes({ name, app }: Phone) {
    for (const outcome of app?.outcomes.splice(0) ?? []) {
      const hadEffectBefore = Boolean(outcome.hasEffect(control.marketplace));
      this.outcomes.push(Object.assign(outcome, { phoneName: name, hadEffectBefore }));
    }
  }

  private allowLoss(writer: string) {
    for (const writing of this.writings) if (writing.by === writer) writing.mayBeGone = true;
  }

  private recordSignIn(phone: Phone, person: Person) {
    // The app deletes unsent texts of earlier members of this phone, also if their session had expired.
    for (const [other, phones] of this.signIns)
      if (other !== person && phones.includes(phone)) this.allowLoss(other.id);
    this.signIns.set(person, [...(this.signIns.get(person) ?? []), phone]);
  }

  private signIn(phone: Phone, person: Person) {
    this.recordSignIn(phone, person);
    phone.app?.signIn(person);
  }

  private register(phone: Phone, side: Person['side']) {
    const name = `New${phone.name}`;
    const person = this.people.find((one) => one.name === name) ?? newcomer(name, side);
    if (!this.people.includes(person)) this.people.push(person);
    this.diary.note(`${phone.name}'s phone is given to ${name}, who registers`);
    this.recordSignIn(phone, person);
    phone.app?.register(person);
    this.recordOutcomes(phone);
  }

  /** Leads to a signed-in member: answers a page that asks for consent, registers a newcomer or signs somebody in. */
  private enter(phone: Phone, phoneOwner: Person, random: Random) {
    const { app } = phone;
    const answer = app?.agree();
    if (answer) this.diary.note(`${phone.name}'s phone: its member ${answer}`);
    if (answer || !app?.asksToSignIn()) return;
    if (random.chance(0.2)) return this.register(phone, random.pick(['owner', 'sitter']));
    const person = random.chance(0.4) ? phoneOwner : random.pick(this.people);
    this.diary.note(`${phone.name}'s phone is given to ${person.name}, who signs in`);
    this.signIn(phone, person);
  }

  async begin() {
    for (const phone of this.phones) phone.start();
    await time.advance(2 * SECOND);
    for (const [at, phone] of this.phones.entries()) this.signIn(phone, this.people[at]);
    await time.advance(5 * SECOND);
    this.diary.open();
  }

  private async takeStep(phone: Phone, phoneOwner: Person, { step, seed }: Move & { step: StepName }) {
    phone.moveToForeground();
    const { app } = phone;
    const user = app?.signedInMember();
    if (!app || !user) {
      this.enter(phone, phoneOwner, randomFrom(seed));
      return;
    }
    const take = () => app.take(step, seed, `words ${seed % 1000}`);
    let before = this.diary.end;
    let result = take();
    if (!result) {
      // The button may need data that is still loading.
      await time.advance(LOADING_TIME);
      before = this.diary.end;
      result = take();
    }
    this.recordOutcomes(phone);
    if (!result) return;
    if (result.writes) this.writings.push(result.writes);
    if (result.signsOut) this.allowLoss(user.id);
    for (const writing of this.writings)
      if (writing.kind === 'decision' && writing.by === user.id && writing.to === result.withoutMessageTo)
        writing.mayBeGone = true;
    this.haveSessionsEnded ||= result.endsSessions === true;
    const next = this.people.find(({ id }) => id === result.logsInAs);
    if (next) this.recordSignIn(phone, next);
    if (result.pays && (await pay(user.id, result.pays))) app.reloadAfterPayment();
    const who = user.name === phone.name ? user.name : `${user.name}, on ${phone.name}'s phone,`;
    // Inserts this note before those of the requests that the step has sent.
    this.diary.note(`${who} ${result.summary}`, before);
  }

  async make(move: Move) {
    const phone = this.phones[move.phoneIndex];
    const phoneOwner = this.people[move.phoneIndex];
    if ('faultRule' in move) {
      const { appliesTo, times, chance, effect } = move.faultRule;
      phone.connection.faultRules.push({ ...move.faultRule });
      const several = chance
        ? `of all ${appliesTo}s ${100 * chance.share} %`
        : `each of the next ${times} ${appliesTo}s`;
      const which = times === 1 ? `the next ${appliesTo}` : several;
      this.diary.note(`(on ${phone.name}'s phone ${which} ${effect})`);
    } else if ('event' in move) {
      this.diary.note(`${phone.name}'s phone ${move.event}`);
      const expireSession = () => control.stopSessions(phoneOwner.email, 'expire');
      const setMembershipEnd = (daysFromToday: number) => {
        control.member(phoneOwner.email).membership.expiryDate = control.clock.day(daysFromToday);
      };
      await EVENTS[move.event]({
        phone,
        time,
        random: randomFrom(move.seed),
        expireSession,
        setMembershipEnd,
      });
    } else await this.takeStep(phone, phoneOwner, move);
    await time.advance(move.pause);
  }

  private checkSessions() {
    if (this.haveSessionsEnded) for (const { app } of this.phones) app?.checkSession();
  }

  async endFaults() {
    for (const phone of this.phones) {
      phone.connection.faultRules = [];
      phone.setNetwork(true);
      phone.moveToForeground();
    }
    this.checkSessions();
    // Long enough for all retries by the app.
    await time.advance(150 * SECOND);
    // The first check may have failed because the reply to a token renewal was lost.
    this.checkSessions();
    this.diary.note('(the network has worked for a while, and all members reload their lists)');
    for (let page = 0; page < MOST_AGREEMENTS; page += 1) {
      for (const { app } of this.phones) app?.agree();
      await time.advance(5 * SECOND);
    }
    for (const [at, phone] of this.phones.entries())
      if (!phone.app?.signedInMember()) this.signIn(phone, this.people[at]);
    await time.advance(5 * SECOND);
  }

  /** Has the members send all drafts and unsent messages. */
  private async sendUnsent() {
    for (const phone of this.phones)
      for (const step of phone.app?.getSendSteps() ?? []) {
        const before = this.diary.end;
        const result = step();
        if (result) this.diary.note(`${phone.app?.signedInMember()?.name} ${result.summary}`, before);
        await time.advance(3 * SECOND);
      }
  }

  private async reloadLists({ app }: Phone) {
    const who = app?.signedInMember();
    const before: VisibleState = (who && app?.visibleState(who)) ?? {};
    for (const page of app?.getReloadSteps() ?? []) {
      page();
      await time.advance(2 * SECOND);
    }
    const member = app?.signedInMember();
    return app && member && { member, before, seen: app.visibleState(member) };
  }

  async compare() {
    const states = [];
    for (const phone of this.phones) states.push({ phone, ...(await this.reloadLists(phone)) });
    this.diary.close();

    const comparisons: Comparison[] = [];
    for (const { phone, member, before, seen } of states) {
      if (!member || !seen || !before) continue;
      const fresh = this.newPhone(`${member.name}'s new phone`);
      fresh.start();
      await time.advance(2 * SECOND);
      fresh.app?.signIn(member);
      await time.advance(5 * SECOND);
      const onNewPhone = (await this.reloadLists(fresh))?.seen ?? {};
      comparisons.push({ phone, member, before, seen, onNewPhone });
      fresh.discard();
    }
    this.diary.open();
    await this.sendUnsent();
    return comparisons;
  }

  async getResult(): Promise<RunResult> {
    const comparisons = await this.compare();
    const { people, phones, writings, outcomes, signIns, diary } = this;
    const { marketplace } = control;
    return {
      people,
      phones,
      marketplace,
      writings,
      outcomes,
      signIns,
      log: diary.log,
      comparisons,
      trail: diary.lines(),
    };
  }

  discard() {
    for (const phone of this.phones) phone.discard();
  }
}

let previousRun: Run | undefined;

/** Plays the moves in a new world, then ends all faults, and collects the data that `rules.ts` checks. */
export async function play(
  moves: readonly Move[],
  startApp = startRealApp,
  dialect: Dialect = {},
): Promise<RunResult> {
  previousRun?.discard();
  time = new Time();
  const run = new Run(startApp, dialect);
  previousRun = run;
  await run.begin();
  for (const move of moves) await run.make(move);
  await run.endFaults();
  return run.getResult();
}
