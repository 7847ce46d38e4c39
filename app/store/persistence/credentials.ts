import { xchacha20poly1305 } from '@noble/ciphers/chacha.js';
import { bytesToHex, bytesToUtf8, hexToBytes, managedNonce, utf8ToBytes } from '@noble/ciphers/utils.js';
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

async function loadKey() {
  const held = await credentialStorage.get(KEY_NAME);
  if (held?.length === 2 * KEY_LENGTH && /^[\da-f]+$/.test(held)) return hexToBytes(held);
  const key = randomBytes(KEY_LENGTH);
  await credentialStorage.set(KEY_NAME, bytesToHex(key));
  return key;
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
