import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppConfig } from '../../../../config/AppConfig';
import { Body } from '../../../../design/Body';
import { Border } from '../../../../design/Border';
import { Spacer, type SpacerProps } from '../../../../design/Spacer';
import { Palette, Size } from '../../../../design/tokens';
import { uiConstants } from '../../../../design/uiConstants';
import type { Message } from '../../../../model/records/messages';
import { ReadMark, SenderLine } from '../../../../widgets/ConversationTextBubble';

export type CardProps = { message: Message; isLastMessage: boolean; contactName: string };

/** Turns a row of the mirrored list upright. */
export const Upright = ({ children }: { children: ReactNode }) => (
  <View style={styles.upright}>{children}</View>
);

/** Shows the time above a card and the read mark below it. */
export function CardFrame(props: CardProps & { children?: ReactNode }) {
  const { sendDate, sentBy, isRead } = props.message;
  return (
    <Upright>
      <SenderLine sentBy={sentBy} sendDate={sendDate} contactName={props.contactName} />
      {props.children}
      <ReadMark sentBy={sentBy} isRead={isRead} isLastMessage={props.isLastMessage} />
    </Upright>
  );
}

/**
 * Replaces a card that has neither a decision nor a text. The newest message still shows when it was sent and whether it
 * was read.
 */
export const EmptyCard = (props: CardProps) => (props.isLastMessage ? <CardFrame {...props} /> : null);

type BoxProps = {
  /** Reduces the side margins on the narrowest phones, where the buttons need the room. */
  hasButtons?: boolean;
  hasBorder?: boolean;
  /** Shown above the content, from edge to edge. */
  picture?: ReactNode;
  children: ReactNode;
};

export function Box({ hasButtons, hasBorder, picture, children }: BoxProps) {
  const marginHorizontal = hasButtons && AppConfig.isNarrow ? Size.Padding.Small : Size.Padding.Base;
  return (
    <View style={[styles.box, hasBorder && styles.border, { marginHorizontal }]}>
      {picture}
      <Spacer padding={Size.Padding.Small}>{children}</Spacer>
    </View>
  );
}

export const Heading = ({ bold, children }: { bold?: boolean; children: string }) => (
  <Body darkGrey bold={bold}>
    {children}
  </Body>
);

/** A divider with room above and below. Pass 0 on a side where its neighbour has room of its own. */
export const Hairline = (room: Pick<SpacerProps, 'top' | 'bottom'>) => (
  <Spacer top={Size.Padding.Small} bottom={Size.Padding.Small} {...room}>
    <Border lightGrey />
  </Spacer>
);

const styles = StyleSheet.create({
  upright: { transform: [{ scaleY: -1 }] },
  box: {
    borderRadius: uiConstants.BORDER_RADIUS,
    overflow: 'hidden',
    backgroundColor: Palette.Utility.White.color(),
  },
  border: { borderWidth: StyleSheet.hairlineWidth, borderColor: Palette.Utility.Grey.color(300) },
});
