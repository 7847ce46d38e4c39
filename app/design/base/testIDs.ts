import { AppConfig } from '../../config/AppConfig';

/**
 * The text by which tools outside the app find an element on screen. `testID` is what the parent handed down: a
 * template whose "%s" becomes the name of the widget, a plain id, or one beginning with "#" that stays as it is.
 * A suffix without a type gives a template for a child.
 */
export function generateTestID(
  componentName?: string,
  testID?: string,
  suffix?: string,
  type?: string,
): string | undefined {
  if (!componentName && !suffix) {
    return undefined;
  }
  if (testID?.startsWith('#')) {
    return testID;
  }
  const base = testID ? testID.replaceAll('%s', componentName ?? '') : (componentName ?? '');
  const part = suffix ? `:${type || '%s'}.${suffix}` : '';
  const id = `${base}${part}`.replace(/[a-zA-Z](?=[A-Z])/g, '$&-').toLowerCase();
  const isTemplate = Boolean(suffix) && !type;
  if (AppConfig.environment.debugOutput && !isTemplate && (suffix || componentName)) {
    console.log('testID: ', id);
  }
  return id;
}
