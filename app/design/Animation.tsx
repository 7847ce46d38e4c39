import { createRef } from 'react';
import { View } from 'react-native';
import type { AnimationName } from '../texts/animations';
import { AnimationPlayer } from './animation/AnimationPlayer';
import { ANIMATIONS_ASPECT_RATIO } from './animation/aspectRatios';
import type { AnimationPlayerHandle } from './animation/types';
import { Component } from './base/Component';
import { Spacer } from './Spacer';

export type AnimationProps = { [name in AnimationName]?: boolean } & {
  /** Width in points; the height follows from the animation. */
  size?: number;
  loop?: boolean;
  /** Starts a second after the animation is first shown. */
  delayed?: boolean;
  center?: boolean;
};

const START_DELAY = 1000;
const names = Object.keys(ANIMATIONS_ASPECT_RATIO) as AnimationName[];

/** Plays the animation whose name is set. Later props are ignored: to show another animation, change the `key`. */
export class Animation extends Component<AnimationProps> {
  static componentName = 'Animation';

  private readonly player = createRef<AnimationPlayerHandle>();
  private start?: ReturnType<typeof setTimeout>;

  override componentDidMount() {
    if (this.props.delayed) {
      this.start = setTimeout(() => this.player.current?.play(), START_DELAY);
    } else {
      this.player.current?.play();
    }
  }

  /** A re-render of the parent must not restart the player. */
  override shouldComponentUpdate() {
    return false;
  }

  override componentWillUnmount() {
    clearTimeout(this.start);
  }

  override render() {
    const { props } = this;
    const { size = 140, loop = false, center } = props;
    const name = names.filter((candidate) => props[candidate]).pop();
    if (!name) {
      return null;
    }
    const player = (
      <View testID={this.testID()}>
        <AnimationPlayer
          ref={this.player}
          name={name}
          loop={loop}
          width={size}
          height={size / ANIMATIONS_ASPECT_RATIO[name]}
        />
      </View>
    );
    return center ? <Spacer>{player}</Spacer> : player;
  }
}
