import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Component } from '../../design/base/Component';
import {
  BOX_SIZE,
  Caption,
  type CheckboxContent,
  type CheckboxLook,
  CheckboxRow,
} from '../../design/CheckboxRow';
import type { Form, Validator } from '../../design/form/Form';
import { Row } from '../../design/Row';
import { Spacer } from '../../design/Spacer';
import { uiConstants } from '../../design/uiConstants';
import { noop } from '../../design/utilities';
import { checkedAfterPress } from './checkedAfterPress';

export type CheckboxItem<Id extends string = string> = CheckboxContent & {
  id: Id;
  /** For a form. */
  validator?: Validator<boolean>;
  validateOnChange?: boolean;
};

export type CheckboxGroupProps<Id extends string> = CheckboxLook & {
  items?: readonly CheckboxItem<Id>[];
  checked?: readonly Id[];
  onStateChange?: (checked: Id[]) => void;
  /** Position of an item that stands for all. */
  toggleAllItemIndex?: number;
  /** Drawn dimmed and without a box. */
  disabledItemsIds?: readonly Id[];
  disabledStyle?: StyleProp<ViewStyle>;
  /** Changes nothing: an unchecked box is white unless `checkboxStyle` says otherwise. */
  checkboxBackground?: string;
  /** Takes each press in place of `onStateChange`, as the value of the pressed item. */
  form?: Form<unknown>;
  style?: StyleProp<ViewStyle>;
};

/** Lets the member check any items of a list. What is checked is the owner's to keep. */
export class CheckboxGroup<Id extends string = string> extends Component<CheckboxGroupProps<Id>> {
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
    const { items = [], checked = [], disabledItemsIds = [], style } = this.props;
    return (
      <View style={style} testID={this.testID()}>
        {items.map((item, position) =>
          disabledItemsIds.includes(item.id) ? (
            this.renderDisabledItem(item)
          ) : (
            <CheckboxRow
              key={item.id}
              look={this.props}
              content={item}
              checked={checked.includes(item.id)}
              onPress={() => this.onPress(position)}
            />
          ),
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
        <Caption look={this.props} content={item} />
        {!left && gap}
      </Row>
    );
  }
}

const styles = StyleSheet.create({ disabled: { opacity: uiConstants.OPACITY_BIG } });
