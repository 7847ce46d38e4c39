import { AppConfig } from '../../config/AppConfig';
import type { Session } from '../../model/records/account';
import { keyValueStorage } from '../../platform/keyValueStorage';

const { prefix, key } = AppConfig.persistStore;
const OLDER_RECORD = prefix + key;

const readRecord = (name: string) => keyValueStorage.getItem(name).catch(() => null);

/**
 * Reads the session that an older version of the app has stored, unless the current version has already stored its own
 * records.
 */
export async function readOlderSession(): Promise<Session | null> {
  const older = await readRecord(OLDER_RECORD);
  if (!older || (await readRecord(`${OLDER_RECORD}_root`))) return null;
  try {
    const session = JSON.parse(JSON.parse(older).session);
    return session?.token ? session : null;
  } catch {
    return null;
  }
}

/** Call this when the server has rejected the older session. Otherwise every start would try it again. */
export const forgetOlderSession = () => keyValueStorage.removeItem(OLDER_RECORD);
