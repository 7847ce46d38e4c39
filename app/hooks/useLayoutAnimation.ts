import { useRef } from 'react';
import { LayoutAnimation } from 'react-native';
import { Linear } from '../design/animation/layoutAnimations';

/** What comes, goes or moves when `value` changes does so softly. */
export function useLayoutAnimation(value: unknown) {
  const last = useRef(value);
  // An effect would come after the layout that is to be animated.
  if (last.current !== value) LayoutAnimation.configureNext(Linear);
  last.current = value;
}
