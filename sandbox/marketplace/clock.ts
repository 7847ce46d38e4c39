/** A calendar day as "YYYY-MM-DD". Days compare as texts. */
export type Day = string;

const pad = (value: number) => String(value).padStart(2, '0');

export const dayOf = (date: Date): Day =>
  `${date.getFullYear()}-${pad(date.getMonth() + 1)}-${pad(date.getDate())}`;

export const isDay = (text: string): boolean =>
  /^\d{4}-\d{2}-\d{2}$/.test(text) && dayOf(new Date(`${text}T12:00:00`)) === text;

export const addDays = (day: Day, count: number): Day => {
  const date = new Date(`${day}T12:00:00`);
  date.setDate(date.getDate() + count);
  return dayOf(date);
};

export const daysBetween = (from: Day, to: Day): number =>
  Math.round((Date.parse(`${to}T12:00:00Z`) - Date.parse(`${from}T12:00:00Z`)) / 86_400_000);

/** The marketplace's clock. It can be set to another day, and runs on from there. */
export class Clock {
  private ahead = 0;

  now(): Date {
    return new Date(Date.now() + this.ahead);
  }

  today(): Day {
    return dayOf(this.now());
  }

  /** The day at `count` days from today. */
  day(count: number): Day {
    return addDays(this.today(), count);
  }

  /** The time `minutes` ago, in the format of messages and reviews. */
  ago(minutes: number): string {
    return new Date(this.now().getTime() - minutes * 60_000).toISOString();
  }

  moveTo(day: Day): void {
    const now = this.now();
    // Keeps the time of day, also if daylight saving time begins or ends in between.
    const then = new Date(now);
    const [year = 0, month = 1, date = 1] = day.split('-').map(Number);
    then.setFullYear(year, month - 1, date);
    this.ahead += then.getTime() - now.getTime();
  }

  reset(): void {
    this.ahead = 0;
  }
}
