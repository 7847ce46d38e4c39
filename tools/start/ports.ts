import { createServer } from 'node:net';

/**
 * The port must be free at all of these. macOS lets a program listen on a port that another one uses at a different
 * address, and a browser would then reach the older program.
 */
const ADDRESSES = ['::', '0.0.0.0', '::1', '127.0.0.1'];

const isFreeAt = (host: string, port: number) =>
  new Promise<boolean>((resolve) => {
    const probe = createServer();
    // Without IPv6 the address doesn't exist, so no program can use the port there.
    probe.once('error', ({ code }: NodeJS.ErrnoException) =>
      resolve(code === 'EADDRNOTAVAIL' || code === 'EAFNOSUPPORT'),
    );
    probe.listen({ host, port }, () => probe.close(() => resolve(true)));
  });

async function isFree(port: number): Promise<boolean> {
  for (const host of ADDRESSES) {
    if (!(await isFreeAt(host, port))) return false;
  }
  return true;
}

export async function freePortFrom(first: number): Promise<number> {
  for (let port = first; port < first + 100 && port <= 65_535; port += 1) {
    if (await isFree(port)) return port;
  }
  throw new Error(`Ports ${first} to ${first + 99} are all busy. Name another one: PORT=9000 npm start`);
}
