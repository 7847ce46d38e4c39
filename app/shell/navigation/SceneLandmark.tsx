import type { ReactNode } from 'react';

/** Phones have no landmarks, and their screen readers leave a covered scene by themselves. */
export const SceneLandmark = ({ children }: { children: ReactNode }) => children;
