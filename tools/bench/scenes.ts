/**
 * `npm run bench:scenes [-- owner/]`: which of the walk's scenes cost the processor most to open, in the client in `build/web`.
 */
import type { BrowserContext, Page, Request } from '@playwright/test';
import type { UnknownAction } from 'redux';
import type { SceneTarget } from '../../app/model/navigation/params';
import { seedSession } from '../../e2e/session';
import type { Sandbox } from '../../sandbox/start';
import { bundle, requireBundled } from '../simulate/bundle';
import type { AnyVisit } from '../walk/visit';
import { emailOf, worldOf } from '../walk/world';
import { median, PHONE_SIZE } from './measures';
import { runBench } from './runBench';
import type { Remote } from './scenesPage';

declare const remote: Remote;

const ROWS_SHOWN = 15;
/** A scene counts as open once the app has sent no request for so many ticks. */
const QUIET_TICKS = 10;
/** In ms. */
const TICK = 50;
const LONGEST_WAIT = 30_000;
/** Turns off just-in-time compilation, which the phones' JavaScript engine lacks too. */
const AS_ON_PHONES = ['--js-flags=--jitless'];

/** Counts the page's requests to the marketplace. */
function watchRequests(page: Page) {
  const open = new Set<Request>();
  let sent = 0;
  page.on('request', (request) => {
    if (!/\/(api|locis)\//.test(request.url())) return;
    sent += 1;
    open.add(request);
  });
  page.on('requestfinished', (request) => open.delete(request));
  page.on('requestfailed', (request) => open.delete(request));
  return {
    count: () => sent,
    async waitUntilIdle() {
      const limit = Date.now() + LONGEST_WAIT;
      for (let quiet = 0; quiet < QUIET_TICKS && Date.now() < limit; quiet += 1) {
        const before = sent;
        // Waits in the page, so that a tick also waits for scripts that are running there.
        await page.evaluate((ms) => new Promise((resolve) => setTimeout(resolve, ms)), TICK);
        if (open.size > 0 || sent !== before) quiet = -1;
      }
    },
  };
}

/** Starts the app as one member. */
async function startAs(member: string, context: BrowserContext, sandbox: Sandbox) {
  if (member !== 'visitor') await seedSession(context, sandbox, emailOf(member));
  const page = await context.newPage();
  const requests = watchRequests(page);
  const session = await context.newCDPSession(page);
  await session.send('Performance.enable');
  async function scriptTime() {
    const { metrics } = await session.send('Performance.getMetrics');
    return 1000 * (metrics.find(({ name }) => name === 'ScriptDuration')?.value ?? 0);
  }

  await page.goto(sandbox.url);
  await page.waitForFunction(() => remote.hasStarted());
  await requests.waitUntilIdle();
  return {
    scenes: () => page.evaluate(() => remote.scenes()),
    /** Returns the time of scripts and the number of requests from the action until the app is idle. */
    async dispatch(action: UnknownAction) {
      const [ms, sent] = [await scriptTime(), requests.count()];
      await page.evaluate((given) => remote.dispatch(given), action);
      await requests.waitUntilIdle();
      return { ms: (await scriptTime()) - ms, requests: requests.count() - sent };
    },
  };
}

runBench(async ({ browser, serve }) => {
  const { allVisits } = requireBundled<typeof import('../walk/visits/all')>('tools/walk/visits/all.ts');
  const { actions } = requireBundled<typeof import('../../app/actions/actions')>('app/actions/actions.ts');
  const { navigate, modalPush, back } = actions.app.navigation;
  const pageScript = { content: bundle('tools/bench/scenesPage.ts') };
  const sandbox = await serve();

  async function start(as: string) {
    for (const context of browser.contexts()) await context.close();
    const context = await browser.newContext({ viewport: PHONE_SIZE });
    await context.addInitScript(pageScript);
    return startAs(as, context, sandbox);
  }
  /** Opens a scene without a transition, because on phones transitions don't run in JavaScript. */
  function push(target: SceneTarget) {
    const action = modalPush(target);
    return { ...action, params: { ...action.params, transition: 'reset' } };
  }
  let app: Awaited<ReturnType<typeof start>> | undefined;
  let session: string | undefined;

  /**
   * Opens a scene, and returns the cost. A member's visits within a `tour` share one start of the app, unless they have side
   * effects, as in the walk.
   */
  async function costOf(
    { as, given, inFlow, scenesBelow, actionsBefore = [], params }: AnyVisit,
    scene: string,
    tour: string,
  ) {
    const world = () => worldOf(sandbox);
    const shared = given || inFlow || actionsBefore.length > 0 ? undefined : `${tour} ${as}`;
    if (!app || !shared || shared !== session) {
      sandbox.control.freshWorld();
      given?.(world());
      app = await start(as);
    }
    if (inFlow) await app.dispatch(navigate({ scene: inFlow }));
    const below = await app.scenes();
    for (const target of scenesBelow?.(world()) ?? []) await app.dispatch(push(target));
    for (const action of typeof actionsBefore === 'function' ? actionsBefore(world()) : actionsBefore)
      await app.dispatch(action);
    const target = { scene, params: params?.(world(), below.at(-1) ?? '') } as SceneTarget;
    const cost = await app.dispatch(push(target));
    const first = (await app.scenes())[below.length];
    if (first) await app.dispatch(back(first));
    session = shared;
    return cost;
  }

  const costs: { name: string; ms: number; requests: number }[] = [];
  for (const [family, scenes] of Object.entries(allVisits)) {
    const visits = Object.entries<AnyVisit[]>(scenes)
      .flatMap(([scene, plans]) => plans.map((plan) => ({ scene, plan })))
      .filter(({ scene }) => `${family}/${scene}`.includes(process.argv[2] ?? ''))
      .sort((one, other) => one.plan.as.localeCompare(other.plan.as));
    for (const { scene, plan } of visits) {
      const name = [`${scene} as ${plan.as}`, plan.variant].filter(Boolean).join(', ');
      costs.push({ name, ...(await costOf(plan, scene, family)) });
    }
  }

  const middle = median(costs.map(({ ms }) => ms));
  console.log(`${costs.length} scenes, median ${middle.toFixed(0)} ms\n`);
  console.log('| scene | × median | requests |\n|---|---|---|');
  for (const { name, ms, requests } of costs.sort((one, other) => other.ms - one.ms).slice(0, ROWS_SHOWN)) {
    console.log(`| ${name} | ${(ms / middle).toFixed(1)} | ${requests} |`);
  }
}, AS_ON_PHONES);
