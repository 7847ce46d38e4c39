import type { Access } from '../operations/access';
import type { Markup } from './markup';

interface Frame {
  title: string;
  hasOwnHeader?: boolean;
}

/** A page for everybody. */
export interface OpenPage extends Frame {
  content: (visit: Omit<Access, 'member'>) => Markup;
}

/** A page that needs a member. */
export interface MemberPage extends Frame {
  content: (visit: Access) => Markup;
}

/** One subject of the web site: its pages, and what their forms change. All by path. */
export interface Department {
  openPages?: Record<string, OpenPage>;
  pages?: Record<string, MemberPage>;
  changes?: Record<string, (visit: Access, body: unknown) => void>;
}
