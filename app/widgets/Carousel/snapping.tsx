import type { ReactNode } from 'react';
import type { ScrollViewProps } from 'react-native';

export type Snapping = {
  /** For the scrolling element. */
  props: ScrollViewProps;
  /** Rendered at the very start of its content. */
  snapPoints?: ReactNode;
};

export type Pages = { count: number; pageWidth: number; oneAtATime: boolean };

export const snapping = ({ pageWidth, oneAtATime }: Pages): Snapping => ({
  props: {
    snapToInterval: pageWidth,
    snapToAlignment: 'start',
    decelerationRate: 'fast',
    disableIntervalMomentum: oneAtATime,
    bounces: !oneAtATime,
  },
});
