/** What the sandbox has seen, newest last. Old entries go, so that a long day of work stays small. */
export class Journal<T> {
  private kept: T[] = [];

  constructor(private readonly capacity = 2000) {}

  add(entry: T): void {
    this.kept.push(entry);
    if (this.kept.length > this.capacity) this.kept.shift();
  }

  entries(): readonly T[] {
    return this.kept;
  }

  clear(): void {
    this.kept = [];
  }
}

export interface RequestEntry {
  at: string;
  method: string;
  /** Path without the query. */
  path: string;
  query: Record<string, string | string[]>;
  headers: Record<string, string>;
  body: unknown;
  memberId?: string;
  /** Absent while the request waits, and when no answer was sent. */
  status?: number;
}

export interface EventEntry {
  at: string;
  [field: string]: unknown;
}
