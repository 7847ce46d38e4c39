import type { OwnState } from './root';

/** The store without the trees that the shell adds to it. */
export type RootState = OwnState;
export type ApiState = RootState['api'];
