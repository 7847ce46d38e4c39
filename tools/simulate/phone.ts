import type { LaunchOptions } from '../../app/config/AppConfig';
import { storageOf } from '../../app/testing/localStorage';
import type { Push } from '../../sandbox/server/control';
import type { Line } from './line';
import type { startApp } from './scripts';
import { dateOf, type Time } from './time';
import type { Asked, Person } from './types';

type Listener = (event: object) => void;

/** What pages have in place of a phone's notices: whoever listens is told. */
class Events {
  private readonly held = new Map<string, Set<Listener>>();
  addEventListener = (name: string, listener: Listener) => {
    this.held.set(name, (this.held.get(name) ?? new Set()).add(listener));
  };
  removeEventListener = (name: string, listener: Listener) => void this.held.get(name)?.delete(listener);
  tell = (name: string) => {
    for (const listener of [...(this.held.get(name) ?? [])]) listener({ type: name });
  };
}

class PhotoReader {
  result?: string;
  onload?: () => void;
  readAsDataURL(content: string) {
    this.result = `data:image/jpeg;base64,${Buffer.from(content).toString('base64')}`;
    queueMicrotask(() => this.onload?.());
  }
}

interface Surroundings {
  time: Time;
  line: Line;
  people: readonly Person[];
  startApp: typeof startApp;
  onToast(text: string): void;
  onUnsentPhoto(words: string): void;
  onPush(memberId: string, listener: (push: Push) => void): () => void;
  /** From 0 to 1. */
  random(): number;
}

/** A phone on which the app is installed. What it stores outlasts the app's runs. */
export class Phone {
  readonly held = new Map<string, string>();
  app?: ReturnType<typeof startApp>;
  /** What the app has reported as an error. */
  readonly errors: string[] = [];
  /** Pushes that arrived while the member looked elsewhere, on the locked screen. */
  notices: Push[] = [];
  /** Those that wait for the network. */
  private late: Push[] = [];
  isInFront = true;
  private events = new Events();
  private ofPage = new Events();
  /** Hears the pushes of the member to whom the phone is tied, also after the app's end. */
  private ties?: { stop(): void; source: { onmessage?: (message: { data: string }) => void } };
  private run = 0;

  constructor(
    readonly name: string,
    private readonly given: Surroundings,
  ) {}

  get line() {
    return this.given.line;
  }

  /** The app starts anew over what the phone has stored. */
  start(pressed?: Push) {
    this.end();
    const { time, line, people, random } = this.given;
    const run = this.run;
    const isRunning = () => this.run === run;
    const phone = this;
    this.isInFront = true;
    this.events = new Events();
    this.ofPage = new Events();

    const plan = (happen: (...given: unknown[]) => void, delay: number, ...given: unknown[]) =>
      time.plan(delay, () => isRunning() && happen(...given));
    const page: Record<string, unknown> = {
      Date: dateOf(() => time.now),
      setTimeout: plan,
      clearTimeout: (id: unknown) => time.cancel(id),
      setInterval(happen: () => void, delay: number) {
        const id: number = time.plan(delay, () => (isRunning() ? happen() : time.cancel(id)), true);
        return id;
      },
      clearInterval: (id: unknown) => time.cancel(id),
      setImmediate: (happen: () => void) => plan(happen, 0),
      document: {
        get visibilityState() {
          return phone.isInFront ? 'visible' : 'hidden';
        },
        addEventListener: this.ofPage.addEventListener,
        documentElement: { clientWidth: 390, clientHeight: 844 },
        createElement: () => ({ style: {} }),
        cookie: '',
      },
      screen: { width: 390, height: 844 },
      navigator: {
        language: 'en-GB',
        userAgent: '',
        get onLine() {
          return line.isThere;
        },
      },
      location: new URL('http://marketplace/?os=ios'),
      localStorage: storageOf(this.held),
      crypto: {
        getRandomValues: (bytes: Uint8Array) =>
          bytes.map((_, at) => (bytes[at] = Math.floor(random() * 256))) && bytes,
      },
      Math: Object.create(Math, { random: { value: random } }),
      // For its log of events, and for photos, whose content is their address.
      fetch: async (address: string) => ({ ok: true, json: async () => ({}), blob: async () => address }),
      FileReader: PhotoReader,
      EventSource: this.sourceOfPushes(),
      console: { ...console, error: (error: unknown) => isRunning() && this.errors.push(readable(error)) },
      line: (asked: Asked) =>
        new Promise((hear) =>
          line.ask(asked).then((answer) => {
            if (!answer) asked.missed = 'no answer';
            if (isRunning()) hear(answer);
            else asked.missed = 'the app had ended';
          }),
        ),
      people,
      onToast: (text: string) => this.given.onToast(text),
      onUnsentPhoto: (words: string) => this.given.onUnsentPhoto(words),
      addEventListener: this.events.addEventListener,
      removeEventListener: this.events.removeEventListener,
    };
    const global = Object.create(globalThis);
    for (const [name, value] of Object.entries({ ...page, globalThis: global, window: global, self: global }))
      Object.defineProperty(global, name, { value, writable: true, configurable: true });
    this.app = this.given.startApp(global);
    this.app.start(pressed as LaunchOptions | undefined);
  }

  private sourceOfPushes() {
    const phone = this;
    return class {
      onmessage?: (message: { data: string }) => void;
      constructor(address: string) {
        phone.ties?.stop();
        const memberId = new URL(address, 'http://marketplace').searchParams.get('memberId') ?? '';
        phone.ties = { source: this, stop: phone.given.onPush(memberId, (push) => phone.receive(push)) };
      }
      close() {
        if (phone.ties?.source !== this) return;
        phone.ties.stop();
        phone.ties = undefined;
      }
    };
  }

  private receive(push: Push) {
    this.given.time.plan(200, () => {
      if (!this.given.line.isThere) this.late.push(push);
      else if (this.app && this.isInFront) this.hand(push);
      else this.notices.push(push);
    });
  }

  private hand(push: Push) {
    this.ties?.source.onmessage?.({ data: JSON.stringify(push) });
  }

  /** The member presses the newest notice on the locked screen. */
  pressNotice() {
    const push = this.notices.pop();
    if (!push) return false;
    const pressed = { ...push, state: 'background' };
    if (!this.app) this.start(pressed);
    else {
      this.comeBack();
      this.hand(pressed);
    }
    return true;
  }

  leave() {
    this.isInFront = false;
    this.ofPage.tell('visibilitychange');
  }

  comeBack() {
    if (!this.app) return this.start();
    if (this.isInFront) return;
    this.isInFront = true;
    this.ofPage.tell('visibilitychange');
  }

  /** The phone ends the app without a word. */
  end() {
    this.run += 1;
    this.app = undefined;
  }

  /** Nobody uses the phone any more. */
  discard() {
    this.end();
    this.ties?.stop();
  }

  setNetwork(isThere: boolean) {
    if (this.given.line.isThere === isThere) return;
    this.given.line.isThere = isThere;
    this.events.tell(isThere ? 'online' : 'offline');
    if (isThere) for (const push of this.late.splice(0)) this.receive(push);
  }
}

const readable = (error: unknown) =>
  error instanceof Error ? (error.stack ?? error.message) : String(error);
