import type { ReactNode } from 'react';

/** Does nothing on phones: they have no landmarks, and their screen readers ignore covered scenes anyway. */
export const SceneLandmark = ({ children }: { children: ReactNode }) => children;
