import type { FacebookToken } from './facebookSignIn/types';
import type { GoogleUser } from './googleSignIn/types';

/** Somebody who can sign in through a provider, with what the phone's kits would give for them. */
export type SandboxPerson = {
  email: string;
  firstName: string;
  lastName: string;
  /** What the person stands for in a test; absent for the rest of the community. */
  kind?: string;
  identities: {
    facebook: FacebookToken;
    google: { idToken: string; user: GoogleUser };
    apple: {
      user: string;
      email: string;
      fullName: { givenName: string };
      authorizationCode: string;
      identityToken: string;
    };
  };
};

const ROOT = '/__sandbox/';

/** What the browser's stand-ins for phone and outside services ask of the local marketplace. */
export const sandbox = {
  async read<Answer>(path: string): Promise<Answer> {
    const answer = await fetch(ROOT + path);
    if (!answer.ok) throw new Error(`The sandbox answers ${answer.status} to ${path}`);
    return answer.json() as Promise<Answer>;
  },

  /** A lost entry of a log is nobody's failure. */
  log(service: string, entry: Record<string, unknown>): void {
    if (typeof location === 'undefined') return;
    fetch(`${ROOT}events`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ service, ...entry }),
      keepalive: true,
    }).catch(() => undefined);
  },

  listen<Event>(path: string, listener: (event: Event) => void): () => void {
    if (typeof EventSource === 'undefined') return () => undefined;
    const source = new EventSource(ROOT + path);
    source.onmessage = ({ data }) => listener(JSON.parse(data) as Event);
    return () => source.close();
  },
};
