import { sandbox } from '../sandbox';
import type { CrashReporter } from './types';

const log = (entry: Record<string, unknown>) => sandbox.log('crashReporter', entry);

export const crashReporter: CrashReporter = {
  start() {
    globalThis.addEventListener?.('error', ({ error }) => crashReporter.captureException(error));
    globalThis.addEventListener?.('unhandledrejection', ({ reason }) =>
      crashReporter.captureException(reason),
    );
  },
  setUser: (user) => log({ call: 'setUser', user }),
  captureException: (error) =>
    log({ call: 'captureException', error: error instanceof Error ? error.stack : String(error) }),
  captureMessage: (message) => log({ call: 'captureMessage', message }),
};
