/*
 * Shows the sitter of an owner's confirmed sit below its dates. The caller decides what a press
 * does and receives the params derived from the sit. A sitter who has left is shown faded, without
 * a photo and under a general title in place of the name. Two flags on the sit act separately: one
 * marks the sitter as gone, the other allows the message button.
 */
import { StyleSheet, View } from 'react-native';
import { Body } from '../../../design/Body';
import { Size } from '../../../design/tokens';
import { uiConstants } from '../../../design/uiConstants';
import { useGuardedPress } from '../../../hooks/useGuardedPress';
import { locationName } from '../../../model/places';
import { texts } from '../../../texts/texts';
import { AvatarWithVerification } from '../../../widgets/AvatarWithVerification';
import { CardDates } from '../CardDates';
import { CardFrame } from '../CardFrame';
import { MessageButton } from '../MessageButton';
import { OWNER_CARD_HEIGHT } from './cardGeometry';
import { type SitCardProps, sitParamsOf } from './sitCard';

type OwnerCardProps = SitCardProps & {
  /** If false, only the chevron opens the sit of a sitter who has left the marketplace. */
  onItemPressAlwaysEnabled?: boolean;
};

/** An owner's confirmed sit: the dates and the sitter. It is `CARD_WIDTH` wide. */
export function OwnerConfirmedAssignmentCard(props: OwnerCardProps) {
  // By default the whole card can be pressed, whether or not the sitter has left.
  const { sit, onItemPress, onItemPressAlwaysEnabled = true, testID } = props;
  const open = useGuardedPress(() => onItemPress(sitParamsOf(sit)));
  const hasLeft = Boolean(sit.sitterIsRedacted);
  // Without a handler the frame no longer reacts, but `CardDates` receives `open` in either case,
  // so the sit stays within reach. The location is shown even for a sitter who has left.
  return (
    <CardFrame
      onPress={onItemPressAlwaysEnabled || !hasLeft ? open : undefined}
      style={styles.card}
      testID={testID}
    >
      <CardDates sit={sit} onPress={open} />
      <View style={[styles.sitter, hasLeft && styles.faded]}>
        <AvatarWithVerification
          big
          noFlex
          photo={hasLeft ? null : sit.sitterAvatarPhoto}
          verificationLevel={sit.profileVerificationLevel}
        />
        <Body center grey={hasLeft} darkGrey lines={1}>
          {hasLeft ? texts.title.formerMember : sit.profileName}
        </Body>
        <Body center small grey lines={1}>
          {locationName(sit.profileLocation, true)}
        </Body>
        {sit.sitterIsActive && <MessageButton sit={sit} contactType="sitter" style={styles.message} />}
      </View>
    </CardFrame>
  );
}

/**
 * The sitter's part fills the height that the dates leave and aligns its content to the bottom.
 * The message button is positioned absolutely, so it doesn't push the avatar down.
 */
const styles = StyleSheet.create({
  card: {
    height: OWNER_CARD_HEIGHT,
    paddingVertical: Size.Padding.Base,
    paddingHorizontal: Size.Padding.Small,
  },
  sitter: { flex: 1, justifyContent: 'flex-end' },
  faded: { opacity: uiConstants.OPACITY_MID },
  message: { position: 'absolute', top: Size.Padding[1.5], right: 0 },
});
