import { xchacha20poly1305 } from '@noble/ciphers/chacha.js';
import { bytesToHex, bytesToUtf8, hexToBytes, managedNonce, utf8ToBytes } from '@noble/ciphers/utils.js';
import { reportError } from '../../actions/requests/reportError';
import { credentialStorage } from '../../platform/credentialStorage';
import { randomBytes } from '../../platform/randomBytes';

const KEY_NAME = 'kwk_store_key';
const KEY_LENGTH = 32;
/** Marks encrypted values. Older versions stored theirs as plain text. */
const ENCRYPTED_PREFIX = 'sealed:';

export interface CredentialCipher {
  encrypt(value: unknown): unknown;
  /** Returns undefined if the value was encrypted with a key that this phone no longer has. */
  decrypt(stored: unknown): unknown;
}

/**
 * Pauses before the retries, in ms. The phone's credential storage may fail for a moment, and an immediate retry would fail
 * too.
 */
const RETRY_DELAYS = [100, 500];

async function createKey() {
  const key = randomBytes(KEY_LENGTH);
  await credentialStorage.set(KEY_NAME, bytesToHex(key));
  return key;
}

/**
 * Tries several times to read the key before it creates a new one. A new key can't decrypt the stored session, so the member
 * would have to sign in again.
 */
async function loadKey([pause, ...laterPauses] = RETRY_DELAYS): Promise<Uint8Array> {
  try {
    const storedKey = await credentialStorage.get(KEY_NAME);
    return storedKey?.length === 2 * KEY_LENGTH && /^[\da-f]+$/.test(storedKey)
      ? hexToBytes(storedKey)
      : await createKey();
  } catch (error) {
    if (pause) {
      await new Promise((resolve) => setTimeout(resolve, pause));
      return loadKey(laterPauses);
    }
    reportError(error);
    return createKey();
  }
}

/**
 * Used if the credential storage fails. No credentials are written then, so the member has to sign in again at the next start.
 */
export const cipherWithoutKey: CredentialCipher = {
  encrypt: () => undefined,
  decrypt: (stored) => (isEncrypted(stored) ? undefined : stored),
};

const isEncrypted = (stored: unknown): stored is string =>
  typeof stored === 'string' && stored.startsWith(ENCRYPTED_PREFIX);

export async function createCipher(): Promise<CredentialCipher> {
  try {
    const cipher = managedNonce(xchacha20poly1305, randomBytes)(await loadKey());
    return {
      encrypt: (value) => ENCRYPTED_PREFIX + bytesToHex(cipher.encrypt(utf8ToBytes(JSON.stringify(value)))),
      decrypt: (stored) => {
        if (!isEncrypted(stored)) return stored;
        try {
          return JSON.parse(bytesToUtf8(cipher.decrypt(hexToBytes(stored.slice(ENCRYPTED_PREFIX.length)))));
        } catch {
          return undefined;
        }
      },
    };
  } catch {
    return cipherWithoutKey;
  }
}

let credentialCipher: Promise<CredentialCipher> | undefined;

/** All records share one key, which is read only once. */
export const getCredentialCipher = () => {
  credentialCipher ??= createCipher();
  return credentialCipher;
};
