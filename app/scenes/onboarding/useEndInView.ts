import { useRef, useState } from 'react';
import type { ScrollViewProps } from 'react-native';
import { AppConfig } from '../../config/AppConfig';

/** In points: a text counts as read within this distance of its end. */
const END_THRESHOLD = 50;

/**
 * Whether the end of a scroll view's content is in view. A text that fits the screen never scrolls, so changes of the
 * sizes are checked too.
 */
export function useEndInView() {
  const [isEndInView, setIsEndInView] = useState(false);
  // Until the content is laid out, its height is infinite, so that its end doesn't count as visible.
  const sizes = useRef({ offset: 0, viewport: AppConfig.window.height, content: Number.POSITIVE_INFINITY });

  function updateSizes(changes: Partial<typeof sizes.current>) {
    const { offset, viewport, content } = Object.assign(sizes.current, changes);
    setIsEndInView(content - (viewport + offset) < END_THRESHOLD);
  }

  const scrollProps: ScrollViewProps = {
    scrollEventThrottle: 1,
    onScroll: ({ nativeEvent }) => updateSizes({ offset: nativeEvent.contentOffset.y }),
    onLayout: ({ nativeEvent }) => updateSizes({ viewport: nativeEvent.layout.height }),
    onContentSizeChange: (_width, height) => updateSizes({ content: height }),
  };
  return { isEndInView, scrollProps };
}
