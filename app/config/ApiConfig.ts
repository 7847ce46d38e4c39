/** Server-action rows give their URLs below this base, or a whole path when another base answers them. */
export const v3ApiUrl = '/api/v3/';
const locisApiUrl = '/locis/v1/';

/** How long a successful answer stands for the next request. */
export interface Validity {
  days?: number;
  hours?: number;
  minutes?: number;
  seconds?: number;
}

export interface ApiSettings {
  /** Put before every request's path. */
  siteUrl: string | null;
  apiKey: string | null;
  jwtHeaderName: string;
  customHeaders: Readonly<Record<string, string>>;
  apiDebugOutput: boolean;
  /** URL part → whether such requests carry the site's cookies. */
  withCredentials: Readonly<Record<string, boolean>>;
  /** In ms. A request without an answer is given up after this time, never before `LOST_REPLY.shortestTimeout`. */
  timeout: number;
  /** URL part → the only headers, in lower case, that such requests may carry. */
  allowedHeaders: Readonly<Record<string, readonly string[]>>;
  /** Module word → how long its answers stay valid. */
  cache: Readonly<Record<string, Validity>>;
  /** Path from the store's root to the `api` tree. */
  storePrefixPath: readonly string[];
  actionsPrefix: string;
  apiVersion: string;
}

/** In ms, of requests without an answer. */
export const LOST_REPLY = {
  /** One that ends sooner has failed by itself, and is over: the app gives none up that early. */
  shortestTimeout: 7500,
  /** One that the app has given up may still be carried out for this long. */
  maxProcessing: 15_000,
};

/** Defaults; `AppConfig` overwrites them once, at load, with the environment's values. */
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
