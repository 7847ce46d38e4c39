import type { IncomingMessage } from 'node:http';

/** A browser names the page that sends a request; apps and tools name none, or the address that they call. */
export const isFromForeignPage = ({ headers: { origin, host } }: IncomingMessage): boolean =>
  origin !== undefined && !(URL.canParse(origin) && new URL(origin).host === host);

export const isFromThisComputer = ({
  socket: { remoteAddress = '', localAddress },
}: IncomingMessage): boolean =>
  remoteAddress === localAddress || /^(::1$|(::ffff:)?127\.)/.test(remoteAddress);
