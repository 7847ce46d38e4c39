import type { Access } from '../operations/access';
import type { Markup } from './markup';

interface Frame {
  title: string;
  hasOwnHeader?: boolean;
}

/** A page that needs no sign-in. */
export interface OpenPage extends Frame {
  content: (visit: Omit<Access, 'member'>) => Markup;
}

/** A page for signed-in members. */
export interface MemberPage extends Frame {
  content: (visit: Access) => Markup;
}

/** One part of the website: its pages, and the functions for their forms, by path. */
export interface SiteSection {
  openPages?: Record<string, OpenPage>;
  pages?: Record<string, MemberPage>;
  changes?: Record<string, (visit: Access, body: unknown) => void>;
}
