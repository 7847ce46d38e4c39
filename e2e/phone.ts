import { existsSync } from 'node:fs';
import { extname, resolve } from 'node:path';
import { test as base, expect, type FrameLocator, type Locator, type Page } from '@playwright/test';
import { format } from 'date-fns/format';
import { parseISO } from 'date-fns/parseISO';
import sharp from 'sharp';
import type { BuildSettings } from '../app/platform/buildSettings/keys';
import { type Sandbox, startSandbox } from '../sandbox/start';
import type { WorldName } from '../sandbox/worlds/worlds';
import { seedSession } from './session';

const SIZES = { ios: { width: 375, height: 812 }, android: { width: 360, height: 740 } };

type Options = {
  /** The folder in `build/` of the client to open: the app, or the gallery of its widgets. */
  client: 'web' | 'gallery';
  /** The phone system that the browser simulates. */
  os: keyof typeof SIZES;
  /** Whether the app must keep clear of a notch and system bars, as on a phone. */
  hasBars: boolean;
  world: WorldName;
  /** The e-mail address of the member who is signed in when the app starts. By default nobody is. */
  member: string | undefined;
  /** Build settings that are added to those of the built client. */
  settings: BuildSettings;
};

const folderOf = (client: Options['client']) => resolve(__dirname, '../build', client);

/** The app on a member's phone, with what they can see, press and type. */
export class Phone {
  constructor(
    readonly page: Page,
    private readonly sandbox: Sandbox,
    private readonly options: Options,
  ) {}

  /** Starts the app, or restarts it with its stored data. */
  async open(path = '/'): Promise<void> {
    const address = new URL(path, this.sandbox.url);
    address.searchParams.set('os', this.options.os);
    if (this.options.hasBars) address.searchParams.set('insets', 'phone');
    await this.page.goto(address.href);
  }

  /** Starts the app, and waits until it can receive pushes. */
  async openForPushes(path = '/'): Promise<void> {
    await Promise.all([this.page.waitForResponse(/\/__sandbox\/pushes\?/), this.open(path)]);
  }

  /** Opens an empty tab of the same browser, which shares the storage. */
  async openTab(): Promise<Phone> {
    return new Phone(await this.page.context().newPage(), this.sandbox, this.options);
  }

  /** Finds a text on screen. Scenes below the top one are hidden. */
  text(text: string | RegExp): Locator {
    return this.page.getByText(text, { exact: true }).filter({ visible: true }).last();
  }

  async sees(text: string | RegExp): Promise<void> {
    await expect(this.text(text)).toBeInViewport();
  }

  async seesNo(text: string | RegExp): Promise<void> {
    await expect(this.page.getByText(text, { exact: true }).filter({ visible: true })).toHaveCount(0);
  }

  async press(text: string | RegExp): Promise<void> {
    // Waits first, because during a transition Playwright would repeat the click, and scroll each time. That can move a
    // carousel to its next page.
    await this.waitForTransition();
    await this.withinReach(this.page.getByText(text, { exact: true })).click();
  }

  /** Leaves out elements of a scene that another one is sliding over. They are still visible, but can't be pressed. */
  private withinReach(elements: Locator): Locator {
    return elements.and(this.page.locator(':not([inert] *)')).filter({ visible: true }).last();
  }

  button(name: string | RegExp): Locator {
    return this.withinReach(this.page.getByRole('button', { name, exact: true }));
  }

  /**
   * Taps twice on the middle of the element. With `spot` the taps are on the middle of that element, which `element` covers.
   * The second tap hits whatever is on top there by then. It comes `gap` ms after the first one, or with `after` as soon as
   * no button with that name is left. Both taps are made in the page, because on a busy computer the second one would come
   * too late.
   */
  async doubleTap(element: Locator, { spot = element, gap = 150, after = '' } = {}): Promise<void> {
    await element.click({ trial: true });
    const pause = { gap, awaited: after && `[aria-label="${after}"]` };
    await spot.evaluate(async (target, { gap, awaited }) => {
      const { left, top, width, height } = target.getBoundingClientRect();
      const point = { clientX: left + width / 2, clientY: top + height / 2, bubbles: true, cancelable: true };
      // Simulates a finger: a browser reports it by a pointer event with its position, and by touch events without one.
      const tap = () => {
        const there = document.elementFromPoint(point.clientX, point.clientY) ?? document.body;
        const changedTouches = [new Touch({ identifier: 1, target: there, ...point })];
        const touch = { bubbles: true, cancelable: true, changedTouches };
        there.dispatchEvent(new PointerEvent('pointerdown', point));
        there.dispatchEvent(new TouchEvent('touchstart', { ...touch, touches: changedTouches }));
        there.dispatchEvent(new TouchEvent('touchend', touch));
        for (const type of ['mousedown', 'mouseup', 'click'])
          there.dispatchEvent(new MouseEvent(type, point));
      };
      tap();
      do await new Promise((resolve) => setTimeout(resolve, awaited ? 10 : gap));
      while (awaited && document.querySelector(awaited));
      tap();
    }, pause);
  }

  /** Finds the field by its placeholder or its label. */
  async fill(field: string, text: string): Promise<void> {
    const input = this.page.getByPlaceholder(field).or(this.page.getByLabel(field));
    await input.filter({ visible: true }).last().fill(text);
  }

  /** Waits for the popup with this question, and presses "OK". */
  async confirmPopup(question: string): Promise<void> {
    await this.sees(question);
    await this.press('OK');
  }

  /** Waits until the shield that blocks presses during a transition has gone. */
  async waitForTransition(): Promise<void> {
    await expect(this.page.getByTestId('PressShield')).toHaveCount(0);
  }

  /** The open web page. Waits for its transition, because a click inside an iframe doesn't. */
  async webPage(): Promise<FrameLocator> {
    const frame = this.page.locator('iframe');
    await expect(frame).toBeAttached();
    await this.waitForTransition();
    return frame.contentFrame();
  }

  /** Finds a day in an open calendar. `count` is the number of days after the marketplace's today. */
  day(count: number): Locator {
    const name = format(parseISO(this.sandbox.control.clock.day(count)), 'd MMMM yyyy');
    return this.withinReach(this.page.getByLabel(new RegExp(`^${name}`)));
  }

  /** Gives four of five icons in the rating with this name. */
  async rateFour(name: string): Promise<void> {
    const icons = this.page.getByRole('slider', { name });
    const width = await icons.evaluate(({ clientWidth }) => clientWidth);
    await icons.click({ position: { x: width / 2 + 50, y: 20 } });
  }

  /** Sends a text in the open conversation. */
  async send(text: string): Promise<void> {
    await this.fill('Write a message', text);
    await this.press('Send');
  }

  /** Sends a photo in the open conversation. */
  async sendPhoto(): Promise<void> {
    const create = { width: 300, height: 200, channels: 3, background: 'teal' } as const;
    const buffer = await sharp({ create }).jpeg().toBuffer();
    const [chooser] = await Promise.all([
      this.page.waitForEvent('filechooser'),
      this.button('Choose a photo').click(),
    ]);
    await chooser.setFiles({ name: 'biscuit.jpg', mimeType: 'image/jpeg', buffer });
  }

  /** Scrolls with the mouse wheel in the middle of the screen. A positive number of points scrolls down. */
  async scroll(by: number): Promise<void> {
    await this.waitForTransition();
    await this.page.mouse.move(180, 400);
    await this.page.mouse.wheel(0, by);
  }

  /** Swipes the carousel with this name by one page, and waits until it has stopped there. */
  async swipe(name: string): Promise<void> {
    const row = this.page.getByRole('group', { name, exact: true }).filter({ visible: true }).last();
    await row.hover();
    const { page, y, next } = await row.evaluate((element) => {
      const page = Number(element.dataset.pageWidth);
      const { top, height } = element.getBoundingClientRect();
      const end = element.scrollWidth - element.clientWidth;
      return { page, y: top + height / 2, next: Math.min(element.scrollLeft + page, end) };
    });
    const { mouse } = this.page;
    await mouse.move(20 + 0.7 * page, y);
    await mouse.down();
    await mouse.move(20, y, { steps: 5 });
    await mouse.up();
    await expect.poll(() => row.evaluate(({ scrollLeft }) => Math.round(scrollLeft))).toBe(next);
  }

  /** Waits until the storage contains this text, because the app persists the store shortly after its last change. */
  async waitUntilStored(text: string): Promise<void> {
    await expect.poll(() => this.page.evaluate(() => JSON.stringify({ ...localStorage }))).toContain(text);
  }

  /** Disconnects the phone. The page's files still load, from disk, because an installed app starts without a network. */
  async goOffline(): Promise<void> {
    await this.page.route(`${this.sandbox.url}/**`, async (route) => {
      const { pathname } = new URL(route.request().url());
      const isPage = route.request().isNavigationRequest();
      if (!isPage && !extname(pathname)) return route.abort('internetdisconnected');
      const file = isPage ? 'index.html' : `.${decodeURIComponent(pathname)}`;
      const path = resolve(folderOf(this.options.client), file);
      return existsSync(path) ? route.fulfill({ path }) : route.abort('internetdisconnected');
    });
    await this.page.context().setOffline(true);
  }

  async goOnline(): Promise<void> {
    await this.page.unrouteAll({ behavior: 'wait' });
    await this.page.context().setOffline(false);
  }
}

async function withPhone(
  page: Page,
  sandbox: Sandbox,
  options: Options,
  use: (phone: Phone) => Promise<void>,
) {
  const failures: Error[] = [];
  page.on('pageerror', (error) => failures.push(error));
  page.on('console', (message) => {
    if (/The scene \w+ failed/.test(message.text())) failures.push(new Error(message.text()));
  });
  await page.addInitScript((settings) => {
    Object.assign(globalThis, { buildSettings: settings });
  }, options.settings);
  if (options.member) await seedSession(page, sandbox, options.member);

  await use(new Phone(page, sandbox, options));
  expect(failures, 'uncaught errors, and scenes that have thrown').toEqual([]);
}

type Fixtures = {
  sandbox: Sandbox;
  phone: Phone;
  /** Another phone with the same marketplace, and its own storage. */
  secondPhone: Phone;
  /** Like `member`, for the second phone. */
  secondMember: string | undefined;
  /** Like `os`, for the second phone. By default it is the same as for the first. */
  secondOs: Options['os'];
};

/** Every test has its own marketplace, which starts with the world that the test names. */
export const test = base.extend<Options & Fixtures>({
  client: ['web', { option: true }],
  os: ['ios', { option: true }],
  hasBars: [false, { option: true }],
  world: ['default', { option: true }],
  member: [undefined, { option: true }],
  secondMember: [undefined, { option: true }],
  secondOs: [({ os }, use) => use(os), { option: true }],
  settings: [{}, { option: true }],

  viewport: async ({ os }, use) => use(SIZES[os]),

  sandbox: async ({ world, client }, use) => {
    const sandbox = await startSandbox({ world, client: folderOf(client) });
    await use(sandbox);
    await sandbox.close();
  },

  phone: ({ page, sandbox, client, os, hasBars, world, member, settings }, use) =>
    withPhone(page, sandbox, { client, os, hasBars, world, member, settings }, use),

  secondPhone: async (
    { browser, sandbox, client, secondOs: os, hasBars, world, secondMember: member, settings },
    use,
  ) => {
    const context = await browser.newContext({ viewport: SIZES[os] });
    try {
      await withPhone(
        await context.newPage(),
        sandbox,
        { client, os, hasBars, world, member, settings },
        use,
      );
    } finally {
      await context.close();
    }
  },
});

export { expect };
