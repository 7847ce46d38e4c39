import type { IncomingHttpHeaders } from 'node:http';
import type { Marketplace } from '../marketplace/marketplace';
import type { Member } from '../marketplace/records';
import { forbidden, signedOut } from './errorReply';

export interface Call {
  marketplace: Marketplace;
  params: Record<string, string>;
  query: URLSearchParams;
  body: unknown;
  headers: IncomingHttpHeaders;
}

export interface MemberCall extends Call {
  member: Member;
}

export interface Operation {
  method: string;
  path: string;
  handle: (call: Call) => unknown;
}

/** The path of "GET account/" is relative to "/api/v3/". A path that begins with "/" is complete. */
const operation = (address: string, handle: (call: Call) => unknown): Operation => {
  const [method = '', path = ''] = address.split(' ');
  return { method, path: path.startsWith('/') ? path : `/api/v3/${path}`, handle };
};

/** The operation's name as in its definition, such as "GET account/". */
export const nameOf = ({ method, path }: Operation): string => `${method} ${path.replace('/api/v3/', '')}`;

/** The session token. Its header depends on the client's environment. */
export const tokenOf = (headers: IncomingHttpHeaders): string | undefined => {
  const sent = [headers['authorization-x'], headers.authorization].flat();
  return sent.find((value) => value?.startsWith('JWT '))?.slice('JWT '.length);
};

const memberOf = ({ marketplace, headers }: Call): Member => {
  const member = marketplace.sessions.memberOf(tokenOf(headers));
  if (!member) throw signedOut();
  return member;
};

/** An operation that needs no sign-in. */
export const open = operation;

/** An operation for signed-in members. */
export const signedIn = (address: string, handle: (call: MemberCall) => unknown): Operation =>
  operation(address, (call) => handle({ ...call, member: memberOf(call) }));

export const staffOnly = (address: string, handle: (call: MemberCall) => unknown): Operation =>
  signedIn(address, (call) => {
    if (!call.member.isStaff) throw forbidden();
    return handle(call);
  });
