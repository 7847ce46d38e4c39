import { useCallback } from 'react';
import { useAnalyticsScreenEvent } from '../design/base/screenViewed';
import { generateTestID } from '../design/base/testIDs';
import type { TestID } from '../design/base/useTestID';

/** A scene's first line: reports it as viewed, once, and gives its test identifiers. */
export function useScene(screenName: string, properties?: object): TestID {
  useAnalyticsScreenEvent({ screenName, properties });
  return useCallback((suffix, type) => generateTestID(screenName, undefined, suffix, type), [screenName]);
}
