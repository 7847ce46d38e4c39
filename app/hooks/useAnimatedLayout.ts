import { useRef } from 'react';
import { LayoutAnimation } from 'react-native';
import { Linear } from '../design/animation/layoutAnimations';

/** What a change of the value adds to the screen fades in, and what it moves glides. Phones only. */
export function useAnimatedLayout(value: unknown) {
  const last = useRef(value);
  if (Object.is(last.current, value)) return;
  last.current = value;
  // An effect would come too late: the layout is worked out before it runs.
  LayoutAnimation.configureNext(Linear);
}
