import { buildSetting } from '../buildSettings';
import type { CrashReporter } from './types';

/** Loaded at once when there is somebody to report to: an error may come before any promise resolves. */
const library = buildSetting('SENTRY_DSN')
  ? (require('@sentry/react-native') as typeof import('@sentry/react-native'))
  : undefined;

export const crashReporter: CrashReporter = {
  start: (environment) => library?.init({ dsn: buildSetting('SENTRY_DSN'), environment, debug: false }),
  setUser: (user) => library?.setUser(user),
  captureException: (error) => void library?.captureException(error),
  captureMessage: (message) => void library?.captureMessage(message),
};
