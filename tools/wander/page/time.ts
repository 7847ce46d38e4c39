/** Replaces the page's clock and timers, so that they can be moved on. The seconds between two moves then take no real time. */

const SKIPPED = 'wander:skipped';
/** Divides the timeout of each request. */
const TIMEOUT_SPEEDUP = 4;

const trueNow = Date.now;
const trueTimeout = window.setTimeout.bind(window);
const trueClear = window.clearTimeout.bind(window);
const trueFrame = window.requestAnimationFrame.bind(window);

const timers = new Map<number, { due: number; fire(): void }>();
const frames = new Map<number, FrameRequestCallback>();
let lastFrame = 0;
let skipped = 0;

const now = () => trueNow() + skipped;

export const pause = (ms: number) => new Promise((resolve) => trueTimeout(resolve, ms));

/** Runs the app's animation frames, which come only with this call. Otherwise loaders would take more time than the moves. */
export function nextFrame(): Promise<unknown> {
  for (const [frame, draw] of frames) trueFrame((time) => frames.delete(frame) && draw(time + skipped));
  return new Promise(trueFrame);
}

/** Moves the clock on, and runs the timers that are then due. This also ends transitions and guards against double presses. */
export function skip(ms: number): void {
  skipped += ms;
  sessionStorage.setItem(SKIPPED, String(skipped));
  const due = [...timers.values()].filter((timer) => timer.due <= now());
  for (const { fire } of due.sort((one, other) => one.due - other.due)) trueTimeout(fire);
}

function setTimer(run: (...args: unknown[]) => void, ms = 0, ...args: unknown[]) {
  const fire = () => timers.delete(timer) && run(...args);
  const timer = trueTimeout(fire, ms);
  timers.set(timer, { due: now() + ms, fire });
  return timer;
}

export function takeOverTime(): void {
  skipped = Number(sessionStorage.getItem(SKIPPED));
  Date.now = now;
  Object.assign(window, {
    Date: new Proxy(Date, {
      construct: (target, args, newTarget) =>
        Reflect.construct(target, args.length ? args : [now()], newTarget),
    }),
    setTimeout: setTimer,
    clearTimeout(timer: number) {
      timers.delete(timer);
      trueClear(timer);
    },
    requestAnimationFrame(draw: FrameRequestCallback) {
      frames.set(++lastFrame, draw);
      return lastFrame;
    },
    cancelAnimationFrame: (frame: number) => frames.delete(frame),
  });
  const { send } = XMLHttpRequest.prototype;
  XMLHttpRequest.prototype.send = function (body) {
    this.timeout /= TIMEOUT_SPEEDUP;
    send.call(this, body);
  };
}
