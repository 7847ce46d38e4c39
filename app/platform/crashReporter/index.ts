import { buildSetting } from '../buildSettings';
import type { CrashReporter } from './types';

/** Loaded at once when there is somebody to report to: an error may come before any promise resolves. */
const library = buildSetting('SENTRY_DSN')
  ? (require('@sentry/react-native') as typeof import('@sentry/react-native'))
  : undefined;

export const crashReporter: CrashReporter = {
  start: (environment) =>
    library?.init({
      dsn: buildSetting('SENTRY_DSN'),
      environment,
      debug: false,
      // A report tells which requests were made. What follows the "?" says where the member is, and what they look for.
      beforeBreadcrumb: ({ data, ...breadcrumb }) => ({
        ...breadcrumb,
        data: typeof data?.url === 'string' ? { ...data, url: data.url.replace(/\?.*/s, '') } : data,
      }),
      // An iPhone's own half would tell the same again, and whole. The types don't know the option.
      ...{ enableNetworkBreadcrumbs: false },
    }),
  setUser: (user) => library?.setUser(user),
  captureException: (error) => void library?.captureException(error),
  captureMessage: (message) => void library?.captureMessage(message),
};
