/*
 * Checks the sandbox as a server: sessions, the format of errors, failures switched on for tests,
 * serving a client, and which callers it lets in. Most tests send requests to one sandbox and look
 * at the plain status and data. The test of clients starts sandboxes of its own and has to close
 * them together with its development server. The last three tables need no server, as they hand
 * small request objects straight to the functions that judge callers.
 */
import { once } from 'node:events';
import { mkdtempSync, writeFileSync } from 'node:fs';
import { createServer, type IncomingMessage } from 'node:http';
import type { AddressInfo } from 'node:net';
import { connect } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { isFromForeignPage } from './server/callers';
import { mayReachMetro } from './server/client';
import { startSandbox } from './start';
import { sandboxForTests } from './testing';

const { as, control, send, url } = sandboxForTests('quiet');

test('a session gives access to its own account only, and ends when the password changes', async () => {
  const { token } = await as('owner@example.com');
  const account = await send('GET', '/api/v3/account/', { token });
  expect(account.data.settings.email).toBe('owner@example.com');
  expect(typeof account.data.id).toBe('number');

  // The token's first part is a number, and the parts after it must fit that number. Raising it by
  // one and keeping the rest must therefore give 401, not another member's account.
  const [id, ...rest] = token.split('.');
  const forged = [String(Number(id) + 1), ...rest].join('.');
  expect((await send('GET', '/api/v3/account/', { token: forged })).status).toBe(401);
  expect((await send('GET', '/api/v3/account/')).status).toBe(401);

  const changed = await send('PUT', '/api/v3/account/settings/change-password/', {
    token,
    body: { newPassword: 'new pawprint' },
  });
  // The change of password replies with a new token. The old one can't be refreshed any more,
  // while the new one works at once.
  expect((await send('POST', '/api-token-refresh/', { body: { token } })).status).toBe(401);
  expect((await send('GET', '/api/v3/account/', { token: changed.data.token })).status).toBe(200);
});

test('malformed requests get errors in the marketplace’s format', async () => {
  const { token } = await as('owner@example.com');
  // Holds method, path, body, status and the one field that carries the error. nonFieldErrors is
  // for faults that belong to no single field, such as broken JSON, a list in place of an object
  // or an unknown path. The 2,000,000 characters are refused for their size with 413; the 50,000
  // nested lists are small enough to be read and must end in a 400, not in a crash. %zz is no
  // valid escape, hence 400 and not 404.
  const refused = [
    ['POST', '/api-token-auth/', { username: 'owner@example.com' }, 400, 'password'],
    ['POST', '/api-token-auth/', '{"username":', 400, 'nonFieldErrors'],
    ['POST', '/api-token-auth/', [], 400, 'nonFieldErrors'],
    ['PUT', '/api/v3/account/settings/', { phone: null }, 400, 'phone'],
    ['PUT', '/api/v3/account/settings/', { email: 7 }, 400, 'email'],
    ['PUT', '/api/v3/account/settings/', 'x'.repeat(2_000_000), 413, 'nonFieldErrors'],
    ['POST', '/api-token-auth/', '['.repeat(50_000) + ']'.repeat(50_000), 400, 'nonFieldErrors'],
    ['PUT', '/api/v3/account/membership-plan/incomplete/', { currencyCode: '£' }, 400, 'currencyCode'],
    ['POST', '/__sandbox/failures', { path: '*', effect: 'refuse', status: 9999 }, 400, 'status'],
    ['GET', '/no-such-page', undefined, 404, 'nonFieldErrors'],
    ['GET', '/api/v3/no-such-thing/', undefined, 404, 'nonFieldErrors'],
    ['GET', '/api/v3/%zz', undefined, 400, 'nonFieldErrors'],
  ] as const;
  for (const [method, path, body, status, field] of refused) {
    const reply = await send(method, path, { token, body });
    // Comparing all keys makes sure that the reply has this one error and nothing else.
    expect([path, reply.status, Object.keys(reply.data)]).toEqual([path, status, [field]]);
    expect(reply.data[field]).toEqual([expect.any(String)]);
  }
});

test('failures make an operation return an error, break the connection, wait or reply late', async () => {
  const path = '/api/v3/version/';
  // The star covers the version path too. times: 1 uses the failure up, so the second request
  // succeeds.
  control().fail({ path: '/api/v3/*', effect: 'refuse', status: 503, times: 1 });
  expect((await send('GET', path)).status).toBe(503);
  expect((await send('GET', path)).status).toBe(200);

  control().fail({ path, effect: 'fail', times: 1 });
  await expect(send('GET', path)).rejects.toThrow();

  // Without `times` the stall lasts until the returned function is called, which also lets the
  // waiting request go on.
  const goOn = control().fail({ path, effect: 'stall' });
  let hasReply = false;
  const stalled = send('GET', path).then(() => {
    hasReply = true;
  });
  // Gives a reply time to arrive wrongly; without the wait the next check would pass even if
  // nothing stalled.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(hasReply).toBe(false);
  goOn();
  await stalled;

  control().fail({ path, effect: 'late', delay: 80, times: 1 });
  const start = Date.now();
  await send('GET', path);
  // Allows 5 ms less than the delay of 80, as timers and Date.now() round differently.
  expect(Date.now() - start).toBeGreaterThanOrEqual(75);
  const statuses = control()
    .requests.entries()
    .map(({ status }) => status);
  // The log has one entry for each of the five requests. The broken connection never got a status,
  // hence undefined, and the stalled request counts as a normal 200.
  expect(statuses).toEqual([503, 200, undefined, 200, 200]);
});

test.each([
  ['an error', { effect: 'refuse', status: 502 }],
  ['lost', { effect: 'fail' }],
] as const)('an operation can be carried out although its reply is %s', async (_how, switched) => {
  const { token, get } = await as('owner@example.com');
  // Limited to one PUT, so the GET that checks the result below isn't affected.
  control().fail({ method: 'PUT', path: '*', carriesOut: true, times: 1, ...switched });
  const body = { firstName: 'Ada' };
  // A lost reply makes send reject. The catch turns that into null, so the status is undefined in
  // the next check.
  const reply = await send('PUT', '/api/v3/account/settings/', { token, body }).catch(() => null);
  expect(reply?.status).toBe('status' in switched ? switched.status : undefined);
  // The new name is stored although the client saw an error, which is the case a client has to
  // cope with when it tries again.
  expect(await get('account/settings/')).toMatchObject(body);
});

test('a built client and a development server are served at the marketplace’s address', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'client-'));
  writeFileSync(join(folder, 'index.html'), '<p>app</p>');
  writeFileSync(join(folder, 'app.js'), 'run()');
  const built = await startSandbox({ world: 'quiet', client: folder });
  // Joins status and body in one string, so an empty 404 reads as '404 ' with a space at its end.
  const textAt = async (path: string) => {
    const reply = await fetch(`${built.url}${path}`);
    return `${reply.status} ${await reply.text()}`;
  };
  expect(await textAt('/')).toBe('200 <p>app</p>');
  // A path that matches no file gets index.html, so that the client can do its own routing.
  expect(await textAt('/search/somewhere')).toBe('200 <p>app</p>');
  expect(await textAt('//')).toBe('200 <p>app</p>');
  expect(await textAt('/app.js')).toBe('200 run()');
  // Only gzip is used: br alone is no reason to compress, and q=0 rules gzip out although it is
  // named. fetch unpacks the body, so the text is the same in all three cases.
  for (const [accepted, encoding] of [
    ['gzip, br', 'gzip'],
    ['identity', null],
    ['br, gzip;q=0', null],
  ] as const) {
    const reply = await fetch(`${built.url}/app.js`, { headers: { 'accept-encoding': accepted } });
    expect([reply.headers.get('content-encoding'), await reply.text()]).toEqual([encoding, 'run()']);
  }
  // A missing file with an extension gives 404, because the page in place of a script would only
  // fail later and less clearly.
  expect(await textAt('/missing.js')).toBe('404 ');
  // %2f decodes to a slash, so this path would lead out of the folder. It gets the page like an
  // unknown route.
  expect(await textAt('/..%2f..%2fetc/passwd')).toBe('200 <p>app</p>');
  // The API keeps its own JSON errors and doesn't fall back to the page.
  expect(await textAt('/api/v3/nothing/')).toMatch(/^404 {/);
  await built.close();

  const development = createServer((request, reply) => {
    let body = '';
    request.on('data', (piece) => {
      body += piece;
    });
    // Echoes method, path and body, so the test can see what reached the development server.
    request.on('end', () => reply.end(`${request.method} ${request.url} ${body}`));
  });
  development.on('upgrade', (_request, socket) => {
    // Answers the handshake by hand, then sends every byte back.
    socket.write('HTTP/1.1 101 Switching Protocols\r\nupgrade: echo\r\nconnection: upgrade\r\n\r\n');
    socket.pipe(socket);
  });
  // Port 0 lets the system pick a free port, which is read from address() below.
  await new Promise<void>((resolve) => development.listen(0, '127.0.0.1', resolve));
  const { port } = development.address() as AddressInfo;
  const proxied = await startSandbox({ world: 'quiet', client: `http://127.0.0.1:${port}` });
  // The two spaces in the body would be lost if the proxy parsed the JSON and wrote it again.
  const reply = await fetch(`${proxied.url}/symbolicate?x=1`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: '{"a":  1}',
  });
  expect(await reply.text()).toBe('POST /symbolicate?x=1 {"a":  1}');

  // fetch can't switch protocols, so the test writes the handshake to a plain socket.
  const socket = connect(proxied.port, '127.0.0.1');
  socket.write('GET /hot HTTP/1.1\r\nhost: x\r\nconnection: upgrade\r\nupgrade: echo\r\n\r\n');
  const echoed = await new Promise<string>((resolve) => {
    let received = '';
    socket.on('data', (piece) => {
      received += piece;
      // The blank line ends the headers of the reply. Only then is 'hello' sent, and its echo
      // shows that data flows both ways.
      if (received.endsWith('\r\n\r\n')) socket.write('hello');
      if (received.endsWith('hello')) resolve(received);
    });
  });
  expect(echoed).toMatch(/^HTTP\/1.1 101/);

  // Without the echoing listener the next handshake stays unanswered. once() has to listen before
  // the request goes out, or the event could be missed.
  development.removeAllListeners('upgrade');
  const forwarded = once(development, 'upgrade');
  const impatient = connect(proxied.port, '127.0.0.1');
  impatient.write('GET /hot HTTP/1.1\r\nhost: x\r\nconnection: upgrade\r\nupgrade: echo\r\n\r\n');
  const [, upstream] = await forwarded;
  // The sandbox must survive a browser that resets its connection before the development server has replied.
  impatient.resetAndDestroy();
  // A socket emits 'end' only when its data is read, hence resume(). The event shows that the
  // sandbox passed the browser's end on to the development server.
  await once(upstream.resume(), 'end');
  // The development server's close() calls back only after its connections are gone, so this one
  // must not stay open.
  upstream.destroy();

  // The sandbox must close although a socket is still open.
  await proxied.close();
  await new Promise((resolve) => development.close(resolve));
});

test('setting a flag keeps the others', async () => {
  // Unlike the PUTs on the marketplace's records, this one merges: the flag that the body lacks
  // stays true.
  const { data } = await send('PUT', '/__sandbox/flags', { body: { app_google_sign_in: false } });
  expect(data).toMatchObject({ app_google_sign_in: false, app_google_sign_up: true });
});

test('a foreign page cannot reset the world, and the log shows no token', async () => {
  const { token, get } = await as('owner@example.com');
  await get('account/');
  // Sends the token in the body and in a header, so that the log has to hide it in both places.
  await send('POST', '/api-token-refresh/', {
    body: { token },
    headers: { 'Authorization-X': `JWT ${token}` },
  });
  // Browsers send the origin 'null' for pages without an origin of their own, such as sandboxed
  // frames, so it has to count as foreign.
  const reset = async (origin: string) =>
    (await send('POST', '/__sandbox/world', { headers: { origin } })).status;
  expect([await reset('https://evil.example'), await reset('null')]).toEqual([403, 403]);

  const { data } = await send('GET', '/__sandbox/requests');
  // The account request, the refresh and both refused resets would already make four, so three
  // entries show that the log leaves out control requests.
  expect(data).toHaveLength(3);
  expect(JSON.stringify(data)).not.toContain(token);
  // The sandbox's own origin may reset the world. This comes last, after the log has been checked.
  expect(await reset(url())).toBe(200);
});

// Another device may load the bundle, use /hot and register as a device, but the debugger is for
// this machine. A foreign origin is refused even from 127.0.0.1. The paths with '..' or a double
// slash show that other spellings of a path must not get round the rule.
test.each([
  ['/index.bundle?platform=android', '10.0.0.9', undefined, true],
  ['/hot', '10.0.0.9', 'http://10.0.0.2:8081', true],
  ['/inspector/device?name=phone', '10.0.0.9', undefined, true],
  ['/inspector/debug?device=1', '127.0.0.1', undefined, true],
  ['/hot', '127.0.0.1', 'https://evil.example', false],
  ['/inspector/debug?device=1', '10.0.0.9', undefined, false],
  ['/x/../inspector/debug', '10.0.0.9', undefined, false],
  ['//x/inspector/debug', '10.0.0.9', undefined, false],
  ['/_expo/touch', '10.0.0.9', undefined, false],
  ['/OPEN-stack-frame/../x', '10.0.0.9', undefined, false],
])('Metro’s %s from %s with the origin %s: %s', (path, remoteAddress, origin, mayPass) => {
  const request = {
    url: path,
    headers: { host: '10.0.0.2:8081', origin },
    socket: { remoteAddress, localAddress: '10.0.0.2' },
  };
  expect(mayReachMetro(request as IncomingMessage)).toBe(mayPass);
});

// A foreign page may link here, as that just opens the app, but may not load the sandbox's replies
// as a script. The headers have no origin, so the sec-fetch values have to decide.
test.each([
  ['includes the script', 'cross-site', 'no-cors', true],
  ['leads here by a link', 'cross-site', 'navigate', false],
  ['is the app itself', 'same-origin', 'no-cors', false],
])('a page that %s', (_what, site, mode, isForeign) => {
  const headers = { host: 'localhost:8081', 'sec-fetch-site': site, 'sec-fetch-mode': mode };
  expect(isFromForeignPage({ headers } as unknown as IncomingMessage)).toBe(isForeign);
});

// Origin and host agree in every row, so the host name alone decides. A public name can resolve to
// this machine, which makes its page look like the same origin. The last row begins like a local
// address but is a name, so comparing the beginning isn't enough.
test.each([
  ['localhost:8081', false],
  ['mac.local:8081', false],
  ['192.168.0.7:8081', false],
  ['[::1]:8081', false],
  ['evil.example:8081', true],
  ['127.0.0.1.evil.example:8081', true],
])('a page whose own address is %s', (host, isForeign) => {
  const headers = { host, origin: `http://${host}`, 'sec-fetch-site': 'same-origin' };
  expect(isFromForeignPage({ headers } as unknown as IncomingMessage)).toBe(isForeign);
});
