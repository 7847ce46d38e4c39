import type { IncomingMessage } from 'node:http';
import { isIP } from 'node:net';

/** Guards against DNS rebinding: a foreign domain can point to this computer, and its pages would then count as same-origin. */
function isOwnName(host: string) {
  const { hostname } = new URL(`http://${host}`);
  return !hostname.includes('.') || isIP(hostname) > 0 || hostname.endsWith('.local');
}

/**
 * Browsers send the origin of the page in `Origin`. Apps and tools send none, or the address that they call. For scripts and
 * images there is only `Sec-Fetch-Site`. Following a link from another site is allowed.
 */
export const isFromForeignPage = ({ headers }: IncomingMessage): boolean => {
  const { origin, host } = headers;
  if (host !== undefined && !(URL.canParse(`http://${host}`) && isOwnName(host))) return true;
  if (headers['sec-fetch-site'] === 'cross-site' && headers['sec-fetch-mode'] !== 'navigate') return true;
  return origin !== undefined && !(URL.canParse(origin) && new URL(origin).host === host);
};

export const isFromThisComputer = ({
  socket: { remoteAddress = '', localAddress },
}: IncomingMessage): boolean =>
  remoteAddress === localAddress || /^(::1$|(::ffff:)?127\.)/.test(remoteAddress);
