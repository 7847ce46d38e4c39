import { spawn } from 'node:child_process';
import { networkInterfaces } from 'node:os';
import { startSandbox } from '../../sandbox/start';
import { PASSWORD } from '../../sandbox/worlds/builders';
import { freePortFrom } from './ports';
import { checkBuildSettings, numberSetting, stop } from './settings';

/** Where an app that is built without a bundler of its own looks for its script. */
const PHONES_PORT = 8081;

/** Metro, Expo's development server. It listens on this computer alone; the sandbox stands in front of it. */
function startScriptServer(port: number, publicAddress: string) {
  const args = ['node_modules/expo/bin/cli', 'start', '--port', String(port), '--localhost'];
  const server = spawn(process.execPath, args, {
    stdio: ['ignore', 'pipe', 'inherit'],
    // Phones are told this address in place of the server's own.
    env: {
      ...process.env,
      EXPO_PACKAGER_PROXY_URL: publicAddress,
      EXPO_OFFLINE: '1',
      EXPO_NO_TELEMETRY: '1',
    },
  });
  const started = new Promise<void>((resolve, reject) => {
    server.stdout.on('data', (text) => {
      if (String(text).includes('Waiting on')) resolve();
      else if (
        !/Starting project|Starting Metro|Networking has been disabled|Logs for your project/.test(
          String(text),
        )
      ) {
        process.stdout.write(text);
      }
    });
    server.once('exit', (code) => reject(new Error(`Metro ended with code ${code}.`)));
  });
  return { server, started };
}

/** Metro builds the script at the first request for it; ask before the person does. */
async function warmUp(address: string): Promise<void> {
  const page = await (await fetch(address)).text();
  const script = page.match(/<script src="([^"]+)"/)?.[1]?.replaceAll('&amp;', '&');
  if (script) await (await fetch(new URL(script, address))).arrayBuffer();
}

const networkAddress = () =>
  Object.values(networkInterfaces())
    .flat()
    .find((found) => found?.family === 'IPv4' && !found.internal)?.address;

async function start() {
  checkBuildSettings();
  const port = await freePortFrom(numberSetting('PORT', PHONES_PORT));
  const metroPort = await freePortFrom(port + 1000);
  const host = networkAddress();
  const address = `http://localhost:${port}`;

  const sandbox = await startSandbox({ port, host: '0.0.0.0', client: `http://127.0.0.1:${metroPort}` });
  const { server, started } = startScriptServer(metroPort, `http://${host ?? 'localhost'}:${port}`);

  const end = (code: number) => {
    server.removeAllListeners('exit');
    server.kill();
    sandbox.close().finally(() => process.exit(code));
  };
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) process.on(signal, () => end(0));
  server.on('exit', () => end(1));

  await started;
  warmUp(address).catch((error) => console.error(`The app cannot be built: ${error.message}`));

  const members = sandbox.control.members().filter(({ kind, state }) => kind && state !== 'new');
  const asApp =
    port === PHONES_PORT
      ? 'npx expo run:android --no-bundler   (or run:ios; see README.md)'
      : `only when this runs on port ${PHONES_PORT}`;
  console.log(`
  Kindlewick runs at ${address}     (as an Android phone: ${address}/?os=android)
  The first build takes a while; the page waits for it.

  Best seen as two members side by side, each under an address of their own:
    sitter@example.com at ${address}, owner@example.com at http://127.0.0.1:${port}

  Sign in with the password "${PASSWORD}":
${members.map(({ email, kind }) => `    ${email.padEnd(32)}${kind}`).join('\n')}

  On a phone in the same network (one that you trust: everybody in it can reach this)
    in its browser:  ${host ? `http://${host}:${port}` : 'no network found'}
    as a real app:   ${asApp}

  Ctrl-C ends it.
`);
}

start().catch((error: Error) => stop(error.message));
