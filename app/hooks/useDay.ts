import { useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { today } from '../model/dates';

const readDay = () => today().getTime();

/** Today, looked up again whenever the app returns to the foreground: a phone may keep it open for days. */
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
