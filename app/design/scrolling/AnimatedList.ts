import { Animated, FlatList } from 'react-native';

/**
 * Only an animated list can pass its scroll offset to the native driver. Use this one instead of `Animated.FlatList`, which the
 * browser's bundles lack (`metro.config.js`). The cast restores the item type.
 */
export const AnimatedList = Animated.createAnimatedComponent(FlatList) as unknown as typeof FlatList;
