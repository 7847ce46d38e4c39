import { AppConfig } from '../../config/AppConfig';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { type CredentialCipher, getCredentialCipher } from './credentials';

const { prefix, debounce } = AppConfig.persistStore;

type Values = Readonly<Record<string, unknown>>;

interface Field {
  value: unknown;
  /** The value as it stands in the record, credentials sealed; absent when it could not be sealed. */
  text?: string;
}

export interface RecordOptions {
  /** Fields that are unreadable in storage: "session", or "account.wsToken" for a part of one. */
  credentials?: readonly string[];
  /** The server has all of it: it is written last, and removed where another record finds no room. */
  isExpendable?: boolean;
  beforeReading?(): Promise<void>;
  /** While it answers true the record waits for a later write. */
  isPostponed?(): boolean;
  /** Is given what now stands in storage, which lacks the credentials that could not be sealed. */
  afterWriting?(values: Values): Promise<void> | undefined;
}

const plannedWrites = new Map<string, () => Promise<void>>();
/** The records that give way, each with what removes it. */
const expendableRecords = new Map<string, () => Promise<void>>();
let timer: ReturnType<typeof setTimeout> | undefined;

const reads: Promise<unknown>[] = [];

/** For the record that is read last; the others have begun by the time this one gets its turn. */
export async function waitForOtherReads() {
  await Promise.resolve();
  await Promise.allSettled(reads);
}

/**
 * Writes what changed at once; call it when the app goes to the background, where timers stand still. All records
 * are written together and from the store's present state, so none of them can bring back what a logout removed.
 */
export async function writeStoreNow() {
  AppConfig.storePersistor?.flush();
  clearTimeout(timer);
  timer = undefined;
  // First what only this phone holds.
  const writes = [...plannedWrites].sort(
    ([a], [b]) => Number(expendableRecords.has(a)) - Number(expendableRecords.has(b)),
  );
  plannedWrites.clear();
  await Promise.all(writes.map(([, write]) => write()));
}

/** One stored record: object key → JSON text of its value. Only values that changed are turned into text again. */
export function createRecord(
  name: string,
  { credentials = [], isExpendable, beforeReading, isPostponed, afterWriting }: RecordOptions,
) {
  const key = prefix + name;
  let stored: ReadonlyMap<string, Field> = new Map();
  let cipher: CredentialCipher;

  async function remove() {
    await keyValueStorage.removeItem(key);
    stored = new Map();
  }
  if (isExpendable) expendableRecords.set(key, remove);

  function changeCredentials(field: string, value: unknown, change: (credential: unknown) => unknown) {
    if (!value) return value;
    if (credentials.includes(field)) return change(value);
    const parts = credentials.filter((path) => path.startsWith(`${field}.`));
    if (!parts.length) return value;
    const changed: Record<string, unknown> = { ...value };
    for (const part of parts.map((path) => path.slice(field.length + 1))) {
      if (changed[part]) changed[part] = change(changed[part]);
    }
    return changed;
  }

  async function readRecord(): Promise<Values | undefined> {
    cipher = await getCredentialCipher();
    await beforeReading?.();
    const record = await keyValueStorage.getItem(key);
    if (!record) return undefined;
    const fields = Object.entries(JSON.parse(record) as Record<string, string>).map(([field, text]) => ({
      field,
      text,
      value: changeCredentials(field, JSON.parse(text), cipher.decrypt),
    }));
    // Fields with credentials are written anew at each start: an older version may have left them in the clear.
    const isOpen = (field: string) => !credentials.some((path) => path.split('.')[0] === field);
    stored = new Map(fields.filter(({ field }) => isOpen(field)).map((field) => [field.field, field]));
    return Object.fromEntries(fields.map(({ field, value }) => [field, value]));
  }

  async function write(values: Values, mayMakeRoom = !isExpendable) {
    if (isPostponed?.()) {
      plannedWrites.set(key, () => write(values));
      return;
    }
    const next = new Map<string, Field>();
    for (const [field, value] of Object.entries(values)) {
      const previous = stored.get(field);
      const isSame = previous !== undefined && previous.value === value;
      next.set(
        field,
        isSame ? previous : { value, text: JSON.stringify(changeCredentials(field, value, cipher.encrypt)) },
      );
    }
    const isChanged =
      next.size !== stored.size || [...next].some(([field, { text }]) => stored.get(field)?.text !== text);
    if (!isChanged) return;
    stored = next;
    try {
      const written = [...next].filter(([, { text }]) => text !== undefined);
      const texts = Object.fromEntries(written.map(([field, { text }]) => [field, text]));
      await keyValueStorage.setItem(key, JSON.stringify(texts));
      await afterWriting?.(Object.fromEntries(written.map(([field, { value }]) => [field, value])));
    } catch (error) {
      stored = new Map();
      if (AppConfig.environment.debugOutput) console.warn(`${name} was not written:`, error);
      if (mayMakeRoom)
        await Promise.allSettled([...expendableRecords.values()].map((removeOther) => removeOther()));
      // Until it succeeds, storage may hold a member who has signed out.
      plannedWrites.set(key, () => write(values, false));
      if (mayMakeRoom) await writeStoreNow();
    }
  }

  return {
    read() {
      const reading = readRecord();
      if (!beforeReading) reads.push(reading);
      return reading;
    },
    /** The library hands over the same object each time and keeps it up to date. */
    async planWrite(values: Values) {
      plannedWrites.set(key, () => write(values));
      timer ??= setTimeout(writeStoreNow, debounce);
    },
    remove,
  };
}
