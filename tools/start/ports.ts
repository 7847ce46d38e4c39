import { createServer } from 'node:net';

/** A Mac gives a port away that is taken at another of these, and a browser then meets whoever was there first. */
const ADDRESSES = ['::', '0.0.0.0', '::1', '127.0.0.1'];

const isFreeAt = (host: string, port: number) =>
  new Promise<boolean>((resolve) => {
    const probe = createServer();
    // Where there is no IPv6, nobody has the port at its addresses.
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
