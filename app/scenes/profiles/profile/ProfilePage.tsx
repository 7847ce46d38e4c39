/*
 * Frames a profile with a collapsing header around the avatar and scrolls the given content below
 * it. One scroll position drives everything: it is handed to the scroll view and feeds the
 * header's height and background as well as the avatar's animation. Title and right-hand text go
 * to the header unchanged.
 */
import type { ReactNode } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { Font, Palette, Size } from '../../../design/tokens';
import { useCollapse } from '../../../hooks/useCollapse';
import type { Media } from '../../../model/records/common';
import { AvatarPhoto } from '../../../widgets/AvatarPhoto';
import type { HeaderRightIcon, NavigationHeaderOwnProps } from '../../../widgets/NavigationHeader';
import { NavigationHeaderView, TEXT_BUTTON } from '../../../widgets/NavigationHeader';
import { ScrollViewWithHeaderView } from '../../../widgets/ScrollViewWithHeaderView';

type Props = Pick<NavigationHeaderOwnProps, 'rightText' | 'rightAction'> & {
  title: string;
  avatar: Media | undefined;
  rightIcons: readonly HeaderRightIcon[];
  /** Free space after the content, for the bar at the bottom of the screen. */
  footerSize: number;
  children: ReactNode;
};

const HEADER_MIN_SIZE = Size.TopNavigation.TotalHeight;
/**
 * The open header is taller than the collapsed one by the size of the avatar.
 */
const HEADER_MAX_SIZE = HEADER_MIN_SIZE + Size.Avatar.Big;
const TITLE_LINE = Font.Title.lineHeight();

/** A profile below its avatar. When the page is scrolled, the avatar shrinks away and the name appears in the bar. */
export function ProfilePage({ avatar, rightIcons, footerSize, children, ...header }: Props) {
  const { scrollY, distance, height, background, interpolateNative } = useCollapse(
    HEADER_MAX_SIZE,
    HEADER_MIN_SIZE,
  );
  // The avatar fades twice as fast as it moves: a quarter of the way its opacity is 0.5, and
  // halfway it is gone. The scale stands before the shift and so applies to it too, which turns
  // the final -200 into a movement of 60 upwards.
  const leaving = {
    opacity: interpolateNative(1, 0, [0, distance / 2]),
    transform: [{ scale: interpolateNative(1, 0.3) }, { translateY: interpolateNative(1, -200) }],
  };
  // The border comes in over the last 30 points of the collapse, the title one line height after
  // its end, so avatar and title are not seen together. An icon's own style replaces the default
  // one, because it is spread last.
  return (
    <ScrollViewWithHeaderView headerMaxSize={HEADER_MAX_SIZE} footerSize={footerSize} scrollY={scrollY}>
      <NavigationHeaderView
        {...header}
        grey
        style={[styles.header, { height, backgroundColor: background }]}
        borderThreshold={[distance - 30, distance]}
        titleThreshold={[distance + TITLE_LINE, distance + 2 * TITLE_LINE]}
        titleStyle={styles.title}
        rightIcons={rightIcons.map((icon) => ({ style: styles.icon, ...icon }))}
        rightButtonProps={TEXT_BUTTON}
        rightTextStyle={styles.rightText}
      >
        <Animated.View style={[styles.avatar, leaving]}>
          <AvatarPhoto big photo={avatar} style={styles.ring} />
        </Animated.View>
      </NavigationHeaderView>
      {children}
    </ScrollViewWithHeaderView>
  );
}

const { Grey } = Palette.Utility;

/**
 * 'box-none' lets touches pass through the header's empty areas while its buttons still react, and
 * 'none' does the same for the whole avatar. Without them the header would block what lies beneath
 * it.
 */
const styles = StyleSheet.create({
  header: { pointerEvents: 'box-none' },
  /** Leaves room for the two buttons on the right. */
  title: { paddingHorizontal: 2 * Size.Icon.Base },
  icon: { color: Grey.color() },
  rightText: { maxWidth: 50, paddingLeft: 0 },
  avatar: { position: 'absolute', top: 80, alignSelf: 'center', pointerEvents: 'none' },
  ring: { borderWidth: StyleSheet.hairlineWidth, borderColor: Grey.color(300) },
});
