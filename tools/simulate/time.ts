/** The start of every run, a Monday in winter. It is fixed, so that a seed gives the same run on any day. */
const BEGINNING = Date.parse('2030-01-14T10:00:00Z');

interface ScheduledCall {
  id: number;
  at: number;
  callback: () => unknown;
  /** Repeats the call until it is cancelled. */
  isRepeated?: boolean;
  delay: number;
}

/** Waits until all pending promise callbacks have run. */
const flushPromises = () => new Promise(setImmediate);

/**
 * The simulated clock of one run. It stands still while code runs, and jumps from one scheduled call to the next. So all
 * calls come at the same time and in the same order, however busy this computer is.
 */
export class Time {
  now = BEGINNING;
  private scheduledCalls: ScheduledCall[] = [];
  private lastId = 0;

  schedule(given: number, callback: () => unknown, isRepeated = false): number {
    this.lastId += 1;
    // `Date.now()` has no fractions of a ms either.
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

  /** Moves the clock on, and makes all calls that are scheduled until then. */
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

/** Creates a `Date` that uses the simulated clock. */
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
