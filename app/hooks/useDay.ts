import { useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { today } from '../model/dates';

/** Reads the time again when the app returns to the foreground, because it may stay open for days. */
function useReadOnReturn(read: () => number) {
  const [time, setTime] = useState(read);
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') setTime(read());
    });
    return () => subscription.remove();
  }, [read]);
  return time;
}

const readDay = () => today().getTime();

/** Today, in ms. */
export const useDay = () => useReadOnReturn(readDay);

/**
 * Re-renders the component when the app returns to the foreground, because relative times such as "an hour ago" have changed.
 * If a list calls it, its memoised rows need their relative times as props.
 */
export const useRenderOnReturn = () => void useReadOnReturn(Date.now);
