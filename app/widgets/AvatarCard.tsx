import {
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  TouchableOpacity,
  type ViewStyle,
} from 'react-native';
import { Body } from '../design/Body';
import { Component } from '../design/base/Component';
import { Column } from '../design/Column';
import { Spacer } from '../design/Spacer';
import { Font, Palette, Size } from '../design/tokens';
import { uiConstants } from '../design/uiConstants';
import { noop } from '../design/utilities';
import type { Media } from '../model/records/common';
import { AvatarPhoto } from './AvatarPhoto';

export type AvatarCardProps = {
  id?: string;
  title?: string;
  subtitle?: string;
  meta?: string;
  photo?: Media;
  placeholder?: ImageSourcePropType;
  style?: StyleProp<ViewStyle>;
  onCardPress?: (card: { id?: string }) => void;
};

export const CARD_WIDTH = 140;

/** A narrow card: an avatar over up to three centred lines. */
export class AvatarCard extends Component<AvatarCardProps> {
  static componentName = 'AvatarCard';

  override render() {
    const { id, title, subtitle, meta, photo, placeholder, style, onCardPress = noop } = this.props;
    return (
      <TouchableOpacity
        accessibilityRole="button"
        activeOpacity={uiConstants.OPACITY_SMALL}
        onPress={() => onCardPress({ id })}
        testID={this.testID('CardPressArea', 'TouchableOpacity')}
      >
        <Spacer bottom={Size.Padding.Base} style={[styles.container, style]}>
          <Column center>
            <Spacer padding={Size.Padding.Tiny}>
              <AvatarPhoto medium photo={photo} placeholder={placeholder} />
            </Spacer>
            <Body bold center lines={1} color={Palette.Utility.Grey.color(900)} style={styles.title}>
              {title}
            </Body>
            {subtitle ? this.renderDetail(subtitle, meta ? 1 : 2) : null}
            {meta ? this.renderDetail(meta, 1) : null}
          </Column>
        </Spacer>
      </TouchableOpacity>
    );
  }

  private renderDetail(text: string, lines: number) {
    return (
      <Body small center grey lineHeight={Font.Title.lineHeight()} lines={lines}>
        {text}
      </Body>
    );
  }
}

export const styles = StyleSheet.create({
  container: { width: CARD_WIDTH },
  /** Keeps the long names of neighbouring cards apart. */
  title: { paddingHorizontal: Size.Padding[0.5] },
});
