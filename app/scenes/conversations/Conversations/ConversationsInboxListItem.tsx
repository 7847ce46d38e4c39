import { memo, useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { AppConfig } from '../../../config/AppConfig';
import { useNativeDriver } from '../../../design/animation/animatable';
import { Body } from '../../../design/Body';
import { Border } from '../../../design/Border';
import { disabledStyles } from '../../../design/disabledStyles';
import { Row } from '../../../design/Row';
import { Touchable } from '../../../design/Touchable';
import { Palette, Size } from '../../../design/tokens';
import { UnreadDot } from '../../../design/UnreadDot';
import { uiConstants } from '../../../design/uiConstants';
import { conversationKey } from '../../../model/conversations';
import type { ConversationEntry } from '../../../model/records/messages';
import { texts } from '../../../texts/texts';
import { RadioGroup } from '../../../widgets/RadioGroup';
import { SideAvatarCardListItem } from '../../../widgets/SideAvatarCardListItem';
import { describeContact } from '../shared/describeContact';

const FADING_TIME = 700;

type Props = {
  message: ConversationEntry;
  /** The relative time of the message. It is a prop only so that the row re-renders when it changes. */
  time: string;
  isEditing: boolean;
  isSelected: boolean;
  /** The conversation is being moved to the archive, or back to the inbox. */
  isBeingRemoved: boolean;
  onPress: (message: ConversationEntry) => void;
  onLongPress: (message: ConversationEntry) => void;
  onEditSelect: (conversation: string) => void;
};

export const ConversationsInboxListItem = memo(function ConversationsInboxListItem(props: Props) {
  const { message } = props;
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const fading = Animated.timing(opacity, { toValue: 1, duration: FADING_TIME, useNativeDriver });
    fading.start();
    return fading.stop;
  }, [opacity]);

  if (!message.id) return null;
  const key = conversationKey(message);
  return (
    <Animated.View style={{ opacity }}>
      {props.isEditing ? (
        <RadioGroup
          left
          primaryColor
          selectedBorderColor="primaryBorderColor"
          unSelectedBorderColor="greyBorder"
          rowProps={{ middle: true }}
          checkboxStyle={styles.mark}
          items={[{ id: key, view: <Card message={message} isCramped={AppConfig.isNarrow} /> }]}
          selected={props.isSelected ? key : null}
          onStateChange={props.onEditSelect}
        />
      ) : (
        <Touchable
          accessibilityRole="button"
          aria-busy={props.isBeingRemoved}
          activeOpacity={uiConstants.OPACITY}
          onPress={() => props.onPress(message)}
          onLongPress={() => props.onLongPress(message)}
        >
          <Row
            style={[
              !message.contactIsActive && styles.inactive,
              props.isBeingRemoved && disabledStyles.faded,
            ]}
          >
            <Card message={message} />
          </Row>
        </Touchable>
      )}
      <Border lightestGrey style={styles.divider} />
    </Animated.View>
  );
});

/** The card needn't compare anything, because the row re-renders only if its props have changed. */
const always = () => true;

/** `isCramped` leaves out the time, for which a narrow phone has no room in edit mode. */
function Card({ message, isCramped }: Pick<Props, 'message'> & { isCramped?: boolean }) {
  const { name, photo, preview, time, isUnread } = describeContact(
    {
      name: message.contactName,
      photo: message.contactAvatarPhoto,
      isActive: message.contactIsActive,
      isRedacted: message.contactIsRedacted,
    },
    message,
  );
  const title = (
    <Row middle>
      <Body bold darkGrey flex lines={1} style={styles.name}>
        {name}
      </Body>
      {!isCramped && (
        <Body xSmall lines={1} bold={isUnread} accentColor={isUnread} grey={!isUnread} style={styles.time}>
          {time}
        </Body>
      )}
      {isUnread && <UnreadDot size={10} label={texts.button.unread} style={styles.dot} />}
    </Row>
  );
  return (
    <View style={styles.card}>
      <SideAvatarCardListItem
        id={message.id}
        shouldItemUpdate={always}
        avatarPhoto={photo}
        showAvatarRing
        title={title}
        body={preview}
        bodyColor={Palette.Utility.Grey.color()}
        verticalPadding={Size.Padding.Base}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flex: 1 },
  inactive: { opacity: uiConstants.OPACITY },
  mark: { marginLeft: Size.Padding.Base },
  /** In a narrow row the time shrinks first, so that the name stays readable. */
  name: { minWidth: Size.Padding[8] },
  time: { flexShrink: 1, marginLeft: Size.Padding.Small },
  dot: { marginLeft: Size.Padding[1.5] },
  divider: { marginHorizontal: Size.Padding.Base },
});
