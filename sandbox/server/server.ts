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
import { type Dialect, lacksOperation, notFoundStatus, serializeReply } from './dialect';
import { ErrorReply, forbidden, GENERAL, invalid, notFound } from './errorReply';
import { applyFailures, type Failures } from './failures';
import { isDeeperThan } from './input';
import { type Journal, logRequests, type RequestEntry } from './journal';
import { nameOf, type Operation } from './operation';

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

/** The server's data. Each fresh world replaces `marketplace`. */
export interface ServerState {
  marketplace: Marketplace;
  failures: Failures;
  requests: Journal<RequestEntry>;
  dialect: Dialect;
}

/** In bytes. The largest bodies are pieces of photos, with 1 MB of text. */
const BODY_LIMIT = 1_500_000;
/** No valid body is nested so deeply. Without this limit the sandbox could run out of stack when it sends the record again. */
const BODY_DEPTH = 32;

const sendError = (error: unknown, _request: FastifyRequest, reply: FastifyReply) => {
  if (error instanceof ErrorReply) return reply.code(error.status).send(error.body);
  const status = (error as { statusCode?: number }).statusCode ?? 500;
  const message = error instanceof Error ? error.message : String(error);
  if (status >= 500) console.error(error);
  return reply.code(status).send({ [GENERAL]: [message] });
};

/**
 * Rejects an operation that a strict dialect leaves out. If the dialect replies to a missing record with 400 or 403, so does
 * this. Otherwise the reply is a web page with the status 404, as a proxy might send it, because that is harder for a client to
 * handle.
 */
const sendUnknownOperation = ({ missingStatus = 404 }: Dialect, reply: FastifyReply) => {
  if (missingStatus === 400 || missingStatus === 403) return reply.code(missingStatus).send(notFound().body);
  return reply.code(404).type('text/html').send('<!doctype html><title>Not Found</title><h1>Not Found</h1>');
};

const isNotFound = (error: unknown): error is ErrorReply =>
  error instanceof ErrorReply && error.status === 404;

/**
 * An operation that finds nothing may return an empty record, such as for the chosen plan. If the dialect has a
 * `missingStatus`, the client gets that status instead.
 */
const isEmpty = (found: object) => !Array.isArray(found) && Object.keys(found).length === 0;

export const buildServer = (state: ServerState): FastifyInstance => {
  const server = Fastify({
    bodyLimit: BODY_LIMIT,
    forceCloseConnections: true,
    exposeHeadRoutes: false,
    frameworkErrors: sendError,
  });
  server.setErrorHandler(sendError);
  server.setNotFoundHandler((request, reply) => sendError(notFound(), request, reply));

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

  applyFailures(server, state.failures);
  logRequests(server, state);

  for (const operation of operations) {
    const { method, path, handle } = operation;
    const name = nameOf(operation);
    server.route({
      method,
      url: path,
      handler: async (request, reply) => {
        const { dialect } = state;
        const call = {
          marketplace: state.marketplace,
          params: request.params as Record<string, string>,
          query: new URLSearchParams(request.url.split('?')[1]),
          body: request.body,
          headers: request.headers,
        };
        if (lacksOperation(dialect, name)) return sendUnknownOperation(dialect, reply);
        try {
          const found = (await handle(call)) ?? {};
          if (dialect.missingStatus && method === 'GET' && isEmpty(found)) throw notFound();
          const json = serializeReply(dialect, found, name);
          const site = `http://${request.headers.host}`;
          return reply.type('application/json').send(json.replaceAll(SITE, site));
        } catch (error) {
          if (!isNotFound(error)) throw error;
          const status = notFoundStatus(dialect, method);
          return reply.code(status).send(status < 300 ? undefined : error.body);
        }
      },
    });
  }

  /** Unknown operations must get an error and not the client's page. */
  for (const path of ['/api/*', '/locis/*']) {
    server.all(path, () => {
      throw notFound();
    });
  }
  return server;
};
