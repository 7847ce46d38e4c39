import {
  CardStyleInterpolators,
  type StackCardStyleInterpolator,
  type StackNavigationOptions,
} from '@react-navigation/stack';
import { Easing } from 'react-native';
import { AppConfig } from '../../config/AppConfig';
import type { SceneRoute } from '../../model/navigation/navigationState';
import type { Transition } from '../../model/navigation/params';
import type { SceneName } from '../../model/navigation/scenes';
import { TRANSITION_TIME } from './transitionTime';

type Progress = Parameters<StackCardStyleInterpolator>[0]['current']['progress'];

/** Interpolates a card's progress, which is 0 when it is closed and 1 when it is open. */
const from = (closed: number, progress: Progress, open = 0) =>
  progress.interpolate({ inputRange: [0, 1], outputRange: [closed, open], extrapolate: 'clamp' });

const FadeInInterpolator: StackCardStyleInterpolator = ({ current: { progress } }) => ({
  cardStyle: { opacity: from(0, progress, 1) },
});

const FadeSlideInterpolator: StackCardStyleInterpolator = ({ current: { progress } }) => ({
  cardStyle: {
    opacity: from(0, progress, 1),
    transform: [{ translateX: from(AppConfig.window.width / 2, progress) }],
  },
});

/** Slides in from below. */
const FadeInterpolator: StackCardStyleInterpolator = ({ current: { progress } }) => ({
  cardStyle: { transform: [{ translateY: from(800, progress) }] },
});

const { forHorizontalIOS, forRevealFromBottomAndroid } = CardStyleInterpolators;
const platformInterpolator = AppConfig.isAndroid ? forRevealFromBottomAndroid : forHorizontalIOS;

const transitionToInterpolator: { [transition in Transition]?: StackCardStyleInterpolator } = {
  slideFromRight: FadeSlideInterpolator,
  slideFromRightReset: FadeSlideInterpolator,
  fade: FadeInterpolator,
  fadeReset: FadeInterpolator,
  fadeSlide: FadeSlideInterpolator,
  fadeIn: FadeInInterpolator,
  fadeInNoNav: FadeInInterpolator,
  popup: FadeInterpolator,
  slideAndHide: FadeSlideInterpolator,
};

const timing = {
  animation: 'timing',
  config: { duration: TRANSITION_TIME, easing: Easing.bezier(0.2833, 0.99, 0.31833, 0.99) },
} as const;
const TRANSITION_SPEC = { open: timing, close: timing };

/** In points from the edge. The library's default of 50 would also catch swipes to the previous photo or tab, or on the map. */
const SWIPE_BACK_WITHIN = 20;

/** A swipe must not skip what these scenes ask, or lose what the member has chosen there. */
const WITHOUT_SWIPE_BACK: readonly SceneName[] = [
  'SignIn',
  'SignInDetails',
  'PoliciesAgreements',
  'MarketingAgreement',
  'CodeOfConduct',
  'SearchListingsFilters',
];

export const cardOptions = ({ routeName, params: { transition } }: SceneRoute): StackNavigationOptions => ({
  headerShown: false,
  // With other modes the browser scrolls the whole page instead of the scene.
  headerMode: 'float',
  animation: transition === 'reset' ? 'none' : 'default',
  gestureEnabled: !WITHOUT_SWIPE_BACK.includes(routeName),
  gestureDirection: 'horizontal',
  gestureResponseDistance: SWIPE_BACK_WITHIN,
  cardStyleInterpolator: (transition && transitionToInterpolator[transition]) ?? platformInterpolator,
  transitionSpec: TRANSITION_SPEC,
});
