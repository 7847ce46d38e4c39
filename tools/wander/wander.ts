import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import type { Browser, BrowserContext, Page } from '@playwright/test';
import { SCENES_BY_FLOW } from '../../app/model/navigation/flows';
import { randomFrom } from '../../artwork/random';
import { seedSession } from '../../e2e/session';
import type { Member } from '../../sandbox/marketplace/records';
import type { Dialect } from '../../sandbox/server/dialect';
import { type Sandbox, startSandbox } from '../../sandbox/start';
import { PHONE_SIZE } from '../bench/measures';
import { ROOT } from '../bench/runBench';
import { bundle, requireBundled } from '../simulate/bundle';
import { worldOf } from '../walk/world';
import { createFaultFinder, DEAD_ENDS, findStandstill } from './checks';
import { Chooser } from './chooser';
import { FaultInjector } from './faultInjector';
import type { Move, PageEvent, Snapshot } from './types';

export const VISITOR = 'visitor';

/** After so many steps the run goes on with a new world and the other phone system. */
const STEPS_PER_INSTALL = 500;
/** A member may stay signed out, or a visitor signed in, for so many steps. Then the app is installed anew. */
const MAX_STRAY_STEPS = 40;
const RELOAD_CHANCE = 0.002;
const JUMP_CHANCE = 0.04;
/** How often a standstill is checked again before it counts as a fault. */
const MAX_RECHECKS = 20;
const TRAIL_LENGTH = 12;
/** In ms. A page that takes longer for a step is closed. */
const STEP_LIMIT = 60_000;

/** The file for every photo that the app asks for. */
const PHOTO = {
  name: 'photo.jpg',
  mimeType: 'image/jpeg',
  buffer: readFileSync(resolve(ROOT, 'docs/screens.jpg')),
};
const pageScript = { content: bundle('tools/wander/page/index.ts') };
const { jumpsOf } = requireBundled<typeof import('./jumps')>('tools/wander/jumps.ts');

export interface WanderOptions {
  /** The part of the member's e-mail address before the @, or `VISITOR`. */
  member: string;
  seed: string;
  steps: number;
  /** Folder of the built client. */
  client: string;
  dialect?: Dialect;
  /** Ends the run early. */
  signal?: AbortSignal;
}

/** The results of a run, shared by all of its members. */
export interface Log {
  reached: Set<string>;
  /** How often each fault was found, by scene and fault. */
  findings: Map<string, number>;
  /** Called only when a fault is found for the first time. */
  report(finding: string, trail: string[], page: Page): Promise<void>;
}

function describeMove(move: Move, { targets }: Snapshot): string {
  if (move.kind === 'jump') return `jump to ${move.scene}`;
  if (!('target' in move)) return move.kind;
  const name = JSON.stringify(targets[move.target].name);
  if (move.kind === 'type') return `type ${JSON.stringify(move.text.slice(0, 20))} into ${name}`;
  return move.againAfter ? `press ${name} twice in ${move.againAfter} ms` : `press ${name}`;
}

const failedRequestsOf = ({ events }: Snapshot) =>
  events.flatMap((each) =>
    each.kind === 'replied' && (each.status === 0 || each.status >= 400)
      ? `       ${each.method} ${each.address.slice(0, 90)} → ${each.status || 'no reply'}`
      : [],
  );

class Wanderer {
  private step = 0;
  private trail: string[] = [];
  private errors: string[] = [];
  private faultsOf = createFaultFinder();
  private readonly random;
  private readonly chooser;
  private readonly faultInjector;
  private readonly jumps;
  /** A reference to the member's record, because their e-mail address may change during the run. */
  private self: Member | undefined;

  constructor(
    private readonly context: BrowserContext,
    private readonly sandbox: Sandbox,
    private readonly options: WanderOptions,
    private readonly log: Log,
  ) {
    const { member, seed } = options;
    this.random = randomFrom(`${seed} ${member}`);
    this.chooser = new Chooser(this.random, `${member === VISITOR ? 'combined' : member}@example.com`);
    this.jumps = jumpsOf(member);
    this.faultInjector = new FaultInjector(randomFrom(`${seed} ${member} weather`), sandbox.control);
  }

  private shouldContinue = (end: number) => this.step < end && !this.options.signal?.aborted;

  async run() {
    const { steps } = this.options;
    const leg = Math.min(STEPS_PER_INSTALL, Math.ceil(steps / 2));
    for (let os = 'ios'; this.shouldContinue(steps); os = os === 'ios' ? 'android' : 'ios') {
      const end = Math.min(steps, this.step + leg);
      while (this.shouldContinue(end)) await this.install(os, end);
    }
    return this.step;
  }

  private async install(os: string, end: number) {
    const { sandbox, options } = this;
    sandbox.control.freshWorld();
    const page = await this.context.newPage();
    // Keeps the browser's cache, because it has the compiled script.
    const tools = await this.context.newCDPSession(page);
    await tools.send('Storage.clearDataForOrigin', {
      origin: sandbox.url,
      storageTypes: 'local_storage,cookies',
    });
    page.on('pageerror', (error) => this.errors.push(`uncaught: ${error.stack ?? error}`));
    page.on('console', (message) => {
      // The app logs errors of its scenes and tasks. Messages without arguments are the browser's own about failed requests.
      if (message.type() === 'error' && message.args().length) this.errors.push(message.text());
    });
    page.on('filechooser', (chooser) => chooser.setFiles(PHOTO).catch(() => {}));
    this.self = options.member === VISITOR ? undefined : sandbox.control.member(options.member);
    if (this.self) await seedSession(page, sandbox, options.member);
    this.trail = [];
    try {
      await this.takeSteps(page, os, end);
    } catch (error) {
      await this.note(`the page is lost: ${error}`, page);
    } finally {
      await page.close();
    }
  }

  private async takeSteps(page: Page, os: string, end: number) {
    let snapshot: Snapshot | undefined;
    for (let astray = 0; this.shouldContinue(end) && astray < MAX_STRAY_STEPS; ) {
      this.step += 1;
      const failures = this.faultInjector.startStep();
      const before =
        snapshot && !DEAD_ENDS.includes(snapshot.scene) && !this.random.chance(RELOAD_CHANCE)
          ? snapshot
          : null;
      const move: Move = before ? this.nextAfter(before) : { kind: 'wait' };
      const words = before ? `${before.scene}: ${describeMove(move, before)}` : `start as ${os}`;
      this.trail.push(`${String(this.step).padStart(5)} ${words}${failures && `   [${failures}]`}`);
      if (!before) {
        this.faultsOf = createFaultFinder();
        await page.goto(`${this.sandbox.url}/?os=${os}&insets=phone`);
      }
      snapshot = await this.waitOutStandstill(page, await this.make(page, move));
      if (snapshot.flow !== 'Initializing')
        astray = (snapshot.flow === 'SignUpRoot') === (this.options.member === VISITOR) ? 0 : astray + 1;
    }
  }

  private nextAfter(snapshot: Snapshot): Move {
    const jump = this.random.chance(JUMP_CHANCE) && this.jumpFrom(snapshot);
    return jump || this.chooser.next(snapshot);
  }

  /** A jump to a scene that the run hasn't reached yet, if there is one. */
  private jumpFrom({ flow, key }: Snapshot): Move | undefined {
    const open = this.jumps.filter(({ scene }) => SCENES_BY_FLOW[flow].includes(scene));
    const unseen = open.filter(({ scene }) => !this.log.reached.has(scene));
    const choice = unseen.length ? unseen : open;
    if (!choice.length) return undefined;
    const { scene, actions } = this.random.pick(choice);
    try {
      return { kind: 'jump', scene, actions: actions(worldOf(this.sandbox), key) };
    } catch {
      // The world no longer has the records for this scene.
      return undefined;
    }
  }

  /** Sends one of the member's earlier notifications again, as a push that they have pressed. */
  private pressPush({ id, settings }: Member) {
    const { control } = this.sandbox;
    const news = control.marketplace.notifications.where(({ memberId }) => memberId === id);
    if (!news.length) return;
    const { type, body, userId } = this.random.pick(news);
    control.sendPush(settings.email, { payload: { type, body, userId } });
    this.trail.push(`       push of ${type}`);
  }

  private async make(page: Page, move: Move): Promise<Snapshot> {
    if (move.kind === 'push' && this.self) this.pressPush(this.self);
    const limit = setTimeout(() => page.close(), STEP_LIMIT);
    const snapshot = await page.evaluate((next) => wander(next), move).finally(() => clearTimeout(limit));
    this.log.reached.add(snapshot.scene);
    // Some scenes count as reports of a success, such as "You've found your sitter!". Ignore one that this jump has opened.
    const isOwnDoing = (each: PageEvent) =>
      move.kind === 'jump' && each.kind === 'shown' && each.text === move.scene;
    snapshot.events = snapshot.events.filter((each) => !isOwnDoing(each));
    this.trail = [...this.trail, ...failedRequestsOf(snapshot).slice(0, 3)].slice(-TRAIL_LENGTH);
    for (const fault of [...this.errors.splice(0), ...this.faultsOf(snapshot)])
      await this.note(`${snapshot.scene}: ${fault}`, page);
    return snapshot;
  }

  /** Waits for a standstill to end. One that was found before is checked only once more. */
  private async waitOutStandstill(page: Page, first: Snapshot): Promise<Snapshot> {
    let snapshot = first;
    for (let checks = 0; findStandstill(snapshot); checks += 1) {
      const finding = `${snapshot.scene}: ${findStandstill(snapshot)}`;
      if (checks >= (this.log.findings.has(finding) ? 1 : MAX_RECHECKS)) {
        await this.note(finding, page);
        break;
      }
      snapshot = await this.make(page, { kind: 'wait' });
    }
    return snapshot;
  }

  private async note(finding: string, page: Page) {
    const { findings, report } = this.log;
    const [key] = finding.split('\n');
    const times = findings.get(key) ?? 0;
    findings.set(key, times + 1);
    const { member, seed } = this.options;
    const os = new URL(page.url()).searchParams.get('os');
    if (!times) await report(finding, [`as ${member} on ${os}, seed ${seed}`, ...this.trail], page);
  }
}

/** Uses the client as one member, with a separate sandbox. Returns the number of steps. */
export async function wanderAs(browser: Browser, options: WanderOptions, log: Log): Promise<number> {
  const sandbox = await startSandbox({ client: options.client, dialect: options.dialect });
  const context = await browser.newContext({
    viewport: PHONE_SIZE,
    permissions: ['geolocation', 'clipboard-write'],
    geolocation: { latitude: 51.5, longitude: -0.12 },
  });
  try {
    await context.addInitScript(pageScript);
    return await new Wanderer(context, sandbox, options, log).run();
  } finally {
    await context.close();
    await sandbox.close();
  }
}
