import type { IncomingMessage } from 'node:http';

/**
 * A browser names the page that sends a request; apps and tools name none, or the address that they call. For what a page
 * includes, such as a script, it only tells that the page is another site's. Whoever follows a link from there may.
 */
export const isFromForeignPage = ({ headers }: IncomingMessage): boolean => {
  const { origin, host } = headers;
  if (headers['sec-fetch-site'] === 'cross-site' && headers['sec-fetch-mode'] !== 'navigate') return true;
  return origin !== undefined && !(URL.canParse(origin) && new URL(origin).host === host);
};

export const isFromThisComputer = ({
  socket: { remoteAddress = '', localAddress },
}: IncomingMessage): boolean =>
  remoteAddress === localAddress || /^(::1$|(::ffff:)?127\.)/.test(remoteAddress);
