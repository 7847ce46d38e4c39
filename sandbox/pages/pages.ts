/*
 * Registers every page of the sandbox and the requests that its forms send. Open pages need no
 * member. The others find one by session token or page pass and show a sign-in form if there is
 * neither. Each page for a member carries a pass, and a change is accepted only with a pass that
 * leads to a member. The sections supply content and changes, while this code deals with identity,
 * error pages and fonts.
 */
import { createReadStream } from 'node:fs';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { Marketplace } from '../marketplace/marketplace';
import type { Member } from '../marketplace/records';
import { ErrorReply, GENERAL, invalid, signedOut } from '../server/errorReply';
import { read, text } from '../server/input';
import { tokenOf } from '../server/operation';
import { account } from './account';
import { editors } from './editors';
import { forum } from './forum';
import { guides } from './guides';
import { help } from './help';
import { linkedProfiles } from './linkedProfiles';
import { closeButton, field, form, html, note, submit } from './markup';
import { membership } from './membership';
import { FONTS, fontPath, type Page, page } from './page';
import { policies } from './policies';
import { reminders } from './reminders';
import type { MemberPage, OpenPage, SiteSection } from './site';
import { TOWNS, townOptions } from './towns';

const SECTIONS: readonly SiteSection[] = [
  membership,
  editors,
  guides,
  reminders,
  account,
  help,
  forum,
  policies,
  linkedProfiles,
];

/**
 * The sign-in form posts to this path, and the handler below is registered under it.
 */
const SIGN_IN = '/accounts/sign-in/';

/** For pages in the phone's browser, which doesn't have the app's session. */
const signInForm = html`${note('Sign in to open this page.')}${form(
  SIGN_IN,
  [
    field({ name: 'email', label: 'Email', type: 'email' }),
    field({ name: 'password', label: 'Password', type: 'password' }),
    submit('Sign in'),
  ],
  { stays: true },
)}`;

const sessionExpired: Page = {
  title: 'Not signed in',
  content: html`<p>Your session has run out. Please close this page and open it again.</p>${closeButton()}`,
};

const missing: Page = {
  title: 'Not found',
  content: html`<p>There is no such page.</p>${closeButton()}`,
};

const holderOf = ({ members, pagePasses }: Marketplace, pass: string): Member | undefined =>
  members.find(pagePasses.get(pass));

/**
 * Handlers read `state.marketplace` during each request and don't keep a copy, so they follow
 * along when `state` is given another marketplace.
 */
export const servePages = (server: FastifyInstance, state: { marketplace: Marketplace }) => {
  const serve = (path: string, buildPage: (request: FastifyRequest) => Page) =>
    server.get(path, (request, reply) => {
      try {
        return reply.type('text/html').send(page(buildPage(request)));
      } catch (error) {
        // Only expected errors become a page. The rest go on to Fastify's own error handling.
        if (!(error instanceof ErrorReply)) throw error;
        // A 401 asks the member to open the page again. Other errors show "Not found" but keep
        // their own status.
        const shown = error.status === 401 ? sessionExpired : missing;
        return reply.code(error.status).type('text/html').send(page(shown));
      }
    });

  const openPage = ({ content, ...frame }: OpenPage, { params }: FastifyRequest) => ({
    ...frame,
    content: content({ marketplace: state.marketplace, params: params as Record<string, string> }),
  });

  const memberPage = ({ content, ...frame }: MemberPage, { headers, params }: FastifyRequest) => {
    const { marketplace } = state;
    const token = tokenOf(headers);
    // A token takes precedence: if one is sent, the pass in the header is ignored.
    const member = token
      ? marketplace.sessions.memberOf(token)
      : holderOf(marketplace, String(headers['page-pass']));
    // With an expired token the app gets an error, so that it renews the session. Without a token the page shows the sign-in.
    if (token && !member) throw signedOut();
    if (!member) return { ...frame, content: signInForm };
    const shown = content({ marketplace, member, params: params as Record<string, string> });
    return { ...frame, content: shown, pass: marketplace.pagePass(member) };
  };

  for (const [weight, file] of Object.entries(FONTS)) {
    // Browsers may keep a font for 86400 seconds, which is one day.
    server.get(fontPath(weight), (_request, reply) =>
      reply
        .type('font/ttf')
        .header('cache-control', 'max-age=86400')
        .send(createReadStream(require.resolve(file))),
    );
  }

  server.get<{ Querystring: { named?: string } }>(TOWNS, ({ query: { named = '' } }, reply) =>
    reply.type('text/html').send(townOptions(named).markup),
  );

  server.post(SIGN_IN, ({ body }) => {
    const { email, password } = read(body, { email: text, password: text });
    const member = state.marketplace.memberByEmail(email);
    // An unknown email, a wrong password and a redacted member all get the same answer, so the
    // reply doesn't reveal which it was.
    if (member?.password !== password || member.isRedacted)
      throw invalid(GENERAL, 'Wrong email or password.');
    // The page script uses this pass to load the same address again, now as the member.
    return { pass: state.marketplace.pagePass(member) };
  });

  for (const { openPages = {}, pages = {}, changes = {} } of SECTIONS) {
    for (const [path, shown] of Object.entries(openPages)) serve(path, (request) => openPage(shown, request));
    for (const [path, shown] of Object.entries(pages)) serve(path, (request) => memberPage(shown, request));
    for (const [path, change] of Object.entries(changes)) {
      server.post(path, ({ params, body }) => {
        const { marketplace } = state;
        const member = holderOf(marketplace, read(body, { pass: text }).pass);
        // Checked before the change runs, so that every change can rely on having a member.
        if (!member) throw signedOut();
        change({ marketplace, member, params: params as Record<string, string> }, body);
        // The script parses each reply as JSON, so even a change with nothing to report needs a
        // body. Without a `pass` in it, the page keeps the one it has.
        return {};
      });
    }
  }
};
