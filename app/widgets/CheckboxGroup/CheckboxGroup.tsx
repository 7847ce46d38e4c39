import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import Body from '../../design/Body';
import { Component } from '../../design/Component';
import { activeColorProps, type ColorProps, textStylePropToColor } from '../../design/colorProps';
import Filler from '../../design/Filler';
import type { Form, Validator } from '../../design/form/Form';
import IconButton from '../../design/IconButton';
import Row from '../../design/Row';
import Spacer, { type SpacerProps } from '../../design/Spacer';
import { Size } from '../../design/tokens';
import { uiConstants } from '../../design/uiConstants';
import { noop } from '../../design/utilities';
import type { Choice } from '../RadioGroup/RadioGroup';
import { checkedAfterPress } from './checkedAfterPress';

export type CheckboxItem<Id extends string = string> = Choice<Id> & {
  /** Only the box responds to touch, for captions that hold links. */
  noActionLabel?: boolean;
  /** For a form. */
  validator?: Validator<boolean>;
  validateOnChange?: boolean;
};

/** The colour flags colour the boxes and, in their text form, the captions. */
export type CheckboxGroupProps<Id extends string> = ColorProps & {
  items?: readonly CheckboxItem<Id>[];
  checked?: readonly Id[];
  onStateChange?: (checked: Id[]) => void;
  /** Position of an item that stands for all. */
  toggleAllItemIndex?: number;
  /** Drawn dimmed and without a box. */
  disabledItemsIds?: readonly Id[];
  disabledStyle?: StyleProp<ViewStyle>;
  /** The box before the caption instead of at the far end. */
  left?: boolean;
  /** Laid on the box of each caption. */
  viewProps?: SpacerProps;
  checkboxStyle?: StyleProp<ViewStyle>;
  /** Takes each press in place of `onStateChange`, as the value of the pressed item. */
  form?: Form<unknown>;
  style?: StyleProp<ViewStyle>;
};

const BOX_SIZE = Size.ButtonHeight.Base / 2;

/** Lets the member check any items of a list. What is checked is the owner's to keep. */
export default class CheckboxGroup<Id extends string = string> extends Component<CheckboxGroupProps<Id>> {
  static componentName = 'CheckboxGroup';

  constructor(props: CheckboxGroupProps<Id>) {
    super(props);
    for (const { id, validator, validateOnChange } of props.items ?? []) {
      props.form?.register(id, null, validator, validateOnChange);
    }
  }

  private onPress(position: number) {
    const { items = [], checked = [], toggleAllItemIndex = -1, form, onStateChange = noop } = this.props;
    const ids = items.map(({ id }) => id);
    const next = checkedAfterPress(ids, checked, position, toggleAllItemIndex);
    if (form) {
      form.setValue(ids[position], next.includes(ids[position]));
    } else {
      onStateChange([...next]);
    }
  }

  override render() {
    const { items = [], disabledItemsIds = [], style } = this.props;
    return (
      <View style={style} testID={this.testID()}>
        {items.map((item, position) =>
          disabledItemsIds.includes(item.id)
            ? this.renderDisabledItem(item)
            : this.renderItem(item, position),
        )}
      </View>
    );
  }

  private renderDisabledItem(item: CheckboxItem<Id>) {
    const { left, disabledStyle } = this.props;
    const gap = <Spacer width={BOX_SIZE} />;
    return (
      <Row key={item.id} style={[styles.disabled, disabledStyle]}>
        {left && gap}
        {this.renderCaption(item)}
        {!left && gap}
      </Row>
    );
  }

  private renderItem(item: CheckboxItem<Id>, position: number) {
    const { checked = [], left } = this.props;
    const isChecked = checked.includes(item.id);
    const touchable = (content: ReactNode) => (
      <TouchableOpacity
        key={item.id}
        accessibilityRole="checkbox"
        aria-checked={isChecked}
        aria-label={item.text}
        activeOpacity={uiConstants.OPACITY}
        onPress={() => this.onPress(position)}
      >
        {content}
      </TouchableOpacity>
    );
    const box = item.noActionLabel ? touchable(this.renderBox(isChecked)) : this.renderBox(isChecked);
    const row = (
      <Row key={item.id}>
        {left && box}
        {this.renderCaption(item)}
        {!left && <Filler />}
        {!left && box}
      </Row>
    );
    return item.noActionLabel ? row : touchable(row);
  }

  private renderCaption({ view, text }: CheckboxItem<Id>) {
    const { props } = this;
    if (view) {
      return view;
    }
    const gap = props.left ? { left: Size.Padding.Small } : { right: Size.Padding.Small };
    return (
      <Spacer {...gap} {...props.viewProps} style={[styles.caption, props.viewProps?.style]}>
        <Body color={textStylePropToColor(props) ?? undefined}>{text}</Body>
      </Spacer>
    );
  }

  private renderBox(isChecked: boolean) {
    return (
      <IconButton
        {...activeColorProps(this.props)}
        secondary={!isChecked}
        size={BOX_SIZE}
        icon={isChecked ? 'check' : undefined}
        iconSize={Size.Icon.Base - 4}
        style={[this.props.checkboxStyle, styles.box]}
      />
    );
  }
}

const styles = StyleSheet.create({
  disabled: { opacity: uiConstants.OPACITY_BIG },
  box: { borderRadius: 2 },
  /** A long caption breaks into lines beside the box. */
  caption: { flexShrink: 1 },
});
