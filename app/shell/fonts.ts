import { useEffect, useState } from 'react';
import { reportError } from '../actions/requests/reportError';
import { loadFonts } from '../design/theme/fonts';

/** Begins with the script, beside everything else that a start waits for. */
export const fontsLoaded = loadFonts().catch(reportError);

/** Text drawn before its font is there keeps the phone's own. */
export function useFonts(): boolean {
  const [areLoaded, setAreLoaded] = useState(false);
  useEffect(() => {
    fontsLoaded.then(() => setAreLoaded(true));
  }, []);
  return areLoaded;
}
