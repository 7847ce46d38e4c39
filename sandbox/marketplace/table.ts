import { notFound } from '../server/errorReply';

/** Records of one kind by id, in the order in which they were added. */
export class Table<T extends { id: string }> {
  private readonly records = new Map<string, T>();

  constructor(private lastId: number) {}

  newId(): string {
    this.lastId += 1;
    return String(this.lastId);
  }

  add(record: T): T {
    if (this.records.has(record.id)) throw new Error(`Two records have the id "${record.id}".`);
    this.records.set(record.id, record);
    this.lastId = Math.max(this.lastId, Number(record.id) || 0);
    return record;
  }

  find(id: string | undefined): T | undefined {
    return id === undefined ? undefined : this.records.get(id);
  }

  /** Returns the record, or throws the error reply "not found". */
  get(id: string | undefined): T {
    const record = this.find(id);
    if (!record) throw notFound();
    return record;
  }

  all(): T[] {
    return [...this.records.values()];
  }

  where(test: (record: T) => boolean): T[] {
    return this.all().filter(test);
  }

  remove(id: string): void {
    this.records.delete(id);
  }
}
