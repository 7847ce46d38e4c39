import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Body } from './Body';
import { keyPressProps } from './base/keyPressProps';
import { Filler } from './Filler';
import { IconButton } from './IconButton';
import { Row } from './Row';
import { Spacer, type SpacerProps } from './Spacer';
import { hitSlopFor, Touchable } from './Touchable';
import { activeColorProps, type ColorProps, textStylePropToColor } from './theme/colorProps';
import { Size } from './tokens';
import { uiConstants } from './uiConstants';

export const BOX_SIZE = Size.ButtonHeight.Base / 2;
const BOX_SLOP = hitSlopFor({ width: BOX_SIZE, height: BOX_SIZE });
const LINE_SLOP = hitSlopFor({ height: BOX_SIZE });

/** Flags such as `primaryColor` colour the box, and those such as `primaryTextColor` the caption. */
export type CheckboxLook = ColorProps & {
  /** Puts the box before the caption instead of at the far end. */
  left?: boolean;
  /** Overrides the props of the view around the caption. */
  viewProps?: SpacerProps | null;
  checkboxStyle?: StyleProp<ViewStyle>;
};

export type CheckboxContent = {
  text?: string;
  /** Shown in place of the caption. `text` is then only read by screen readers. */
  view?: ReactNode;
  /** Only the box responds to touch, for captions that hold links. */
  noActionLabel?: boolean;
};

type Props = {
  look: CheckboxLook;
  content: CheckboxContent;
  checked: boolean;
  onPress: () => void;
  /** Centres box and caption vertically, instead of aligning both at the top. */
  middle?: boolean;
  testID?: string;
};

/** A check box with its caption, for `Checkbox` and the items of a `CheckboxGroup`. */
export function CheckboxRow({ look, content, checked, onPress, middle, testID }: Props) {
  // A row with a one-line caption is too low for a finger, so its touch area extends 10 points up and down.
  // The next row has to be 20 points away, otherwise it takes some of the presses. With `view` or `viewProps`
  // a row is high enough.
  const rowSlop = content.view || look.viewProps ? undefined : LINE_SLOP;
  const touchable = (children: ReactNode) => (
    <Touchable
      accessibilityRole="checkbox"
      aria-checked={checked}
      aria-label={content.text}
      activeOpacity={uiConstants.OPACITY}
      hitSlop={content.noActionLabel ? BOX_SLOP : rowSlop}
      onPress={() => onPress()}
      {...keyPressProps(' ', onPress)}
      testID={testID}
    >
      {children}
    </Touchable>
  );
  const mark = (
    <IconButton
      {...activeColorProps(look)}
      secondary={!checked}
      size={BOX_SIZE}
      icon={checked ? 'check' : undefined}
      iconSize={Size.Icon.Small}
      style={[look.checkboxStyle, styles.box]}
    />
  );
  const box = content.noActionLabel ? touchable(mark) : mark;
  const row = (
    <Row middle={middle}>
      {look.left && box}
      <Caption look={look} content={content} />
      {!look.left && <Filler />}
      {!look.left && box}
    </Row>
  );
  return content.noActionLabel ? row : touchable(row);
}

export function Caption({ look, content }: Pick<Props, 'look' | 'content'>) {
  if (content.view) {
    return content.view;
  }
  const gap = look.left ? { left: Size.Padding.Small } : { right: Size.Padding.Small };
  return (
    <Spacer {...gap} {...look.viewProps} style={[styles.caption, look.viewProps?.style]}>
      <Body color={textStylePropToColor(look) ?? undefined}>{content.text}</Body>
    </Spacer>
  );
}

const styles = StyleSheet.create({
  box: { borderRadius: 2 },
  /** A long caption wraps beside the box. */
  caption: { flexShrink: 1 },
});
