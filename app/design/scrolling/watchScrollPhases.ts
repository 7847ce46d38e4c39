import type { PhaseWatcher, ScrollCallbacks } from './scrollCallbacks';

/** Phones send events for every phase of a scroll, so there is nothing to watch. */
export const watchScrollPhases = (_callbacks: () => ScrollCallbacks): PhaseWatcher | undefined => undefined;
