import { AppConfig } from '../../config/AppConfig';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { type CredentialCipher, getCredentialCipher } from './credentials';

const { prefix, debounce } = AppConfig.persistStore;

type Values = Readonly<Record<string, unknown>>;

interface Field {
  value: unknown;
  /** The value as JSON, with encrypted credentials. Absent if it is a credential that can't be encrypted. */
  text?: string;
}

export interface RecordOptions {
  /** Fields that are encrypted in storage: "session", or "account.wsToken" for a part of a field. */
  credentials?: readonly string[];
  /** The server has all data of this record. So it is written last, and deleted if storage is too full for another record. */
  isExpendable?: boolean;
  beforeReading?(): Promise<void>;
  /** While this returns true, the record isn't written but waits for the next write. */
  isPostponed?(): boolean;
  /** Receives the values that were written, without credentials that couldn't be encrypted. */
  afterWriting?(values: Values): Promise<void> | undefined;
}

const plannedWrites = new Map<string, () => Promise<void>>();
/** Storage key of each expendable record → function that deletes it. */
const expendableRecords = new Map<string, () => Promise<void>>();
let timer: ReturnType<typeof setTimeout> | undefined;

const reads: Promise<unknown>[] = [];

/**
 * Waits until all other records have been read. Their reads start in the same dispatch, so the function first waits until they
 * have started.
 */
export async function waitForOtherReads() {
  await Promise.resolve();
  await Promise.allSettled(reads);
}

/**
 * Writes all changed records now. Call it when the app goes to the background, where timers don't run. All records are written
 * together from the store's current state, so none of them can restore data that a logout has removed.
 */
export async function writeStoreNow() {
  AppConfig.storePersistor?.flush();
  clearTimeout(timer);
  timer = undefined;
  // Data that only this phone has is written first, because storage may become full.
  const writes = [...plannedWrites].sort(
    ([a], [b]) => Number(expendableRecords.has(a)) - Number(expendableRecords.has(b)),
  );
  plannedWrites.clear();
  await Promise.all(writes.map(([, write]) => write()));
}

/**
 * One record in the phone's storage: a JSON object with the JSON text of each field. Only changed fields are serialised again.
 */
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
    // Fields with credentials are written again at each start, because an older version may have stored them as plain text.
    const hasNoCredentials = (field: string) => !credentials.some((path) => path.split('.')[0] === field);
    stored = new Map(
      fields.filter(({ field }) => hasNoCredentials(field)).map((field) => [field.field, field]),
    );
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
      // Try again with the next write. Until it succeeds, storage may contain data of a member who has signed out.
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
    /** redux-persist always passes the same object and updates it, so the write uses the latest values. */
    async planWrite(values: Values) {
      plannedWrites.set(key, () => write(values));
      timer ??= setTimeout(writeStoreNow, debounce);
    },
    remove,
  };
}
