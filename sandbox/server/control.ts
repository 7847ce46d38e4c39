import type { FastifyInstance } from 'fastify';
import { Clock, type Day, isDay } from '../marketplace/clock';
import type { Marketplace } from '../marketplace/marketplace';
import { identitiesOf, NEWCOMER } from '../marketplace/providers';
import type { Member } from '../marketplace/records';
import { Builders, PASSWORD } from '../worlds/builders';
import { SIGN_INS } from '../worlds/signIns';
import { buildWorld, isWorld, type WorldName, worldNames } from '../worlds/worlds';
import { DIALECTS, type Dialect, dialectNames, isDialect, serializeReply } from './dialect';
import { invalid } from './errorReply';
import { type FailureRule, Failures } from './failures';
import { email, flag, isRecord, number, optional, read, record, text, wholeNumber } from './input';
import { type EventEntry, Journal, type RequestEntry } from './journal';

export interface Push {
  payload?: { type?: string; body?: Record<string, unknown>; userId?: string };
  customKeys?: Record<string, unknown>;
  /** "foreground" if the push arrives while the app is open. With any other value the member has pressed it. */
  state?: string;
}

/** Feature flags that are on by default. */
const STANDARD_FLAGS = {
  app_google_sign_in: true,
  app_google_sign_up: true,
  app_facebook_sign_in: true,
  app_facebook_sign_up: true,
  app_delete_account_and_data: true,
  mx_feature_christmas_sits: true,
};

/** Controls a running sandbox. Tests call it directly, and everybody else through `/__sandbox/`. */
export class Control {
  readonly clock = new Clock();
  readonly failures = new Failures();
  readonly requests = new Journal<RequestEntry>();
  readonly events = new Journal<EventEntry>();
  /** Feature flags and experiments for the browser client. */
  flags: Record<string, unknown> = { ...STANDARD_FLAGS };
  marketplace: Marketplace;
  private listeners = new Set<{ memberId: string; listener: (push: Push) => void }>();

  constructor(
    private world: WorldName,
    private readonly defaultDialect: Dialect = {},
  ) {
    this.marketplace = this.build(defaultDialect);
  }

  get dialect(): Dialect {
    return this.marketplace.dialect;
  }

  /** Later replies use the new dialect. Applications that exist already keep their confirmations as they are. */
  set dialect(dialect: Dialect) {
    this.marketplace.dialect = dialect;
  }

  private build(dialect: Dialect): Marketplace {
    const marketplace = buildWorld(this.world, this.clock, dialect);
    marketplace.onNotification = ({ memberId, type, body, userId }) => {
      const payload = JSON.parse(serializeReply(this.dialect, { type, body, userId }));
      this.deliver(memberId, { payload, state: 'foreground' });
    };
    return marketplace;
  }

  /**
   * Replaces all records by those of a new world. Clears failures and logs, and resets flags and clock. Without a `dialect`,
   * resets that to the one of the start.
   */
  freshWorld(name: WorldName = this.world, dialect: Dialect = this.defaultDialect): void {
    this.failures.turnAllOff();
    this.requests.clear();
    this.events.clear();
    this.flags = { ...STANDARD_FLAGS };
    this.clock.reset();
    this.world = name;
    this.marketplace = this.build(dialect);
  }

  /** Adds records to the running world. */
  get make(): Builders {
    return new Builders(this.marketplace);
  }

  /** Finds a member by their e-mail address or the part before the @. Throws if there is none. */
  member(name: string): Member {
    const member = this.marketplace.memberByEmail(name.includes('@') ? name : `${name}@example.com`);
    if (!member) throw new Error(`The world "${this.world}" has no member ${name}`);
    return member;
  }

  /** Makes requests fail or come late. Returns a function that ends this. */
  fail(rule: FailureRule): () => void {
    return this.failures.turnOn(rule);
  }

  moveClockTo(day: Day): void {
    this.clock.moveTo(day);
  }

  /** With "expire" the member's phones must renew their tokens. With "end" they must sign in, as after a new password. */
  stopSessions(name: string, how: 'expire' | 'end'): void {
    const member = this.member(name);
    if (how === 'end') member.passwordChanges += 1;
    else this.marketplace.sessions.expire(member);
  }

  members() {
    const today = this.clock.today();
    const members = this.marketplace.members
      .where(({ isRedacted }) => !isRedacted)
      .map(({ id, settings, membership, isStaff }) => {
        const { membershipType, expiryDate } = membership;
        const state = !expiryDate ? 'partial' : expiryDate < today ? 'expired' : 'active';
        const { email, firstName, lastName } = settings;
        return { id, email, firstName, lastName, membershipType, state, isStaff, kind: SIGN_INS[email] };
      });
    const newcomer = { ...NEWCOMER, state: 'new', kind: 'not a member yet' };
    return [...members, newcomer].map((person) => ({ ...person, identities: identitiesOf(person) }));
  }

  /** Sends a push to the member with this e-mail address. Without a `state` it counts as pressed. */
  sendPush(email: string, push: Push): void {
    const member = this.marketplace.memberByEmail(email);
    if (!member) throw invalid('member', `Nobody has the address ${email}.`);
    this.deliver(member.id, { state: 'background', ...push });
  }

  onPush(memberId: string, listener: (push: Push) => void): () => void {
    const subscription = { memberId, listener };
    this.listeners.add(subscription);
    return () => this.listeners.delete(subscription);
  }

  private deliver(memberId: string, push: Push): void {
    for (const subscription of this.listeners)
      if (subscription.memberId === memberId) subscription.listener(push);
  }
}

const EFFECTS = ['refuse', 'fail', 'stall', 'late'];

const failureRule = (body: unknown): FailureRule => {
  const rule = read(body, {
    method: optional(text),
    path: text,
    effect: text,
    carriesOut: optional(flag),
    status: optional(wholeNumber(200, 599)),
    delay: optional(number),
    times: optional(number),
  });
  if (!EFFECTS.includes(rule.effect)) throw invalid('effect', `One of ${EFFECTS.join(', ')}.`);
  return {
    ...rule,
    effect: rule.effect as FailureRule['effect'],
    body: isRecord(body) ? body.body : undefined,
  };
};

/** Serves the control interface at `/__sandbox/`. In a browser, the app uses it in place of external services. */
export const serveControl = (server: FastifyInstance, control: Control) => {
  const at = (path: string) => `/__sandbox/${path}`;

  server.get(at('members'), () => ({ password: PASSWORD, members: control.members() }));

  server.post(at('world'), ({ body }) => {
    const { name } = read(body ?? {}, { name: optional(text) });
    if (name !== undefined && !isWorld(name)) throw invalid('name', `One of ${worldNames.join(', ')}.`);
    control.freshWorld(name);
    return {};
  });

  server.post(at('failures'), ({ body }) => {
    control.fail(failureRule(body));
    return {};
  });
  server.delete(at('failures'), () => {
    control.failures.turnAllOff();
    return {};
  });

  server.get(at('clock'), () => ({ today: control.clock.today(), now: control.clock.now().toISOString() }));
  server.put(at('clock'), ({ body }) => {
    const { today } = read(body, { today: text });
    if (!isDay(today)) throw invalid('today', 'A day such as 2030-01-31.');
    control.moveClockTo(today);
    return { today };
  });

  server.get(at('requests'), () => control.requests.entries());
  server.get(at('events'), () => control.events.entries());
  server.post(at('events'), ({ body }) => {
    control.events.add({ ...read(body, {}), ...(isRecord(body) && body), at: new Date().toISOString() });
    return {};
  });
  server.delete(at('log'), () => {
    control.requests.clear();
    control.events.clear();
    return {};
  });

  server.get(at('flags'), () => control.flags);
  server.put(at('flags'), ({ body }) => {
    control.flags = { ...control.flags, ...read(body, {}), ...(isRecord(body) && body) };
    return control.flags;
  });

  server.get(at('dialect'), () => control.dialect);
  server.put(at('dialect'), ({ body }) => {
    const { name } = read(body, { name: optional(text) });
    if (name !== undefined && !isDialect(name)) throw invalid('name', `One of ${dialectNames.join(', ')}.`);
    control.dialect = name ? DIALECTS[name] : {};
    return control.dialect;
  });

  server.post(at('sessions'), ({ body }) => {
    const { member, how } = read(body, { member: email, how: text });
    if (how !== 'expire' && how !== 'end') throw invalid('how', 'One of expire, end.');
    control.stopSessions(member, how);
    return {};
  });

  server.post(at('pushes'), ({ body }) => {
    const { member, ...push } = read(body, {
      member: email,
      payload: optional(record),
      customKeys: optional(record),
      state: optional(text),
    });
    control.sendPush(member, push);
    return {};
  });
  server.get(at('pushes'), (request, reply) => {
    const { memberId } = read(request.query, { memberId: text });
    reply.hijack();
    reply.raw.writeHead(200, { 'content-type': 'text/event-stream', 'cache-control': 'no-cache' });
    reply.raw.write(': listening\n\n');
    const stop = control.onPush(memberId, (push) => reply.raw.write(`data: ${JSON.stringify(push)}\n\n`));
    request.raw.on('close', stop);
  });
};
