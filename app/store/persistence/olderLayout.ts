import { AppConfig } from '../../config/AppConfig';
import { keyValueStorage } from '../../platform/keyValueStorage';

/**
 * Older versions stored everything in a single record, with the session token as plain text. At the start, the app takes the
 * session from that record as long as the root record of the current layout doesn't exist. The root record is therefore written
 * last: after the session was written to its new record and the older record was deleted. If the app is closed in between, the
 * next start repeats the migration.
 */
const { prefix, key } = AppConfig.persistStore;

let isPresent = false;

export async function lookForOlderRecord() {
  isPresent = (await keyValueStorage.getItem(prefix + key)) !== null;
}

export const hasOlderRecord = () => isPresent;

export async function removeOlderRecord() {
  if (!isPresent) return;
  await keyValueStorage.removeItem(prefix + key);
  isPresent = false;
}
