export type Cookie = { value: string; httpOnly?: boolean };

export type CookieStore = {
  /** The cookies of a site, by name. */
  getAll(site: string): Promise<Record<string, Cookie>>;
  clearAll(): Promise<void>;
  clearByName(site: string, name: string): Promise<void>;
};
