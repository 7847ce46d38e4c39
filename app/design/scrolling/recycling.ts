import { createContext } from 'react';

/** True in the rows of a list that hands a drawn row another record as it scrolls: no change to be animated. */
export const IsRecycledContext = createContext(false);
