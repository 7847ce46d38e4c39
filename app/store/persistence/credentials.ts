import { xchacha20poly1305 } from '@noble/ciphers/chacha.js';
import { bytesToHex, bytesToUtf8, hexToBytes, managedNonce, utf8ToBytes } from '@noble/ciphers/utils.js';
import { reportError } from '../../actions/requests/reportError';
import { credentialStorage } from '../../platform/credentialStorage';
import { randomBytes } from '../../platform/randomBytes';

const KEY_NAME = 'kwk_store_key';
const KEY_LENGTH = 32;
/** Tells sealed values from those that older versions wrote in the clear. */
const SEAL = 'sealed:';

export interface Seal {
  close(value: unknown): unknown;
  /** Undefined when the value was sealed with a key that this phone no longer has. */
  open(stored: unknown): unknown;
}

/** In ms. A phone's store for secrets may fail for a moment, and asked again at once it still does. */
const PAUSES = [100, 500];

async function createKey() {
  const key = randomBytes(KEY_LENGTH);
  await credentialStorage.set(KEY_NAME, bytesToHex(key));
  return key;
}

/** A new key signs the member out, as nothing opens what the old one has sealed. */
async function loadKey([pause, ...laterPauses] = PAUSES): Promise<Uint8Array> {
  try {
    const held = await credentialStorage.get(KEY_NAME);
    return held?.length === 2 * KEY_LENGTH && /^[\da-f]+$/.test(held) ? hexToBytes(held) : await createKey();
  } catch (error) {
    if (pause) {
      await new Promise((resolve) => setTimeout(resolve, pause));
      return loadKey(laterPauses);
    }
    reportError(error);
    return createKey();
  }
}

/** Without credential storage nothing secret is written: the member signs in again at the next start. */
export const withoutKey: Seal = {
  close: () => undefined,
  open: (stored) => (isSealed(stored) ? undefined : stored),
};

const isSealed = (stored: unknown): stored is string => typeof stored === 'string' && stored.startsWith(SEAL);

export async function createSeal(): Promise<Seal> {
  try {
    const cipher = managedNonce(xchacha20poly1305, randomBytes)(await loadKey());
    return {
      close: (value) => SEAL + bytesToHex(cipher.encrypt(utf8ToBytes(JSON.stringify(value)))),
      open: (stored) => {
        if (!isSealed(stored)) return stored;
        try {
          return JSON.parse(bytesToUtf8(cipher.decrypt(hexToBytes(stored.slice(SEAL.length)))));
        } catch {
          return undefined;
        }
      },
    };
  } catch {
    return withoutKey;
  }
}

let seal: Promise<Seal> | undefined;

/** One key for all records, read once. */
export const credentialSeal = () => {
  seal ??= createSeal();
  return seal;
};
