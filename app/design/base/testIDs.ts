import { AppConfig } from '../../config/AppConfig';

/**
 * The ID by which tools outside the app find an element. `testID` comes from the parent. It is a plain ID, a template
 * in which "%s" stands for the name of the component, or a fixed ID that begins with "#" and isn't changed. With a
 * `suffix` but no `type` the result is a template for a child.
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
