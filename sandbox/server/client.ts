import { createReadStream } from 'node:fs';
import { readFile, stat } from 'node:fs/promises';
import { type IncomingMessage, request as send } from 'node:http';
import { extname, join, resolve, sep } from 'node:path';
import type { Duplex } from 'node:stream';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import { isFromForeignPage, isFromThisComputer } from './callers';
import { forbidden } from './errorReply';

/**
 * Serves the browser client at every path that the marketplace doesn't use, so that both have the same origin. `client` is
 * the folder of a built client, or the address of a development server.
 */
export const serveClient = (server: FastifyInstance, client: string) =>
  /^https?:\/\//.test(client) ? proxyTo(server, new URL(client)) : serveFolder(server, resolve(client));

const TYPES: Record<string, string> = {
  '.css': 'text/css; charset=utf-8',
  '.gif': 'image/gif',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.map': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.txt': 'text/plain; charset=utf-8',
  '.wasm': 'application/wasm',
  '.woff2': 'font/woff2',
};

/** Files with a hash in their name never change, so browsers may cache them with their compiled code. */
const NAMED_BY_CONTENT = /[.-][\da-f]{32}(@\dx)?\.\w+$/;

const isFile = async (path: string) => (await stat(path).catch(() => undefined))?.isFile() ?? false;

const TEXT = /\.(css|html|js|json|svg)$/;

const takesGzip = (accepted = '') => /\bgzip\b(?!\s*;\s*q=0(\.0*)?\s*(,|$))/.test(accepted);

/** A cache for files with a hash in their name, because compressing a script takes longer than sending it. */
const compressedFiles = new Map<string, Buffer>();

async function compressed(file: string): Promise<Buffer> {
  const bytes = compressedFiles.get(file) ?? (await promisify(gzip)(await readFile(file)));
  if (NAMED_BY_CONTENT.test(file)) compressedFiles.set(file, bytes);
  return bytes;
}

const serveFolder = (server: FastifyInstance, folder: string) => {
  const serveFile = async ({ url, headers }: FastifyRequest, reply: FastifyReply) => {
    const path = decodeURIComponent(url.split('?')[0] ?? '');
    const requested = join(folder, path);
    const inside = requested.startsWith(folder + sep) && (await isFile(requested));
    // A missing file gives a 404. All other unknown paths are routes of the app, which get its page.
    if (!inside && extname(path)) return reply.code(404).send();
    const file = inside ? requested : join(folder, 'index.html');
    if (NAMED_BY_CONTENT.test(file)) reply.header('cache-control', 'max-age=31536000, immutable');
    reply.type(TYPES[extname(file)] ?? 'application/octet-stream').header('vary', 'accept-encoding');
    return TEXT.test(file) && takesGzip(headers['accept-encoding'])
      ? reply.header('content-encoding', 'gzip').send(await compressed(file))
      : reply.send(createReadStream(file));
  };
  server.get('/*', serveFile);
};

/**
 * Metro's routes for debugging, and those that open programs or write files on this computer. Metro itself can't protect them,
 * because behind this proxy every request looks local.
 */
const LOCAL_ONLY = /^\/(json|events|open-|debugger-|inspector\/debug|_expo\/(open|debugger|touch))/i;

export const mayReachMetro = (request: IncomingMessage): boolean => {
  if (isFromForeignPage(request)) return false;
  if (isFromThisComputer(request)) return true;
  // Some of Metro's routes normalise the path and others don't, so both forms are checked.
  const { url = '' } = request;
  if (!/^\/(?![/\\])/.test(url)) return false;
  return ![url, new URL(url, 'http://metro').pathname].some((path) => LOCAL_ONLY.test(path));
};

const proxyTo = (server: FastifyInstance, target: URL) => {
  const optionsFor = ({ method, url, headers }: IncomingMessage) => ({
    host: target.hostname,
    port: target.port,
    path: url,
    method,
    // Keeps the `Host` header, so that the URLs in Metro's replies lead back to this proxy.
    headers,
  });

  server.register(async (scope) => {
    // Passes bodies on without parsing them.
    scope.removeAllContentTypeParsers();
    scope.addContentTypeParser('*', (_request, _payload, done) => done(null));
    scope.all('/*', (request, reply) => {
      if (!mayReachMetro(request.raw)) throw forbidden();
      reply.hijack();
      const forwarded = send(optionsFor(request.raw), (response) => {
        reply.raw.writeHead(response.statusCode ?? 502, response.headers);
        response.pipe(reply.raw);
      });
      forwarded.on('error', () => {
        if (!reply.raw.headersSent) reply.raw.writeHead(502, { 'content-type': 'text/plain' });
        reply.raw.end(`The development server at ${target.origin} does not answer.`);
      });
      reply.raw.on('close', () => forwarded.destroy());
      request.raw.pipe(forwarded);
    });
  });

  const open = new Set<Duplex>();
  server.addHook('preClose', async () => {
    for (const socket of open) socket.destroy();
  });
  server.server.on('upgrade', (request: IncomingMessage, socket: Duplex, head: Buffer) => {
    if (!mayReachMetro(request)) return socket.destroy();
    const forwarded = send(optionsFor(request));
    // Without a listener, a browser that resets its connection before Metro has replied would end this process.
    socket.on('error', () => forwarded.destroy());
    forwarded.on('upgrade', (response, upstream) => {
      const headers = Object.entries(response.headers).map(([name, value]) => `${name}: ${value}\r\n`);
      socket.write(`HTTP/1.1 101 Switching Protocols\r\n${headers.join('')}\r\n`);
      upstream.write(head);
      upstream.pipe(socket).pipe(upstream);
      upstream.on('error', () => socket.destroy());
      socket.on('error', () => upstream.destroy());
      open.add(socket);
      socket.on('close', () => {
        open.delete(socket);
        upstream.destroy();
      });
    });
    forwarded.on('response', () => socket.destroy());
    forwarded.on('error', () => socket.destroy());
    forwarded.end();
  });
};
