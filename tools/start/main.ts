import { spawn } from 'node:child_process';
import { lanNetwork } from 'lan-network';
import { startSandbox } from '../../sandbox/start';
import { greeting, PHONES_PORT } from './greeting';
import { withoutNoise } from './noise';
import { freePortFrom } from './ports';
import { marketplaceInSettings, portSetting, stop } from './settings';

/** With `npm run gallery` this is the gallery of widgets, in place of the app. */
const firstPage = process.argv[2];

/** Starts Metro, Expo's development server. Only this computer can reach it; the sandbox passes requests on to it. */
function startScriptServer(port: number, publicAddress: string) {
  const args = ['node_modules/expo/bin/cli', 'start', '--port', String(port), '--localhost'];
  const server = spawn(process.execPath, args, {
    stdio: ['ignore', 'pipe', 'inherit'],
    // Metro gives phones this address in place of its own, because they can only reach the sandbox.
    env: {
      ...process.env,
      FIRST_PAGE: firstPage,
      EXPO_PACKAGER_PROXY_URL: publicAddress,
      EXPO_OFFLINE: '1',
      EXPO_NO_TELEMETRY: '1',
    },
  });
  const started = new Promise<void>((resolve, reject) => {
    server.stdout.on('data', (data) => {
      const output = String(data);
      if (output.includes('Waiting on')) resolve();
      const text = withoutNoise(output);
      if (text.trim()) process.stdout.write(text);
    });
    server.once('exit', (code) => reject(new Error(`Metro ended with code ${code}.`)));
  });
  return { server, started };
}

/** Requests all scripts before the developer opens the app, because Metro builds a script only at its first request. */
async function warmUp(address: string): Promise<void> {
  const read = async (path: string) => (await fetch(new URL(path, address))).text();
  const script = (await read('/')).match(/<script src="([^"]+)"/)?.[1]?.replaceAll('&amp;', '&');
  if (!script) return;
  const lazyScripts = (await read(script)).match(/\/app\/[^"]+\.bundle\?[^"]+/g);
  for (const path of new Set(lazyScripts)) await read(path);
}

/** This computer's address for phones. Not that of a virtual network, such as Docker's. */
async function networkAddress() {
  const { address, internal } = await lanNetwork();
  return internal ? undefined : address;
}

async function start() {
  const marketplace = marketplaceInSettings();
  const wantedPort = portSetting('PORT', PHONES_PORT);
  const port = await freePortFrom(wantedPort);
  const metroPort = await freePortFrom(port + 1000);
  const host = await networkAddress();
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
  const text = greeting({ port, wantedPort, host, marketplace, members });
  console.log(firstPage ? `\n  The ${firstPage} runs at ${address}\n` : text);
}

start().catch((error: Error) => stop(error.message));
