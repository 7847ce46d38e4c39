import { useEffect, useRef } from 'react';
import { analytics } from '../../config/analytics';

export const sendScreenViewedAnalyticsEvent = (screenName: string, properties?: object) =>
  analytics.screen(screenName, { ...properties });

/** For scenes that are functions: reports the screen once, when it is first shown. */
export function useAnalyticsScreenEvent(screen: { screenName: string; properties?: object }) {
  const first = useRef(screen);
  useEffect(() => sendScreenViewedAnalyticsEvent(first.current.screenName, first.current.properties), []);
}
