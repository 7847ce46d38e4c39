/** How a new screen comes in; the shell reads it from the route's params. */
export type Transition =
  | 'slideFromRight'
  | 'slideFromRightReset'
  | 'fade'
  | 'fadeIn'
  | 'fadeInNoNav'
  | 'fadeReset'
  | 'fadeSlide'
  | 'slideAndHide'
  | 'reset'
  | 'popup';

export interface RouteParams {
  transition?: Transition;
  /** With a replacing transition: the route that the new one replaces, together with all above it. */
  key?: string;
  callerScene?: string;
  [param: string]: unknown;
}
