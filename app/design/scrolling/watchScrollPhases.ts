import type { PhaseWatcher, ScrollCallbacks } from './scrollCallbacks';

/** Phones tell every phase of a scroll by themselves. */
export const watchScrollPhases = (_callbacks: () => ScrollCallbacks): PhaseWatcher | undefined => undefined;
