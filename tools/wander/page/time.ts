/** How much sooner than asked the app's timers run out. */
const HASTE = 4;
const KEY = 'wander:skipped';

const trueTimeout = setTimeout.bind(globalThis);
const trueFrame = requestAnimationFrame.bind(globalThis);
const frameCallbacks = new Map<number, FrameRequestCallback>();
let framesAsked = 0;
let skipped = 0;

export const pause = (ms: number) => new Promise((resolve) => trueTimeout(resolve, ms));

/** The app gets a frame only here: a loader that turned between the moves would cost more than they do. */
export function nextFrame(): Promise<void> {
  return new Promise((resolve) => {
    for (const [frame, callback] of frameCallbacks)
      trueFrame((time) => frameCallbacks.delete(frame) && callback(time + skipped));
    trueFrame(() => resolve());
  });
}

/** Moves the app's clock on, which ends its transitions and opens its press guards. */
export function skip(ms: number): void {
  skipped += ms;
  sessionStorage.setItem(KEY, String(skipped));
}

/** Lets the app live through a member's seconds in a fraction of the time; its analytics go nowhere. */
export function hurry(): void {
  skipped = Number(sessionStorage.getItem(KEY));
  const trueNow = Date.now;
  Date.now = () => trueNow() + skipped;
  Object.assign(globalThis, {
    Date: new Proxy(Date, {
      construct: (target, args, heir) => Reflect.construct(target, args.length ? args : [Date.now()], heir),
    }),
    requestAnimationFrame(callback: FrameRequestCallback) {
      frameCallbacks.set(++framesAsked, callback);
      return framesAsked;
    },
    cancelAnimationFrame: (frame: number) => frameCallbacks.delete(frame),
    setTimeout: (run: () => void, ms = 0, ...args: unknown[]) => trueTimeout(run, ms / HASTE, ...args),
  });
  const { send } = XMLHttpRequest.prototype;
  XMLHttpRequest.prototype.send = function (body) {
    this.timeout /= HASTE;
    send.call(this, body);
  };
  const trueFetch = fetch;
  globalThis.fetch = async (address, init) =>
    String(address).endsWith('/__sandbox/events') ? Response.json({}) : trueFetch(address, init);
  const style = new CSSStyleSheet();
  // Laid out but not painted, which would take most of the time.
  style.replaceSync('body { opacity: 0 } * { animation-duration: 1ms !important }');
  document.adoptedStyleSheets = [style];
}
