import type { LaunchOptions } from '../../app/config/AppConfig';
import { storageOf } from '../../app/testing/localStorage';
import type { Push } from '../../sandbox/server/control';
import type { Connection } from './connection';
import type { startApp } from './scripts';
import { createDateClass, type Time } from './time';
import type { Person, PhoneRequest } from './types';

type Listener = (event: object) => void;

/** The event listeners of `window` or `document`. */
class Events {
  private readonly listeners = new Map<string, Set<Listener>>();
  addEventListener = (name: string, listener: Listener) => {
    this.listeners.set(name, (this.listeners.get(name) ?? new Set()).add(listener));
  };
  removeEventListener = (name: string, listener: Listener) => void this.listeners.get(name)?.delete(listener);
  emit = (name: string) => {
    for (const listener of [...(this.listeners.get(name) ?? [])]) listener({ type: name });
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

interface PhoneEnvironment {
  time: Time;
  connection: Connection;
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
  readonly storage = new Map<string, string>();
  app?: ReturnType<typeof startApp>;
  /** The errors that the app has logged. */
  readonly errors: string[] = [];
  /** Pushes that arrived while the app wasn't in the foreground. They are on the lock screen. */
  lockScreenPushes: Push[] = [];
  /** Pushes that wait for the network. */
  private delayedPushes: Push[] = [];
  isInForeground = true;
  private windowEvents = new Events();
  private documentEvents = new Events();
  /** The registration for a member's pushes. It stays when the app ends. */
  private pushSubscription?: { stop(): void; source: { onmessage?: (message: { data: string }) => void } };
  private run = 0;

  constructor(
    readonly name: string,
    private readonly environment: PhoneEnvironment,
  ) {}

  get connection() {
    return this.environment.connection;
  }

  /** Ends the app if it runs, and starts it with the data that is stored on the phone. */
  start(pressed?: Push) {
    this.end();
    const { time, connection, people, random } = this.environment;
    const run = this.run;
    const isRunning = () => this.run === run;
    const phone = this;
    this.isInForeground = true;
    this.windowEvents = new Events();
    this.documentEvents = new Events();

    const setTimer = (callback: (...given: unknown[]) => void, delay: number, ...given: unknown[]) =>
      time.schedule(delay, () => isRunning() && callback(...given));
    const page: Record<string, unknown> = {
      Date: createDateClass(() => time.now),
      setTimeout: setTimer,
      clearTimeout: (id: unknown) => time.cancel(id),
      setInterval(callback: () => void, delay: number) {
        const id: number = time.schedule(delay, () => (isRunning() ? callback() : time.cancel(id)), true);
        return id;
      },
      clearInterval: (id: unknown) => time.cancel(id),
      setImmediate: (callback: () => void) => setTimer(callback, 0),
      document: {
        get visibilityState() {
          return phone.isInForeground ? 'visible' : 'hidden';
        },
        addEventListener: this.documentEvents.addEventListener,
        documentElement: { clientWidth: 390, clientHeight: 844 },
        createElement: () => ({ style: {} }),
        cookie: '',
      },
      screen: { width: 390, height: 844 },
      navigator: {
        language: 'en-GB',
        userAgent: '',
        get onLine() {
          return connection.isOnline;
        },
      },
      location: new URL('http://marketplace/?os=ios'),
      localStorage: storageOf(this.storage),
      crypto: {
        getRandomValues: (bytes: Uint8Array) =>
          bytes.map((_, at) => (bytes[at] = Math.floor(random() * 256))) && bytes,
      },
      Math: Object.create(Math, { random: { value: random } }),
      // The app uses `fetch` to log analytics events and to read photos. The path of a photo serves as its content.
      fetch: async (address: string) => ({ ok: true, json: async () => ({}), blob: async () => address }),
      FileReader: PhotoReader,
      EventSource: this.createEventSourceClass(),
      console: { ...console, error: (error: unknown) => isRunning() && this.errors.push(errorText(error)) },
      sendOverNetwork: (request: PhoneRequest) =>
        new Promise((resolve) =>
          connection.send(request).then((reply) => {
            if (!reply) request.noReplyReason = 'no reply';
            if (isRunning()) resolve(reply);
            else request.noReplyReason = 'the app had ended';
          }),
        ),
      people,
      onToast: (text: string) => this.environment.onToast(text),
      onUnsentPhoto: (words: string) => this.environment.onUnsentPhoto(words),
      addEventListener: this.windowEvents.addEventListener,
      removeEventListener: this.windowEvents.removeEventListener,
    };
    const global = Object.create(globalThis);
    for (const [name, value] of Object.entries({ ...page, globalThis: global, window: global, self: global }))
      Object.defineProperty(global, name, { value, writable: true, configurable: true });
    this.app = this.environment.startApp(global);
    this.app.start(pressed as LaunchOptions | undefined);
  }

  private createEventSourceClass() {
    const phone = this;
    return class {
      onmessage?: (message: { data: string }) => void;
      constructor(address: string) {
        phone.pushSubscription?.stop();
        const memberId = new URL(address, 'http://marketplace').searchParams.get('memberId') ?? '';
        phone.pushSubscription = {
          source: this,
          stop: phone.environment.onPush(memberId, (push) => phone.receive(push)),
        };
      }
      /** The app also closes the connection when it moves to the background. A phone still receives pushes then. */
      close() {
        if (phone.pushSubscription?.source !== this || !phone.isInForeground) return;
        phone.pushSubscription.stop();
        phone.pushSubscription = undefined;
      }
    };
  }

  private receive(push: Push) {
    this.environment.time.schedule(200, () => {
      if (!this.environment.connection.isOnline) this.delayedPushes.push(push);
      else if (this.app && this.isInForeground) this.deliver(push);
      else this.lockScreenPushes.push(push);
    });
  }

  private deliver(push: Push) {
    this.pushSubscription?.source.onmessage?.({ data: JSON.stringify(push) });
  }

  /** Presses the newest notification on the lock screen. Returns false if there is none. */
  pressLockScreenPush() {
    const push = this.lockScreenPushes.pop();
    if (!push) return false;
    const pressed = { ...push, state: 'background' };
    if (!this.app) this.start(pressed);
    else {
      this.moveToForeground();
      this.deliver(pressed);
    }
    return true;
  }

  moveToBackground() {
    this.isInForeground = false;
    this.documentEvents.emit('visibilitychange');
  }

  moveToForeground() {
    if (!this.app) return this.start();
    if (this.isInForeground) return;
    this.isInForeground = true;
    this.documentEvents.emit('visibilitychange');
  }

  /** Ends the app as the phone's system does, without notice. */
  end() {
    this.run += 1;
    this.app = undefined;
  }

  /** Ends the app and the pushes of a phone that is no longer needed. */
  discard() {
    this.end();
    this.pushSubscription?.stop();
  }

  setNetwork(isThere: boolean) {
    if (this.environment.connection.isOnline === isThere) return;
    this.environment.connection.isOnline = isThere;
    this.windowEvents.emit(isThere ? 'online' : 'offline');
    if (isThere) for (const push of this.delayedPushes.splice(0)) this.receive(push);
  }
}

const errorText = (error: unknown) =>
  error instanceof Error ? (error.stack ?? error.message) : String(error);
