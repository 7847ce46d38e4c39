import type { IncomingMessage } from 'node:http';
import { isIP } from 'node:net';

/** Any other name may be a stranger's that was made to lead to this computer: its pages would pass for the app's own. */
function isOwnName(host: string) {
  const { hostname } = new URL(`http://${host}`);
  return !hostname.includes('.') || isIP(hostname) > 0 || hostname.endsWith('.local');
}

/**
 * A browser names the page that sends a request; apps and tools name none, or the address that they call. For what a page
 * includes, such as a script, it only tells that the page is another site's. Whoever follows a link from there may.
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
