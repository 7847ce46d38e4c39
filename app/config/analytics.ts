import { createAnalyticsClient } from '../platform/analytics';
import { AppConfig } from './AppConfig';

/** The only analytics client. All events go through it, and nothing waits for them to be sent. */
export const analytics = createAnalyticsClient({ debug: AppConfig.environment.analyticsDebugOutput });
