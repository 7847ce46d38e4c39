import { buildSetting } from '../buildSettings';
import type { CrashReporter } from './types';

/**
 * Loaded synchronously, because an error may occur before a dynamic import resolves. Without a DSN, it isn't loaded at all.
 */
const library = buildSetting('SENTRY_DSN')
  ? (require('@sentry/react-native') as typeof import('@sentry/react-native'))
  : undefined;

export const crashReporter: CrashReporter = {
  start: (environment) =>
    library?.init({
      dsn: buildSetting('SENTRY_DSN'),
      environment,
      debug: false,
      // Reports list the latest requests. Their query strings are removed, because they reveal the member's location and
      // searches.
      beforeBreadcrumb: ({ data, ...breadcrumb }) => ({
        ...breadcrumb,
        data: typeof data?.url === 'string' ? { ...data, url: data.url.replace(/\?.*/s, '') } : data,
      }),
      // On iOS, the native SDK would record the same requests again, with their full URLs. The types lack this option.
      ...{ enableNetworkBreadcrumbs: false },
    }),
  setUser: (user) => library?.setUser(user),
  captureException: (error) => void library?.captureException(error),
  captureMessage: (message) => void library?.captureMessage(message),
};
