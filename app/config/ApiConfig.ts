/** Added before the path of a server action, unless that path begins with "/". */
export const v3ApiUrl = '/api/v3/';
/** The service that suggests places for a search text, and finds the places nearest to a position. */
const locisApiUrl = '/locis/v1/';

/** The longest time for which the reply to a load stays valid. News or an absence ends it earlier. */
export interface Validity {
  days?: number;
  hours?: number;
  minutes?: number;
  seconds?: number;
}

export interface ApiSettings {
  /** Added before the path of every request. */
  siteUrl: string | null;
  apiKey: string | null;
  jwtHeaderName: string;
  customHeaders: Readonly<Record<string, string>>;
  apiDebugOutput: boolean;
  /** Part of a URL → whether requests to such URLs carry the site's cookies. */
  withCredentials: Readonly<Record<string, boolean>>;
  /** In ms. A request without a reply is cancelled after this time. Never shorter than `LOST_REPLY.shortestTimeout`. */
  timeout: number;
  /** Part of a URL → the only headers, in lower case, that requests to such URLs may carry. */
  allowedHeaders: Readonly<Record<string, readonly string[]>>;
  /** Module, such as `OWNER_LISTINGS` → how long replies to its loads stay valid. */
  cache: Readonly<Record<string, Validity>>;
  /** Path from the store's root to the `api` tree. */
  storePrefixPath: readonly string[];
  actionsPrefix: string;
  apiVersion: string;
}

/** Durations in ms, for requests that ended without a reply. */
export const LOST_REPLY = {
  /**
   * The app never cancels a request earlier than this. A request that ended sooner has failed by itself, and the server no
   * longer processes it.
   */
  shortestTimeout: 7500,
  /** The server may go on processing a cancelled request for this long. */
  maxProcessing: 15_000,
};

/** The defaults. `AppConfig` overwrites them once, when it loads, with the values of the environment. */
export const ApiConfig: ApiSettings = {
  siteUrl: null,
  apiKey: null,
  jwtHeaderName: 'Authorization',
  customHeaders: {},
  apiDebugOutput: false,
  withCredentials: { [v3ApiUrl]: true, [locisApiUrl]: true },
  timeout: 15000,
  allowedHeaders: { [locisApiUrl]: ['origin', 'content-type', 'api-version'] },
  cache: {},
  storePrefixPath: [],
  actionsPrefix: '@KWK_API',
  apiVersion: '2019-10-23',
};
