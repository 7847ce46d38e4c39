/** The phone's own store for secrets; what it holds survives a logout. */
export type CredentialStorage = {
  get(key: string): Promise<string | null>;
  set(key: string, secret: string): Promise<void>;
};
