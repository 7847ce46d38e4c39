import lottie from 'lottie-web/build/player/lottie_light';
import type { AnimationName } from '../../texts/animations';
import { animations } from '../../texts/animations';

/** Used instead of lottie-react-native, which would load its browser player from the internet. */
export const loadAnimation = (
  container: Element,
  name: AnimationName,
  options: { loop: boolean; autoplay: boolean },
) => lottie.loadAnimation({ container, animationData: animations[name], ...options });
