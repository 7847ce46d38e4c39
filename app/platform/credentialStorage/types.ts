/** The phone's secure storage. Its entries survive a logout. */
export type CredentialStorage = {
  get(key: string): Promise<string | null>;
  set(key: string, secret: string): Promise<void>;
  delete(key: string): Promise<void>;
};
