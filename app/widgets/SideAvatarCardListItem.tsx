import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Body, type BodyProps } from '../design/Body';
import { Border } from '../design/Border';
import { Component } from '../design/base/Component';
import { Row } from '../design/Row';
import { Spacer } from '../design/Spacer';
import { Size } from '../design/tokens';
import { AvatarPhoto } from './AvatarPhoto';
import type { PictureSource } from './FastImage/FastImage';

export type SideAvatarCardListItemProps<Data> = {
  /** The id of the row's record. The row re-renders only if it changes, or if `shouldItemUpdate` returns true. */
  id?: string;
  /** The record for `shouldItemUpdate`, by default an empty one. */
  data?: Data;
  shouldItemUpdate?: (current: Data, next: Data) => boolean;
  avatarPhoto?: PictureSource;
  showAvatarRing?: boolean;
  /** Rendered under the avatar. */
  avatarLabelView?: ReactNode;
  title?: ReactNode;
  body?: string;
  bodyColor?: string;
  label?: string;
  labelStyle?: BodyProps;
  footer?: ReactNode;
  withFooterSeparator?: boolean;
  /** Puts the avatar on the right. */
  reverse?: boolean;
  verticalPadding?: number;
};

/** A list row with an avatar on one side and texts beside it. */
export class SideAvatarCardListItem<Data = unknown> extends Component<SideAvatarCardListItemProps<Data>> {
  static componentName = 'SideAvatarCardListItem';

  /** Long lists pass new props to every row on each update. */
  override shouldComponentUpdate(next: SideAvatarCardListItemProps<Data>) {
    const { id, shouldItemUpdate } = this.props;
    const [currentData, nextData] = [this.props, next].map(({ data = {} }) => data as Data);
    return next.id !== id || Boolean(shouldItemUpdate?.(currentData, nextData));
  }

  override render() {
    const { reverse, verticalPadding = Size.Padding.Big } = this.props;
    return (
      <Spacer horizontal={Size.Padding.Base} style={layoutStyles.fill} testID={this.testID()}>
        <Spacer vertical={verticalPadding} style={layoutStyles.fill}>
          <Row>
            {!reverse && this.renderAvatar()}
            {this.renderTexts()}
            {reverse && this.renderAvatar()}
          </Row>
        </Spacer>
      </Spacer>
    );
  }

  private renderAvatar() {
    const { avatarPhoto, showAvatarRing, avatarLabelView } = this.props;
    return (
      <View>
        <AvatarPhoto border photo={avatarPhoto} showAvatarRing={showAvatarRing} />
        {avatarLabelView}
      </View>
    );
  }

  private renderTexts() {
    const {
      title,
      body,
      bodyColor,
      label,
      labelStyle,
      footer,
      withFooterSeparator = true,
      reverse,
    } = this.props;
    return (
      <Spacer flex {...(reverse ? { right: Size.Padding.Base } : { left: Size.Padding.Base })}>
        {title || null}
        {body ? (
          <Spacer vertical={Size.Padding.Tiny}>
            <Body small darkGrey color={bodyColor} lines={2} ellipsize="tail">
              {body}
            </Body>
          </Spacer>
        ) : null}
        {label ? (
          <Spacer top={Size.Padding.Small}>
            <Body small {...labelStyle}>
              {label}
            </Body>
          </Spacer>
        ) : null}
        {footer && withFooterSeparator ? (
          <Spacer top={Size.Padding.Tiny / 2} bottom={Size.Padding.Small}>
            <Border lightestGrey />
          </Spacer>
        ) : null}
        {footer}
      </Spacer>
    );
  }
}

const layoutStyles = StyleSheet.create({
  /** Unlike `flex`, this never gives equal heights to rows in the same box. */
  fill: { flexGrow: 1, flexShrink: 1, flexBasis: 'auto' },
});
