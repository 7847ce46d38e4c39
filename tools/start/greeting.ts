import { PASSWORD } from '../../sandbox/worlds/builders';

/** Where an app that is built without a bundler of its own looks for its script. */
export const PHONES_PORT = 8081;

type Place = {
  port: number;
  /** The first one that was tried: the README's addresses name it. */
  wantedPort: number;
  /** This computer's address in the network, if it has one. */
  host?: string;
  /** The address of the marketplace that the settings name; the sandbox when there is none. */
  marketplace?: string;
  members: readonly { email: string; kind?: string }[];
};

const members = ({ port, members: all }: Place) => `
  Best seen as two members side by side, each under an address of their own:
    sitter@example.com at http://localhost:${port}, owner@example.com at http://127.0.0.1:${port}

  Sign in with the password "${PASSWORD}":
${all.map(({ email, kind }) => `    ${email.padEnd(32)}${kind}`).join('\n')}
`;

/** The example members are no members there, and their sign-ins none of its business. */
const otherMarketplace = (address: string) => `
  Your settings name a marketplace, so the app talks to ${address}:
    sign in with an account that you have there.
`;

/** What `npm start` tells once the app can be opened. */
export function greeting(place: Place): string {
  const { port, wantedPort, host, marketplace } = place;
  const address = `http://localhost:${port}`;
  const asApp =
    port === PHONES_PORT
      ? 'npx expo run:android --no-bundler   (or run:ios; see README.md)'
      : `only when this runs on port ${PHONES_PORT}`;
  return `
  Kindlewick runs at ${address}     (as an Android phone: ${address}/?os=android)
${port === wantedPort ? '' : `  Port ${wantedPort} is taken: the addresses in README.md lead to whatever runs there.\n`}\
  The first build takes a while; the page waits for it.
${marketplace ? otherMarketplace(marketplace) : members(place)}
  On a phone in the same network (one that you trust: everybody in it can reach this)
    in its browser:  ${host ? `http://${host}:${port}` : 'no network found'}
    as a real app:   ${asApp}

  Ctrl-C ends it.
`;
}
