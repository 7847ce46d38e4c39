/*
 * Draws the collapsing header of the account page. `useCollapse` turns the scroll position into a
 * height, a background and interpolations. The photo and the name are laid over a bar of fixed
 * height and driven by those interpolations, so scrolling moves them without changing any state
 * here.
 */
import { Animated, StyleSheet, View } from 'react-native';
import { Title } from '../../../design/Title';
import { Size } from '../../../design/tokens';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useCollapse } from '../../../hooks/useCollapse';
import { getProfileName } from '../../../model/profiles';
import { selectors } from '../../../selectors/selectors';
import { AvatarWithVerification } from '../../../widgets/AvatarWithVerification';
import { NavigationHeaderView } from '../../../widgets/NavigationHeader';

/**
 * `Account` passes the same constant as `headerMaxSize`, so that the space kept for the header and
 * its real height agree.
 */
export const MEMBER_HEADER_HEIGHT = 285;
const HEADER_MIN_SIZE = Size.TopNavigation.TotalHeight;
const NAME_TOP = 224;
const NAME_TOP_IN_BAR = Size.SafeArea.Top + Size.Padding.Tiny;

/** The member's photo, which fades when the page is scrolled, and their name, which moves into the bar. */
export function MemberHeader({ scrollY }: { scrollY?: Animated.Value }) {
  const { profilePhoto } = useAppSelector(selectors.getAccountDetails);
  const { firstName } = useAppSelector(selectors.getAccountSettings);
  // May be missing, as `Account` requests it for sitters only. Hence the optional chaining below.
  const profile = useAppSelector(selectors.getSitterProfile);
  const name = getProfileName({ sitterName: firstName, partner: profile?.partner });

  const { distance, height, background, interpolateNative } = useCollapse(
    MEMBER_HEADER_HEIGHT,
    HEADER_MIN_SIZE,
    scrollY,
  );
  // The opacity has a range of its own that ends at half of `distance`, so the photo is already
  // invisible there while scale and shift take the default range.
  const fading = {
    opacity: interpolateNative(1, 0, [0, distance / 2]),
    transform: [{ scale: interpolateNative(1, 0.3) }, { translateY: interpolateNative(1, -200) }],
  };
  // `styles.name` has `top: 0`, so these values are the name's real position: 224 when open,
  // `NAME_TOP_IN_BAR` when collapsed. Another `top` would shift both ends.
  const rising = { transform: [{ translateY: interpolateNative(NAME_TOP, NAME_TOP_IN_BAR) }] };

  return (
    <NavigationHeaderView
      grey
      borderThreshold={[distance - 30, distance]}
      scrollY={scrollY}
      style={[styles.header, { height, backgroundColor: background }]}
    >
      <View style={styles.bar} />
      <Animated.View style={[styles.photo, fading]}>
        <AvatarWithVerification
          big
          noFlex
          photo={profilePhoto}
          verificationLevel={profile?.verificationLevel}
        />
      </Animated.View>
      {name ? (
        <Animated.View style={[styles.name, rising]}>
          <Title center darkGrey lines={1}>
            {name}
          </Title>
        </Animated.View>
      ) : null}
    </NavigationHeaderView>
  );
}

/**
 * Takes photo and name out of the layout, so they can overlap the bar and each other. Neither
 * catches touches.
 */
const across = { position: 'absolute', left: 0, right: 0, pointerEvents: 'none' } as const;

const styles = StyleSheet.create({
  // 'box-none' lets a drag that begins on the photo scroll the list. Only the bar blocks presses on the rows beneath it.
  header: { pointerEvents: 'box-none' },
  bar: { height: HEADER_MIN_SIZE },
  photo: { ...across, top: 80 },
  name: { ...across, top: 0, paddingHorizontal: Size.Padding.Base },
});
