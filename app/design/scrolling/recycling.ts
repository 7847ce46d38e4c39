import { createContext } from 'react';

/**
 * True in lists that recycle rows: a row that has scrolled out of view is reused for another record. That change must not be
 * animated.
 */
export const IsRecycledContext = createContext(false);
