import { type Ref, useLayoutEffect, useRef } from 'react';
import { type LayoutChangeEvent, View, type ViewProps } from 'react-native';

/**
 * The container of a recycled row, which ignores layout events after its removal. Such events arrive late, and
 * FlashList throws if the list has meanwhile become too short for the index that the row had.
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
