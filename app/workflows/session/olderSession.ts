import { AppConfig } from '../../config/AppConfig';
import type { Session } from '../../model/records/account';
import { keyValueStorage } from '../../platform/keyValueStorage';

const { prefix, key } = AppConfig.persistStore;
const OLDER_RECORD = prefix + key;

const readRecord = (name: string) => keyValueStorage.getItem(name).catch(() => null);

/** The session that an older version of the app left behind, as long as no newer one has stored anything. */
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

/** One that the server refused would be tried again at every start. */
export const forgetOlderSession = () => keyValueStorage.removeItem(OLDER_RECORD);
