import { useCallback } from 'react';
import { generateTestID } from './testIDs';

/**
 * The test ID of the element itself, or of its part `suffix` of kind `type`. With only a `suffix` it is a
 * template for a child.
 */
export type TestID = (suffix?: string, type?: string) => string | undefined;

/** For a widget, which has test IDs only if its parent passes it a `testID`. */
export const useTestID = (name: string, testID: string | undefined): TestID =>
  useCallback(
    (suffix, type) => (testID ? generateTestID(name, testID, suffix, type) : undefined),
    [name, testID],
  );

/** For a large part of a scene, such as its header, which always has test IDs. */
export const useViewTestID = (name: string, testID?: string): TestID =>
  useCallback(
    (suffix, type) => generateTestID(`view.${name}`, testID && `${testID}:%s`, suffix, type),
    [name, testID],
  );
