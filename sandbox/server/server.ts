import Fastify, { type FastifyInstance, type FastifyReply, type FastifyRequest } from 'fastify';
import type { Marketplace } from '../marketplace/marketplace';
import { SITE } from '../marketplace/site';
import { accountOperations } from '../operations/account';
import { conversationOperations } from '../operations/conversations';
import { mediaOperations } from '../operations/media';
import { ownerApplicationOperations } from '../operations/owner/applications';
import { ownerDateOperations } from '../operations/owner/dates';
import { ownerListingOperations } from '../operations/owner/listings';
import { ownerPastSitOperations } from '../operations/owner/pastSits';
import { searchOperations } from '../operations/search';
import { sessionOperations } from '../operations/session';
import { sitterOperations } from '../operations/sitter';
import { isFromForeignPage } from './callers';
import { type Failures, misbehave } from './failures';
import { isDeeperThan } from './input';
import { type Journal, keepRequests, type RequestEntry } from './journal';
import { inManner, isUnknownIn, type Manner, noneIn } from './manner';
import { nameOf, type Operation } from './operation';
import { forbidden, GENERAL, invalid, notFound, Refusal } from './refusal';

export const operations: Operation[] = [
  ...sessionOperations,
  ...accountOperations,
  ...mediaOperations,
  ...conversationOperations,
  ...ownerListingOperations,
  ...ownerDateOperations,
  ...ownerApplicationOperations,
  ...ownerPastSitOperations,
  ...sitterOperations,
  ...searchOperations,
];

/** What the server works on. `marketplace` changes whenever a fresh world is asked for. */
export interface Grounds {
  marketplace: Marketplace;
  failures: Failures;
  requests: Journal<RequestEntry>;
  manner: Manner;
}

/** The largest piece of a photo is a text of 1 MB; nothing else comes near it. */
const BODY_LIMIT = 1_500_000;
/** No record is nested so deeply, and what is kept must be written again without running out of stack. */
const BODY_DEPTH = 32;

const answerError = (error: unknown, _request: FastifyRequest, reply: FastifyReply) => {
  if (error instanceof Refusal) return reply.code(error.status).send(error.body);
  const status = (error as { statusCode?: number }).statusCode ?? 500;
  const message = error instanceof Error ? error.message : String(error);
  if (status >= 500) console.error(error);
  return reply.code(status).send({ [GENERAL]: [message] });
};

/** The harder way for a client is a page, which may also come from whatever stands in between. */
const answerUnknown = ({ none = 404 }: Manner, reply: FastifyReply) => {
  if (none === 400 || none === 403) return reply.code(none).send(notFound().body);
  return reply.code(404).type('text/html').send('<!doctype html><title>Not Found</title><h1>Not Found</h1>');
};

const isNone = (error: unknown): error is Refusal => error instanceof Refusal && error.status === 404;

/** An unpaid plan that isn't there is an empty record here, and may be "none" elsewhere. */
const isEmpty = (found: object) => !Array.isArray(found) && Object.keys(found).length === 0;

export const buildServer = (grounds: Grounds): FastifyInstance => {
  const server = Fastify({
    bodyLimit: BODY_LIMIT,
    forceCloseConnections: true,
    exposeHeadRoutes: false,
    frameworkErrors: answerError,
  });
  server.setErrorHandler(answerError);
  server.setNotFoundHandler((request, reply) => answerError(notFound(), request, reply));

  server.removeAllContentTypeParsers();
  server.addContentTypeParser('application/json', { parseAs: 'string' }, (request, body, done) => {
    if (!body) done(null, undefined);
    else server.getDefaultJsonParser('error', 'error')(request, String(body), done);
  });
  server.addContentTypeParser('*', { parseAs: 'string' }, (_request, body, done) =>
    done(null, body || undefined),
  );

  server.addHook('onRequest', async ({ raw }) => {
    if (isFromForeignPage(raw)) throw forbidden();
  });
  server.addHook('preValidation', async ({ body }) => {
    if (isDeeperThan(BODY_DEPTH, body)) throw invalid(GENERAL, 'The data is nested too deeply.');
  });

  misbehave(server, grounds.failures);
  keepRequests(server, grounds);

  for (const operation of operations) {
    const { method, path, answer } = operation;
    const name = nameOf(operation);
    server.route({
      method,
      url: path,
      handler: async (request, reply) => {
        const { manner } = grounds;
        const call = {
          marketplace: grounds.marketplace,
          params: request.params as Record<string, string>,
          query: new URLSearchParams(request.url.split('?')[1]),
          body: request.body,
          headers: request.headers,
        };
        if (isUnknownIn(manner, name)) return answerUnknown(manner, reply);
        try {
          const found = (await answer(call)) ?? {};
          if (manner.none && method === 'GET' && isEmpty(found)) throw notFound();
          const said = inManner(manner, found, name);
          const site = `http://${request.headers.host}`;
          return reply.type('application/json').send(said.replaceAll(SITE, site));
        } catch (error) {
          if (!isNone(error)) throw error;
          const status = noneIn(manner, method);
          return reply.code(status).send(status < 300 ? undefined : error.body);
        }
      },
    });
  }

  /** An operation that the marketplace doesn't have must never be answered by the client's page. */
  for (const path of ['/api/*', '/locis/*']) {
    server.all(path, () => {
      throw notFound();
    });
  }
  return server;
};
