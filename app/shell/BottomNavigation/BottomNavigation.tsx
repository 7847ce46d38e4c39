/*
 * Renders the tab bar over the bottom of the scenes. The navigation state supplies the flow and
 * the active tab, the membership decides which tabs are enabled and how they look, and
 * `createTabs` combines the two. A press on a `Tab` comes back to `onTabChange`, which dispatches
 * a navigation reset; the changed state then marks the active tab. While hidden, the bar stays
 * mounted, moved off the screen and closed to presses.
 */
import { useEffect, useMemo, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { actions } from '../../actions/actions';
import { useNativeDriver } from '../../design/animation/animatable';
import { inertProps } from '../../design/base/inertProps';
import { Palette, Size } from '../../design/tokens';
import { UnreadDot } from '../../design/UnreadDot';
import { getMembershipType } from '../../model/membership';
import { getActiveFlowRoot } from '../../model/navigation/navigationState';
import { selectors } from '../../selectors/selectors';
import type { RootState } from '../../store/types';
import { texts } from '../../texts/texts';
import { Tab, type TabProps } from './Tab';
import { createTabs } from './tabs';

const { reset } = actions.app.navigation;

const HIDING_TIME = 350;
const HIDDEN_OPACITY = 0.5;
/** One point more than the bar's height, because browsers would otherwise leave its top border on the screen. */
const HIDDEN_OFFSET = Size.BottomNavigation.AbsoluteHeight + 1;

const getRoot = (state: RootState) => getActiveFlowRoot(selectors.app.getNavigation(state));
const hasNews = (state: RootState) =>
  selectors.app.hasOwnerNewNotifications(state) || selectors.app.hasSitterNewMessage(state);

/** Slides the bar out of the screen and back in. */
function useSlideStyle(hidden: boolean) {
  // The value starts where `hidden` puts it, so the first mount shows no slide. It is created
  // once, since a new value on each render would lose the running animation.
  const [visibility] = useState(() => new Animated.Value(hidden ? 0 : 1));
  useEffect(() => {
    // Starting an animation on a value stops the one already running on it, so a reversal midway
    // continues from the current position instead of jumping.
    Animated.timing(visibility, { toValue: hidden ? 0 : 1, duration: HIDING_TIME, useNativeDriver }).start();
  }, [hidden, visibility]);
  // Halfway, at 0.5, the bar has an opacity of 0.75 and is moved down by half of `HIDDEN_OFFSET`.
  return useMemo(
    () => ({
      opacity: visibility.interpolate({ inputRange: [0, 1], outputRange: [HIDDEN_OPACITY, 1] }),
      transform: [
        { translateY: visibility.interpolate({ inputRange: [0, 1], outputRange: [HIDDEN_OFFSET, 0] }) },
      ],
    }),
    [visibility],
  );
}

/** The tabs of the member's flow. A press resets the flow to the tab's first scene. */
export function BottomNavigation({ hidden = false }: { hidden?: boolean }) {
  const dispatch = useDispatch();
  const flow = useSelector((state: RootState) => getRoot(state).flowSceneName);
  const activeTab = useSelector((state: RootState) => getRoot(state).flowRootSceneName);
  const membership = useSelector(selectors.getAccountCurrentMembershipPlan);
  const hasUnread = useSelector(hasNews);
  const tabs = useMemo(() => createTabs(flow, membership), [flow, membership]);
  const slideStyle = useSlideStyle(hidden);

  // Runs once per mount. Sliding the bar out and in keeps it mounted, and so loads nothing again.
  useEffect(() => {
    dispatch(actions.api.messages.load({ filters: { limit: 12, group_by_membership: 1 } }));
  }, [dispatch]);

  function onTabChange({ scene }: TabProps) {
    // `pointerEvents` stops touches only, while a tab also reacts to keys.
    if (hidden) return;
    const { isActive, isPartialMember } = getMembershipType(membership);
    // Without an active or partial membership, only `Account` and `Dashboard` can be reached: a
    // press for `Search` would lead to `Dashboard`.
    const isExpired = !isActive && !isPartialMember;
    dispatch(reset(isExpired && scene !== 'Account' ? 'Dashboard' : scene));
  }

  return (
    <Animated.View
      accessibilityRole="tablist"
      {...inertProps(hidden)}
      pointerEvents={hidden ? 'none' : 'auto'}
      style={[styles.container, slideStyle]}
      testID="BottomNavigation"
    >
      <View style={styles.tabs}>
        {tabs.map((tab) => (
          <Tab key={`tab${tab.id}`} {...tab} active={tab.scene === activeTab} onTabPress={onTabChange}>
            {tab.id === 'inbox' && hasUnread && (
              <UnreadDot
                size={8}
                label={texts.button.unread}
                testID="BottomNavigation.unread"
                style={styles.dot}
              />
            )}
          </Tab>
        ))}
      </View>
    </Animated.View>
  );
}

export const styles = StyleSheet.create({
  container: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    height: Size.BottomNavigation.AbsoluteHeight,
    backgroundColor: Palette.Utility.White.color(),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Palette.Utility.Grey.color(300),
  },
  tabs: { flexDirection: 'row', alignItems: 'center', height: Size.BottomNavigation.Height },
  dot: { position: 'absolute', top: 0, right: 0 },
});
