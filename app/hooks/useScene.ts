import { useCallback } from 'react';
import { useAnalyticsScreenEvent } from '../design/base/screenViewed';
import { generateTestID } from '../design/base/testIDs';
import type { TestID } from '../design/base/useTestID';

/** Reports a scene as viewed, once, and returns the function that makes its test IDs. Most scenes call this first. */
export function useScene(screenName: string, properties?: object): TestID {
  useAnalyticsScreenEvent({ screenName, properties });
  return useCallback((suffix, type) => generateTestID(screenName, undefined, suffix, type), [screenName]);
}
