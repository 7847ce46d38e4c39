import type { ReactNode } from 'react';

/** The examples of a section by their captions. */
export type Examples = Record<string, ReactNode>;
