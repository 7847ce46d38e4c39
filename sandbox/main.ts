/*
 * Starts the sandbox from the command line. The options are read and checked first, then ports are
 * tried in turn until one is free, and at last the address and the accounts for signing in are
 * printed. Problems on the way end in `stop`, which prints one message and exits with status 1.
 * After that the process runs until a signal closes the sandbox.
 */
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { DIALECTS, dialectNames, isDialect } from './server/dialect';
import { type Sandbox, type SandboxOptions, startSandbox } from './start';
import { PASSWORD } from './worlds/builders';
import { isWorld, worldNames } from './worlds/worlds';

const FIRST_PORT = 4100;
const PORTS_TRIED = 20;

/**
 * The return type `never` lets `readOptions` return `stop(...)` without adding undefined to its
 * result. A bare call does not narrow types, though, so the world and the dialect are tested again
 * where the sandbox is started.
 */
const stop = (message: string): never => {
  console.error(message);
  process.exit(1);
};

const readOptions = () => {
  try {
    // `parseArgs` throws on an unknown option or a missing value, and the catch adds the list of
    // known options to its message.
    const { values } = parseArgs({
      options: {
        port: { type: 'string' },
        host: { type: 'string' },
        world: { type: 'string', default: 'default' },
        client: { type: 'string' },
        dialect: { type: 'string' },
      },
    });
    return values;
  } catch (error) {
    return stop(`${(error as Error).message} (known: --port, --host, --world, --client, --dialect)`);
  }
};

const { port: wantedPort, host, world, client, dialect } = readOptions();
if (!isWorld(world)) stop(`There is no world "${world}". Known worlds: ${worldNames.join(', ')}.`);
if (dialect && !isDialect(dialect))
  stop(`There is no dialect "${dialect}". Known: ${dialectNames.join(', ')}.`);
/**
 * `??` keeps an explicit "0", with which the system chooses a free port. A text such as "abc"
 * becomes NaN and fails the integer check.
 */
const firstPort = Number(wantedPort ?? FIRST_PORT);
if (!Number.isInteger(firstPort) || firstPort < 0 || firstPort > 65_535) {
  stop(`--port must be a number from 0 to 65535, not "${wantedPort}".`);
}
// An http address is accepted without being contacted, while a folder must contain an index.html.
if (client && !/^https?:\/\//.test(client) && !existsSync(join(client, 'index.html'))) {
  stop(`--client must be an address or the folder of a built client, not "${client}".`);
}

/** If the port is taken, tries the next ones. */
const startOnFreePort = async (options: SandboxOptions): Promise<Sandbox> => {
  // Without `--port` this tries 4100 to 4119, one after the other.
  for (let port = firstPort; port < firstPort + PORTS_TRIED; port += 1) {
    try {
      return await startSandbox({ ...options, port });
    } catch (error) {
      const { code, message } = error as NodeJS.ErrnoException;
      // Only a busy port is worth another attempt. Other errors would probably return on the next
      // port, so they end the start at once.
      if (code !== 'EADDRINUSE') return stop(`The sandbox cannot start: ${message}`);
    }
  }
  return stop(`Ports ${firstPort} to ${firstPort + PORTS_TRIED - 1} are all busy. Name another with --port.`);
};

startOnFreePort({
  host,
  client,
  world: isWorld(world) ? world : undefined,
  dialect: isDialect(dialect) ? DIALECTS[dialect] : undefined,
}).then(({ url, control, close }) => {
  console.log(`Marketplace: ${url}\n\nSign in with the password "${PASSWORD}":`);
  for (const { email, kind, state } of control.members()) {
    // Members without a kind and members in the state "new" are left out of the printed list.
    if (kind && state !== 'new') console.log(`  ${email.padEnd(30)} ${kind}`);
  }
  for (const signal of ['SIGINT', 'SIGTERM'] as const) {
    // The process exits only after the sandbox has closed. Since the handler runs once, a second
    // signal of the same kind has its default effect and ends a close that hangs.
    process.once(signal, () => close().then(() => process.exit(0)));
  }
});
