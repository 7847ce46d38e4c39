import { Animated } from 'react-native';

/** Runs a value from 0 to 1 in 2 seconds, over and over; every start begins at 0. */
export class Pulse {
  readonly value = new Animated.Value(0);
  private loop?: Animated.CompositeAnimation;

  start() {
    this.stop();
    this.value.setValue(0);
    this.loop = Animated.loop(
      // The value also changes widths, which the native driver can't animate.
      Animated.timing(this.value, { toValue: 1, duration: 2000, useNativeDriver: false }),
    );
    this.loop.start();
  }

  stop() {
    this.loop?.stop();
    this.loop = undefined;
  }
}
