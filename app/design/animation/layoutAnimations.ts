import type { LayoutAnimationConfig } from 'react-native';

/*
 * Pass one of these to `LayoutAnimation.configureNext` just before a state change. The layout change that follows
 * is then animated.
 */

const linear = (duration: number): LayoutAnimationConfig => ({
  duration,
  create: { type: 'linear', property: 'opacity' },
  update: { type: 'easeInEaseOut' },
});

export const Linear = linear(200);
/** @public */
export const LinearFast = linear(100);
export const LinearSlow = linear(400);

export const Spring: LayoutAnimationConfig = {
  duration: 350,
  create: { type: 'spring', property: 'scaleXY', springDamping: 0.7 },
  update: { type: 'spring', springDamping: 0.7 },
};

const soft = { type: 'spring', property: 'opacity', springDamping: 0.4 } as const;
/** @public */
export const SpringV2: LayoutAnimationConfig = { duration: 700, create: soft, update: soft, delete: soft };
