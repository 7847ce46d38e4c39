import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Row } from '../../design/Row';
import { Spacer } from '../../design/Spacer';
import { Size } from '../../design/tokens';
import { ReadMark, type ReadMarkProps } from './ReadMark';
import { SenderLine, type SenderLineProps } from './SenderLine';

export type BubbleOptions = ReadMarkProps &
  SenderLineProps & {
    /** Mirrors the message vertically, so that it is upright in a `reversed` list. True by default. */
    rotated?: boolean;
    hideReadStatus?: boolean;
  };

type BubbleFrameProps = BubbleOptions & {
  /** The result of `findIfContinuousThread`. If true, empty space replaces the time and the avatar. */
  isContinuous: boolean;
  /** Rendered beside the contact's messages only. */
  avatar?: ReactNode;
  children: ReactNode;
};

/**
 * A text or photo in a conversation, with the time above, the contact's avatar beside, and the read mark below it.
 * `<BubbleFrame {...message} isContinuous={joins} avatar={<AvatarPhoto smaller photo={photo} />}>…</BubbleFrame>`
 */
export function BubbleFrame(props: BubbleFrameProps) {
  const { sentBy, isContinuous, rotated = true, showTime = true } = props;
  return (
    <View style={rotated && styles.mirrored}>
      {(isContinuous || showTime || props.uploading) && (
        <SenderLine {...props} showTime={showTime && !isContinuous} />
      )}
      <Row top style={styles.row}>
        {sentBy === 'contact' && (
          <Spacer right={Size.Padding.Base}>
            {isContinuous ? <Spacer width={AVATAR_BLANK} /> : props.avatar}
          </Spacer>
        )}
        {props.children}
      </Row>
      {!props.hideReadStatus && (
        <ReadMark sentBy={sentBy} isRead={props.isRead} isLastMessage={props.isLastMessage} />
      )}
    </View>
  );
}

const AVATAR_BLANK = Size.Avatar.Small - 7;

const styles = StyleSheet.create({
  mirrored: { transform: [{ scaleY: -1 }] },
  row: { paddingHorizontal: Size.Padding.Base },
});
