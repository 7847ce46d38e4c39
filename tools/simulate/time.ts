/** When every run begins: a Monday in winter. Days count from it, so a seed means the same in any year. */
const BEGINNING = Date.parse('2030-01-14T10:00:00Z');

interface ScheduledCall {
  id: number;
  at: number;
  callback: () => unknown;
  /** It happens again and again, until it is cancelled. */
  isRepeated?: boolean;
  delay: number;
}

/** Whatever the promises of this computer still have to do is done when its next turn comes. */
const flushPromises = () => new Promise(setImmediate);

/**
 * The time of one run. It stands still while anybody works, and goes from one planned happening to the next: however
 * busy this computer is, all happens at the same moment and in the same order.
 */
export class Time {
  now = BEGINNING;
  private scheduledCalls: ScheduledCall[] = [];
  private lastId = 0;

  schedule(given: number, callback: () => unknown, isRepeated = false): number {
    this.lastId += 1;
    // Like the clock, which tells no parts of a ms.
    const delay = Math.max(0, Math.round(given || 0));
    this.scheduledCalls.push({ id: this.lastId, at: this.now + delay, callback, isRepeated, delay });
    return this.lastId;
  }

  cancel(id: unknown) {
    this.scheduledCalls = this.scheduledCalls.filter((call) => call.id !== id);
  }

  private takeNext(until: number) {
    let next: ScheduledCall | undefined;
    for (const call of this.scheduledCalls) if (call.at <= until && (!next || call.at < next.at)) next = call;
    if (next) this.cancel(next.id);
    if (next?.isRepeated) this.scheduledCalls.push({ ...next, at: next.at + Math.max(1, next.delay) });
    return next;
  }

  /** Lets so many ms pass, with all that happens in them. */
  async advance(ms: number) {
    const until = this.now + ms;
    await flushPromises();
    for (let next = this.takeNext(until); next; next = this.takeNext(until)) {
      this.now = next.at;
      await next.callback();
      await flushPromises();
    }
    this.now = until;
  }
}

/** What scripts know as `Date`, on the time of a run. */
export function createDateClass(time: () => number): DateConstructor {
  return class extends Date {
    constructor(...given: unknown[]) {
      if (given.length) super(...(given as [number]));
      else super(time());
    }
    static override now() {
      return time();
    }
  } as DateConstructor;
}
