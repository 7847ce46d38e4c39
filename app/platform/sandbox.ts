import { AppState } from 'react-native';
import type { AppleCredential } from './appleSignIn/types';
import type { FacebookToken } from './facebookSignIn/types';
import type { GoogleSignInResult } from './googleSignIn/types';

/** A member of the sandbox who can sign in through a provider. `identities` are what the providers' SDKs would return. */
export type SandboxPerson = {
  email: string;
  firstName: string;
  lastName: string;
  /** Describes the test account, such as "sitter, expired". Missing for all other members. */
  kind?: string;
  identities: {
    facebook: FacebookToken;
    google: GoogleSignInResult;
    apple: AppleCredential;
  };
};

const ROOT = '/__sandbox/';
const LOG_DELAY = 500;

/** Requests that the browser versions of phone services and external services send to the sandbox. */
export const sandbox = {
  async read<Reply>(path: string): Promise<Reply> {
    const reply = await fetch(ROOT + path);
    if (!reply.ok) throw new Error(`The sandbox replied with ${reply.status} to ${path}`);
    return reply.json() as Promise<Reply>;
  },

  /**
   * Errors are ignored, because a missing log entry does no harm. The delay lets requests for the screen go first, as the
   * SDKs on phones do.
   */
  log(service: string, entry: Record<string, unknown>): void {
    if (typeof location === 'undefined') return;
    const body = JSON.stringify({ service, ...entry });
    const headers = { 'content-type': 'application/json' };
    const send = () => fetch(`${ROOT}events`, { method: 'POST', headers, body, keepalive: true });
    setTimeout(() => send().catch(() => undefined), LOG_DELAY);
  },

  /**
   * Closes the connection while the tab is hidden. Browsers allow six connections to a server, so otherwise six tabs would use
   * them all, and every other request would wait.
   */
  listen<Event>(path: string, listener: (event: Event) => void): () => void {
    if (typeof EventSource === 'undefined') return () => undefined;
    let source: EventSource | undefined;
    const connect = () => {
      source?.close();
      if (AppState.currentState !== 'active') return;
      source = new EventSource(ROOT + path);
      source.onmessage = ({ data }) => listener(JSON.parse(data) as Event);
    };
    connect();
    const subscription = AppState.addEventListener('change', connect);
    return () => {
      subscription.remove();
      source?.close();
    };
  },
};
