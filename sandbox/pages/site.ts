import type { Access } from '../operations/access';
import type { Markup } from './markup';

/** A page that needs a member. */
export interface MemberPage {
  title: string;
  hasOwnHeader?: boolean;
  content: (visit: Access) => Markup;
}

/** One subject of the web site: its pages, and what their forms change. Both by path. */
export interface Department {
  pages: Record<string, MemberPage>;
  changes?: Record<string, (visit: Access, body: unknown) => void>;
}
