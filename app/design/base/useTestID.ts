import { useCallback } from 'react';
import { generateTestID } from './testIDs';

/** The identifier of the element itself, or of its part `suffix` of kind `type`; a suffix alone gives a child's template. */
export type TestID = (suffix?: string, type?: string) => string | undefined;

/** For a widget: it carries identifiers only when its parent gives it a `testID`. */
export const useTestID = (name: string, testID: string | undefined): TestID =>
  useCallback(
    (suffix, type) => (testID ? generateTestID(name, testID, suffix, type) : undefined),
    [name, testID],
  );

/** For a large part of a scene, such as its header: it always carries them. */
export const useViewTestID = (name: string, testID?: string): TestID =>
  useCallback(
    (suffix, type) => generateTestID(`view.${name}`, testID && `${testID}:%s`, suffix, type),
    [name, testID],
  );
