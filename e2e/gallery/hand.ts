import type { CDPSession, Locator } from '@playwright/test';
import { expect, test as phoneTest } from '../phone';
import { openSection } from './example';

type Point = { x: number; y: number };

export const TOOLS = ['finger', 'mouse'] as const;
type Tool = (typeof TOOLS)[number];

const STEPS = 8;

export async function boxOf(element: Locator) {
  const box = await element.boundingBox();
  if (!box) throw new Error(`${element} is not rendered`);
  return box;
}

/** Clicks at a distance from the middle of an element, because a finger may miss it. */
export async function pressBeside(element: Locator, { x = 0, y = 0 }: Partial<Point>) {
  await element.click({ trial: true });
  const box = await boxOf(element);
  await element.page().mouse.click(box.x + box.width / 2 + x, box.y + box.height / 2 + y);
}

/** Gestures with a finger or a mouse. Their events have simulated times, so the computer's speed has no influence. */
class Hand {
  private at: Point = { x: 0, y: 0 };
  private time = Date.now();

  constructor(
    private readonly browser: CDPSession,
    private readonly tool: Tool,
  ) {}

  private after(ms: number) {
    this.time += ms;
    return this.time / 1000;
  }

  private async send(phase: 0 | 1 | 2, ms: number) {
    const timestamp = this.after(ms);
    if (this.tool === 'finger') {
      const type = (['touchStart', 'touchMove', 'touchEnd'] as const)[phase];
      const touchPoints = type === 'touchEnd' ? [] : [this.at];
      await this.browser.send('Input.dispatchTouchEvent', { type, touchPoints, timestamp });
    } else {
      const type = (['mousePressed', 'mouseMoved', 'mouseReleased'] as const)[phase];
      await this.browser.send('Input.dispatchMouseEvent', {
        type,
        ...this.at,
        button: 'left',
        clickCount: 1,
        timestamp,
      });
    }
  }

  private async reachFor(element: Locator) {
    await element.scrollIntoViewIfNeeded();
    const { x, y, width, height } = await boxOf(element);
    this.at = { x: x + width / 2, y: y + height / 2 };
  }

  /** Presses the middle of an element and moves slowly, without releasing it. */
  async pull(element: Locator, { x = 0, y = 0 }: Partial<Point>) {
    await this.reachFor(element);
    await this.send(0, 500);
    for (let step = 0; step < STEPS; step += 1) {
      this.at = { x: this.at.x + x / STEPS, y: this.at.y + y / STEPS };
      await this.send(1, 50);
    }
  }

  /** Releases the element after a pause, so that it has no momentum. */
  letGo = () => this.send(2, 300);

  async drag(element: Locator, way: Partial<Point>) {
    await this.pull(element, way);
    await this.letGo();
  }

  async tapTwice(element: Locator) {
    await this.reachFor(element);
    for (const pause of [500, 60]) {
      await this.send(0, pause);
      await this.send(2, 40);
    }
  }

  /** Puts two fingers on an element, and moves them from one distance to the other. */
  async pinch(element: Locator, from: number, to: number) {
    await this.reachFor(element);
    const { x, y } = this.at;
    const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', distance?: number) =>
      this.browser.send('Input.dispatchTouchEvent', {
        type,
        touchPoints: distance ? [-1, 1].map((side, id) => ({ id, x: x + (side * distance) / 2, y })) : [],
        timestamp: this.after(50),
      });
    await touch('touchStart', from);
    for (let step = 1; step <= STEPS; step += 1)
      await touch('touchMove', from + ((to - from) * step) / STEPS);
    await touch('touchEnd');
  }
}

type Fixtures = {
  tool: Tool;
  hand: Hand;
  /** Opens a section of the gallery. Returns the example with this caption. */
  show: (section: string, caption: string) => Promise<Locator>;
};

export const test = phoneTest.extend<Fixtures>({
  client: 'gallery',
  tool: ['mouse', { option: true }],
  hasTouch: async ({ tool }, use) => use(tool === 'finger'),
  hand: async ({ page, tool }, use) => use(new Hand(await page.context().newCDPSession(page), tool)),
  show: async ({ phone }, use) =>
    use(async (section, caption) => {
      const example = (await openSection(phone, section))(caption);
      await example.evaluate((element) => element.scrollIntoView({ block: 'end' }));
      return example;
    }),
});

export { expect };
