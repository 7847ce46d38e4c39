import { type Ref, useLayoutEffect, useRef } from 'react';
import { type LayoutChangeEvent, View, type ViewProps } from 'react-native';

/**
 * The box of a recycled row. Its size is reported a moment after it was measured, and FlashList throws when the list
 * has meanwhile become too short for the position that the row had then.
 */
export function Cell({ onLayout, index: _, ...props }: ViewProps & { index?: number; ref?: Ref<View> }) {
  const latest = useRef(onLayout);
  useLayoutEffect(() => {
    latest.current = onLayout;
    return () => {
      latest.current = undefined;
    };
  }, [onLayout]);
  return <View {...props} onLayout={(event: LayoutChangeEvent) => latest.current?.(event)} />;
}
