import { createAnalyticsClient } from '../platform/analytics';
import { AppConfig } from './AppConfig';

/** The one client of a run: all that the app tells about its use goes through it, and nothing waits for it. */
export const analytics = createAnalyticsClient({ debug: AppConfig.environment.analyticsDebugOutput });
