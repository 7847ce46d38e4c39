import type { AddressInfo } from 'node:net';
import { servePages } from './pages/pages';
import { serveClient } from './server/client';
import { Control, serveControl } from './server/control';
import type { Dialect } from './server/dialect';
import { servePictures } from './server/pictures';
import { buildServer } from './server/server';
import type { WorldName } from './worlds/worlds';

export interface SandboxOptions {
  /** 0 means any free port. */
  port?: number;
  /** Only with "0.0.0.0" can other computers and phones reach the sandbox. */
  host?: string;
  world?: WorldName;
  /** Folder of the built browser client, or the address of its development server. */
  client?: string;
  /** The dialect of the replies. */
  dialect?: Dialect;
}

export interface Sandbox {
  url: string;
  port: number;
  control: Control;
  close: () => Promise<void>;
}

/** Starts a marketplace with its own records. Any number can run in one process. */
export const startSandbox = async ({
  port = 0,
  host = '127.0.0.1',
  world = 'default',
  client,
  dialect,
}: SandboxOptions = {}): Promise<Sandbox> => {
  const control = new Control(world, dialect);
  const server = buildServer(control);
  servePictures(server, control);
  servePages(server, control);
  serveControl(server, control);
  if (client) serveClient(server, client);
  await server.listen({ port, host });
  const actualPort = (server.server.address() as AddressInfo).port;
  return {
    url: `http://127.0.0.1:${actualPort}`,
    port: actualPort,
    control,
    close: async () => {
      control.failures.turnAllOff();
      await server.close();
    },
  };
};
