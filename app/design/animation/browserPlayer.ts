import lottie from 'lottie-web/build/player/lottie_light';
import type { AnimationName } from '../../texts/animations';
import { animations } from '../../texts/animations';

/** The phones' package loads its browser player from the internet, so the browser has a player of its own. */
export const loadAnimation = (
  container: Element,
  name: AnimationName,
  options: { loop: boolean; autoplay: boolean },
) => lottie.loadAnimation({ container, animationData: animations[name], ...options });
