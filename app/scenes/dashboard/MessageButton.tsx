/*
 * Draws a touchable message icon whose label and tracking name are looked up by the side of the
 * member to be contacted. The sit supplies the rest: it is worked into the accessible name, its
 * last message decides the highlight, and a press hands it to `openConversation` before the tap is
 * tracked.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { openConversation, trackTap } from '../../actions/everyday';
import { Icon } from '../../design/Icon';
import { hitSlopFor, Touchable } from '../../design/Touchable';
import { Palette, Size } from '../../design/tokens';
import { uiConstants } from '../../design/uiConstants';
import { useAppDispatch } from '../../hooks/useAppDispatch';
import { useGuardedPress } from '../../hooks/useGuardedPress';
import { isUnreadMessage } from '../../model/conversations';
import { withDates } from '../../model/dates';
import type { Assignment } from '../../model/records/assignments';
import type { Side } from '../../model/records/common';
import { texts } from '../../texts/texts';

/**
 * Keyed by the side of the recipient, not of the member who taps: 'owner' is the entry a sitter
 * needs.
 */
const CONTACTS = {
  owner: { label: texts.button.messageOwner, tap: 'Dashboard Sitter Assignment Owner Conversation' },
  sitter: { label: texts.button.messageSitter, tap: 'Dashboard Confirmed Assignment Sitter Conversation' },
};

const SLOP = hitSlopFor({ width: Size.Icon.Base, height: Size.Icon.Base });

type MessageButtonProps = { sit: Assignment; contactType: Side; style?: StyleProp<ViewStyle> };

/** Opens the conversation with the other member of a sit. It is highlighted while their last message is unread. */
export function MessageButton({ sit, contactType, style }: MessageButtonProps) {
  const dispatch = useAppDispatch();
  const { label, tap } = CONTACTS[contactType];
  const name = withDates(label, sit);
  // Drives both the colour of the icon and the spoken name, so that the unread state doesn't
  // depend on seeing the colour.
  const isUnread = isUnreadMessage(sit.lastMessage);

  const open = useGuardedPress(() => {
    dispatch(openConversation(contactType, sit));
    dispatch(trackTap(tap));
  });

  return (
    <Touchable
      accessibilityRole="button"
      aria-label={isUnread ? `${name}, ${texts.button.unread}` : name}
      activeOpacity={uiConstants.OPACITY_SMALL}
      hitSlop={SLOP}
      onPress={open}
      style={style}
    >
      <Icon name="message" color={isUnread ? Palette.Accent.color() : Palette.Utility.Grey.color(900)} />
    </Touchable>
  );
}
