import { useEffect, useState } from 'react';
import { reportError } from '../actions/requests/reportError';
import { loadFonts } from '../design/theme/fonts';

/** The fonts start loading as soon as this module runs, in parallel with the rest of the start. */
export const fontsLoaded = loadFonts().catch(reportError);

/** Whether the fonts are loaded. Text that is rendered earlier keeps the phone's own font. */
export function useFonts(): boolean {
  const [areLoaded, setAreLoaded] = useState(false);
  useEffect(() => {
    fontsLoaded.then(() => setAreLoaded(true));
  }, []);
  return areLoaded;
}
