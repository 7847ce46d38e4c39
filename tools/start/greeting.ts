import { PASSWORD } from '../../sandbox/worlds/builders';

/** The port on which a phone's app looks for its script if it was built with `--no-bundler`. */
export const PHONES_PORT = 8081;

type StartedServer = {
  port: number;
  /** The port that was tried first. The addresses in the README have it, unless `PORT` is set. */
  wantedPort: number;
  /** This computer's address in the local network, if it has one. */
  host?: string;
  /** The address of the marketplace in the settings. Without one the app uses the sandbox. */
  marketplace?: string;
  members: readonly { email: string; kind?: string }[];
};

const members = ({ port, members: all }: StartedServer) => `
  Best seen as two members side by side, each under an address of their own:
    sitter@example.com at http://localhost:${port}, owner@example.com at http://127.0.0.1:${port}

  Sign in with the password "${PASSWORD}":
${all.map(({ email, kind }) => `    ${email.padEnd(32)}${kind}`).join('\n')}
`;

/** Lists no members of the sandbox. Another marketplace doesn't have them, and must not be sent their passwords. */
const otherMarketplace = (address: string) => `
  Your settings name a marketplace, so the app talks to ${address}:
    sign in with an account that you have there.
`;

/** The text that `npm start` prints once the app can be opened. */
export function greeting(server: StartedServer): string {
  const { port, wantedPort, host, marketplace } = server;
  const address = `http://localhost:${port}`;
  const asApp =
    port === PHONES_PORT
      ? 'npx expo run:android --no-bundler   (or run:ios; see README.md)'
      : `only when this runs on port ${PHONES_PORT}`;
  return `
  Kindlewick runs at ${address}     (as an Android phone: ${address}/?os=android)
${port === wantedPort ? '' : `  Port ${wantedPort} is taken: the addresses in README.md lead to whatever runs there.\n`}\
  The first build takes a while; the page waits for it.
${marketplace ? otherMarketplace(marketplace) : members(server)}
  On a phone in the same network (one that you trust: everybody in it can reach this)
    in its browser:  ${host ? `http://${host}:${port}` : 'no network found'}
    as a real app:   ${asApp}

  Ctrl-C ends it.
`;
}
