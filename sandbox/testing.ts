import { type Sandbox, startSandbox } from './start';
import { PASSWORD } from './worlds/builders';
import type { WorldName } from './worlds/worlds';

interface SendOptions {
  token?: string;
  body?: unknown;
  headers?: Record<string, string>;
}

/** A sandbox for one test file, with a client that can send requests as any member. */
export const sandboxForTests = (world: WorldName) => {
  let sandbox: Sandbox;
  beforeAll(async () => {
    sandbox = await startSandbox({ world });
  });
  afterAll(() => sandbox.close());
  beforeEach(() => sandbox.control.freshWorld());

  const send = async (method: string, path: string, { token, body, headers }: SendOptions = {}) => {
    const reply = await fetch(`${sandbox.url}${path}`, {
      method,
      headers: {
        ...(token && { authorization: `JWT ${token}` }),
        ...(body !== undefined && { 'content-type': 'application/json' }),
        ...headers,
      },
      body: typeof body === 'string' || body === undefined ? body : JSON.stringify(body),
    });
    const text = await reply.text();
    return { status: reply.status, data: text ? JSON.parse(text) : undefined };
  };

  return {
    send,
    control: () => sandbox.control,
    url: () => sandbox.url,

    /** Signs a member in. Returns functions for requests below "/api/v3/"; an error reply fails the test. */
    as: async (username: string) => {
      const { data } = await send('POST', '/api-token-auth/', { body: { username, password: PASSWORD } });
      const token: string = data.token;
      const request = async (method: string, path: string, body?: unknown) => {
        const reply = await send(method, `/api/v3/${path}`, { token, body });
        if (reply.status !== 200) throw new Error(`${reply.status} ${JSON.stringify(reply.data)}`);
        return reply.data;
      };
      return {
        token,
        get: (path: string) => request('GET', path),
        post: (path: string, body: unknown = {}) => request('POST', path, body),
        put: (path: string, body: unknown = {}) => request('PUT', path, body),
        remove: (path: string) => request('DELETE', path),
      };
    },
  };
};
