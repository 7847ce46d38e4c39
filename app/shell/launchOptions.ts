import { AppConfig, type LaunchOptions } from '../config/AppConfig';
import { pushNotifications } from '../platform/pushNotifications';

type Fields = Record<string, unknown>;

export function parseNotificationPart(text: unknown, partName: string): Fields | undefined {
  try {
    return JSON.parse(String(text)) as Fields;
  } catch (error) {
    if (!AppConfig.environment.debugOutput) return undefined;
    console.log(`Error raised when parsing notification ${partName}:`, (error as Error).message);
    return {};
  }
}

/** Adds the notification that launched the app. Android passes it as JSON. */
export function readLaunchOptions(rootProps: LaunchOptions): LaunchOptions {
  const properties = { ...rootProps, ...pushNotifications.takeLaunchNotification() } as LaunchOptions;
  const { payload, customKeys } = properties;
  if (AppConfig.isIOS) return properties;
  return {
    ...properties,
    ...(payload && { payload: parseNotificationPart(payload, 'payload') }),
    ...(customKeys && { customKeys: parseNotificationPart(customKeys, 'custom keys') }),
  };
}
