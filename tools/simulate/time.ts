/** When every run begins: a Monday in winter. Days count from it, so a seed means the same in any year. */
const BEGINNING = Date.parse('2030-01-14T10:00:00Z');

interface Happening {
  id: number;
  at: number;
  happen: () => unknown;
  /** It happens again and again, until it is cancelled. */
  isRepeated?: boolean;
  delay: number;
}

/** Whatever the promises of this computer still have to do is done when its next turn comes. */
const rest = () => new Promise(setImmediate);

/**
 * The time of one run. It stands still while anybody works, and goes from one planned happening to the next: however
 * busy this computer is, all happens at the same moment and in the same order.
 */
export class Time {
  now = BEGINNING;
  private plans: Happening[] = [];
  private planned = 0;

  plan(given: number, happen: () => unknown, isRepeated = false): number {
    this.planned += 1;
    // Like the clock, which tells no parts of a ms.
    const delay = Math.max(0, Math.round(given || 0));
    this.plans.push({ id: this.planned, at: this.now + delay, happen, isRepeated, delay });
    return this.planned;
  }

  cancel(id: unknown) {
    this.plans = this.plans.filter((plan) => plan.id !== id);
  }

  private takeNext(until: number) {
    let next: Happening | undefined;
    for (const plan of this.plans) if (plan.at <= until && (!next || plan.at < next.at)) next = plan;
    if (next) this.cancel(next.id);
    if (next?.isRepeated) this.plans.push({ ...next, at: next.at + Math.max(1, next.delay) });
    return next;
  }

  /** Lets so many ms pass, with all that happens in them. */
  async pass(ms: number) {
    const until = this.now + ms;
    await rest();
    for (let next = this.takeNext(until); next; next = this.takeNext(until)) {
      this.now = next.at;
      await next.happen();
      await rest();
    }
    this.now = until;
  }
}

/** What scripts know as `Date`, on the time of a run. */
export function dateOf(time: () => number): DateConstructor {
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
