import { AppConfig } from '../../config/AppConfig';
import { keyValueStorage } from '../../platform/keyValueStorage';

/**
 * Older versions kept one record, with the session token in the clear. Start-up carries its session over as long as
 * the root record of the present layout is absent. The root record therefore waits until the session stands in its
 * new record, so that a start that was cut short is simply repeated; then the older record goes.
 */
const { prefix, key } = AppConfig.persistStore;

let isHeld = false;

export async function lookForOlderRecord() {
  isHeld = (await keyValueStorage.getItem(prefix + key)) !== null;
}

export const hasOlderRecord = () => isHeld;

export async function removeOlderRecord() {
  if (!isHeld) return;
  await keyValueStorage.removeItem(prefix + key);
  isHeld = false;
}
