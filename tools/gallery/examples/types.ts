import type { ReactNode } from 'react';

/** What is shown, under the words that say what to see. */
export type Examples = Record<string, ReactNode>;
