import Fastify, { type FastifyInstance, type FastifyReply, type FastifyRequest } from 'fastify';
import type { Marketplace } from '../marketplace/marketplace';
import { SITE } from '../marketplace/site';
import { accountOperations } from '../operations/account';
import { conversationOperations } from '../operations/conversations';
import { mediaOperations } from '../operations/media';
import { ownerOperations } from '../operations/owner';
import { searchOperations } from '../operations/search';
import { sessionOperations } from '../operations/session';
import { sitterOperations } from '../operations/sitter';
import type { Failures } from './failures';
import type { Journal, RequestEntry } from './journal';
import { type Operation, tokenOf } from './operation';
import { GENERAL, notFound, Refusal } from './refusal';

const operations: Operation[] = [
  ...sessionOperations,
  ...accountOperations,
  ...mediaOperations,
  ...conversationOperations,
  ...ownerOperations,
  ...sitterOperations,
  ...searchOperations,
];

/** What the server works on. `marketplace` changes whenever a fresh world is asked for. */
export interface Grounds {
  marketplace: Marketplace;
  failures: Failures;
  requests: Journal<RequestEntry>;
}

/** The largest piece of a photo is a text of 1 MB; nothing else comes near it. */
const BODY_LIMIT = 1_500_000;
const SECRETS = new Set(['password', 'newPassword']);

const withoutSecrets = (body: unknown): unknown => {
  if (typeof body === 'string' && body.length > 200) return `${body.length} characters`;
  return JSON.parse(
    JSON.stringify(body ?? null, (name, value) => (SECRETS.has(name) && value ? '•••' : value)),
  );
};

const queryOf = (query: URLSearchParams): RequestEntry['query'] =>
  Object.fromEntries(
    [...new Set(query.keys())].map((name) => {
      const values = query.getAll(name);
      return [name, values.length > 1 ? values : (values[0] ?? '')];
    }),
  );

const searchOf = (url: string) => new URLSearchParams(url.split('?')[1]);

const answerError = (error: unknown, _request: FastifyRequest, reply: FastifyReply) => {
  if (error instanceof Refusal) return reply.code(error.status).send(error.body);
  const status = (error as { statusCode?: number }).statusCode ?? 500;
  const message = error instanceof Error ? error.message : String(error);
  if (status >= 500) console.error(error);
  return reply.code(status).send({ [GENERAL]: [message] });
};

export const buildServer = (grounds: Grounds): FastifyInstance => {
  const server = Fastify({
    bodyLimit: BODY_LIMIT,
    forceCloseConnections: true,
    exposeHeadRoutes: false,
    frameworkErrors: answerError,
  });
  server.setErrorHandler(answerError);

  server.removeAllContentTypeParsers();
  server.addContentTypeParser('application/json', { parseAs: 'string' }, (request, body, done) => {
    if (!body) done(null, undefined);
    else server.getDefaultJsonParser('error', 'error')(request, String(body), done);
  });
  server.addContentTypeParser('*', { parseAs: 'string' }, (_request, body, done) =>
    done(null, body || undefined),
  );

  const journal = ({ method, url, headers, body }: FastifyRequest): RequestEntry => {
    const entry: RequestEntry = {
      at: new Date().toISOString(),
      method,
      path: url.split('?')[0] ?? url,
      query: queryOf(searchOf(url)),
      headers: Object.fromEntries(Object.entries(headers).map(([name, value]) => [name, String(value)])),
      body: withoutSecrets(body),
      memberId: grounds.marketplace.sessions.memberOf(tokenOf(headers))?.id,
    };
    grounds.requests.add(entry);
    return entry;
  };

  for (const { method, path, answer } of operations) {
    server.route({
      method,
      url: path,
      handler: async (request, reply) => {
        const entry = journal(request);
        reply.raw.on('finish', () => {
          entry.status = reply.raw.statusCode;
        });
        const struck = grounds.failures.strike(method, entry.path);
        const rule = struck?.rule;
        if (rule?.effect === 'refuse') return reply.code(rule.status ?? 400).send(rule.body ?? {});
        if (rule?.effect === 'fail') {
          reply.hijack();
          request.raw.destroy();
          return;
        }
        if (rule?.effect === 'stall') await struck?.off;
        const result = await answer({
          marketplace: grounds.marketplace,
          params: request.params as Record<string, string>,
          query: searchOf(request.url),
          body: request.body,
          headers: request.headers,
        });
        if (rule?.effect === 'late') {
          await Promise.race([
            new Promise((resolve) => setTimeout(resolve, rule.delay ?? 2000)),
            struck?.off,
          ]);
        }
        const site = `http://${request.headers.host}`;
        return reply.type('application/json').send(JSON.stringify(result ?? {}).replaceAll(SITE, site));
      },
    });
  }

  /** An operation that the marketplace doesn't have must never be answered by the client's page. */
  for (const path of ['/api/*', '/locis/*']) {
    server.all(path, (request) => {
      journal(request).status = 404;
      throw notFound();
    });
  }
  return server;
};
