import { useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { today } from '../model/dates';

const readDay = () => today().getTime();

/** Today, in ms. Updated when the app returns to the foreground, because it may stay open for days. */
export function useDay() {
  const [day, setDay] = useState(readDay);
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') setDay(readDay());
    });
    return () => subscription.remove();
  }, []);
  return day;
}
