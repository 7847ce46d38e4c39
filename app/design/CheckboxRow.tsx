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

/** The colour flags colour the box and, in their text form, the caption. */
export type CheckboxLook = ColorProps & {
  /** The box before the caption instead of at the far end. */
  left?: boolean;
  /** Laid over what the caption's box is given. */
  viewProps?: SpacerProps | null;
  checkboxStyle?: StyleProp<ViewStyle>;
};

export type CheckboxContent = {
  text?: string;
  /** Stands in for the caption; `text` is then only what screen readers say. */
  view?: ReactNode;
  /** Only the box responds to touch, for captions that hold links. */
  noActionLabel?: boolean;
};

type Props = {
  look: CheckboxLook;
  content: CheckboxContent;
  checked: boolean;
  onPress: () => void;
  /** Centres box and caption on one line, instead of hanging both from the top. */
  middle?: boolean;
  testID?: string;
};

/** A box and its caption, as a single check box and the items of a group draw them. */
export function CheckboxRow({ look, content, checked, onPress, middle, testID }: Props) {
  // A caption with space or a view of its own makes the row high enough. One line needs 20 points to the next row, or
  // that one takes part of its presses.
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
  /** A long caption breaks into lines beside the box. */
  caption: { flexShrink: 1 },
});
