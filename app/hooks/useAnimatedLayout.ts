import { useRef } from 'react';
import { LayoutAnimation } from 'react-native';
import { Linear } from '../design/animation/layoutAnimations';

/** Animates the next layout when the value changes: new elements fade in, others move to their place. Phones only. */
export function useAnimatedLayout(value: unknown) {
  const last = useRef(value);
  if (Object.is(last.current, value)) return;
  last.current = value;
  // Not in an effect: it would run after the layout.
  LayoutAnimation.configureNext(Linear);
}
