import type { AppleCredential } from './appleSignIn/types';
import type { FacebookToken } from './facebookSignIn/types';
import type { GoogleSignInResult } from './googleSignIn/types';

/** Somebody who can sign in through a provider, with what the phone's kits would give for them. */
export type SandboxPerson = {
  email: string;
  firstName: string;
  lastName: string;
  /** What the person stands for in a test; absent for the rest of the community. */
  kind?: string;
  identities: {
    facebook: FacebookToken;
    google: GoogleSignInResult;
    apple: AppleCredential;
  };
};

const ROOT = '/__sandbox/';
const LOG_DELAY = 500;

/** What the browser's stand-ins for phone and outside services ask of the local marketplace. */
export const sandbox = {
  async read<Reply>(path: string): Promise<Reply> {
    const reply = await fetch(ROOT + path);
    if (!reply.ok) throw new Error(`The sandbox answers ${reply.status} to ${path}`);
    return reply.json() as Promise<Reply>;
  },

  /** A lost entry of a log is nobody's failure. As with the phone's own kits, what is on its way to the screen goes first. */
  log(service: string, entry: Record<string, unknown>): void {
    if (typeof location === 'undefined') return;
    const body = JSON.stringify({ service, ...entry });
    const headers = { 'content-type': 'application/json' };
    const send = () => fetch(`${ROOT}events`, { method: 'POST', headers, body, keepalive: true });
    setTimeout(() => send().catch(() => undefined), LOG_DELAY);
  },

  listen<Event>(path: string, listener: (event: Event) => void): () => void {
    if (typeof EventSource === 'undefined') return () => undefined;
    const source = new EventSource(ROOT + path);
    source.onmessage = ({ data }) => listener(JSON.parse(data) as Event);
    return () => source.close();
  },
};
