import { daysBetween } from '../marketplace/clock';
import type { Marketplace } from '../marketplace/marketplace';
import type { Sit } from '../marketplace/records';

/** First and last day, counted from today. */
export interface Days {
  from: number;
  to: number;
}

/** The days for travelling between two sits. */
const TRAVEL = 2;

const clash = (a: Days, b: Days) => a.from <= b.to + TRAVEL && b.from <= a.to + TRAVEL;

/** The dates of homes and sitters by the ids of listings and profiles, so that nobody is in two places. */
export class Calendar {
  private readonly plans = new Map<string, Days[]>();

  /** Begins with the dates of all homes, the sits of all sitters, and those that they have applied for. */
  constructor({ sits, applications, clock }: Marketplace) {
    const today = clock.today();
    const daysOf = ({ startDate, endDate }: Sit) => ({
      from: daysBetween(today, startDate),
      to: daysBetween(today, endDate),
    });
    for (const sit of sits.all()) this.plan(daysOf(sit), sit.listingId, sit.profileId);
    for (const { sitId, profileId } of applications.all()) this.plan(daysOf(sits.get(sitId)), profileId);
  }

  plan(days: Days, ...ids: (string | undefined)[]): void {
    for (const id of ids) if (id) this.plans.set(id, [...(this.plans.get(id) ?? []), days]);
  }

  isFree(days: Days, ...ids: string[]): boolean {
    return !this.clashOf(days, ids);
  }

  /** Returns the wished days if they are free, otherwise the nearest free ones of the same length before or after them. */
  findFree(wish: Days, towards: 'past' | 'future', ...ids: string[]): Days {
    const length = wish.to - wish.from;
    let days = wish;
    for (let busy = this.clashOf(days, ids); busy; busy = this.clashOf(days, ids)) {
      const from = towards === 'past' ? busy.from - TRAVEL - 1 - length : busy.to + TRAVEL + 1;
      days = { from, to: from + length };
    }
    return days;
  }

  private clashOf(days: Days, ids: string[]): Days | undefined {
    return ids.flatMap((id) => this.plans.get(id) ?? []).find((plan) => clash(days, plan));
  }
}
