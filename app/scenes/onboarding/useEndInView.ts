import { useRef, useState } from 'react';
import type { ScrollViewProps } from 'react-native';
import { AppConfig } from '../../config/AppConfig';

/** So close to its end, in points, a text counts as read. */
const END = 50;

/** Whether the end of a scroll view's content is in view. A text that fits the screen never scrolls, so sizes count too. */
export function useEndInView() {
  const [isEndInView, setIsEndInView] = useState(false);
  // The content's height is unknown, and so endless, until it is laid out.
  const known = useRef({ offset: 0, viewport: AppConfig.window.height, content: Number.POSITIVE_INFINITY });

  function learn(news: Partial<typeof known.current>) {
    const { offset, viewport, content } = Object.assign(known.current, news);
    setIsEndInView(content - (viewport + offset) < END);
  }

  const scrollProps: ScrollViewProps = {
    scrollEventThrottle: 1,
    onScroll: ({ nativeEvent }) => learn({ offset: nativeEvent.contentOffset.y }),
    onLayout: ({ nativeEvent }) => learn({ viewport: nativeEvent.layout.height }),
    onContentSizeChange: (_width, height) => learn({ content: height }),
  };
  return { isEndInView, scrollProps };
}
