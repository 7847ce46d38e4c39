/** The app lives through a member's seconds in a fraction of the time, since its clock and timers can be moved on. */

const SKIPPED = 'wander:skipped';
/** How much sooner than asked a request runs out of time. */
const TIMEOUT_SPEEDUP = 4;

const trueNow = Date.now;
const trueTimeout = window.setTimeout.bind(window);
const trueClear = window.clearTimeout.bind(window);
const trueFrame = window.requestAnimationFrame.bind(window);

const timers = new Map<number, { due: number; fire(): void }>();
const frames = new Map<number, FrameRequestCallback>();
let framesAsked = 0;
let skipped = 0;

const now = () => trueNow() + skipped;

export const pause = (ms: number) => new Promise((resolve) => trueTimeout(resolve, ms));

/** The app gets a frame only here: a loader that turned between the moves would cost more than they do. */
export function nextFrame(): Promise<unknown> {
  for (const [frame, draw] of frames) trueFrame((time) => frames.delete(frame) && draw(time + skipped));
  return new Promise(trueFrame);
}

/** Ends transitions, opens press guards and rings the timers that are then due. */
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
      construct: (target, args, heir) => Reflect.construct(target, args.length ? args : [now()], heir),
    }),
    setTimeout: setTimer,
    clearTimeout(timer: number) {
      timers.delete(timer);
      trueClear(timer);
    },
    requestAnimationFrame(draw: FrameRequestCallback) {
      frames.set(++framesAsked, draw);
      return framesAsked;
    },
    cancelAnimationFrame: (frame: number) => frames.delete(frame),
  });
  const { send } = XMLHttpRequest.prototype;
  XMLHttpRequest.prototype.send = function (body) {
    this.timeout /= TIMEOUT_SPEEDUP;
    send.call(this, body);
  };
}
