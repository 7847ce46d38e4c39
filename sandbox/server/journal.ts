import type { FastifyInstance } from 'fastify';
import type { Marketplace } from '../marketplace/marketplace';
import { tokenOf } from './operation';

/** A log, newest entry last. Deletes old entries, so that it stays small. */
export class Journal<T> {
  private kept: T[] = [];

  constructor(private readonly capacity = 2000) {}

  add(entry: T): void {
    this.kept.push(entry);
    if (this.kept.length > this.capacity) this.kept.shift();
  }

  entries(): readonly T[] {
    return this.kept;
  }

  clear(): void {
    this.kept = [];
  }
}

export interface RequestEntry {
  at: string;
  method: string;
  /** The path without the query. */
  path: string;
  query: Record<string, string | string[]>;
  headers: Record<string, string>;
  body: unknown;
  memberId?: string;
  /** Absent while the request waits, and if no reply was sent. */
  status?: number;
}

export interface EventEntry {
  at: string;
  [field: string]: unknown;
}

/** Headers, parameters and fields to mask, because everybody who can reach the sandbox can read its log. */
const SECRET = /^(authorization.*|cookie|api-key|(new)?password|(access_?|identity)?token|credential)$/i;

const withoutSecrets = <T>(record: T): T =>
  JSON.parse(JSON.stringify(record, (name, value) => (SECRET.test(name) && value ? '•••' : value)));

const inShort = (body: unknown) =>
  typeof body === 'string' && body.length > 200 ? `${body.length} characters` : (body ?? null);

const queryOf = (url: string): RequestEntry['query'] => {
  const query = new URLSearchParams(url.split('?')[1]);
  return Object.fromEntries(
    [...new Set(query.keys())].map((name) => {
      const values = query.getAll(name);
      return [name, values.length > 1 ? values : (values[0] ?? '')];
    }),
  );
};

/** Logs every request to the marketplace's interface, also malformed and unknown ones. */
export const logRequests = (
  server: FastifyInstance,
  state: { marketplace: Marketplace; requests: Journal<RequestEntry> },
): void => {
  const entries = new WeakMap<object, RequestEntry>();

  server.addHook('onRequest', async ({ raw, method, url, headers }) => {
    if (!/^\/(api|locis|social-graph)/.test(url)) return;
    const entry: RequestEntry = {
      at: new Date().toISOString(),
      method,
      path: url.split('?')[0] ?? url,
      query: withoutSecrets(queryOf(url)),
      headers: withoutSecrets(
        Object.fromEntries(Object.entries(headers).map(([name, value]) => [name, String(value)])),
      ),
      body: null,
      memberId: state.marketplace.sessions.memberOf(tokenOf(headers))?.id,
    };
    entries.set(raw, entry);
    state.requests.add(entry);
  });
  server.addHook('preValidation', async ({ raw, body }) => {
    const entry = entries.get(raw);
    if (entry) entry.body = withoutSecrets(inShort(body));
  });
  server.addHook('onSend', async ({ raw }, { statusCode }) => {
    const entry = entries.get(raw);
    if (entry) entry.status = statusCode;
  });
};
