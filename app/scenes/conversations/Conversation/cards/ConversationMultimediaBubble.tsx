import { StyleSheet, View } from 'react-native';
import { actions } from '../../../../actions/actions';
import { AppConfig } from '../../../../config/AppConfig';
import { Touchable } from '../../../../design/Touchable';
import { DefaultDropShadowStyle, Palette, Size } from '../../../../design/tokens';
import { uiConstants } from '../../../../design/uiConstants';
import { useAppDispatch } from '../../../../hooks/useAppDispatch';
import { useGuardedPress } from '../../../../hooks/useGuardedPress';
import { writtenText } from '../../../../model/messagePreview';
import type { Media } from '../../../../model/records/common';
import type { Message } from '../../../../model/records/messages';
import { texts } from '../../../../texts/texts';
import { AvatarPhoto } from '../../../../widgets/AvatarPhoto';
import { BubbleFrame, findIfContinuousThread } from '../../../../widgets/ConversationTextBubble';
import { FastImage } from '../../../../widgets/FastImage';
import { imageTransformations } from '../../../../widgets/FastImage/imageService';
import { LinkedText } from '../../../../widgets/LinkedText';

type Props = Message & {
  isLastMessage: boolean;
  nextItem?: Message;
  avatarPhoto?: Media;
  contactName: string;
};

const threeToTwo = (width: number) => ({ width, height: Math.floor((width * 2) / 3) });
const OWN_SIZE = threeToTwo(AppConfig.window.width - 2 * Size.Padding.Base);
const CONTACT_SIZE = threeToTwo(OWN_SIZE.width - Size.Avatar.Smaller - Size.Padding.Base);

/** A photo that opens full-screen, or the preview image of a video. */
export function ConversationMultimediaBubble(props: Props) {
  return (
    <BubbleFrame
      {...props}
      isContinuous={findIfContinuousThread(props)}
      hideReadStatus={props.uploading}
      avatar={<AvatarPhoto smaller photo={props.avatarPhoto} />}
    >
      {props.type === 'message-photo' ? (
        <Photo {...props} />
      ) : (
        <View accessible role="img" aria-label={texts.label.video}>
          <FastImage
            {...CONTACT_SIZE}
            source={props.video}
            placeholder={null}
            style={styles.picture}
            uuid={`${props.id}-conversationMultimediaVideo`}
          />
        </View>
      )}
    </BubbleFrame>
  );
}

function Photo({ id, photo, body, sentBy, uploading }: Message) {
  const dispatch = useAppDispatch();
  const open = useGuardedPress(() => {
    if (!photo) return;
    const params = { index: 0, media: [photo], placeholderImage: null };
    dispatch(actions.app.navigation.modal({ scene: 'ImageGallery', params }));
  });
  const caption = writtenText(body);
  const { width, height } = sentBy === 'contact' ? CONTACT_SIZE : OWN_SIZE;
  return (
    <View style={[caption && [styles.frame, { width }], uploading && styles.outgoing]}>
      <Touchable
        accessibilityRole="button"
        aria-label={texts.label.photo}
        activeOpacity={uiConstants.OPACITY}
        onPress={open}
      >
        <FastImage
          width={caption ? width - 2 * Size.Padding.Small : width}
          height={caption ? height - 2 * Size.Padding.Tiny : height}
          source={photo}
          placeholder={null}
          transformation={imageTransformations.GOLDEN}
          style={styles.picture}
          uuid={`${id}-conversationMultimediaPhoto`}
        />
      </Touchable>
      {caption ? <LinkedText darkGrey>{caption}</LinkedText> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  /** The same opacity as texts that are being sent, in `OutgoingTexts`. */
  outgoing: { opacity: uiConstants.OPACITY },
  picture: { borderRadius: uiConstants.BORDER_RADIUS, backgroundColor: Palette.Utility.Grey.color(300) },
  frame: {
    ...DefaultDropShadowStyle,
    gap: Size.Padding.Tiny,
    paddingHorizontal: Size.Padding.Small,
    paddingVertical: Size.Padding.Tiny,
    borderRadius: uiConstants.BORDER_RADIUS,
    backgroundColor: Palette.Utility.White.color(),
  },
});
